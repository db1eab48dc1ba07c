/*
 * Pushes rafts that lie over land or outside the waters back, a little at each physics step.
 * OnPhysicsStep asks FindWayOut for the whole way out, summed up from the raft's blocks, and
 * shifts the raft's transform by no more than SPEED allows.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps rafts off the land and within the buoys. A solid coast would hold for ever whoever has grown around a rock; this one lets him glide
/// out again.
/// </summary>
public sealed class Shallows : Component
{
    private const float HALF_BLOCK = .5f, SPEED = 6.5f, TOWARDS_MIDDLE = .35f;

    private List<Raft> rafts = [];

    /// <summary>Middles and radii, by x and z.</summary>
    public required IReadOnlyList<(Vector2 Middle, float Radius)> Lands { get; init; }
    public required Rect Waters { get; init; }

    protected override void OnStarted() => rafts = Scenes.FindAll<Raft>();

    protected override void OnPhysicsStep()
    {
        foreach (var raft in rafts)
        {
            if (raft.Dead || raft.Blocks.Count == 0) continue;
            var way = FindWayOut(raft);
            float length = way.Length();
            if (length < 1e-4f) continue;
            // A share of the way, at most all of it: with steps of .02 seconds, no more than .13
            // units.
            way *= MathF.Min(1, SPEED * Clock.Delta / length);
            raft.Transform.Position += new Vector3(way.X, 0, way.Y);
        }
    }

    private Vector2 FindWayOut(Raft raft)
    {
        var (ashore, deepest) = (Vector2.Zero, 0f);
        var (low, high) = (Vector2.Zero, Vector2.Zero);
        var middle = Flat(raft.Transform.Position);
        foreach (var block in raft.Blocks)
        {
            var place = Flat(block.Transform.Position);
            foreach (var (land, radius) in Lands)
            {
                var away = place - land;
                float depth = radius + HALF_BLOCK - away.Length();
                if (depth <= 0) continue;
                deepest = MathF.Max(deepest, depth);
                // Only the direction of this sum is used. Blocks on opposite sides of a rock
                // cancel out, and the pull towards the raft's middle can still decide the way.
                ashore += away.Direction() * depth + (middle - land).Direction() * (depth * TOWARDS_MIDDLE);
            }

            // Starts from zero, so blocks inside add nothing: an edge at -20 and a block at -20.5
            // give .5.
            low = Vector2.Max(low, new Vector2(Waters.X, Waters.Y) - place);
            high = Vector2.Min(high, new Vector2(Waters.Right, Waters.Top) - place);
        }

        return ashore.Direction() * deepest + low + high;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
