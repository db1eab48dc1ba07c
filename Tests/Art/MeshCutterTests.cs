/*
 * Cuts closed meshes by planes and measures the halves instead of comparing them with stored ones.
 * Gap tells whether a mesh is closed, Volume whether anything was lost, LidOf how large the cut
 * face of one paint is, and Heights where the red layers lie; all but Heights read the triangles
 * through Faces. The front half is the one on the side the plane's normal points to.
 */
namespace Quandrel.Tests.Art;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class MeshCutterTests
{
    private static readonly (string Name, Mesh Mesh)[] Things =
    [
        ("Melon", Garden.Melon), ("Tree", Nature.Tree), ("Crate", Harbour.Crate), ("Ring", Play.Ring), ("Cottage", Town.PlainCottage),
        ("Comb", Kit.Plate([new(0, 0), new(5, 0), new(5, 3), new(4, 3), new(4, 1), new(3, 1), new(3, 3), new(2, 3), new(2, 1), new(1, 1), new(1, 3),
            new(0, 3)], 1).ToMesh("Comb")),
        ("Cheese", Cheese()),
    ];

    /// <summary>
    /// Cream and red take turns in rounds of .3, two thirds of it cream.
    /// </summary>
    private static readonly Filling Cake = new(static paint => paint) { Layers = [(.2f, Palette.Cream), (.1f, Palette.Red)], Floor = .05f };

    /// <summary>Whatever way a closed thing is cut, both halves are closed again, and together as large as before; and so are the parts of the
    /// halves.</summary>
    [Fact]
    public void BothHalvesAreClosed()
    {
        // The fixed seed gives the same cuts in each run, so a failure can be repeated by its name
        // and numbers.
        var random = new Random(2);
        // The plane lies at y = .1, since the distance is the negated height. The lid of a ring
        // cut flat is itself a ring.
        Assert.True(MeshCutter.Cut(Play.Ring, new(Vector3.UnitY, -.1f), Rgba.White, out var lower, out var upper));
        Assert.True(Gap(lower) < .002f && Gap(upper) < .002f, "A ring that is cut flat has a hollow in its lid");
        foreach (var (name, mesh) in Things)
            for (int i = 0; i < 30; i++)
            {
                Mesh whole = mesh;
                for (int again = 0; again < 3; again++)
                {
                    // Even cuts fill with plain paint, odd ones with layers. If the plane yields
                    // no two halves, this chain ends and the next begins with the whole thing.
                    if (!MeshCutter.Cut(whole, Anywhere(whole, random), i % 2 == 0 ? Rgba.White : Cake, out var front, out var back)) break;
                    Assert.True(Gap(front) < .002f && Gap(back) < .002f, $"{name}, cut {i}, {again}: {Gap(front)} and {Gap(back)} open");
                    Assert.Equal(Volume(whole), Volume(front) + Volume(back), Volume(mesh) * .001f);
                    // Going on with the larger half cuts through earlier lids as well, without
                    // wearing the thing down to crumbs.
                    whole = Volume(front) > Volume(back) ? front : back;
                }
            }
    }

    /// <summary>Through four teeth or four holes at once: the lid is as large as what was cut, and hollow where the thing was.</summary>
    [Fact]
    public void Each_outline_gets_its_own_lid()
    {
        var comb = Things.First(static thing => thing.Name == "Comb").Mesh;
        Assert.True(MeshCutter.Cut(comb, new(Vector3.UnitY, -2), (Rgba)0x123456, out _, out var rest));
        // At y = 2 the plane meets three teeth, x from 0 to 1, 2 to 3 and 4 to 5, each 1 wide and
        // 1 deep: 3 in all.
        Assert.Equal(3, LidOf(rest, 0x123456), .001f);
        Assert.True(MeshCutter.Cut(Cheese(), new(Vector3.UnitZ, 0), (Rgba)0x123456, out _, out rest));
        // The section of the block is 4 by 4, and each of the four hollows takes .5 by .5 out of
        // it: 16 - 1 = 15.
        Assert.Equal(16 - 4 * .25f, LidOf(rest, 0x123456), .02f);
    }

    [Fact]
    public void Layers_lie_level_and_go_on_in_parts_that_have_been_moved()
    {
        var box = Kit.Box(2, 3, 2, .01f).ToMesh("Box");
        Assert.True(MeshCutter.Cut(box, new(Vector3.UnitX, 0), Cake, out var half, out _));
        // The section is 3 high and 2 deep, so 6 in all. Its height holds ten rounds of .3, which
        // gives 4 of cream and 2 of red.
        Assert.Equal(4, LidOf(half, Palette.Cream), .05f);
        Assert.Equal(2, LidOf(half, Palette.Red), .05f);
        Assert.True(MeshCutter.Cut(half, new(Vector3.UnitZ, 0), Cake, out var quarter, out _));
        var moved = MeshCutter.Centre(half, out var middle);
        // The front half reaches from 0 to 1 in x, 0 to 3 in y and -1 to 1 in z, hence this
        // middle.
        Assert.Equal(new(.5f, 1.5f, 0), middle);
        // Centring moved the mesh by minus its middle, so the filling must move along, or the new
        // layers would miss those of the first lid.
        Assert.True(MeshCutter.Cut(moved, new(Vector3.UnitZ, 0), Cake.Moved(-middle), out var same, out _));
        Assert.Equal(LidOf(quarter, Palette.Red), LidOf(same, Palette.Red), .001f);
        Assert.Equal(Heights(quarter, 0), Heights(same, middle.Y));
    }

