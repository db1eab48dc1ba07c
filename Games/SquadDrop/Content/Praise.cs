namespace Quandrel.SquadDrop.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells whoever sends the right people against a wave that he has, and why it was right. Once a wave.</summary>
internal sealed class Praise : Component
{
    /// <summary>So long after the last of a wave was announced an answer still counts.</summary>
    private const float InTime = 5;

    private const float Seconds = 2.2f;

    private Troop foe;
    private float openUntil, saidUntil;
    private bool wasAnnounced;

    public required SquadDropEngine Engine { get; init; }
    public required Marshal Marshal { get; init; }
    public required BattleFeel Battle { get; init; }

    /// <summary>What is to be said now; empty for nothing.</summary>
    public string Words { get => Clock.Time < saidUntil && Engine.GameActive ? field : ""; private set; } = "";

    protected override void OnStarted() => Battle.Sent += Judge;

    protected override void OnDestroyed() => Battle.Sent -= Judge;

    protected override void OnUpdate()
    {
        var coming = Marshal.Coming;
        if (coming is not null && !wasAnnounced) (foe, openUntil) = (coming.Troop, Clock.Time + Marshal.Notice + InTime);
        wasAnnounced = coming is not null;
    }

    private void Judge()
    {
        if (Clock.Time > openUntil) return;
        var sent = Engine.Units.LastOrDefault(static unit => unit.PlayerTeam && !unit.IsRooted);
        if (sent == null || !Enum.TryParse<Troop>(sent.Object.Name, out var troop) || !Skills.Beats(troop, foe)) return;
        (openUntil, saidUntil) = (0, Clock.Time + Seconds);
        Words = $"Clever! {Skills.NameOf(troop)}s beat {Skills.NameOf(foe).ToLowerInvariant()}s!";
        Battle.Hear(SoundBook.Success, .6f);
    }
}
