/*
 * Moves Crew[0] to the cheapest seat on his raft, looking again every 0.8 seconds. OnUpdate finds
 * the raft's middle column, then compares his own seat with blocks that are empty or held by the
 * crew, and Raft.ChangeSeats makes the move. Cost rates a seat by its row, its distance from the
 * middle and the guns before it.
 */
namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Whoever leads a raft sits before all others, nearest to us and as near to its middle as he can, and never behind a gun.</summary>
internal sealed class BestSeats : Component
{
    private const float Between = .8f, PerRow = 10, BehindGun = 4;

    private float next;

    public required Raft Raft { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < next || Raft.Dead || Raft.Crew.Count == 0) return;
        next = Clock.Time + Between;
        var captain = Raft.Crew[0];
        if (captain.MyRaftBlock == null) return;
        float middle = 0;
        foreach (var block in Raft.Blocks) middle += block.Coordinates.X / (float)Raft.Blocks.Count;
        // His own seat is half a point cheaper, so that near ties don't keep him moving.
        var (best, least) = (captain.MyRaftBlock, Cost(captain.MyRaftBlock, middle) - .5f);
        foreach (var block in Raft.Blocks)
        {
            bool isFree = block.IsEmpty || (block.MyCharacter != null && Raft.Crew.Contains(block.MyCharacter));
            if (isFree && Cost(block, middle) is var cost && cost < least) (best, least) = (block, cost);
        }

        if (best != captain.MyRaftBlock) Raft.ChangeSeats(captain, best);
    }

    private float Cost(RaftBlock seat, float middle)
    {
        // Row 1, column 2, middle 0.5: 10 + 1.5 = 11.5, and 15.5 behind one gun.
        float cost = seat.Coordinates.Z * PerRow + MathF.Abs(seat.Coordinates.X - middle);
        foreach (var block in Raft.Blocks)
            if (block.MyCannon != null && block.Coordinates.X == seat.Coordinates.X && block.Coordinates.Z < seat.Coordinates.Z) cost += BehindGun;
        return cost;
    }
}
