/*
 * Examines the meshes of the catalogue for empty, costly, broken or inverted geometry, and the
 * sets of props for their place on the floor. Both tests gather faults and assert once at the end,
 * so one run names all the recipes that need work.
 */
namespace Quandrel.Tests.Art;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Xunit;

public class MeshCatalogueTests
{
    [Fact]
    public void Every_mesh_is_sound()
    {
        var faults = new List<string>();
        foreach (var recipe in MeshCatalogue.Of(AllContent.Assemblies))
        {
            var mesh = recipe.Mesh;
            int triangles = mesh.Indices.Length / 3;
            if (triangles == 0) faults.Add($"{recipe}: empty");
            if (triangles > recipe.Budget) faults.Add($"{recipe}: {triangles} triangles, {recipe.Budget} allowed");
            // The index may be 0, so the answer is tested for null and not for its size.
            if (FirstBroken(mesh) is { } corner) faults.Add($"{recipe}: corner {corner} is broken");
            if (InsideOut(mesh) is > 0 and var faces) faults.Add($"{recipe}: {faces} faces look the other way than their normals");
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Props are put down at y = 0: they neither hover nor sink. Parts of figures hang from joints instead.</summary>
    [Fact]
    public void Every_prop_sits_on_its_floor()
    {
        // These hang on walls or ropes or lie in water, so their lowest point may be anywhere.
        MeshRecipe[] hung = [Town.Window, Town.ShutterWindow, Town.FlowerWindow, Town.Gable, Harbour.Boat, Harbour.Jetty, Harbour.Sail,
            Outdoors.SwingSeat];
        Type[] sets = [typeof(Nature), typeof(Town), typeof(Harbour), typeof(Kitchen), typeof(Home), typeof(Treasure), typeof(Play),
            typeof(Leisure), typeof(Landmarks),
            typeof(Rooms), typeof(Nursery), typeof(Outdoors)];
        var faults = new List<string>();
        foreach (var field in sets.SelectMany(set => set.GetFields()))
            if (field.GetValue(null) is MeshRecipe recipe && !hung.Contains(recipe) && MathF.Abs(recipe.Mesh.Min.Y) > .03f)
                faults.Add($"{recipe}: lowest point at {recipe.Mesh.Min.Y}");
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Gives the index of the first corner whose position is not finite or whose normal is not of
    /// length 1 within .01, and null if there is none.
    /// </summary>
    private static int? FirstBroken(Mesh mesh)
    {
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            ref readonly var corner = ref mesh.Vertices[i];
            if (!float.IsFinite(corner.Position.LengthSquared()) || MathF.Abs(corner.Normal.Length() - 1) > .01f) return i;
        }

        return null;
    }

    /// <summary>
    /// Counts triangles whose winding disagrees with their normals: seen from outside, corners must
    /// run so that the cross product of the edges points outwards.
    /// </summary>
    private static int InsideOut(Mesh mesh)
    {
        int wrong = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
            var face = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            // Slivers have no reliable direction and are passed over. Normals rounded over an edge
            // may lean far from the face, so only an angle beyond about 110 degrees, a cosine
            // below -.35, counts as wrong.
            if (face.Length() > 1e-6f && Vector3.Dot(Vector3.Normalize(face), Vector3.Normalize(a.Normal + b.Normal + c.Normal)) < -.35f) wrong++;
        }

        return wrong;
    }
}
