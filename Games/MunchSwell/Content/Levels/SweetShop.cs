/*
 * Builds the sweets level from a checked floor, a Spread of sweets at fixed places, and the air
 * and room that Setting puts around them. Build fills the Spread as soon as it is called, while
 * air and surroundings are made when the result is enumerated; the food comes last in it. Patterns
 * placed by hand don't look at what already lies there, but Starters and Sprinkle do, so they have
 * to follow them.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Nobody is in the way, and nobody waits at the end: all of it may be eaten.</summary>
internal static class SweetShop
{
    private static readonly MeshRecipe Counter = Floors.Checked("Sweet Counter", Setting.Wide + 1, Setting.Deep + 1, 1, 0xFFF3F7, 0xFFD9E6, 0xFFC0D6);

    public static IEnumerable<SceneObject> Build()
    {
        var sweets = new Spread();
        for (int arm = 0; arm < 6; arm++)       // a pinwheel of jelly beans around the start
            for (int i = 0; i < 13; i++)
            {
                // An arm reaches from .9 to 4.5 away from the middle, and .13 radians more for
                // each bean bend it by about 89 degrees in all.
                float far = .9f + i * .30f, angle = arm * MathF.Tau / 6 + i * .13f;
                var (x, z) = MathF.SinCos(angle);
                // The middle is at z -8.2, which is 1.2 in front of Setting.Start. Times 57 turns
                // radians roughly into the degrees that Put takes, so a bean points outwards.
                sweets.Put(Sweets.JellyBean, x * far, z * far - 8.2f, 1.25f, angle * 57, Spread.Rainbow[arm]);
            }

        // Field colours by column, so six columns show the whole rainbow once. The counts given to
        // Sprinkle are upper limits: it gives up after about forty tries for each piece asked for.
        sweets.Field(Sweets.GummyBear, new(-7.6f, -5.4f), 6, 6, .62f, 1, 0, false, Spread.Rainbow)
            .Field(Sweets.GummyBear, new(7.6f, -5.4f), 6, 6, .62f, 1, 0, false, Spread.Rainbow)
            .Ring(Sweets.Gumball, new(0, -1.4f), 2.0f, 22, 1.1f, 0, Spread.Rainbow)
            .Ring(Sweets.Bonbon, new(0, -1.4f), 1.3f, 12, 1.1f, 0, Spread.Rainbow)
            .Tower(Sweets.Chocolate, 0, -1.4f, 8, .13f, 1.6f, 0, 0x7A4630, 0xFFF0D8)
            .Field(Sweets.CandyCane, new(-7.0f, .6f), 4, 4, .95f, 1, 30).Field(Sweets.CandyCane, new(7.0f, .6f), 4, 4, .95f, 1, -30)
            .Ring(Sweets.Lollipop, new(0, 4.6f), 2.5f, 12, 1.05f, 0, Spread.Rainbow)
            .Ring(Sweets.IceCream, new(0, 4.6f), 1.3f, 7, 1.1f, 0, 0xFFC2D4, 0xFFF0D2, 0xC99A6A).Put(Rooms.Cake, 0, 4.6f, 1.35f)
            .Row(Breakfast.Donut, 6, new(-8.8f, 4.6f), new(-4.6f, 7.2f), 1.1f, Palette.Pink, 0x8A4B2C, Palette.YellowLight)
            .Row(Breakfast.Donut, 6, new(8.8f, 4.6f), new(4.6f, 7.2f), 1.1f, Palette.Mint, Palette.Pink, 0x8A4B2C)
            .Row(Sweets.SweetJar, 5, new(-6.4f, 10.2f), new(6.4f, 10.2f), 1.05f, Spread.Rainbow)
            .Starters(Sweets.JellyBean, Spread.Rainbow).Sprinkle(Sweets.SweetJar, 4, .9f, Spread.Rainbow)
            .Sprinkle(Breakfast.Cupcake, 20, 1.1f, Palette.MintLight, Palette.YellowLight, Palette.PinkLight)
            .Sprinkle(Sweets.Bonbon, 50, 1.05f, Spread.Rainbow).Sprinkle(Sweets.Gumball, 40, 1, Spread.Rainbow);
        return Setting.Build(Counter, new Mood
        {
            SunHeading = 0, SunAside = 50, SunHeight = 54, Clouding = 0, SkyTop = 0xC6A4FF, SkyHorizon = 0xFFC9E6, SkyBottom = 0xFFE9F4,
            FogFrom = 60, FogTo = 150,
        }, null, Setting.Room()).Append(sweets.Food);
    }
}
