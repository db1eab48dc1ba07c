namespace Quandrel.Slicing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A collider that is met from inside. What bounces in it is a ball; whoever has lost his piece of food to the blade hops back into the one that
/// stays.
/// </summary>
public sealed class Hollow : Component
{
    private const float Radius = .33f, Level = .6f, HopHeight = 1.1f, HopSeconds = .45f;

    private readonly List<(Vector3 A, Vector3 B, Vector3 C)> walls = [];

    /// <summary>Inside out.</summary>
    public required Mesh Mesh { get; init; }

    /// <summary>The bouncers move on the level, so floors and ceilings are no walls; otherwise the sides before and behind them are none.</summary>
    public required bool FromTop { get; init; }
    public required List<Bouncer> Inside { get; init; }

    /// <summary>Lies over the part that stays.</summary>
    public required Transform Home { get; init; }

    /// <summary>The wall that a ball touches on its way.</summary>
    /// <param name="normal">Away from the wall, in the plane in which the ball moves.</param>
    public bool Meets(Vector3 centre, Vector3 way, out Vector3 normal)
    {
        var point = Transform.ToLocal(centre);
        float nearest = Radius / Transform.Scale.X;
        normal = default;
        foreach (var (a, b, c) in walls)
        {
            var off = Flat(point - Nearest(point, a, b, c));
            float distance = off.Length();
            if (distance >= nearest || distance < 1e-5f || Vector3.Dot(Transform.ToWorldDirection(off), way) >= 0) continue;
            (nearest, normal) = (distance, Transform.ToWorldDirection(off / distance));
        }

        return normal != default;
    }

    /// <summary>Whether a place lies between the walls: a line from there crosses them an odd number of times.</summary>
    public bool Holds(Vector3 place)
    {
        var point = Transform.ToLocal(place);
        Vector3 ahead = Vector3.UnitX, aside = FromTop ? Vector3.UnitZ : Vector3.UnitY, across = FromTop ? Vector3.UnitY : Vector3.UnitZ;
        int crossings = 0;
        foreach (var (a, b, c) in walls)
        {
            float first = Vector3.Dot(a - point, across), second = Vector3.Dot(b - point, across), third = Vector3.Dot(c - point, across);
            if (first > 0 == second > 0 && second > 0 == third > 0) continue;
            // The corner that is alone on its side of the plane of play, and where that plane cuts both edges that lead to it.
            var (tip, one, other) = first > 0 == second > 0 ? (c, a, b) : first > 0 == third > 0 ? (b, c, a) : (a, b, c);
            Vector3 from = Cross(tip, one), to = Cross(tip, other);
            float low = Vector3.Dot(from, aside), high = Vector3.Dot(to, aside);
            if (low > 0 != high > 0 && Vector3.Dot(Vector3.Lerp(from, to, low / (low - high)), ahead) > 0) crossings++;
        }

        return crossings % 2 == 1;

        Vector3 Cross(Vector3 from, Vector3 to)
        {
            float low = Vector3.Dot(from - point, across), high = Vector3.Dot(to - point, across);
            return Vector3.Lerp(from, to, low / (low - high)) - point;
        }
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < Mesh.Indices.Length; i += 3)
        {
            Vector3 a = Mesh.Vertices[Mesh.Indices[i]].Position, b = Mesh.Vertices[Mesh.Indices[i + 1]].Position, c = Mesh.Vertices[Mesh.Indices[i + 2]].Position;
            var face = Vector3.Cross(b - a, c - a);
            if (MathF.Abs(FromTop ? face.Y : face.Z) < face.Length() * Level) walls.Add((a, b, c));
        }
    }

    protected override void OnStarted()
    {
        foreach (var bouncer in Inside)
            if (bouncer.Enabled && !Holds(bouncer.Transform.Position)) Fetch(bouncer);
    }

    protected override void OnUpdate()
    {
        foreach (var bouncer in Inside)
            if (bouncer.Enabled && Meets(bouncer.Transform.Position, bouncer.Transform.ToWorldDirection(bouncer.Step), out var normal)) bouncer.Bounce(normal);
    }

    private void Fetch(Bouncer bouncer)
    {
        bouncer.Enabled = false;
        var place = bouncer.Transform.Position;
        var home = FromTop ? Home.Position with { Y = place.Y } : Home.Position with { Z = place.Z };
        bouncer.Transform.TweenJump(home, HopHeight, HopSeconds).OnComplete(() => bouncer.Enabled = true).For(bouncer);
    }

    private Vector3 Flat(Vector3 way) => FromTop ? way with { Y = 0 } : way with { Z = 0 };

    private static Vector3 Nearest(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, ap = p - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        if (d1 <= 0 && d2 <= 0) return a;
        var bp = p - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3) return b;
        float vc = d1 * d4 - d3 * d2;
        if (vc <= 0 && d1 >= 0 && d3 <= 0) return a + ab * (d1 / (d1 - d3));
        var cp = p - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6) return c;
        float vb = d5 * d2 - d1 * d6;
        if (vb <= 0 && d2 >= 0 && d6 <= 0) return a + ac * (d2 / (d2 - d6));
        float va = d3 * d6 - d5 * d4;
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0) return b + (c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6));
        float all = 1 / (va + vb + vc);
        return a + ab * (vb * all) + ac * (vc * all);
    }
}
