namespace Quandrel.ShardCarve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What he carves with: steel on a wooden handle, and larger than any tool for wood.</summary>
internal static class CakeAxe
{
    /// <summary>Held like any tool: the grip is the origin, the head points along +y, its edge looks along +z.</summary>
    public static readonly MeshRecipe Mesh = new("Cake Axe", 420, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.058f, 0, .015f), (.043f, .48f, .1f), (.05f, .94f, .012f), (0, .94f, 0)], 10, null, 2).At(0, -.16f, 0)
            .Paint(Palette.WoodDark, Palette.Wood),
        Kit.Plate([new(-.13f, -.09f), new(.08f, -.1f), new(.24f, -.23f), new(.3f, 0), new(.24f, .23f), new(.08f, .1f), new(-.13f, .09f)], .12f)
            .Paint(Palette.Stone).Gloss(.6f).TurnY(-90).At(0, .62f, 0),
        Kit.Plate([new(.21f, -.21f), new(.29f, -.25f), new(.36f, 0), new(.29f, .25f), new(.21f, .21f), new(.25f, 0)], .07f).Paint(Palette.White)
            .Gloss(.8f).Glow(.3f).TurnY(-90).At(0, .62f, 0)));
}
