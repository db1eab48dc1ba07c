namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Slices for the hand: thin enough to bite into, and one still sees what they were cut from.</summary>
internal static class Morsels
{
    private const float Wide = .52f;

    /// <summary>The layers are as thin as the slice is small.</summary>
    private const float Fine = 2.4f;

    /// <summary>Each with where it was cut, as shares of its length.</summary>
    private static readonly (MeshRecipe Look, Rgba Colour, Rgba? Second, float From, float To)[] All =
    [
        (Vehicles.Car, Palette.Blue, null, .56f, .84f), (Art.Town.Cottage, Palette.Red, Palette.Cream, .36f, .66f),
        (Vehicles.Car, Palette.Violet, null, .56f, .84f), (Art.Town.Cottage, Palette.Violet, Palette.PinkLight, .36f, .66f),
    ];

    /// <summary>Standing upright around their own middles, with their layers towards z.</summary>
    public static SceneObject[] Cut() => Array.ConvertAll(All, static morsel =>
    {
        var whole = morsel.Look.Mesh;
        float size = Wide / whole.Size.X;
        var inside = Pastry.Cake(size * Fine);
        var mesh = Cut(whole, Vector3.UnitZ, morsel.To, inside);
        mesh = MeshCutter.Centre(Cut(mesh, -Vector3.UnitZ, (morsel.To - morsel.From) / morsel.To, inside), out _);
        var shown = morsel.Look.Drawn(morsel.Colour, morsel.Second);
        shown.Mesh = mesh;
        return new SceneObject("Slice of " + morsel.Look.Name, scale: size) { shown };
    });

    /// <summary>What is left when everything beyond a share of the length is gone.</summary>
    private static Mesh Cut(Mesh whole, Vector3 way, float share, Filling inside)
    {
        float from = MathF.Min(Vector3.Dot(whole.Min, way), Vector3.Dot(whole.Max, way)), length = whole.Size.Z;
        return MeshCutter.Cut(whole, new Plane(way, -(from + length * share)), inside, out _, out var rest) ? rest : whole;
    }
}
