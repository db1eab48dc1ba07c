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
        GatherCrew();
        if (crew.Count > 0) crew[++turn % crew.Count]._animator.Trigger("Wave");
    }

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
