namespace Quandrel.Tests.Art;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class MeshCutterTests
{
    private static readonly (string Name, Mesh Mesh)[] Things =
        [("Melon", Garden.Melon), ("Tree", Nature.Tree), ("Crate", Harbour.Crate), ("Ring", Play.Ring), ("Cottage", Town.PlainCottage)];

    /// <summary>Whatever way a closed thing is cut, both halves are closed again, and together as large as before.</summary>
    [Fact]
    public void BothHalvesAreClosed()
    {
        var random = new Random(2);
        Assert.True(MeshCutter.Cut(Play.Ring, new(Vector3.UnitY, -.1f), Rgba.White, out var lower, out var upper));
        Assert.True(Gap(lower) < .002f && Gap(upper) < .002f, "A ring that is cut flat has a hollow in its lid");
        foreach (var (name, mesh) in Things)
            for (int i = 0; i < 30; i++)
            {
                var normal = Vector3.Normalize(new(random.NextSingle() - .5f, random.NextSingle() - .5f, random.NextSingle() - .5f));
                var at = (mesh.Min + mesh.Max) / 2 + mesh.Size * (random.NextSingle() - .5f) * .4f;
                if (!MeshCutter.Cut(mesh, new(normal, -Vector3.Dot(normal, at)), Rgba.White, out var front, out var back)) continue;
                Assert.True(Gap(front) < .002f && Gap(back) < .002f, $"{name}, cut {i}: {Gap(front)} and {Gap(back)} open");
                Assert.Equal(Volume(mesh), Volume(front) + Volume(back), Volume(mesh) * .001f);
            }
    }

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

    private static float Volume(Mesh mesh) => Faces(mesh).Sum(face => Vector3.Dot(face.A, Vector3.Cross(face.B, face.C))) / 6;

    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Faces(Mesh mesh)
    {
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            yield return (mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 1]].Position, mesh.Vertices[mesh.Indices[i + 2]].Position);
    }
}
