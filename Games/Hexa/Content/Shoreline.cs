/*
 * Keeps a square table of distances to the shore and gives the sea a function that reads it.
 * Measure runs at the start and after each Filled event: it collects the places of all cells with
 * ground, lets Draw fill the table on a worker, then hands Sea the centre, the reach and a closure
 * over Read. The counter measures lets only the newest run publish its result.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>Tells the sea where the land is, for its colour and its foam. It is measured beside the game whenever the island has grown.</summary>
public sealed class Shoreline : Component
{
    private const float Part = .25f, Around = 8, Round = .93f, Delay = .3f;

    public required GridManager Grid { get; init; }
    public required Water Sea { get; init; }

    private int measures;

    protected override void OnStarted()
    {
        Grid.Filled += _ => Measure(Delay, DestroyToken).Forget();
        Measure(0, DestroyToken).Forget();
    }

    private async Task Measure(float delay, CancellationToken ct)
    {
        // Two fills within the delay make numbers 2 and 3; the run with 2 then finds 3 and gives
        // up, so a burst is measured once.
        int number = ++measures;
        await Wait.Seconds(delay, ct);
        if (number != measures) return;
        var land = new List<Vector2>();
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var cell in Grid.cells)
        {
            if (cell.ground == null) continue;
            var place = new Vector2(cell.Transform.Position.X, cell.Transform.Position.Z);
            land.Add(place);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }

        var middle = (low + high) / 2;
        // Land 6 wide and 4 deep gives a reach of 3 + 8 = 11 and 22 / .25 + 1 = 89 samples a side;
        // the 1 puts samples on both edges.
        float reach = MathF.Max(high.X - low.X, high.Y - low.Y) / 2 + Around;
        int side = (int)(reach * 2 / Part) + 1;
        var distances = await Worker.Run(() => Draw(land, middle - new Vector2(reach), side), ct);
        // The island may have grown again while the worker was busy.
        if (number != measures) return;
        (Sea.ShoreCentre, Sea.ShoreReach) = (middle, reach);
        Sea.Shore = point => Read(distances, (point - middle + new Vector2(reach)) / Part, side);
    }

    private static float[] Draw(List<Vector2> land, Vector2 corner, int side)
    {
        var distances = new float[side * side];
        for (int i = 0; i < distances.Length; i++)
        {
            var point = corner + new Vector2(i % side, i / side) * Part;
            float nearest = float.MaxValue;
            foreach (var place in land) nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, place));
            // Each cell counts as a circle, so the value is below zero on land and above it at
            // sea.
            distances[i] = MathF.Sqrt(nearest) - IslandScene.Size * Round;
        }

        return distances;
    }

    private static float Read(float[] distances, Vector2 at, int side)
    {
        // Keeps the right and far neighbours inside the table: with 89 a side the largest index is
        // 87, its neighbour 88. Points beyond the square read its edge.
        at = Vector2.Clamp(at, Vector2.Zero, new(side - 1.001f));
        int i = (int)at.Y * side + (int)at.X;
        var part = new Vector2(at.X % 1, at.Y % 1);
        return float.Lerp(float.Lerp(distances[i], distances[i + 1], part.X),
            float.Lerp(distances[i + side], distances[i + side + 1], part.X), part.Y);
    }
}
