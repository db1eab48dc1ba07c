namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Application.LoadingScreen;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The captain towers over his crew, or nobody would find him among so many hats, and stands at the front of his planks, clear of whoever sits behind
/// him. They sit small enough to be told apart.
/// </summary>
internal sealed class Stature : Component
{
    /// <summary>Of whoever rows for the player, aboard and when they have come home.</summary>
    public const float Crew = .9f;

    private const float Captain = 1.12f, PerSecond = 6, Every = .2f;

    /// <summary>From his seat, which is too high for one who stands.</summary>
    private static readonly Vector3 Bow = new(0, -Rafting.SeatHeight, -.28f);

    /// <summary>Past the barrel of a gun before him.</summary>
    private static readonly Vector3 BesideGun = Bow with { X = -.27f };

    public required CharacterResourceBehaviour Person { get; init; }
    public required Transform Figure { get; init; }

    private float size = 1, next;
    private bool isBehindGun;
    private Vector3 place;

    private float Wanted => Person.IsMainCharacter ? Captain : IsInCrew() ? Crew : 1;

    private Vector3 WantedPlace => !Person.IsMainCharacter || !Person.IsCollected ? default : isBehindGun ? BesideGun : Bow;

    /// <summary>The crews sit in their places before the picture opens, rather than jump aboard while it does.</summary>
    protected override void OnStarted()
    {
        if (!Person.IsCollected || !World.Current.Get<Cover>().IsThere) return;
        Person.Transform.CompleteTweens();
        (size, place) = (Wanted, WantedPlace);
    }

    protected override void OnUpdate()
    {
        if (Person.IsMainCharacter && Clock.Time >= next) (next, isBehindGun) = (Clock.Time + Every, HasGunBeforeHim());
        size = size.Nearing(Wanted, PerSecond);
        place = place.Nearing(WantedPlace, PerSecond);
        Figure.LocalScale = new(Sailors.Size * size);
        Figure.LocalPosition = Figure.Parent!.ToLocalDirection(place);
    }

    private bool HasGunBeforeHim()
    {
        var own = Object.GetInParents<RaftPiece>();
        if (own == null || own.Raft is not RaftBehaviour raft) return false;
        var before = own.Coordinates with { Y = own.Coordinates.Y - 1 };
        foreach (var piece in raft.Pieces)
            if (piece.HasCannon && piece.Coordinates == before) return true;
        return false;
    }

    private bool IsInCrew() => Person.IsCollected && Object.GetInParents<RaftBehaviour>() is not { IsPlayerRaft: false };
}
