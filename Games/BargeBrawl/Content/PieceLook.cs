namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Paints a piece in its owner's wood, and keeps a stool ready on the player's until somebody or something stands there. The player's crew sits so
/// that one sees all of them: every other row between two seats, and behind the captain higher.
/// </summary>
internal sealed class PieceLook : Component
{
    private const float PopSeconds = .3f, High = .65f, Haste = 5, BetweenLooks = .2f;

    /// <summary>Of a stool, with its cushion.</summary>
    private const float StoolHeight = .285f;

    private bool isFree;
    private Vector2 seat, wanted;
    private float next;

    public required RaftPiece Piece { get; init; }
    public required MeshRenderer Planks { get; init; }
    public required Transform Stool { get; init; }

    /// <summary>Where somebody sits.</summary>
    public required Transform Seat { get; init; }

    protected override void OnStarted()
    {
        var wood = Piece.Raft.CharacterMaterial.SecondColour;
        Planks.Colour = wood;
        Piece._destructionEffect = new(() => SeaEffects.Splinters(wood));
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) (next, wanted) = (Clock.Time + BetweenLooks, FindSeat());
        if (Vector2.Distance(wanted, seat) > .001f)
        {
            seat = seat.Nearing(wanted, Haste);
            var aside = Seat.Parent!.ToLocalDirection(new(seat.X, 0, 0));
            Seat.LocalPosition = aside + new Vector3(0, Rafting.DeckHeight + Rafting.SeatHeight + seat.Y, 0);
            Stool.KillTweens();
            Stool.LocalPosition = aside + new Vector3(0, Rafting.DeckHeight, 0);
            Stool.LocalScale = seat.Y < .02f ? default : new(1, (Rafting.SeatHeight + seat.Y) / StoolHeight, 1);
            isFree = false;
            return;
        }

        bool isFreeNow = !Piece.IsOccupied && Piece.Raft.IsPlayerRaft;
        if (isFree == isFreeNow) return;
        isFree = isFreeNow;
        Stool.KillTweens();
        Stool.TweenScale(isFree ? 1 : 0, PopSeconds).Ease(isFree ? Ease.OutBack : Ease.InQuad);
    }

    private static Aboard Find(RaftPiece piece)
    {
        if (!piece.IsOccupied) return Aboard.Nothing;
        foreach (var person in piece.CurrentCharacter)
            return person is CharacterResourceBehaviour { IsMainCharacter: true } ? Aboard.Captain : Aboard.Sailor;
        return Aboard.Cargo;
    }

    /// <summary>How far to the right somebody sits, and how much higher than others.</summary>
    private Vector2 FindSeat()
    {
        if (!Piece.CurrentCharacter.HasValue || Piece.Raft is not RaftBehaviour { IsPlayerRaft: true } raft) return default;
        var (place, captains) = (Piece.Coordinates, Piece.Coordinates);
        foreach (var other in raft.Pieces)
            if (Find(other) == Aboard.Captain) captains = other.Coordinates;
        int side = SeatingPlan.SideOf(place.X - captains.X), rows = place.Y - captains.Y;
        Aboard? beside = null;
        foreach (var other in raft.Pieces)
            if (other.Coordinates == new Vector2Int(place.X + side, place.Y)) beside = Find(other);
        return new(side * SeatingPlan.FindRoomAside(rows, beside), rows > 0 && place.X == captains.X ? High : 0);
    }
}
