namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Now and then somebody changes his seat, until one sees all faces: <see cref="SeatingPlan"/>.</summary>
internal sealed class BestSeats : Component
{
    private const float Between = .8f;

    private readonly List<RaftSquare> squares = [];
    private float next;

    public required Raft Raft { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < next || Raft.Dead) return;
        next = Clock.Time + Between;
        squares.Clear();
        foreach (var block in Raft.Blocks) squares.Add(new(block.Coordinates.X, block.Coordinates.Z, Find(block)));
        if (SeatingPlan.FindChange(squares) is var (from, to)) Raft.ChangeSeats(Raft.Blocks[from].MyCharacter!, Raft.Blocks[to]);
    }

    /// <summary>Who is still in the air keeps his seat until he sits.</summary>
    public static Aboard Find(RaftBlock block)
    {
        if (block.IsEmpty) return Aboard.Nothing;
        var crew = block.MyRaft.Crew;
        if (block.MyCharacter == null || !crew.Contains(block.MyCharacter)) return Aboard.Cargo;
        return block.MyCharacter == crew[0] ? Aboard.Captain : Aboard.Sailor;
    }
}
