namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Takes out corners that are not missed from afar: each is pulled into a neighbour as long as surface, edges and paint stay where they
/// are, up to a tolerance. Goes on from where the last tolerance has led.
/// </summary>
internal sealed class MeshCoarsener
{
    private const int MostSweeps = 8, None = -1;
    private const float FewLeft = .01f;

    /// <summary>How far a change of paint, or of the direction of the surface, weighs against a shift as long as the edge.</summary>
    private const float PaintWeight = .5f, TurnWeight = .15f;

    /// <summary>Cosine of how far a triangle may turn.</summary>
    private const float LeastTurn = .3f;

    /// <summary>Corners of one point that differ by more than this part a crease there.</summary>
    private const float SameLook = .02f;

    private readonly Vertex[] vertices;
    private readonly int[] corners;         // three a triangle: vertices; None where the triangle is gone
    private readonly int[] pointOf;         // of each vertex: what stands at the same place is one point
    private readonly Vector3[] places;
    private readonly int[] first, next;     // the corners of each point, as a chain
    private readonly float[] drift;         // how far the surface around a point may be off already
    private readonly int[] touched, seen;
    private int sweep, mark;

    public MeshCoarsener(Vertex[] vertices, int[] indices)
    {
        this.vertices = vertices;
        corners = [.. indices];
        pointOf = new int[vertices.Length];
        var known = new Dictionary<Vector3, int>(vertices.Length);
        for (int i = 0; i < vertices.Length; i++)
        {
            if (!known.TryGetValue(vertices[i].Position, out int point)) known[vertices[i].Position] = point = known.Count;
            pointOf[i] = point;
        }

        places = new Vector3[known.Count];
        foreach (var (place, point) in known) places[point] = place;
        first = new int[places.Length];
        Array.Fill(first, None);
        next = new int[corners.Length];
        drift = new float[places.Length];
        touched = new int[places.Length];
        seen = new int[places.Length];
        for (int triangle = 0; triangle < corners.Length; triangle += 3)
        {
            int a = PointAt(triangle), b = PointAt(triangle + 1), c = PointAt(triangle + 2);
            if (a == b || b == c || c == a) corners[triangle] = corners[triangle + 1] = corners[triangle + 2] = None;
        }

        for (int corner = corners.Length - 1; corner >= 0; corner--)
            if (corners[corner] != None) (next[corner], first[PointAt(corner)]) = (first[PointAt(corner)], corner);
    }

    /// <summary>Takes out what can be, a scattered part of it at a time, so that the rest stays even.</summary>
    /// <param name="tolerance">How far anything may be shifted, in units of the mesh.</param>
    public void Coarsen(float tolerance)
    {
        for (int i = 0; i < MostSweeps; i++)
            if (Sweep(tolerance) < places.Length * FewLeft) return;
    }

    public Mesh ToMesh(string name)
    {
        var numbers = new int[vertices.Length];
        var used = new List<Vertex>();
        var indices = new List<int>();
        foreach (int vertex in corners)
        {
            if (vertex == None) continue;
            if (numbers[vertex] == 0)
            {
                used.Add(vertices[vertex]);
                numbers[vertex] = used.Count;
            }

            indices.Add(numbers[vertex] - 1);
        }

        return new(name, [.. used], [.. indices]);
    }

    private int Sweep(float tolerance)
    {
        sweep++;
        int gone = 0;
        for (int point = 0; point < places.Length; point++)
        {
            if (first[point] == None || touched[point] == sweep) continue;
            int best = None;
            float least = tolerance - drift[point];
            for (int corner = first[point]; corner != None; corner = next[corner])
            {
                if (corners[corner] == None) continue;
                for (int turn = 1; turn <= 2; turn++)
                {
                    int goal = PointAt(Beside(corner, turn));
                    if (goal == best || touched[goal] == sweep) continue;
                    float cost = Cost(point, goal, least);
                    if (cost < least) (best, least) = (goal, cost);
                }
            }

            if (best == None) continue;
            Pull(point, best, least);
            gone++;
        }

        return gone;
    }

