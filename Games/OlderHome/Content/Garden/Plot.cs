namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A rectangle of cells. What has an id has a price, and is offered once one of the groups of others is bought.</summary>
internal sealed record Plot(string Id, int X, int Y, int Width, int Depth, int Price = 0, params string[][] After)
{
    private static readonly Rgba Light = 0x93D98E, Dark = 0x7ECB82;

    /// <summary>The terrace before the door, and the land around it.</summary>
    public static readonly Plot[] All =
    [
        new("", -3, -8, 7, 5), new("Camp", -3, -11, 7, 3, 10), new("Orchard", 4, -8, 4, 4, 10), new("Patch", -7, -8, 4, 4, 15, ["Camp"], ["Orchard"]),
        new("Meadow", 4, -11, 4, 3, 20, ["Camp", "Orchard"]), new("Playground", -7, -11, 4, 3, 20, ["Camp", "Patch"]),
    ];

    /// <summary>Mown in stripes that lead to the tree. Where things can stand is shown only to who furnishes.</summary>
    public MeshRecipe Lawn { get; } = new($"Lawn {Id}", Width * Depth * 2, () =>
    {
        var lawn = new Shape();
        for (int x = 0; x < Width; x++)
            for (int y = 0; y < Depth; y++)
                lawn.Add(Kit.Sheet(1, 1, 1, 1).At(x - (Width - 1) / 2f, .03f, y - (Depth - 1) / 2f).Paint((x + X) % 2 == 0 ? Light : Dark));
        return lawn;
    });

    public Vector3 Middle => new(X + (Width - 1) / 2f, 0, Y + (Depth - 1) / 2f);

    public IEnumerable<Vector3Int> Cells
    {
        get
        {
            for (int x = 0; x < Width; x++)
                for (int y = 0; y < Depth; y++) yield return new(X + x, Y + y, 0);
        }
    }

    public bool Contains(float x, float z, float margin = 0) =>
        x > X - .5f - margin && x < X + Width - .5f + margin && z > Y - .5f - margin && z < Y + Depth - .5f + margin;
}
