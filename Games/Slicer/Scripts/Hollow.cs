namespace Quandrel.Slicing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A collider that is met from inside, by balls that keep to one plane: its walls are lines in that plane. They turn back from each other, too, and
/// from the pin in the middle. Whoever has lost his piece of food to the blade hops back into the one that stays.
/// </summary>
public sealed class Hollow : Component
{
    private const int Landings = 8;

    /// <summary>They shrink until they fill no more than this share of a small piece, which is measured at so many places a side.</summary>
    private const float Filled = .26f;
    private const int Samples = 16;

    private const float Radius = .33f, Pin = .40f, Beside = .85f, ShrinkSeconds = .25f, Smallest = .55f, HopHeight = 1.1f, HopSeconds = .45f;

    private readonly List<(Vector2 From, Vector2 To)> walls = [];

    private float radius = Radius;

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
        float size = Math.Clamp(MathF.Sqrt(Area() * Filled / Inside.Count / MathF.PI) / Radius, Smallest, 1);
        radius = Radius * size;
        foreach (var bouncer in Inside) bouncer.Transform.TweenScale(size, ShrinkSeconds);
        foreach (var bouncer in Inside)
            if (bouncer.Enabled && !Holds(Flat(Transform.ToLocal(bouncer.Transform.Position)))) Fetch(bouncer);
    }

    protected override void OnUpdate()
    {
        foreach (var bouncer in Inside)
        {
            if (!bouncer.Enabled) continue;
            var way = bouncer.Transform.ToWorldDirection(bouncer.Step);
            if (Meets(Flat(Transform.ToLocal(bouncer.Transform.Position)), Flat(Transform.ToLocalDirection(way)), out var normal))
                bouncer.Bounce(Transform.ToWorldDirection(FromTop ? new(normal.X, 0, normal.Y) : new(normal, 0)));
            else if (Touches(bouncer, Flat(way), out normal)) bouncer.Bounce(FromTop ? new(normal.X, 0, normal.Y) : new(normal, 0));
        }
    }

    /// <summary>The pin, or another ball.</summary>
    private bool Touches(Bouncer bouncer, Vector2 way, out Vector2 normal)
    {
        var place = Flat(bouncer.Transform.Position);
        if (IsNear(place - Flat(Home.Position), way, radius + Pin, out normal)) return true;
        foreach (var other in Inside)
            if (other != bouncer && other.Enabled && IsNear(place - Flat(other.Transform.Position), way, radius * 2, out normal)) return true;
        return false;

        static bool IsNear(Vector2 off, Vector2 way, float most, out Vector2 normal)
        {
            float distance = off.Length();
            bool isNear = distance < most && distance > 1e-5f && Vector2.Dot(off, way) < 0;
            normal = isNear ? off / distance : default;
            return isNear;
        }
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

    private float Area()
    {
        if (walls.Count == 0) return 0;
        Vector2 low = walls[0].From, high = low;
        foreach (var (from, _) in walls) (low, high) = (Vector2.Min(low, from), Vector2.Max(high, from));
        var cell = (high - low) / Samples;
        int held = 0;
        for (int i = 0; i < Samples * Samples; i++)
            if (Holds(low + cell * new Vector2(i % Samples + .5f, i / Samples + .5f))) held++;
        return held * cell.X * cell.Y * Transform.Scale.X * Transform.Scale.X;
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
        float nearest = radius / Transform.Scale.X;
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
        var home = Landing(FromTop ? Home.Position with { Y = place.Y } : Home.Position with { Z = place.Z });
        bouncer.Transform.TweenJump(home, HopHeight, HopSeconds).OnComplete(() => bouncer.Enabled = true).For(bouncer);
    }

    /// <summary>Beside the pin, where there is most room for him; on it when the piece is hardly larger.</summary>
    private Vector3 Landing(Vector3 home)
    {
        var (best, most) = (home, 0f);
        for (int i = 0; i < Landings; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Landings);
            var place = home + (FromTop ? new Vector3(cos, 0, sin) : new(cos, sin, 0)) * Beside;
            if (!Holds(Flat(Transform.ToLocal(place)))) continue;
            float room = 9;
            foreach (var other in Inside)
                if (other.Enabled) room = MathF.Min(room, Vector2.Distance(Flat(other.Transform.Position), Flat(place)));
            if (room > most) (best, most) = (place, room);
        }

        return best;
    }

    private float Height(Vector3 place) => FromTop ? place.Y : place.Z;

    private Vector2 Flat(Vector3 place) => FromTop ? new(place.X, place.Z) : new(place.X, place.Y);
}
