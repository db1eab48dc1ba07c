/*
 * Lays ropes across the gaps of a raft. At each change of its pieces, Tie throws away the old
 * ropes and joins all pieces into one tree, always taking the loose piece nearest to those already
 * tied; Lay draws a sagging line wherever that step is longer than one cell.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A raft sails as one however much is shot out of its middle: ropes tie together what no plank joins any more.</summary>
public sealed class Ropes : Component
{
    /// <summary>
    /// Knot is measured from a piece's middle, so a rope begins .06 inside the edge at .5.
    /// </summary>
    private const float Width = .085f, Knot = .44f, Height = Rafting.DeckHeight - .02f, Sag = .17f;
    private const int Steps = 6;

    private static readonly Rgba Hemp = 0xEBD3A0;

    private readonly List<SceneObject> ropes = [];

    public required RaftBehaviour Raft { get; init; }

    public int Count => ropes.Count;

    protected override void OnCreated() => Raft.RaftPieceExpansionUpdated += (_, _) => Tie();

    private void Tie()
    {
        foreach (var rope in ropes) rope.Destroy();
        ropes.Clear();
        // Pieces at (0,0), (1,0) and (3,0): the second is a neighbour and needs no rope, the third
        // lies 4 away, squared, from (1,0) and gets one.
        List<Vector2Int> loose = [.. Raft.Pieces.Select(static piece => piece.Coordinates)], tied = [];
        while (loose.Count > 0)
        {
            // In the first round nothing is tied, so this gives loose[0] twice and that piece
            // becomes the start.
            var (from, to) = FindNearest(tied, loose);
            // Pieces that touch only at a corner have distance 2 and are roped as well.
            if (tied.Count > 0 && Distance(from, to) > 1) ropes.Add(Lay(from, to));
            loose.Remove(to);
            tied.Add(to);
        }
    }

    private static (Vector2Int From, Vector2Int To) FindNearest(List<Vector2Int> tied, List<Vector2Int> loose)
    {
        var nearest = (From: loose[0], To: loose[0]);
        int least = int.MaxValue;
        foreach (var from in tied)
            foreach (var to in loose)
                if (Distance(from, to) is var distance && distance < least) (nearest, least) = ((from, to), distance);
        return nearest;
    }

    /// <summary>Squared: 1 for neighbours.</summary>
    private static int Distance(Vector2Int one, Vector2Int other) =>
        (one.X - other.X) * (one.X - other.X) + (one.Y - other.Y) * (one.Y - other.Y);

    private SceneObject Lay(Vector2Int from, Vector2Int to)
    {
        // Grid X and Y become local x and z. The two places must differ, or normalising would give
        // no direction; Tie sees to that.
        Vector3 start = new(from.X, Height, from.Y), way = new Vector3(to.X, Height, to.Y) - start, knot = Vector3.Normalize(way) * Knot;
        var line = new LineShape { Width = Width, Colour = Hemp, IsLocal = true };
        for (int i = 0; i <= Steps; i++)
        {
            float share = i / (float)Steps;
            // The sag is a parabola: 0 at both knots and, at share .5, 4 * .5 * .5 = 1 times Sag
            // in the middle.
            line.Add(start + knot + (way - knot * 2) * share - Vector3.UnitY * Sag * 4 * share * (1 - share));
        }

        var rope = new SceneObject("Rope") { line };
        // As a child of the raft with local points, the rope sails along.
        Object.Add(rope);
        return rope;
    }
}
