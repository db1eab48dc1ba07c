namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the player has brought along for his pets, and for the harvest.</summary>
internal static class Provisions
{
    private const float Check = .33f;

    /// <summary>A checked blanket, 2.6 wide and 2.6 deep, with a bowl of carrots and a ball of wool.</summary>
    public static readonly MeshRecipe Blanket = new("Pets' Blanket", 3600, static () =>
    {
        const int columns = 8, rows = 8;
        var blanket = Kit.Box(columns * Check + .08f, .03f, rows * Check + .08f, .012f, 1).Paint(Palette.White);
        for (int i = 0; i < columns * rows; i++)
        {
            int x = i % columns, z = i / columns;
            blanket.Add(Kit.Sheet(Check, Check, 1, 1).At((x - (columns - 1) / 2f) * Check, .035f, (z - (rows - 1) / 2f) * Check)
                .Paint((x % 2 + z % 2) switch { 0 => Palette.Blue, 1 => Palette.BlueLight, _ => Palette.White }));
        }

        blanket.Add(Bowl().At(-.2f, .03f, -.98f), Wool().At(.95f, .03f, -.7f));
        for (int i = 0; i < 2; i++) blanket.Add(Carrot().TurnY(30 + i * 45).At(-.82f - i * .1f, .13f, -.75f - i * .25f));
        return blanket;
    });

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

    private static Shape Bowl()
    {
        var bowl = Kit.Lathe([(.30f, 0, .04f), (.42f, .20f, .04f), (.34f, .20f, .02f), (.28f, .12f, 0), (0, .12f, 0)], 22, null, 1)
            .Paint(Palette.Red).Gloss(.6f);
        for (int i = 0; i < 4; i++)
            bowl.Add(Carrot().TurnZ(-16).TurnY(i * 90 + 45).At(0, .25f, 0));
        return bowl;
    }

    /// <summary>Lies on its side, its leaves towards -x.</summary>
    private static Shape Carrot() => Garden.Carrot.Shape().Scale(1.3f).At(0, -.2f, 0).TurnZ(90);

    private static Shape Wool()
    {
        const float radius = .25f;
        var ball = Kit.Ball(radius, 3).Paint(Palette.Pink);
        for (int i = 0; i < 3; i++) ball.Add(Kit.Torus(radius, .022f, 20, 1).TurnX(90).TurnY(i * 60).TurnZ(i * 40).Paint(Palette.PinkDark));
        return ball.At(0, radius, 0);
    }
}
