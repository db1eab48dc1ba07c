namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A crew takes part: when something of its raft is shot away all stare and those who did it leap for joy, and meanwhile somebody waves.
/// </summary>
internal sealed class Spirits : Component
{
    private const float Near = 10, Between = 1.3f, AfterEachOther = .09f, JoySeconds = 1.5f;

    /// <summary>While nobody is near, after so many times of waving all cheer at once.</summary>
    private const int QuietBeats = 2;

    private readonly List<CharacterResourceBehaviour> crew = [];
    private float next;
    private int turn;

    public required RaftBehaviour Raft { get; init; }

    protected override void OnCreated()
    {
        Raft.RaftPieceDestroyed += _ => TakeBlow();
        Raft.CannonDestroyed += _ => TakeBlow();
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Between;
        turn++;
        if (Raft.IsPlayerRaft && turn % QuietBeats == 0 && IsQuiet())
        {
            Rejoice();
            return;
        }

        GatherCrew();
        if (crew.Count > 0) crew[turn % crew.Count]._animator.Trigger("Wave");
    }

    /// <summary>Nobody to fight is near: then all are glad of the sea and what leaps in it.</summary>
    private bool IsQuiet() => !Scenes.FindAll<RaftBehaviour>()
        .Exists(raft => !raft.IsPlayerRaft && raft.CurrentSize > 0 && Vector2.Distance(raft.Position, Raft.Position) < Near);

    private void TakeBlow()
    {
        GatherCrew();
        foreach (var sailor in crew) Fright.Show(sailor.Object);
        foreach (var other in Scenes.FindAll<Spirits>())
            if (other.Raft.IsPlayerRaft != Raft.IsPlayerRaft && Vector2.Distance(other.Raft.Position, Raft.Position) < Near) other.Rejoice();
    }

    private void Rejoice()
    {
        GatherCrew();
        next = Clock.Time + JoySeconds + Between;
        for (int i = 0; i < crew.Count; i++)
        {
            var sailor = crew[i];
            Tweens.After(i * AfterEachOther, () => Cheer(sailor)).For(sailor);
        }
    }

    /// <summary>Unless he has gone overboard meanwhile.</summary>
    private static void Cheer(CharacterResourceBehaviour sailor)
    {
        if (!sailor.IsCollected) return;
        sailor._animator.Trigger("Cheer");
        Tweens.After(JoySeconds, () =>
        {
            if (sailor.IsCollected) sailor.IdleAnimation();
        }).For(sailor);
    }

    private void GatherCrew()
    {
        crew.Clear();
        foreach (var piece in Raft.Pieces)
            foreach (var person in piece.CurrentCharacter)
                if (person is CharacterResourceBehaviour sailor && sailor.IsAlive()) crew.Add(sailor);
    }
}
