/*
 * Builds upright boards from a flat outline: Plate sets up the side walls and then both faces,
 * whose triangles come from Cut. Cut takes tips off the outline as long as IsFree allows it. The
 * sign of the area, found once in Plate, is handed down so that outlines of either direction work.
 */
namespace Quandrel.Art;

using System.Numerics;

public static partial class Kit
{
    /// <summary>
    /// A board cut along an outline (x to the right, y up), standing upright around z = 0: signs, bolts, arrows, letters.
    /// The outline runs around once, either way, and may have bays.
    /// </summary>
    public static Shape Plate(ReadOnlySpan<Vector2> outline, float thick)
    {
        var shape = new Shape();
        float area = 0, half = thick / 2;
        // Sums up to twice the signed area: above zero if the outline runs counter-clockwise.
        for (int i = 0; i < outline.Length; i++) area += Cross(outline[i], outline[(i + 1) % outline.Length]);
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length], way = b - a;
            // Points to the right of the way, which is outwards when counter-clockwise: an edge
            // 1,0 gives 0,-1. The sign turns it for the other direction. An outline without area
            // gets zero normals and no faces.
            var normal = new Vector3(way.Y, -way.X, 0) * MathF.Sign(area);
            // Each wall has four corners of its own, so edges stay sharp.
            int first = shape.Corner(new(a, -half), normal);
            shape.Corner(new(b, -half), normal);
            shape.Corner(new(b, half), normal);
            shape.Corner(new(a, half), normal);
            shape.Quad(first, first + 1, first + 2, first + 3);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            int first = shape.Corners.Length;
            foreach (var point in outline) shape.Corner(new(point, side * half), new(0, 0, side));
            foreach (var (a, b, c) in Cut(outline, MathF.Sign(area))) shape.Triangle(first + a, first + b, first + c);
        }

        return shape;
    }

    /// <summary>Cuts a flat outline into triangles by taking off one free tip after the other.</summary>
    private static List<(int, int, int)> Cut(ReadOnlySpan<Vector2> outline, int way)
    {
        var left = new List<int>();
        for (int i = 0; i < outline.Length; i++) left.Add(i);
        var triangles = new List<(int, int, int)>();
        // tries counts refusals since the last cut; a full round without a tip ends the loop, so a
        // crossing outline can't hang it. A square gives (0, 1, 2), then (2, 3, 0).
        for (int at = 0, tries = 0; left.Count > 2 && tries < left.Count; at++)
        {
            int a = left[at % left.Count], b = left[(at + 1) % left.Count], c = left[(at + 2) % left.Count];
            if (!IsFree(outline, left, a, b, c, way))
            {
                tries++;
                continue;
            }

            triangles.Add((a, b, c));
            left.Remove(b);
            tries = 0;
        }

        return triangles;
    }

    private static bool IsFree(ReadOnlySpan<Vector2> outline, List<int> left, int a, int b, int c, int way)
    {
        // Refuses bays and straight corners.
        if (Cross(outline[b] - outline[a], outline[c] - outline[b]) * way <= 0) return false;
        foreach (int other in left)
        {
            if (other == a || other == b || other == c) continue;
            var p = outline[other];
            // A point on the border counts as inside too.
            if (Cross(outline[b] - outline[a], p - outline[a]) * way >= 0 && Cross(outline[c] - outline[b], p - outline[b]) * way >= 0
                && Cross(outline[a] - outline[c], p - outline[c]) * way >= 0) return false;
        }

        return true;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
