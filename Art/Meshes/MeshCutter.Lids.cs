/*
 * Closes the two halves of a cut mesh with flat lids. Close lays the rim corners out in two
 * dimensions, lets Trace link the cut edges into outlines, and tells solids from hollows by the
 * sign of their area. Each hollow is bridged into its solid, so that Triangles has a single
 * outline to cut up. Lid then writes every triangle to both halves, split by height where the
 * filling has layers. Bridging must be finished before a solid's corners go to Lid, because
 * triangles refer to corners by their place in the line.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Finds the outlines that a cut leaves, and covers them.</content>
public sealed partial class MeshCutter
{
    /// <summary>
    /// Flat is compared with twice a triangle's area, LeastHollow with an area and LeastLayer with
    /// a height, so they don't scale with the mesh.
    /// </summary>
    private const float Flat = 1e-10f, LeastHollow = 1e-7f, LeastLayer = 1e-4f;

    private void Close(Plane plane, Filling inside)
    {
        // The helper axis changes when the normal is nearly upright, since a cross product of
        // parallel vectors has no direction. Right, up and the normal form a right-handed set, so
        // a line against the clock in 2D is also against it when seen from the tip of the normal.
        var right = Vector3.Normalize(Vector3.Cross(plane.Normal, MathF.Abs(plane.Normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(plane.Normal, right);
        var outlines = Trace().ConvertAll(line => new Outline(
            line.ConvertAll(i => new Vector2(Vector3.Dot(rim[i].Position, right), Vector3.Dot(rim[i].Position, up))), rim[line[0]].Paint));
        // Solids run round one way, the hollows in them the other.
        int way = MathF.Sign(outlines.Sum(static outline => outline.Area));
        // Solids outweigh their hollows, so the sign of the sum is that of the solids: areas 4 and
        // -1 give way 1. If the sum is 0, nothing counts as solid and no lid is made.
        var solids = outlines.FindAll(outline => outline.Area * way > 0);
        // The smallest solid around a hollow owns it, which matters when an island stands inside a
        // larger ring. A hollow that no solid contains is dropped. Area was taken when the outline
        // was made, so bridging does not alter this choice.
        foreach (var hollow in outlines.FindAll(outline => outline.Area * way < -LeastHollow))
            solids.FindAll(solid => solid.Contains(hollow.Line[0])).MinBy(static solid => MathF.Abs(solid.Area))?.Bridge(hollow.Line);
        var lid = new Lid(this, plane.Normal, inside);
        foreach (var solid in solids)
        {
            // Points on the plane satisfy normal * p + D = 0, so -D along the normal restores the
            // depth lost in 2D: for the plane y = 2, D is -2 and the corners return to height 2.
            var corners = solid.Line.ConvertAll(p => right * p.X + up * p.Y - plane.Normal * plane.D);
            lid.Begin(corners, inside.Under(solid.Paint));
            // Triangles come out in the solid's own direction; swapping b and c when that is
            // clockwise gives Lid the order it expects.
            foreach (var (a, b, c) in Triangles(solid.Line, way)) lid.Add(a, way > 0 ? b : c, way > 0 ? c : b);
        }
    }

    /// <summary>Surfaces without a back, such as hoops and hair, leave open lines: those are followed first, from their beginning.</summary>
    private List<List<int>> Trace()
    {
        // Two arrays hold a linked list of the edges leaving each corner: if edges 0 and 4 leave
        // corner 2, ways[2] is 5, others[4] is 1 and others[0] is 0. Surplus is edges out minus
        // edges in, so it is positive where an open line begins.
        int[] ways = new int[rim.Count], others = new int[edges.Count], surplus = new int[rim.Count];      // an edge's number + 1; 0 is none
        for (int i = 0; i < edges.Count; i++)
        {
            var (from, to) = edges[i];
            (others[i], ways[from]) = (ways[from], i + 1);
            surplus[from]++;
            surplus[to]--;
        }

        var lines = new List<List<int>>();
        // Starting anywhere at once could enter an open line in its middle and split it. For edges
        // 0 to 1 and 1 to 2, only corner 0 has a surplus, so the first pass yields 0, 1, 2 whole;
        // the second takes the loops that remain.
        for (int pass = 0; pass < 2; pass++)
            for (int start = 0; start < rim.Count; start++)
                while (ways[start] != 0 && (pass == 1 || surplus[start] > 0))
                {
                    surplus[start]--;
                    var line = new List<int> { start };
                    for (int at = start; ways[at] != 0;)
                    {
                        int edge = ways[at] - 1;
                        // Unhooking the edge as it is walked means it is used once, which also
                        // guarantees an end.
                        ways[at] = others[edge];
                        at = edges[edge].To;
                        if (at == start) break;
                        line.Add(at);
                    }

                    // Fewer than three corners enclose nothing. An open line that is kept is
                    // treated as closed from its last corner to its first.
                    if (line.Count > 2) lines.Add(line);
                }

        return lines;
    }

    /// <summary>
    /// Takes off one free tip after the other; corners on a straight line go without a triangle. Should no tip be free, because the outline
    /// crosses itself, the next one goes all the same: better a fold than a hole.
    /// </summary>
    private static List<(int, int, int)> Triangles(List<Vector2> line, int way)
    {
        int[] next = new int[line.Count], last = new int[line.Count];
        // The outline becomes a ring linked both ways, so a tip can be removed without moving the
        // indices that the triangles carry.
        for (int i = 0; i < line.Count; i++) (next[i], last[(i + 1) % line.Count]) = ((i + 1) % line.Count, i);
        var triangles = new List<(int, int, int)>(line.Count);
        for (int b = 1, left = line.Count, tries = 0; left > 2;)
        {
            int a = last[b], c = next[b];
            float turn = Cross(line[b] - line[a], line[c] - line[b]) * way;
            // A tip is passed over if it bends inward or holds another corner. Tries counts
            // refusals in a row; once it exceeds the corners left, a whole round has failed and
            // the tip is taken regardless, so the loop ends.
            if (tries <= left && (turn < -Flat || (turn > Flat && IsTaken(a, b, c))))
            {
                (b, tries) = (c, tries + 1);
                continue;
            }

            if (MathF.Abs(turn) > Flat) triangles.Add((a, b, c));
            (next[a], last[c], b, left, tries) = (c, a, next[c], left - 1, 0);
        }

        return triangles;

        bool IsTaken(int a, int b, int c)
        {
            Vector2 one = line[a], two = line[b], three = line[c];
            Vector2 low = Vector2.Min(one, Vector2.Min(two, three)), high = Vector2.Max(one, Vector2.Max(two, three));
            // Only corners still in the ring are tested. Those equal to a corner of the tip are
            // skipped, because a bridge repeats corners and such a copy would block a free tip.
            for (int i = next[c]; i != a; i = next[i])
            {
                var p = line[i];
                if (p.X < low.X || p.Y < low.Y || p.X > high.X || p.Y > high.Y || p == one || p == two || p == three) continue;
                if (Cross(two - one, p - one) * way >= 0 && Cross(three - two, p - two) * way >= 0
                    && Cross(one - three, p - three) * way >= 0) return true;
            }

            return false;
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>A closed line on the plane, and the paint of the body that was cut there.</summary>
    private sealed class Outline(List<Vector2> line, Rgba paint)
    {
        public List<Vector2> Line { get; } = line;
        public Rgba Paint { get; } = paint;

        /// <summary>Negative when it runs round with the clock.</summary>
        public float Area { get; } = AreaOf(line);

        public bool Contains(Vector2 point)
        {
            bool isIn = false;
            for (int i = 0, last = Line.Count - 1; i < Line.Count; last = i++)
            {
                Vector2 a = Line[i], b = Line[last];
                // Counts the edges crossed by a ray to the right; an odd count is inside.
                // Comparing with > at both ends counts a corner at the ray's height once and rules
                // out level edges, so the division is never by zero.
                if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isIn = !isIn;
            }

            return isIn;
        }

        /// <summary>A ring becomes one outline that leads in to its hollow and back out.</summary>
        public void Bridge(List<Vector2> hollow)
        {
            var (least, outer, inner) = (float.MaxValue, 0, 0);
            for (int i = 0; i < Line.Count; i++)
                for (int k = 0; k < hollow.Count; k++)
                    if (Vector2.DistanceSquared(Line[i], hollow[k]) is var distance && distance < least) (least, outer, inner) = (distance, i, k);
            // With line A B C D, hollow p q r and B nearest to q, the result is A B q r p q B C D.
            // The hollow keeps its opposite direction, so the solid stays on the same side all
            // along.
            Line.InsertRange(outer + 1, [.. hollow[inner..], .. hollow[..(inner + 1)], Line[outer]]);
        }

        private static float AreaOf(List<Vector2> line)
        {
            float sum = 0;
            for (int i = 0; i < line.Count; i++) sum += Cross(line[i], line[(i + 1) % line.Count]);
            return sum / 2;
        }
    }

    /// <summary>Puts each of its triangles on both halves, one looking forwards and one back, layer by layer.</summary>
    private sealed class Lid(MeshCutter cutter, Vector3 normal, Filling inside)
    {
        private readonly List<Vector3> rest = [], above = [], below = [];
        private List<Vector3> corners = [];
        private (int Front, int Back)[] shared = [];
        private Rgba colour;

        public void Begin(List<Vector3> points, Rgba paint)
        {
            (corners, colour) = (points, paint);
            // Without layers a corner has one colour, so it is added once and shared by its
            // triangles. With layers the colour depends on the piece, and AddLayers makes corners
            // as needed.
            if (inside.Layers.Length == 0) shared = [.. points.Select(point => Put(point, colour))];
        }

        /// <summary>Seen from the front, it runs round against the clock.</summary>
        public void Add(int a, int b, int c)
        {
            if (inside.Layers.Length == 0) Cover(shared[a], shared[b], shared[c]);
            else AddLayers(corners[a], corners[b], corners[c]);
        }

        /// <summary>
        /// Works upwards, cutting off the part below each layer's top. Asking slightly above low
        /// avoids landing on the boundary just cut, and a top within LeastLayer of the highest
        /// corner ends the loop without a sliver. LayerAt must return a top above low, or the loop
        /// makes no progress.
        /// </summary>
        private void AddLayers(Vector3 a, Vector3 b, Vector3 c)
        {
            float low = MathF.Min(a.Y, MathF.Min(b.Y, c.Y)), high = MathF.Max(a.Y, MathF.Max(b.Y, c.Y));
            rest.Clear();
            rest.AddRange([a, b, c]);
            while (true)
            {
                var (layer, top) = inside.LayerAt(low + LeastLayer);
                if (top + LeastLayer > high)
                {
                    Cover(rest, layer);
                    return;
                }

                Part(top);
                Cover(below, layer);
                rest.Clear();
                rest.AddRange(above);
                low = top;
            }
        }

        private void Part(float height)
        {
            above.Clear();
            below.Clear();
            for (int i = 0; i < rest.Count; i++)
            {
                // A corner exactly at the height counts as below. Crossing points go to both
                // pieces so that they meet without a gap: corners at heights 0, 0 and 2 cut at 1
                // leave four below and three above.
                Vector3 one = rest[i], other = rest[(i + 1) % rest.Count];
                (one.Y > height ? above : below).Add(one);
                if (one.Y > height == other.Y > height) continue;
                var between = Vector3.Lerp(one, other, (height - one.Y) / (other.Y - one.Y));
                above.Add(between);
                below.Add(between);
            }
        }

        private void Cover(List<Vector3> face, Rgba paint)
        {
            if (face.Count < 3) return;
            (int, int) first = Put(face[0], paint), last = Put(face[1], paint);
            // A fan from the first corner is enough, because a triangle cut by level lines stays
            // convex.
            for (int i = 2; i < face.Count; i++)
            {
                var next = Put(face[i], paint);
                Cover(first, last, next);
                last = next;
            }
        }

        private void Cover((int Front, int Back) a, (int Front, int Back) b, (int Front, int Back) c)
        {
            // The back half's lid looks along the normal and the front half's against it, so the
            // front takes the same triangle in reverse order, matching the normals set in Put.
            cutter.back.AddFace(a.Back, b.Back, c.Back);
            cutter.front.AddFace(a.Front, c.Front, b.Front);
        }

        private (int Front, int Back) Put(Vector3 place, Rgba paint) => (
            cutter.front.Add(new() { Position = place, Normal = -normal, Colour = paint }),
            cutter.back.Add(new() { Position = place, Normal = normal, Colour = paint }));
    }
}
