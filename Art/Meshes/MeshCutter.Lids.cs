namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Finds the outlines that a cut leaves, and covers them.</content>
public sealed partial class MeshCutter
{
    private void Close(Plane plane, Rgba inside)
    {
        var right = Vector3.Normalize(Vector3.Cross(plane.Normal, MathF.Abs(plane.Normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(plane.Normal, right);
        var outlines = Trace().ConvertAll(line => line.ConvertAll(i => new Vector2(Vector3.Dot(rim[i], right), Vector3.Dot(rim[i], up))));
        // Solids run round one way, the hollows in them the other.
        int way = MathF.Sign(outlines.Sum(Area));
        var solids = outlines.FindAll(line => Area(line) * way > 0);
        foreach (var hollow in outlines.FindAll(line => Area(line) * way < -1e-7f)) Bridge(solids.Find(solid => Contains(solid, hollow[0])), hollow);
        foreach (var solid in solids)
        {
            var corners = solid.ConvertAll(p => (Front: Add(front, p, -1), Back: Add(back, p, 1)));
            foreach (var (a, b, c) in Triangles(solid, way))
            {
                var (second, third) = way > 0 ? (b, c) : (c, b);
                back.AddFace(corners[a].Back, corners[second].Back, corners[third].Back);
                front.AddFace(corners[a].Front, corners[third].Front, corners[second].Front);
            }
        }

        int Add(Half half, Vector2 p, int side) =>
            half.Add(new() { Position = right * p.X + up * p.Y - plane.Normal * plane.D, Normal = plane.Normal * side, Colour = inside });
    }

    /// <summary>Surfaces without a back, such as hoops and hair, leave open lines: those are followed first, from their beginning.</summary>
    private List<List<int>> Trace()
    {
        var next = new Stack<int>?[rim.Count];
        var surplus = new int[rim.Count];
        foreach (var (from, to) in edges)
        {
            (next[from] ??= []).Push(to);
            surplus[from]++;
            surplus[to]--;
        }

        var lines = new List<List<int>>();
        foreach (int start in Enumerable.Range(0, rim.Count).OrderBy(i => surplus[i] > 0 ? 0 : 1))
            while (next[start] is { Count: > 0 })
            {
                var line = new List<int> { start };
                for (int at = start; next[at] is { } ways && ways.TryPop(out int to) && to != start; at = to) line.Add(to);
                if (line.Count > 2) lines.Add(line);
            }

        return lines;
    }

    /// <summary>A ring becomes one outline that leads in to its hollow and back out.</summary>
    private static void Bridge(List<Vector2>? solid, List<Vector2> hollow)
    {
        if (solid is null) return;
        var (least, outer, inner) = (float.MaxValue, 0, 0);
        for (int i = 0; i < solid.Count; i++)
            for (int k = 0; k < hollow.Count; k++)
                if (Vector2.DistanceSquared(solid[i], hollow[k]) is var distance && distance < least) (least, outer, inner) = (distance, i, k);
        solid.InsertRange(outer + 1, [.. hollow[inner..], .. hollow[..(inner + 1)], solid[outer]]);
    }

    /// <summary>Takes off one free tip after the other; corners on a straight line go without a triangle.</summary>
    private static List<(int, int, int)> Triangles(List<Vector2> line, int way)
    {
        const float flat = 1e-10f;
        var left = Enumerable.Range(0, line.Count).ToList();
        var triangles = new List<(int, int, int)>();
        for (int at = 0, tries = 0; left.Count > 2 && tries <= left.Count; at++)
        {
            int middle = (at + 1) % left.Count, a = left[at % left.Count], b = left[middle], c = left[(at + 2) % left.Count];
            float turn = Cross(line[b] - line[a], line[c] - line[b]) * way;
            if (turn < -flat || (turn > flat && left.Exists(i => IsWithin(line[i], line[a], line[b], line[c], way))))
            {
                tries++;
                continue;
            }

            if (turn > flat) triangles.Add((a, b, c));
            left.RemoveAt(middle);
            tries = 0;
        }

        return triangles;
    }

    private static bool IsWithin(Vector2 p, Vector2 a, Vector2 b, Vector2 c, int way) =>
        p != a && p != b && p != c && Cross(b - a, p - a) * way >= 0 && Cross(c - b, p - b) * way >= 0 && Cross(a - c, p - c) * way >= 0;

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static float Area(List<Vector2> line)
    {
        float sum = 0;
        for (int i = 0; i < line.Count; i++) sum += Cross(line[i], line[(i + 1) % line.Count]);
        return sum / 2;
    }

    private static bool Contains(List<Vector2> line, Vector2 point)
    {
        bool isIn = false;
        for (int i = 0, last = line.Count - 1; i < line.Count; last = i++)
        {
            Vector2 a = line[i], b = line[last];
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isIn = !isIn;
        }

        return isIn;
    }
}
