namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A crew takes part: whoever sits beside a hit stares for as long as splinters fly, and those who did it leap for joy. Meanwhile somebody waves,
/// to whoever swims nearby if he can.
/// </summary>
internal sealed class Spirits : Component
{
    private const float Near = 10, Between = 1.3f, AfterEachOther = .09f, JoySeconds = 1.5f;
    private const float BesideHit = 1.7f, ScareSeconds = 1.2f, WithinCall = 6;

    private readonly List<CharacterResourceBehaviour> crew = [];
    private float next, dazedUntil;
    private int turn;

    public required RaftBehaviour Raft { get; init; }

    protected override void OnCreated()
    {
        Raft.RaftPieceDestroyed += TakeBlow;
        Raft.CannonDestroyed += TakeBlow;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Between;
        turn++;
        GatherCrew();
        if (crew.Count > 0) FindWaver()._animator.Trigger("Wave");
    }

    /// <summary>Whoever is nearest to a swimmer calls him; else all in turn.</summary>
    private CharacterResourceBehaviour FindWaver()
    {
        var (waver, least) = (crew[turn % crew.Count], WithinCall);
        if (!Raft.IsPlayerRaft) return waver;
        foreach (var swimmer in Scenes.FindAll<CharacterResourceBehaviour>())
        {
            if (swimmer.IsCollected) continue;
            foreach (var sailor in crew)
            {
                float away = Vector3.Distance(sailor.Transform.Position, swimmer.Transform.Position);
                if (away < least) (waver, least) = (sailor, away);
            }
        }

        return waver;
    }

    private void TakeBlow(Vector2 place)
    {
        Blaze.Fire.Create(new(place.X, Rafting.DeckHeight, place.Y), Quaternion.Identity, Raft.Object);
        GatherCrew();
        dazedUntil = Clock.Time + ScareSeconds;
        foreach (var sailor in crew)
            if (Vector3.Distance(sailor.Transform.Position, new(place.X, sailor.Transform.Position.Y, place.Y)) < BesideHit)
                Fright.Show(sailor.Object, ScareSeconds);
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

    /// <summary>Unless he has gone overboard meanwhile, or has no reason to any more.</summary>
    private void Cheer(CharacterResourceBehaviour sailor)
    {
        if (!IsAboard(sailor) || Clock.Time < dazedUntil) return;
        sailor._animator.Trigger("Cheer");
        Tweens.After(JoySeconds, () =>
        {
            if (IsAboard(sailor)) sailor.IdleAnimation();
        }).For(sailor);
    }

    /// <summary>He leaves his piece as soon as he is thrown off it; collected he stays until he comes up again.</summary>
    private static bool IsAboard(CharacterResourceBehaviour sailor) => sailor.IsCollected && sailor.Object.GetInParents<RaftPiece>() != null;

    private void GatherCrew()
    {
        crew.Clear();
        foreach (var piece in Raft.Pieces)
            foreach (var person in piece.CurrentCharacter)
                if (person is CharacterResourceBehaviour sailor && sailor.IsAlive()) crew.Add(sailor);
    }
}
