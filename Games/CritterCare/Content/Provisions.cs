namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What has been brought along for the harvest.</summary>
internal static class Provisions
{
    /// <summary>Woven, with a handle, .8 wide; the harvest goes in at the top.</summary>
    public static readonly MeshRecipe Basket = new("Harvest Basket", 1400, static () =>
    {
        const int bands = 4;
        const float band = .1f;
        var basket = Kit.Lathe([(.28f, 0, 0), (.36f, bands * band, .02f), (.30f, bands * band, 0), (0, bands * band * .6f, 0)], 20, null, 1)
            .Paint(0xB8743C);
        for (int i = 0; i <= bands; i++)
            basket.Add(Kit.Torus(.29f + i * .02f, .045f, 20, 1).At(0, i * band, 0).Paint(i % 2 == 0 ? (Rgba)0xE8B56A : 0xCF8F4C));
        basket.Add(Kit.Tube(Kit.Curve(4, new(-.36f, .4f, 0), new(-.27f, .82f, 0), new(.27f, .82f, 0), new(.36f, .4f, 0)), .035f, 6).Paint(0xCF8F4C));
        return basket.Ground();
    });
}