    [Fact]
    public void A_body_shows_what_lies_under_its_own_paint()
    {
        var fruit = new Shape(Kit.Ball(1).Paint(Palette.Red), Kit.Ball(.5f).At(2, 0, 0).Paint(Palette.Leaf)).ToMesh("Fruit");
        Assert.True(MeshCutter.Cut(fruit, new(Vector3.UnitZ, 0), new(static paint => paint.G > paint.R ? Palette.White : Palette.Ink),
            out var half, out _));
        // The sections are discs of radius 1 and .5. Their flat-sided outlines fall a little short
        // of a true circle, hence the tolerance.
        Assert.Equal(MathF.PI, LidOf(half, Palette.Ink), .05f);
        Assert.Equal(MathF.PI / 4, LidOf(half, Palette.White), .03f);
    }

    /// <summary>A block with four square hollows that nobody sees from outside.</summary>
    private static Mesh Cheese()
    {
        var cheese = Kit.Box(4, 4, 4, .002f, 2).At(0, -2, 0).ToMesh("Cheese");
        List<Vertex> corners = [.. cheese.Vertices];
        List<int> faces = [.. cheese.Indices];
        for (int i = 0; i < 4; i++)
        {
            var hole = Kit.Box(.5f, .5f, .5f, .002f, 2).At(i * .9f - 1.35f, i % 2 * 1.2f - .7f, 0).ToMesh("Hole");
            int first = corners.Count;
            // A hollow is a box turned inside out: normals are negated, and the reversed index
            // list turns the winding of each triangle. Indices are raised by the corners already
            // there.
            corners.AddRange(hole.Vertices.Select(static corner => corner with { Normal = -corner.Normal }));
            faces.AddRange(hole.Indices.Reverse().Select(corner => first + corner));
        }

        return new("Cheese", [.. corners], [.. faces]);
    }

    private static Plane Anywhere(Mesh mesh, Random random)
    {
        var normal = Vector3.Normalize(new(random.NextSingle() - .5f, random.NextSingle() - .5f, random.NextSingle() - .5f));
        // The point lies within a fifth of the size from the middle, so for a thing 4 wide at most
        // .8 away; the plane goes through the body and not past it.
        var at = (mesh.Min + mesh.Max) / 2 + mesh.Size * (random.NextSingle() - .5f) * .4f;
        return new(normal, -Vector3.Dot(normal, at));
    }

    /// <summary>
    /// The area vectors of a closed surface add up to zero. A cube with one side missing leaves 1
    /// of 5 sides unbalanced, a gap of .2.
    /// </summary>
    private static float Gap(Mesh mesh)
    {
        var (sum, area) = (Vector3.Zero, 0f);
        foreach (var (a, b, c) in Faces(mesh))
        {
            var face = Vector3.Cross(b - a, c - a);
            (sum, area) = (sum + face, area + face.Length());
        }

        return sum.Length() / area;
    }

    /// <summary>
    /// Adds the signed tetrahedra between each triangle and the origin. Faces turned inwards count
    /// negative, so hollows are taken off, and for a closed mesh the origin may lie anywhere.
    /// </summary>
    private static float Volume(Mesh mesh) => Faces(mesh).Sum(face => Vector3.Dot(face.A, Vector3.Cross(face.B, face.C))) / 6;

    /// <summary>
    /// The lid is known by its paint alone, so the paint must not occur elsewhere on the mesh.
    /// </summary>
    private static float LidOf(Mesh mesh, Rgba paint) =>
        Faces(mesh, paint).Sum(static face => Vector3.Cross(face.B - face.A, face.C - face.A).Length()) / 2;

    /// <summary>
    /// Heights are rounded to hundredths, so that tiny errors from moving the mesh do not make two
    /// layers of one.
    /// </summary>
    private static IEnumerable<int> Heights(Mesh mesh, float raised) =>
        mesh.Vertices.Where(static corner => corner.Colour == Palette.Red).Select(corner => (int)MathF.Round((corner.Position.Y + raised) * 100))
            .Distinct().Order();

    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Faces(Mesh mesh, Rgba? paint = null)
    {
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            if (paint is null || mesh.Vertices[mesh.Indices[i]].Colour == paint)
                yield return (mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 1]].Position,
                    mesh.Vertices[mesh.Indices[i + 2]].Position);
    }
}
