/*
 * Splits a mesh along a plane into a front and a back mesh, with two helpers beside it that merge
 * a posed object into one mesh or move a mesh to its own middle. Cut measures the height of each
 * corner over the plane, stops early when all lie on one side, and otherwise hands the work to a
 * new MeshCutter. Split deals whole triangles to one Half or the other, divides those that cross,
 * and notes the cut line in rim and edges. Close comes after Split, and only then are the halves
 * turned into meshes.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// Cuts meshes in two and closes both halves. Our shapes are several closed bodies pushed into each other: each gets a lid of its own.
/// </summary>
public sealed partial class MeshCutter
{
    /// <summary>Corners nearer to each other than this are one, and lie in cells so large.</summary>
    private const float Same = 1.25e-4f, Cell = 1e-3f;

    /// <summary>
    /// These collections fill up during a cut and are not emptied, so one cutter serves one cut.
    /// </summary>
    private readonly Half front = new(), back = new();
    /// <summary>
    /// Points of the cut line, chained by cell: cells holds the newest point of a cell, NextInCell
    /// leads to the one before it, and -1 ends the chain.
    /// </summary>
    private readonly List<(Vector3 Position, Rgba Paint, int NextInCell)> rim = [];
    private readonly Dictionary<(int, int, int), int> cells = [];
    /// <summary>
    /// Pairs of rim indices, each directed as the front half's own triangle runs along the cut.
    /// </summary>
    private readonly List<(int From, int To)> edges = [];

    private MeshCutter() { }

    /// <summary>False when the plane misses the mesh.</summary>
    /// <param name="plane">In the mesh's own space; the front half lies where its normal points.</param>
    /// <param name="inside">What both halves show where they were one.</param>
    public static bool Cut(Mesh mesh, Plane plane, Filling inside, out Mesh front, out Mesh back)
    {
        (front, back) = (mesh, mesh);
        // Signed heights, positive in front. They are true distances only if the plane's normal
        // has length one, and the 1e-5 below is measured on the same scale.
        var heights = new float[mesh.Vertices.Length];
        int above = 0;
        for (int i = 0; i < heights.Length; i++)
        {
            heights[i] = Plane.DotCoordinate(plane, mesh.Vertices[i].Position);
            // Both 0 and -.000004 become +.00001 and count as front. Each height then has a clear
            // sign, and the division in Between cannot meet two zeros.
            if (MathF.Abs(heights[i]) < 1e-5f) heights[i] = 1e-5f;      // no corner lies on the plane itself
            if (heights[i] > 0) above++;
        }

        // An empty mesh has no corner above and ends here too; both results are then the mesh
        // itself.
        if (above == 0 || above == heights.Length) return false;
        var cutter = new MeshCutter();
        cutter.Split(mesh, heights);
        cutter.Close(plane, inside);
        (front, back) = (cutter.front.ToMesh(mesh.Name), cutter.back.ToMesh(mesh.Name));
        return true;
    }

    /// <summary>All that is drawn at and below an object as one mesh in its space, posed and coloured as it is now.</summary>
    public static Mesh Join(SceneObject figure)
    {
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        Matrix4x4.Invert(figure.Transform.WorldMatrix, out var toFigure);
        foreach (var part in figure.GetAllInChildren<MeshRenderer>())
        {
            // Points are multiplied from the left, so this leads from the part to the world and
            // then into the figure's space.
            var place = part.Transform.WorldMatrix * toFigure;
            // A part flattened to nothing along an axis has no inverse to turn its normals with,
            // so it is left out like an invisible one.
            if (part.Mesh is not { } mesh || part.Opacity <= 0 || !Matrix4x4.Invert(place, out var inverse)) continue;
            var forNormals = Matrix4x4.Transpose(inverse);
            // Indices of this part are shifted by first, past the corners already collected. A
            // mirrored part gets second = 2, so its triangles are read 0, 2, 1 and keep their
            // outer side.
            int first = vertices.Count, second = place.GetDeterminant() < 0 ? 2 : 1;
            foreach (var corner in mesh.Vertices)
            {
                // Surface B and A are the shares of the two tints: 0 multiplies by white and
                // changes nothing, 255 by the full colour, 51 by a colour one fifth of the way
                // there.
                var paint = corner.Colour * Rgba.Lerp(Rgba.White, part.Colour, corner.Surface.B / 255f)
                    * Rgba.Lerp(Rgba.White, part.SecondColour, corner.Surface.A / 255f);
                // The tints are in the paint now, so their shares drop to 0, or a later renderer's
                // colours would tint the result again.
                vertices.Add(new()
                {
                    Position = Vector3.Transform(corner.Position, place),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, forNormals)),
                    Colour = paint with { A = corner.Colour.A }, Surface = corner.Surface with { B = 0, A = 0 },
                });
            }

            for (int i = 0; i < mesh.Indices.Length; i += 3)
                indices.AddRange([first + mesh.Indices[i], first + mesh.Indices[i + second], first + mesh.Indices[i + 3 - second]]);
        }

        return new(figure.Name, [.. vertices], [.. indices]);
    }

    /// <summary>The same mesh around its own middle, which parts of others are far away from.</summary>
    public static Mesh Centre(Mesh mesh, out Vector3 middle)
    {
        middle = (mesh.Min + mesh.Max) / 2;
        // A copy, because the incoming mesh must keep its corners. Their order stays, so the old
        // indices still fit; adding middle to a position undoes the move.
        Vertex[] vertices = [.. mesh.Vertices];
        foreach (ref var corner in vertices.AsSpan()) corner.Position -= middle;
        return new(mesh.Name, vertices, mesh.Indices);
    }

    private void Split(Mesh mesh, float[] heights)
    {
        front.Begin(mesh);
        back.Begin(mesh);
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            bool isA = heights[a] > 0, isB = heights[b] > 0, isC = heights[c] > 0;
            if (isA == isB && isB == isC)
            {
                (isA ? front : back).Add(a, b, c);
                continue;
            }

            // Turned so that the first corner is alone on its side.
            if (isA == isC) (a, b, c) = (b, c, a);
            else if (isA == isB) (a, b, c) = (c, a, b);
            // Both turns above are cyclic, so the winding survives. From here on a is the lone
            // corner, and the cut crosses a-b and a-c.
            bool isFront = heights[a] > 0;
            Vertex ab = Between(a, b), ac = Between(a, c);
            (isFront ? front : back).AddTip(a, ab, ac);
            (isFront ? back : front).AddRest(b, c, ab, ac);
            int from = PlaceOf(ab), to = PlaceOf(ac);
            // A cut so short that both ends share a rim point has no direction and is dropped. The
            // tip runs from ab to ac but the rest from ac to ab, hence the swap when the front has
            // the rest.
            if (from != to) edges.Add(isFront ? (from, to) : (to, from));
        }

        Vertex Between(int one, int other)
        {
            ref readonly Vertex a = ref mesh.Vertices[one], b = ref mesh.Vertices[other];
            // The signs differ, so t lies between 0 and 1: heights 3 and -1 give 3 / 4, three
            // quarters of the way to the other corner.
            float t = heights[one] / (heights[one] - heights[other]);
            return new()
            {
                Position = Vector3.Lerp(a.Position, b.Position, t), Normal = Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)),
                Colour = Rgba.Lerp(a.Colour, b.Colour, t), Surface = Rgba.Lerp(a.Surface, b.Surface, t),
            };
        }
    }

    /// <summary>Corners of different faces in one place are one point of the rim.</summary>
    private int PlaceOf(in Vertex corner)
    {
        var (point, near) = (corner.Position, new Vector3(Same));
        // Searches each cell the tolerance reaches into: x = .00105 spans .000925 to .001175, so
        // cells 0 and 1. Neighbouring triangles may compute their shared cut point from opposite
        // ends and differ by rounding, yet must get one index.
        var (low, high) = (CellOf(point - near), CellOf(point + near));
        for (int x = low.X; x <= high.X; x++)
            for (int y = low.Y; y <= high.Y; y++)
                for (int z = low.Z; z <= high.Z; z++)
                    for (int i = cells.TryGetValue((x, y, z), out int first) ? first : -1; i >= 0; i = rim[i].NextInCell)
                        if (Vector3.DistanceSquared(rim[i].Position, point) < Same * Same) return i;
        // A new entry starts as 0, which is a valid index, so isKnown decides whether the chain
        // ends. The reference holds only while nothing else is added to cells.
        ref int head = ref CollectionsMarshal.GetValueRefOrAddDefault(cells, CellOf(point), out bool isKnown);
        rim.Add((point, corner.Colour, isKnown ? head : -1));
        return head = rim.Count - 1;

        // Floor, because a plain cast rounds towards 0 and would make the cells around 0 twice as
        // wide.
        static (int X, int Y, int Z) CellOf(Vector3 p) => ((int)MathF.Floor(p.X / Cell), (int)MathF.Floor(p.Y / Cell), (int)MathF.Floor(p.Z / Cell));
    }

    private sealed class Half
    {
        private readonly List<Vertex> vertices = [];
        private readonly List<int> indices = [];
        private Vertex[] source = [];
        /// <summary>
        /// Where each source corner went in this half, plus one, so that the zeros of a new array
        /// mean not yet taken.
        /// </summary>
        private int[] taken = [];

        public void Begin(Mesh mesh)
        {
            source = mesh.Vertices;
            taken = new int[source.Length];
        }

        public void Add(int a, int b, int c) => AddFace(Take(a), Take(b), Take(c));

        public void AddTip(int a, in Vertex ab, in Vertex ac) => AddFace(Take(a), Add(ab), Add(ac));

        public void AddRest(int b, int c, in Vertex ab, in Vertex ac)
        {
            // Around the four-sided rest the order is ab, b, c, ac. Both triangles follow it,
            // which keeps the winding of the one they came from.
            int first = Add(ab), last = Add(ac), second = Take(b), third = Take(c);
            AddFace(first, second, third);
            AddFace(first, third, last);
        }

        public int Add(in Vertex vertex)
        {
            vertices.Add(vertex);
            return vertices.Count - 1;
        }

        public void AddFace(int a, int b, int c)
        {
            indices.Add(a);
            indices.Add(b);
            indices.Add(c);
        }

        public Mesh ToMesh(string name) => new(name, [.. vertices], [.. indices]);

        private int Take(int corner)
        {
            if (taken[corner] == 0) taken[corner] = Add(source[corner]) + 1;
            return taken[corner] - 1;
        }
    }
}
