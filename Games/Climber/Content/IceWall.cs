namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A cliff of ice plates that lie like scales, each a little askew, so that every one catches the light in its own way. It faces -z around
/// z = 0. One piece is <see cref="Height"/> tall and goes on without a seam in the next one; in each kind of piece other plates are missing
/// or cracked. Tint A colours its foot, tint B its top.
/// </summary>
public static class IceWall
{
    public const float Left = -2.65f, Right = 2.65f, Height = Rows * Step;
    public const int Kinds = 4;

    private const float Cell = 1.06f, Step = Cell * .86f, Joint = .022f, Apart = 1.75f, SlabDepth = .40f;
    private const int Columns = 5, Rows = 12;

    /// <summary>So far from the middle hold the hands of who climbs straight up. The first piece, where one learns it, is sound there.</summary>
    private const float Hands = 1, Sound = .5f;

    private static readonly int[] SpecialsOfKind = [0, 4, 6, 8];
    private static readonly Vector2[] Offsets = Scatter();
    private static readonly (int Plate, bool IsHole)[][] Specials = [.. Enumerable.Range(0, Kinds).Select(Choose)];

    public static readonly MeshRecipe[] Plates = [.. Enumerable.Range(0,
        Kinds).Select(static kind => new MeshRecipe($"Ice Plates {kind}", 20000, () =>
    {
        var wall = new Shape();
        for (int i = 0; i < Columns * Rows; i++)
            if (!Array.Exists(Specials[kind], special => special.Plate == i)) wall.Add(Plate(i).At(new Vector3(Middle(i % Columns, i / Columns), 0)));
        return wall;
    }))];

    private static readonly Dictionary<int, MeshRecipe> Slabs = Specials.SelectMany(static all => all).Where(static special =>
        !special.IsHole).Select(static special => special.Plate)
        .Distinct().ToDictionary(static plate => plate, static plate =>
            new MeshRecipe($"Ice Slab {plate}", 1100, () => new Shape(Plate(plate, SlabDepth), Cracks(plate))));

    /// <summary>Where something is missing in a kind of wall, and what has come loose there.</summary>
    public static IEnumerable<(Vector2 Place, MeshRecipe? Slab)> SpecialsOf(int kind)
    {
        foreach (var (plate, isHole) in Specials[kind]) yield return (Middle(plate % Columns, plate / Columns), isHole ? null : Slabs[plate]);
    }

    /// <summary>How far the face of the wall lies from z = 0 at a point.</summary>
    public static float Face(float x, float y)
    {
        y -= MathF.Floor(y / Height) * Height;
        var best = (Distance: float.MaxValue, Plate: 0, Off: Vector2.Zero);
        for (int row = -1; row <= Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                var off = new Vector2(x, y) - Middle(column, row);
                if (off.LengthSquared() < best.Distance) best = (off.LengthSquared(), (row + Rows) % Rows * Columns + column, off);
            }

        return Lift(best.Plate) + Vector2.Dot(Tilt(best.Plate), best.Off);
    }

    private static Vector2[] Scatter()
    {
        var random = new Random(11);
        var offsets = new Vector2[Columns * Rows];
        for (int i = 0; i < offsets.Length; i++) offsets[i] = new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * .42f;
        return offsets;
    }

    /// <summary>Never two side by side, so that there is always a hold within reach; the first one in each kind is a hole.</summary>
    private static (int, bool)[] Choose(int kind)
    {
        var random = new Random(kind * 31 + 7);
        var chosen = new List<(int Plate, bool IsHole)>();
        for (int tries = 0; tries < 400 && chosen.Count < SpecialsOfKind[kind]; tries++)
        {
            int plate = Columns + random.Next(Columns * (Rows - 2));
            var place = Middle(plate % Columns, plate / Columns);
            if (kind == 1 && MathF.Abs(MathF.Abs(place.X) - Hands) < Sound) continue;
            if (MathF.Abs(place.X) < 2 && chosen.TrueForAll(other => Vector2.Distance(Middle(other.Plate % Columns, other.Plate / Columns),
                place) > Apart))
                chosen.Add((plate, chosen.Count % 4 == 0));
        }

        return [.. chosen];
    }

    /// <summary>Rows below 0 and above the last one belong to the neighbours.</summary>
    private static Vector2 Middle(int column, int row)
    {
        int own = (row % Rows + Rows) % Rows;
        return new Vector2(Left + .25f + (column + own % 2 * .5f) * Cell, (row + .3f) * Step) + Offsets[own * Columns + column];
    }

