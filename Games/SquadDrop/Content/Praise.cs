namespace Quandrel.SquadDrop.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Tells whoever sends the right people against a wave that he has, and why it was right: once for each kind. And how the castles fare.
/// </summary>
internal sealed class Praise : Component
{
    /// <summary>So long after the last of a wave was announced an answer still counts.</summary>
    private const float InTime = 5;

    private const float Seconds = 2.2f;

    private const string Warning = "Your castle is about to fall!";

    /// <summary>Fewer runners than this die before they reach anybody.</summary>
    private const int Pack = 3;

    private readonly HashSet<Troop> answered = [];
    private Troop foe;
    private float openUntil, saidUntil, health;
    private bool wasAnnounced, wasOpen, isWarned;

    public required SquadDropEngine Engine { get; init; }
    public required Marshal Marshal { get; init; }
    public required BattleFeel Battle { get; init; }

    /// <summary>The player's own.</summary>
    public required Crumbling Castle { get; init; }

    /// <summary>What is to be said now; empty for nothing.</summary>
    public string Words { get => Clock.Time < saidUntil && Engine.GameActive ? field : ""; private set; } = "";

    protected override void OnStarted() => Battle.Sent += Judge;

    protected override void OnDestroyed() => Battle.Sent -= Judge;

    protected override void OnUpdate()
    {
        var coming = Marshal.Coming;
        if (coming is not null && !wasAnnounced) (foe, openUntil) = (coming.Troop, Clock.Time + Marshal.Notice + InTime);
        wasAnnounced = coming is not null;
        Warn();
        if (wasOpen || !Marshal.Castle.IsOpen) return;
        wasOpen = true;
        Say("Their gate is open! Storm it!", SoundBook.Success);
    }

    /// <summary>For as long as somebody strikes what is left of it.</summary>
    private void Warn()
    {
        bool isStruck = Castle.Unit.Health < health;
        health = Castle.Unit.Health;
        if (!isStruck || !Castle.IsFailing || (Clock.Time < saidUntil && Words != Warning)) return;
        if (!isWarned) Battle.Hear(SoundBook.Fail, .6f);
        (Words, saidUntil, isWarned) = (Warning, Clock.Time + Seconds, true);
    }

    private void Judge()
    {
        if (Clock.Time > openUntil || !Engine.GameActive || Castle.IsFailing) return;
        var sent = Engine.Units.LastOrDefault(static unit => unit.PlayerTeam && !unit.IsRooted);
        if (sent == null || !Enum.TryParse<Troop>(sent.Object.Name, out var troop) || !Skills.PreyOf(troop).Contains(foe)) return;
        if (troop == Troop.Runner && Engine.Units.Count(static unit => unit.PlayerTeam && unit.Object.Name == nameof(Troop.Runner)) < Pack) return;
        if (!answered.Add(foe)) return;
        openUntil = 0;
        Say($"Clever! {Skills.NameOf(troop)}s beat {Skills.ManyOf(foe)}!", SoundBook.Success);
    }

    private void Say(string words, SoundClip sound)
    {
        (Words, saidUntil) = (words, Clock.Time + Seconds);
        Battle.Hear(sound, .6f);
    }
}
