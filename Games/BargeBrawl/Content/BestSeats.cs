/*
 * Looks over the player's raft every .8 seconds and carries out at most one change of seats each
 * time. OnUpdate turns the pieces into squares, SeatingPlan picks a pair, and Change swaps whoever
 * is on them. Nothing moves while the raft is in the zone of the home island.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Now and then somebody on the player's raft changes his seat, until one sees all faces: <see cref="SeatingPlan"/>.</summary>
internal sealed class BestSeats : Component
{
    private const float Between = .8f;

    private readonly List<RaftSquare> squares = [];
    private float next;

    public required RaftBehaviour Raft { get; init; }

    protected override void OnStarted() => next = Clock.Time + Between;

    protected override void OnUpdate()
    {
        if (Clock.Time < next || !Raft.IsPlayerRaft || Raft.IsInHomeIslandZone.CurrentValue) return;
        next = Clock.Time + Between;
        squares.Clear();
        // Squares keep the order of Raft.Pieces, because the plan answers with indices that are
        // used on both.
        foreach (var piece in Raft.Pieces) squares.Add(new(piece.Coordinates.X, piece.Coordinates.Y, Find(piece)));
        if (SeatingPlan.FindChange(squares) is var (from, to)) Change(Raft.Pieces[from], Raft.Pieces[to]);
    }

    public static Aboard Find(RaftPiece piece)
    {
        if (!piece.IsOccupied) return Aboard.Nothing;
        // Only the first occupant is looked at; an occupied piece that yields nobody counts as
        // cargo.
        foreach (var person in piece.CurrentCharacter)
            return person is CharacterResourceBehaviour { IsMainCharacter: true } ? Aboard.Captain : Aboard.Sailor;
        return Aboard.Cargo;
    }

    private static void Change(RaftPiece from, RaftPiece to)
    {
        // Both are noted before either piece is cleared. One side may be empty: then the other
        // simply moves over.
        var (one, other) = (from.CurrentCharacter, to.CurrentCharacter);
        from.RemoveCharacter();
        to.RemoveCharacter();
        foreach (var person in one) to.AddCharacter(person);
        foreach (var person in other) from.AddCharacter(person);
    }
}
