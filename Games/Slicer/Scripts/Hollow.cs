namespace Quandrel.Slicing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A collider that is met from inside, by balls that keep to one plane: its walls are lines in that plane. Whoever has lost his piece of food to the
/// blade hops back into the one that stays.
/// </summary>
public sealed class Hollow : Component
{
    private const float Radius = .33f, HopHeight = 1.1f, HopSeconds = .45f;

    private readonly List<(Vector2 From, Vector2 To)> walls = [];

    /// <summary>Inside out.</summary>
    public required Mesh Mesh { get; init; }

    /// <summary>The plane lies level; otherwise it stands before the viewer.</summary>
    public required bool FromTop { get; init; }
    public required List<Bouncer> Inside { get; init; }

    /// <summary>Lies over the part that stays.</summary>
    public required Transform Home { get; init; }

    protected override void OnStarted()
    {
        if (Inside.Count == 0) return;
        BuildWalls(Height(Transform.ToLocal(Inside[0].Transform.Position)));
        foreach (var bouncer in Inside)
            if (bouncer.Enabled && !Holds(Flat(Transform.ToLocal(bouncer.Transform.Position)))) Fetch(bouncer);
    }

    protected override void OnUpdate()
    {
        foreach (var bouncer in Inside)
            if (bouncer.Enabled && Meets(Flat(Transform.ToLocal(bouncer.Transform.Position)),
                Flat(Transform.ToLocalDirection(bouncer.Transform.ToWorldDirection(bouncer.Step))), out var normal))
                bouncer.Bounce(Transform.ToWorldDirection(FromTop ? new(normal.X, 0, normal.Y) : new(normal, 0)));
    }

    private void BuildWalls(float height)
    {
        for (int i = 0; i < Mesh.Indices.Length; i += 3)
        {
            Vector3 a = Corner(i), b = Corner(i + 1), c = Corner(i + 2);
            bool isA = Height(a) > height, isB = Height(b) > height, isC = Height(c) > height;
            if (isA == isB && isB == isC) continue;
            var (tip, one, other) = isA == isB ? (c, a, b) : isA == isC ? (b, c, a) : (a, b, c);
            walls.Add((Between(tip, one), Between(tip, other)));
        }

        Vector3 Corner(int index) => Mesh.Vertices[Mesh.Indices[index]].Position;

        Vector2 Between(Vector3 from, Vector3 to) => Flat(Vector3.Lerp(from, to, (height - Height(from)) / (Height(to) - Height(from))));
    }

    /// <summary>Whether a place lies between the walls: a line from there crosses them an odd number of times.</summary>
    private bool Holds(Vector2 place)
    {
        int crossings = 0;
        foreach (var (from, to) in walls)
            if (from.Y > place.Y != to.Y > place.Y && place.X < (to.X - from.X) * (place.Y - from.Y) / (to.Y - from.Y) + from.X) crossings++;
        return crossings % 2 == 1;
    }

    /// <summary>The nearest wall that a ball touches on its way.</summary>
    /// <param name="normal">Away from the wall.</param>
    private bool Meets(Vector2 place, Vector2 way, out Vector2 normal)
    {
        float nearest = Radius / Transform.Scale.X;
        normal = default;
        foreach (var (from, to) in walls)
        {
            var wall = to - from;
            float along = wall == default ? 0 : Math.Clamp(Vector2.Dot(place - from, wall) / wall.LengthSquared(), 0, 1);
            var off = place - from - wall * along;
            float distance = off.Length();
            if (distance >= nearest || distance < 1e-5f || Vector2.Dot(off, way) >= 0) continue;
            (nearest, normal) = (distance, off / distance);
        }

        return normal != default;
    }

    private void Fetch(Bouncer bouncer)
    {
        bouncer.Enabled = false;
        var place = bouncer.Transform.Position;
        var home = FromTop ? Home.Position with { Y = place.Y } : Home.Position with { Z = place.Z };
        bouncer.Transform.TweenJump(home, HopHeight, HopSeconds).OnComplete(() => bouncer.Enabled = true).For(bouncer);
    }

    private float Height(Vector3 place) => FromTop ? place.Y : place.Z;

    private Vector2 Flat(Vector3 place) => FromTop ? new(place.X, place.Z) : new(place.X, place.Y);
}