    private static float Lift(int plate) => -.10f - .14f * Noise(plate, 3);
    private static Vector2 Tilt(int plate) => new((Noise(plate, 1) - .5f) * .34f, (Noise(plate, 2) - .6f) * .34f);

    private static float Noise(int plate, int kind)
    {
        float wave = MathF.Sin(plate * 12.9898f + kind * 78.233f) * 43758.547f;
        return wave - MathF.Floor(wave);
    }

    /// <summary>One plate around its own middle: the ground that is nearer to it than to any other, with round corners.</summary>
    private static Shape Plate(int plate, float depth = .62f)
    {
        int ownColumn = plate % Columns, ownRow = plate / Columns;
        var middle = Middle(ownColumn, ownRow);
        List<Vector2> outline = [new(-2, -2), new(2, -2), new(2, 2), new(-2, 2)];
        Cut(outline, new Vector2(-1, 0), middle.X - Left);
        Cut(outline, new Vector2(1, 0), Right - middle.X);
        for (int row = ownRow - 3; row <= ownRow + 3; row++)
            for (int column = 0; column < Columns; column++)
            {
                var way = Middle(column, row) - middle;
                if ((row != ownRow || column != ownColumn) && way.LengthSquared() < 9) Cut(outline, Vector2.Normalize(way), way.Length() / 2 - Joint);
            }

        for (int round = 0; round < 2; round++) outline = Rounded(outline);
        var centre = Vector2.Zero;
        foreach (var point in outline) centre += point / outline.Count;
        ReadOnlySpan<(float Size, float Deep)> rings = [(.99f, depth), (1, .12f), (.985f, .045f), (.945f, .010f), (.88f, 0), (0, -.012f)];
        var shape = new Shape();
        var tilt = Tilt(plate);
        foreach (var (size, deep) in rings)
            for (int i = 0; i <= outline.Count; i++)
            {
                var at = centre + (outline[i % outline.Count] - centre) * size;
                float z = deep == depth ? depth : deep + Lift(plate) + Vector2.Dot(tilt, at);
                var way = new Vector3(outline[i % outline.Count] - centre, 0) * (deep > .03f ? 1 : .02f);
                shape.Corner(new(at, z), way - Vector3.UnitZ * (deep > .1f ? .01f : 1));
            }

        shape.Grid(0, rings.Length, outline.Count + 1);
        float share = (ownRow + .5f) / Rows, tone = .93f + .07f * Noise(plate, 4);
        byte grey = (byte)(tone * 255);
        return shape.Smooth().Paint(new Rgba(grey, grey, 255)).TintA(1 - share).TintB(share).Gloss(.6f).Glow(.16f);
    }

    /// <summary>Keeps what lies before a line.</summary>
    private static void Cut(List<Vector2> outline, Vector2 normal, float distance)
    {
        Vector2[] old = [.. outline];
        outline.Clear();
        for (int i = 0; i < old.Length; i++)
        {
            Vector2 a = old[i], b = old[(i + 1) % old.Length];
            float before = distance - Vector2.Dot(a, normal), after = distance - Vector2.Dot(b, normal);
            if (before >= 0) outline.Add(a);
            if (before >= 0 != after >= 0) outline.Add(Vector2.Lerp(a, b, before / (before - after)));
        }
    }

    private static List<Vector2> Rounded(List<Vector2> outline)
    {
        var round = new List<Vector2>(outline.Count * 2);
        for (int i = 0; i < outline.Count; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Count];
            round.Add(Vector2.Lerp(a, b, .18f));
            round.Add(Vector2.Lerp(a, b, .82f));
        }

        return round;
    }

    /// <summary>The warning on a plate that will not hold; each has burst in another way.</summary>
    private static Shape Cracks(int plate)
    {
        return new Shape(
            Crack([new(-.44f, .20f), new(-.22f, .14f), new(-.16f, -.04f), new(.03f, -.10f), new(.06f, -.36f)]),
            Crack([new(-.16f, -.04f), new(-.36f, -.18f)]),
            Crack([new(.40f, .20f), new(.20f, .10f), new(.24f, -.08f), new(.40f, -.18f)]), Crack([new(.20f, .10f), new(.04f, .34f)]));

        Shape Crack(ReadOnlySpan<Vector2> way)
        {
            var path = new Vector3[way.Length];
            var turn = Matrix3x2.CreateRotation(Noise(plate, 5) * MathF.Tau);
            for (int i = 0; i < way.Length; i++)
            {
                var at = Vector2.Transform(way[i], turn);
                path[i] = new(at, Lift(plate) + Vector2.Dot(Tilt(plate), at) - .005f);
            }

            return Kit.Tube(path, .038f, 5, .014f).Paint(0x2F6FC0);
        }
    }
}
