/*
 * Checks that MeshCoarsener takes triangles away without spoiling the form or the paint, and that
 * the stage uses coarse meshes where they do not show. The first tests coarsen a mesh directly and
 * compare it with the whole one, by the distance of its corners or by painted area. The later ones
 * place renderers before a camera, set CoarseFor on a DrawList and look at which mesh was
 * gathered. The geometry helpers at the end are plain searches over the triangles, independent of
 * the coarsener.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class MeshCoarsenerTests
{
    private static readonly Rgba Red = 0xFF0000, Blue = 0x0000FF;

    /// <summary>
    /// The test turns these names into meshes. A name without an arm of its own there falls through
    /// to the melon, so a new thing needs a row here and an arm below.
    /// </summary>
    public static TheoryData<string, float> Things => new()
    {
        { "Tree", .02f }, { "Tree", .1f }, { "Crate", .02f }, { "Crate", .1f }, { "Ring", .02f }, { "Cottage", .03f }, { "Melon", .05f },
    };

    /// <summary>Small steps may add up, but to no more than a few of them.</summary>
    [Theory]
    [MemberData(nameof(Things))]
    public void NoCornerOfTheWholeIsFarFromTheCoarseForm(string name, float tolerance)
    {
        Mesh whole = name switch
        {
            "Tree" => Nature.Tree, "Crate" => Harbour.Crate, "Ring" => Play.Ring, "Cottage" => Town.PlainCottage, _ => Garden.Melon,
        };

        var coarse = Coarsen(whole, tolerance);

        // At least four triangles must remain and at least a tenth must go; otherwise an untouched
        // or an emptied mesh could pass.
        Assert.InRange(coarse.Indices.Length, 12, whole.Indices.Length * 9 / 10);
        float farthest = whole.Vertices.Max(corner => Distance(corner.Position, coarse));
        Assert.True(farthest < 2 * tolerance, $"{farthest} off, of {whole.Indices.Length / 3} triangles {coarse.Indices.Length / 3} left");
    }

    [Fact]
    public void EvenGroundKeepsItsRimAndTheBorderOfItsPaint()
    {
        const int side = 20;
        var corners = new List<Vertex>();
        var faces = new List<int>();
        for (int z = 0; z < side; z++)
            for (int x = 0; x < side; x++)
            {
                int first = corners.Count;
                // The border moves one cell to the left after every four rows: red takes 10 cells
                // in rows 0 to 3 and 6 in rows 16 to 19. That makes 160 red and 240 blue cells.
                Rgba paint = x + z / 4 < side / 2 ? Red : Blue;        // a border with steps in it
                foreach (var (right, away) in ((int, int)[])[(0, 0), (1, 0), (0, 1), (1, 1)])
                    corners.Add(new() { Position = new(x + right, 0, z + away), Normal = Vector3.UnitY, Colour = paint });
                // In this order both triangles face upwards, as their normals do.
                faces.AddRange([first, first + 2, first + 1, first + 1, first + 2, first + 3]);
            }

        var whole = new Mesh("Ground", [.. corners], [.. faces]);
        var coarse = Coarsen(whole, .3f);

        Assert.InRange(coarse.Indices.Length / 3, 2, 80);
        // Equal areas show that neither the rim nor the stepped border has moved, though at most
        // 80 of 800 triangles are left.
        Assert.Equal(Area(whole, Red), Area(coarse, Red), 1e-3f);
        Assert.Equal(Area(whole, Blue), Area(coarse, Blue), 1e-3f);
    }

    [Fact]
    public void OnlyWhatIsSmallInThePictureIsCoarse()
    {
        using var world = new World();
        Worker.RunsAtOnce = true;
        var scene = world.Scenes.Create("Test");
        Stage.Current.Camera = new(new(0, 0, -10), Quaternion.Identity);
        Mesh tree = Nature.Tree;
        scene.Add(new SceneObject("Far", new Vector3(0, 0, 150)) { new MeshRenderer { Mesh = tree } });
        var list = new DrawList();

        Stage.Current.Gather(list);
        // Without CoarseFor the far tree is drawn whole, which shows that the setting brings the
        // change below.
        Assert.Same(tree, Assert.Single(list.Groups).Mesh);
        list.CoarseFor = 960;
        Stage.Current.Gather(list);
        Assert.True(Of(DrawPass.Solid).Mesh.Indices.Length < tree.Indices.Length / 2);
        // Just 2 from the camera, this one must keep the whole mesh while the far one stays
        // coarse.
        scene.Add(new SceneObject("Near", new Vector3(0, 0, -8)) { new MeshRenderer { Mesh = tree } });
        Stage.Current.Gather(list);
        Assert.Equal(1, list.Groups.Single(group => group.Mesh == tree).Count);
        scene.Add(new SceneObject("In The Middle", new Vector3(0, 0, 35)) { new MeshRenderer { Mesh = tree } });
        Stage.Current.Gather(list);
        Assert.True(Of(DrawPass.Shadow).Mesh.Indices.Length < tree.Indices.Length, "Its shadow does with less.");
        Worker.RunsAtOnce = false;

        DrawGroup Of(DrawPass pass) => list.Groups.Single(group => group.Pass == pass && group.Count > 0);
    }

    /// <summary>A floor without its inner corners sank into the meadow below it, and green came up between its tiles.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(-12, true)]
    public void WhatBendsWithTheWorldKeepsItsCorners(float bend, bool isWhole)
    {
        using var world = new World();
        Worker.RunsAtOnce = true;
        Mesh floor = new MeshRecipe("Bent Floor", 400, static () => Kit.Sheet(8, 8, 8, 8)).Mesh;
        (Stage.Current.Camera, Stage.Current.Curve) = (new(new(0, 9, -20), Quaternion.Identity), new(bend, bend, default));
        world.Scenes.Create("Test").Add(new SceneObject("Floor") { new MeshRenderer { Mesh = floor } });
        var list = new DrawList { CoarseFor = 960 };
        for (int i = 0; i < 2; i++) Stage.Current.Gather(list);
        Worker.RunsAtOnce = false;
        // Flat, the floor may lose its inner corners and another mesh is drawn. Bent, it needs
        // them to follow the curve, so the very same mesh must come out.
        Assert.Equal(isWhole, list.Groups.Single(static group => group.Pass == DrawPass.Solid && group.Count > 0).Mesh == floor);
    }

    /// <summary>
    /// The coarsener works on its own state: Coarsen reduces it, and ToMesh then makes a mesh of
    /// what is left.
    /// </summary>
    private static Mesh Coarsen(Mesh whole, float tolerance)
    {
        var coarsener = new MeshCoarsener(whole.Vertices, whole.Indices);
        coarsener.Coarsen(tolerance);
        return coarsener.ToMesh(whole.Name);
    }

    private static float Area(Mesh mesh, Rgba paint)
    {
        float area = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = Triangle(mesh, i);
            // The first corner's colour stands for the triangle, which holds as long as no
            // triangle mixes paints. Half the length of the cross product is the area.
            if (mesh.Vertices[mesh.Indices[i]].Colour == paint) area += Vector3.Cross(b - a, c - a).Length() / 2;
        }

        return area;
    }

    private static float Distance(Vector3 point, Mesh mesh)
    {
        float least = float.MaxValue;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = Triangle(mesh, i);
            least = MathF.Min(least, Vector3.Distance(point, Nearest(point, a, b, c)));
        }

        return least;
    }

    /// <summary>
    /// Takes the place of the triangle's first index in the index list, so callers go in steps of
    /// three.
    /// </summary>
    private static (Vector3 A, Vector3 B, Vector3 C) Triangle(Mesh mesh, int first)
    {
        return (Corner(0), Corner(1), Corner(2));
        Vector3 Corner(int number) => mesh.Vertices[mesh.Indices[first + number]].Position;
    }

    /// <summary>The nearest point of a triangle: below the point, or on one of the sides.</summary>
    private static Vector3 Nearest(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // A triangle without area has no normal to divide by; its sides alone decide then.
        if (normal.LengthSquared() > 0)
        {
            // The normal is not of length one, so dividing by its squared length makes up for it
            // in both the product and the step.
            var below = point - normal * (Vector3.Dot(point - a, normal) / normal.LengthSquared());
            bool isInside = Vector3.Dot(Vector3.Cross(b - a, below - a), normal) >= 0 && Vector3.Dot(Vector3.Cross(c - b, below - b), normal) >= 0
                && Vector3.Dot(Vector3.Cross(a - c, below - c), normal) >= 0;
            if (isInside) return below;
        }

        return ((Vector3[])[OnSide(a, b), OnSide(b, c), OnSide(c, a)]).MinBy(on => Vector3.DistanceSquared(on, point));

        Vector3 OnSide(Vector3 from, Vector3 to)
        {
            var way = to - from;
            // Clamping keeps the point between the two corners. The tiny least divisor guards a
            // side of no length, where the product is 0 and the result is the corner itself.
            return from + way * Math.Clamp(Vector3.Dot(point - from, way) / MathF.Max(way.LengthSquared(), 1e-12f), 0, 1);
        }
    }
}
