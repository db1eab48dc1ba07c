namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What only these rafts carry.</summary>
internal static class RaftMeshes
{
    /// <summary>A little powder keg, .30 tall; there are hundreds. Tint A are its staves.</summary>
    public static readonly MeshRecipe Keg = new("Powder Keg", 200, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.105f, 0, .01f), (.135f, .15f, .1f), (.105f, .30f, .01f), (0, .30f, 0)], 10, null, 1).TintA(),
        Hoop(.122f, .065f), Hoop(.122f, .205f)).Gloss(.25f)) { Tint = 0xE8643C };

    /// <summary>What glows in a loaded gun: 0.2 wide.</summary>
    public static readonly MeshRecipe Ember = new("Ember", 200, static () => new Shape(Kit.Ball(.1f, 2).Paint(0xFF5A1E).Glow(1)));

    private static Shape Hoop(float radius, float y) =>
        Kit.Lathe([(radius, y, 0), (radius + .012f, y + .015f, 0), (radius, y + .04f, 0)], 10, null, 1).Paint(Palette.YellowLight);
}
