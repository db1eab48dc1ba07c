namespace Quandrel.ShardCarve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What he carves with: larger than any tool for wood, and of a blue that nothing else in a town of cake has.</summary>
internal static class CakeAxe
{
    /// <summary>Held like any tool: the grip is the origin, the head points along +y, its edge looks along +z.</summary>
    public static readonly MeshRecipe Mesh = new("Cake Axe", 340, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.055f, 0, .015f), (.042f, .48f, .1f), (.048f, .98f, .012f), (0, .98f, 0)], 10, null, 2).At(0, -.16f, 0)
            .Paint(Palette.Red).Gloss(.5f),
        Kit.Plate([new(-.11f, -.11f), new(.14f, -.14f), new(.39f, -.31f), new(.44f, 0), new(.39f, .31f), new(.14f, .14f), new(-.11f, .11f)], .12f)
            .Paint(0x4FB3F0).Gloss(.2f).Glow(.25f).TurnY(-90).At(0, .62f, 0),
        Kit.Plate([new(.34f, -.28f), new(.43f, -.33f), new(.5f, 0), new(.43f, .33f), new(.34f, .28f), new(.38f, 0)], .13f).Paint(Palette.White)
            .Gloss(.8f).Glow(.5f).TurnY(-90).At(0, .62f, 0)));
}