    /// <summary>How far a pull shifts anything; more than allowed as soon as it is known to be more.</summary>
    private float Cost(int point, int goal, float allowed)
    {
        Vector3 from = places[point], to = places[goal], way = to - from;
        float length = way.Length(), cost = 0;
        int shared = 0;
        for (int corner = first[point]; corner != None; corner = next[corner])
        {
            if (corners[corner] == None) continue;
            int left = PointAt(Beside(corner, 1)), right = PointAt(Beside(corner, 2));
            Vector3 a = places[left] - from, b = places[right] - from, normal = Vector3.Cross(a, b);
            float area = normal.Length();
            if (left == goal || right == goal) shared++;
            else
            {
                if (area > 0)
                {
                    var turned = Vector3.Cross(places[left] - to, places[right] - to);
                    if (Vector3.Dot(normal, turned) <= LeastTurn * area * turned.Length()) return float.MaxValue;       // folded, or flat as a line
                    cost = MathF.Max(cost, MathF.Abs(Vector3.Dot(normal, way)) / area);
                }

                cost = MathF.Max(cost, length * Difference(vertices[corners[corner]], vertices[WedgeOf(goal, corners[corner])]));
            }

            if (left != goal && IsCrease(point, corner, left)) cost = MathF.Max(cost, Vector3.Cross(way, a).Length() / a.Length());
            if (right != goal && IsCrease(point, corner, right)) cost = MathF.Max(cost, Vector3.Cross(way, b).Length() / b.Length());
            if (cost >= allowed) return cost;
        }

        return CountCommon(point, goal) == shared ? cost : float.MaxValue;
    }

    private void Pull(int point, int goal, float cost)
    {
        touched[goal] = sweep;
        drift[goal] = MathF.Max(drift[goal], drift[point] + cost);
        int after;
        for (int corner = first[point]; corner != None; corner = after)
        {
            after = next[corner];
            if (corners[corner] == None) continue;
            int left = PointAt(Beside(corner, 1)), right = PointAt(Beside(corner, 2));
            touched[left] = touched[right] = sweep;
            if (left != goal && right != goal) corners[corner] = WedgeOf(goal, corners[corner]);
            (next[corner], first[goal]) = (first[goal], corner);
        }

        for (int corner = first[goal]; corner != None; corner = next[corner])       // what had both points is no triangle any more
            if (corners[corner] != None && pointOf[corners[corner]] == point)
                corners[corner] = corners[Beside(corner, 1)] = corners[Beside(corner, 2)] = None;
        first[point] = None;
    }

    /// <summary>Of the vertices at a point the one that looks most like another.</summary>
    private int WedgeOf(int point, int like)
    {
        int best = None, last = None;
        float least = float.MaxValue;
        for (int corner = first[point]; corner != None; corner = next[corner])
        {
            int vertex = corners[corner];
            if (vertex == None || vertex == last || pointOf[vertex] != point) continue;
            last = vertex;
            float difference = Difference(vertices[like], vertices[vertex]);
            if (best == None || difference < least) (best, least) = (vertex, difference);
        }

        return best;
    }

    /// <summary>Whether the surface ends at an edge, bends sharply there or changes its paint.</summary>
    private bool IsCrease(int point, int own, int end)
    {
        int sides = 0;
        bool differs = false;
        for (int corner = first[point]; corner != None; corner = next[corner])
        {
            if (corners[corner] == None) continue;
            if (PointAt(Beside(corner, 1)) != end && PointAt(Beside(corner, 2)) != end) continue;
            sides++;
            differs |= corners[corner] != corners[own] && Difference(vertices[corners[corner]], vertices[corners[own]]) > SameLook;
        }

        return sides != 2 || differs;
    }

    /// <summary>Neighbours of both: more than they have triangles in common would fold the surface.</summary>
    private int CountCommon(int one, int other)
    {
        mark++;
        int common = 0;
        for (int corner = first[one]; corner != None; corner = next[corner])
            if (corners[corner] != None) seen[PointAt(Beside(corner, 1))] = seen[PointAt(Beside(corner, 2))] = mark;
        for (int corner = first[other]; corner != None; corner = next[corner])
        {
            if (corners[corner] == None) continue;
            for (int turn = 1; turn <= 2; turn++)
            {
                int point = PointAt(Beside(corner, turn));
                if (seen[point] != mark) continue;
                seen[point] = 0;
                common++;
            }
        }

        return common;
    }

    private static float Difference(in Vertex a, in Vertex b)
    {
        float paint = MathF.Max(Between(a.Colour, b.Colour), Between(a.Surface, b.Surface));
        return MathF.Max(paint * PaintWeight, (a.Normal - b.Normal).Length() * TurnWeight);
    }

    private static float Between(Rgba a, Rgba b) =>
        Math.Max(Math.Max(Math.Abs(a.R - b.R), Math.Abs(a.G - b.G)), Math.Max(Math.Abs(a.B - b.B), Math.Abs(a.A - b.A))) / 255f;

    private static int Beside(int corner, int turn) => corner - corner % 3 + (corner + turn) % 3;

    private int PointAt(int corner) => pointOf[corners[corner]];
}
