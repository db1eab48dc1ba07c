namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Application.LoadingScreen;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The captain towers over his crew, or nobody would find him among so many hats, and stands at the front of his planks, clear of whoever sits behind
/// him. They sit small enough to be told apart, and all of them beside the barrel of a gun rather than under it.
/// </summary>
internal sealed class Stature : Component
{
    /// <summary>Of whoever rows for the player, aboard and when they have come home.</summary>
    public const float Crew = .8f;

    private const float Captain = 1.08f, PerSecond = 6, Every = .2f;

    /// <summary>How far one moves aside for a gun in the row before him or behind him.</summary>
    private const float BesideGun = .27f;

    /// <summary>Those who sit one behind the other do so by turns on the left and on the right: else most would be but hats.</summary>
    private const float ByTurns = .17f;

    /// <summary>From his seat, which is too high for one who stands.</summary>
    private static readonly Vector3 Bow = new(0, -Rafting.SeatHeight, -.28f);

    /// <summary>The same for those who sit: one sees the guns over their hats.</summary>
    private static readonly Vector3 Edge = new(0, -.06f, -.12f);

    public required CharacterResourceBehaviour Person { get; init; }
    public required Transform Figure { get; init; }

    private float size = 1, next, aside;
    private Vector3 place;

    private float Wanted => Person.IsMainCharacter ? Captain : IsInCrew() ? Crew : 1;

    private Vector3 WantedPlace => !Person.IsCollected || !IsInCrew() ? default : (Person.IsMainCharacter ? Bow : Edge) with { X = aside };

    /// <summary>The crews sit in their places before the picture opens, rather than jump aboard while it does.</summary>
    protected override void OnStarted()
    {
        if (!Person.IsCollected || !World.Current.Get<Cover>().IsThere) return;
        Person.Transform.CompleteTweens();
        aside = FindRoomAside();
        (size, place) = (Wanted, WantedPlace);
    }

    protected override void OnUpdate()
    {
        if (Person.IsCollected && Clock.Time >= next) (next, aside) = (Clock.Time + Every, FindRoomAside());
        size = size.Nearing(Wanted, PerSecond);
        place = place.Nearing(WantedPlace, PerSecond);
        Figure.LocalScale = new(Sailors.Size * size);
        Figure.LocalPosition = Figure.Parent!.ToLocalDirection(place);
    }

    /// <summary>From a gun outwards, where his neighbours leave him most room.</summary>
    private float FindRoomAside()
    {
        var own = Object.GetInParents<RaftPiece>();
        if (own == null || own.Raft is not RaftBehaviour raft) return 0;
        bool isInLine = false;
        foreach (var piece in raft.Pieces)
        {
            if (piece.Coordinates.X != own.Coordinates.X || Math.Abs(piece.Coordinates.Y - own.Coordinates.Y) != 1) continue;
            if (piece.HasCannon) return own.Coordinates.X > 0 ? BesideGun : -BesideGun;
            isInLine |= piece.CurrentCharacter.HasValue;
        }

        return !isInLine ? 0 : own.Coordinates.Y % 2 == 0 ? -ByTurns : ByTurns;
    }

    private bool IsInCrew() => Person.IsCollected && Object.GetInParents<RaftBehaviour>() is not { IsPlayerRaft: false };
}
