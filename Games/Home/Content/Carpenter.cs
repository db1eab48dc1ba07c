namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Hammers boards together for a room that is for sale, beside its price and where the first furniture leaves room for him.</summary>
internal static class Carpenter
{
    /// <summary>From the middle of the land, and from there to his work.</summary>
    private static readonly Vector3 Place = new(1.6f, 0, 2.55f), BeforeHim = new(0, 0, -.5f);

    private static readonly MeshRecipe Bench = new("Carpenter's Bench", 1200, static () =>
    {
        var bench = new Shape();
        for (int i = 0; i < 3; i++)
            bench.Add(Kit.Box(.92f - i * .08f, .08f, .15f, .025f, 1, .4f).TurnY(i * 5 - 4).At(0, .3f, (i - 1) * .16f)
                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        foreach (int side in FigureParts.Sides)
            bench.Add(Kit.Box(.12f, .3f, .42f, .03f, 1).At(side * .28f, 0, 0).Paint(Palette.Wood));
        return bench.Occlude(.35f, .2f);
    });

    public static SceneObject Create() => new("Carpenter's Place", Place)
    {
        Craftsman.Create(Outfit.Worker(1, Palette.Blue), HomeScene.Heading), new ContactShade { Radius = .42f },
        new SceneObject("Bench", BeforeHim) { Bench.Drawn() },
    };
}
