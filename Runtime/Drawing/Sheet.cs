namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Level sheets, cut into cells so that they can bend with the world: contact shade and water.</summary>
internal static class Sheet
{
    /// <summary>A soft round patch, from -1 to 1.</summary>
    public static readonly Mesh Disc = Build("Soft disc", 1, 4, new Rgba(255, 0, 255, 0));

    /// <summary>A soft patch with rounded corners.</summary>
    public static readonly Mesh Square = Build("Soft square", 1, 4, new Rgba(0, 0, 255, 0));

    public static Mesh Build(string name, float half, int cells, Rgba surface)
    {
        int side = cells + 1;
        var corners = new Vertex[side * side];
        var faces = new int[cells * cells * 6];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new()
            {
                Position = new Vector3(i % side * 2f / cells - 1, 0, i / side * 2f / cells - 1) * half, Normal = Vector3.UnitY, Colour = Rgba.White,
                Surface = surface,
            };
        for (int i = 0; i < cells * cells; i++)
        {
            int a = i / cells * side + i % cells;
            ReadOnlySpan<int> two = [a, a + side, a + side + 1, a, a + side + 1, a + 1];
            two.CopyTo(faces.AsSpan(i * 6));
        }

        return new(name, corners, faces);
    }
}
