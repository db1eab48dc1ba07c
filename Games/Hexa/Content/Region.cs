namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What land looks like in one quarter of the sea: whoever builds another way comes to other woods.</summary>
/// <param name="Soil">Lies over the ground, as strong as it is opaque.</param>
/// <param name="Tree">Gives wood.</param>
/// <param name="Small">Grows between the trees.</param>
public sealed record Region(string Name, Rgba Soil, Template Tree, MeshRecipe[] Small)
{
    /// <summary>As far from the beginning everything is a meadow.</summary>
    private const float Home = 5.4f;

    public static readonly Region Meadow = new("Meadow", Rgba.Clear, Harvest.Tree, [Nature.Flower, Nature.Flower, Nature.Mushroom, Nature.Tuft, Nature.Tuft, Nature.Tuft]);

    /// <summary>By the way from the beginning: far, right, near, left.</summary>
    private static readonly Region[] Around =
    [
        new("Snow", new(0xF4, 0xFA, 0xFF, 225), Harvest.TreeOf(Winter.Fir), [Nature.Pebble, Nature.Tuft, Nature.Tuft]),
        new("Blossoms", new(0xFF, 0xB9, 0xD2, 190), Harvest.TreeOf(Outdoors.BlossomTree, .8f), [Nature.Flower, Nature.Tuft, Nature.Flower]),
        new("Sand", new(0xFF, 0xE2, 0x9C, 215), Harvest.TreeOf(Nature.Palm, .85f), [Seaside.Shell, Nature.Tuft, Nature.Tuft]),
        new("Autumn", new(0xF2, 0xA0, 0x4E, 170), Harvest.TreeOf(Timber.PlainAutumnTree), [Nature.Mushroom, Nature.Tuft]),
    ];

    /// <param name="way">From the place where everybody begins.</param>
    public static Region At(Vector3 way)
    {
        if (new Vector2(way.X, way.Z).Length() < Home) return Meadow;
        float quarters = MathF.Atan2(way.X, way.Z) / (MathF.Tau / Around.Length);
        return Around[((int)MathF.Round(quarters) + Around.Length) % Around.Length];
    }
}
