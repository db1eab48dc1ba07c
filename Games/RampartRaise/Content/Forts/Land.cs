namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where one can walk: islands and decks that touch each other.</summary>
public sealed class Land(params Land.Piece[] pieces)
{
    /// <summary>One of them, round like an island or square like a deck, with half its width and depth.</summary>
    public readonly record struct Piece(Vector2 Middle, Vector2 Half, bool IsRound = true);

    /// <summary>No <see cref="Ground.Coast"/> goes out farther.</summary>
    private const float FarthestCoast = 1.13f;

    /// <summary>From a point (x, z) to where the land begins; negative on it.</summary>
    public float DistanceTo(Vector2 point)
    {
        float nearest = float.MaxValue;
        foreach (var (middle, half, isRound) in pieces)
        {
            var from = point - middle;
            if (isRound && AtLeastToIsland(from, half) >= nearest) continue;       // most of them, and their coasts take long to follow
            nearest = MathF.Min(nearest, isRound ? ToIsland(from, half) : ToDeck(Vector2.Abs(from) - half));
        }

        return nearest;
    }

    private static float AtLeastToIsland(Vector2 from, Vector2 half) =>
        ((from / half).Length() / FarthestCoast - 1) * (half.X + half.Y) / 2;

    private static float ToIsland(Vector2 from, Vector2 half)
    {
        var share = from / half;
        return (share.Length() / Ground.Coast(MathF.Atan2(share.Y, share.X)) - 1) * (half.X + half.Y) / 2;
    }

    private static float ToDeck(Vector2 beyond) => Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0);
}

/// <summary>Keeps what physics moves out of the sea: it slides along the shore.</summary>
public sealed class Ashore : Component
{
    private const float Margin = .2f, Step = .05f, Aside = .25f, Farthest = 1.5f, Beyond = .5f, Straight = .6f;

    public required Land Land { get; init; }

    /// <summary>Who runs against the edge just beside a gangway is led onto it.</summary>
    public bool FindsGangways { get; init; }

    protected override void OnPhysicsStep()
    {
        if (Get<Body>() is not { IsKinematic: false }) return;
        var place = Transform.Position;
        var at = new Vector2(place.X, place.Z);
        float away = Land.DistanceTo(at) + Margin;
        if (away <= 0) return;
        var slope = new Vector2(Land.DistanceTo(at + new Vector2(Step, 0)), Land.DistanceTo(at + new Vector2(0, Step))) - new Vector2(away - Margin);
        if (slope.LengthSquared() < 1e-10f) return;
        var seaward = Vector2.Normalize(slope);
        at -= seaward * away;
        if (FindsGangways) at += AlongShore(at, seaward);
        Transform.Position = new(at.X, place.Y, at.Y);
    }

    private Vector2 AlongShore(Vector2 at, Vector2 seaward)
    {
        var velocity = Get<Body>()!.Velocity;
        var run = new Vector2(velocity.X, velocity.Z);
        float speed = run.Length();
        if (speed < Step || Vector2.Dot(run, seaward) < speed * Straight) return default;
        var along = new Vector2(-seaward.Y, seaward.X);
        if (Vector2.Dot(along, run) < 0) along = -along;
        for (float aside = Aside; aside <= Farthest; aside += Aside)
            foreach (var way in (ReadOnlySpan<Vector2>)[along, -along])
                if (Land.DistanceTo(at + way * aside) < 0 && Land.DistanceTo(at + way * aside + seaward * Beyond) < -Margin)
                    return way * (speed * Clock.Delta) - along * (Vector2.Dot(along, run) * Clock.Delta);
        return default;
    }
}
