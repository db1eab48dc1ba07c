namespace Quandrel.Art;

using System.Numerics;

/// <summary>The generators of all shapes. What has a foot stands on y = 0; balls and blobs are centred.</summary>
public static partial class Kit
{
    /// <summary>A flat square facing up, from -half to half, cut into cells so that it can bend with the world.</summary>
    public static Shape Sheet(float half, int cells) => Sheet(half * 2, half * 2, cells, cells);

    public static Shape Sheet(float width, float depth, int columns, int rows)
    {
        var shape = new Shape();
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
                shape.Corner(new(width * ((float)column / columns - .5f), 0, depth * ((float)row / rows - .5f)), Vector3.UnitY);
        shape.Grid(0, rows + 1, columns + 1);
        return shape;
    }

    /// <summary>
    /// A box with truly rounded edges. <paramref name="grid"/> sets the largest flat cell, so that baked shade and the
    /// curved world have corners to use. <paramref name="round"/> 1 is the plain form: 44 triangles, and still a soft edge
    /// in the light. Make a new box of the right size rather than scaling one unevenly.
    /// </summary>
    public static Shape Box(float width, float height, float depth, float bevel, int round = 2, float grid = 99)
    {
        var shape = new Shape();
        Vector3 half = new Vector3(width, height, depth) / 2;
        bevel = Math.Clamp(bevel, .002f, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var core = half - new Vector3(bevel);
        if (round == 1 && MathF.Min(core.X, MathF.Min(core.Y, core.Z)) > 1e-4f) return Plain(half, core, grid);

        float[][] lines = [Lines(core.X, bevel, round, grid), Lines(core.Y, bevel, round, grid), Lines(core.Z, bevel, round, grid)];
        for (int axis = 0; axis < 3; axis++)
            for (int side = -1; side <= 1; side += 2)
            {
                int u = (axis + 1) % 3, v = (axis + 2) % 3, first = shape.Corners.Length;
                foreach (float x in lines[u])
                    foreach (float y in lines[v])
                    {
                        Vector3 point = default;
                        (point[axis], point[u], point[v]) = (side * half[axis], x, y);
                        var inner = Vector3.Clamp(point, -core, core);
                        var normal = Vector3.Normalize(point - inner);
                        shape.Corner(inner + normal * bevel + new Vector3(0, half.Y, 0), normal);
                    }

                shape.Grid(first, lines[u].Length, lines[v].Length);
            }

        return shape;
    }

    /// <summary>Six flat faces joined by single slanted strips, over which the light turns from one face to the next.</summary>
    private static Shape Plain(Vector3 half, Vector3 core, float grid)
    {
        var shape = new Shape();
        Span<int> cells = [Cells(core.X, grid), Cells(core.Y, grid), Cells(core.Z, grid)];
        Span<int> first = stackalloc int[6];
        for (int face = 0; face < 6; face++)
        {
            int axis = face / 2, side = face % 2 * 2 - 1, u = (axis + 1) % 3, v = (axis + 2) % 3;
            first[face] = shape.Corners.Length;
            Vector3 normal = default;
            normal[axis] = side;
            for (int i = 0; i <= cells[u]; i++)
                for (int j = 0; j <= cells[v]; j++)
                {
                    Vector3 point = default;
                    (point[axis], point[u], point[v]) = (side * half[axis], core[u] * (2f * i / cells[u] - 1), core[v] * (2f * j / cells[v] - 1));
                    shape.Corner(point + new Vector3(0, half.Y, 0), normal);
                }

            shape.Grid(first[face], cells[u] + 1, cells[v] + 1);
        }

        for (int along = 0; along < 3; along++)
            for (int edge = 0; edge < 4; edge++)
            {
                int p = (along + 1) % 3, q = (along + 2) % 3, sideP = edge % 2, sideQ = edge / 2;
                int faceP = first[p * 2 + sideP] + sideQ * cells[q] * (cells[along] + 1);
                int faceQ = first[q * 2 + sideQ] + sideP * cells[p];
                for (int k = 0; k < cells[along]; k++)
                    shape.Quad(faceP + k, faceP + k + 1, faceQ + (k + 1) * (cells[p] + 1), faceQ + k * (cells[p] + 1));
            }

        for (int corner = 0; corner < 8; corner++)
        {
            int x = corner & 1, y = corner >> 1 & 1, z = corner >> 2;
            shape.Triangle(
                first[x] + y * cells[1] * (cells[2] + 1) + z * cells[2],
                first[2 + y] + z * cells[2] * (cells[0] + 1) + x * cells[0],
                first[4 + z] + x * cells[0] * (cells[1] + 1) + y * cells[1]);
        }

        return shape;
    }

    private static int Cells(float core, float grid) => Math.Max(1, (int)MathF.Ceiling(core * 2 / grid));

    /// <summary>Where a box's side is cut: evenly by angle over both roundings, evenly by length between them.</summary>
    private static float[] Lines(float core, float bevel, int round, float grid)
    {
        int cells = Cells(core, grid);
        bool flat = core > 1e-5f;       // a side that is all rounding has one middle line, not two
        var lines = new List<float>();
        for (int i = 0; i <= round; i++) lines.Add(-core - bevel * MathF.Tan(MathF.PI / 4 * (round - i) / round));
        for (int i = 1; i < cells; i++) lines.Add(core * (2f * i / cells - 1));
        for (int i = flat ? 0 : 1; i <= round; i++) lines.Add(core + bevel * MathF.Tan(MathF.PI / 4 * i / round));
        return [.. lines];
    }

    /// <summary>A ball without poles and with even triangles. Detail 1 for crumbs, 3 for parts of faces, 7 for a hero.</summary>
    public static Shape Ball(float radius, int detail = 5) => Box(radius * 2, radius * 2, radius * 2, radius, detail).At(0, -radius, 0);

    /// <summary>The plainest thing that still looks like a ball, for what is only ever seen small: 24 triangles.</summary>
    public static Shape Drop(float radius)
    {
        const float wide = .9f, high = .45f;
        var drop = Lathe([(0, -radius, 0), (radius * wide, -radius * high, 0), (radius * wide, radius * high, 0), (0, radius, 0)], 6, null, 1);
        foreach (ref var corner in drop.Corners) corner.Normal = Vector3.Normalize(corner.Position);
        return drop;
    }

    /// <summary>A slice of a ring, bevelled on every edge: a long box bent around the axis. Angles in degrees, 0 towards +z.</summary>
    public static Shape Wedge(float inner, float outer, float height, float from, float to, float bevel, float coarseness = .16f)
    {
        float middle = (inner + outer) / 2, angle = (to - from) * MathF.PI / 180, centre = (from + to) * MathF.PI / 360;
        return Box(angle * middle, height, outer - inner, bevel, 2, middle * coarseness).Deform(p =>
        {
            var (sin, cos) = MathF.SinCos(centre + p.X / middle);
            return new(sin * (middle + p.Z), p.Y, cos * (middle + p.Z));
        });
    }
}
