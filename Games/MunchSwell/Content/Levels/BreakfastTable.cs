/*
 * Lays out the tutorial level as a sequence of scene objects. Build fills one Spread with food at
 * fixed places, then with food given only by number, and appends it as a single object to what
 * Setting.Build makes of cloth, light, boss and room. Calls on the Spread change it in place,
 * which is why Cookies can return nothing and the chain can go on after it. Courses keeps Build as
 * a delegate and adds the boss's health.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sunday morning: sugar castles, rows of macarons, cookies on their plates, and gingerbread men who know what is coming.</summary>
internal static class BreakfastTable
{
    /// <summary>
    /// The cloth reaches one unit past Setting's half sizes, so its edge lies 1.6 units outside the
    /// line at which Fenced stops runners. Each cell of 1 is woven from four by four squares of
    /// .25.
    /// </summary>
    private static readonly MeshRecipe Cloth = Floors.Checked("Breakfast Cloth", Setting.Wide + 1, Setting.Deep + 1, 1, 0xB5E7F1, 0x8FD6E8, 0x6FC5DD);

    public static IEnumerable<SceneObject> Build()
    {
        var food = new Spread()
            .Patch(Breakfast.Blueberry, new(0, -8.2f), 1.0f, 22)
            .Patch(Breakfast.SugarCube, new(-1.9f, -9.3f), .9f, 16)
            .Patch(Breakfast.Blueberry, new(2.0f, -9.4f), .9f, 18)
            .Pyramid(Breakfast.SugarCube, -3.6f, -7.6f, 5, .315f, .30f, 1, 24)
            .Pyramid(Breakfast.SugarCube, 3.9f, -7.2f, 4, .315f, .30f, 1, -18)
            .Field(Breakfast.Loop, new(0, -6.2f), 9, 7, .43f, 1, 0, true, Spread.Rainbow)
            .Field(Breakfast.Strawberry, new(-7.3f, -9.6f), 5, 5, .55f, 1.05f, 12)
            .Field(Breakfast.Macaron, new(6.9f, -9.4f), 6, 6, .62f, 1, -14, false, Spread.Rainbow)
            .Field(Breakfast.Macaron, new(-6.6f, -4.6f), 6, 5, .62f, 1, 16, false, Spread.Rainbow)
            .Patch(Breakfast.Blueberry, new(3.3f, -4.4f), .8f, 14, 1.1f)
            .Herd(Breakfast.GingerbreadMan, new(0, -2.8f), 1.7f, 8, 1.05f, 2.3f);
        Cookies(food, 6.7f, -4.2f);
        Cookies(food, -7.0f, .6f);
        // Cupcakes and strawberries share the centre (0, 1.2), and the donut ring shares (6.7,
        // 1.6) with the donut put inside it: whoever moves one must move the other.
        food.Ring(Breakfast.Cupcake, new(0, 1.2f), 2.1f, 12, 1.1f, 0, Palette.MintLight, Palette.YellowLight, Palette.PinkLight)
            .Ring(Breakfast.Strawberry, new(0, 1.2f), 1.2f, 9, 1.2f)
            .Ring(Breakfast.Donut, new(6.7f, 1.6f), 1.5f, 7, 1.1f, 0, Palette.Pink, 0x8A4B2C, Palette.YellowLight)
            .Put(Breakfast.Donut, 6.7f, 1.6f, 1.25f, 0, Palette.MintLight)
            .Tower(Breakfast.Toast, -3.4f, -1.2f, 5, .15f, 1.15f, 14).Tower(Breakfast.Toast, 3.6f, -.9f, 4, .15f, 1.15f, 70)
            .Tower(Crockery.Cup, 3.3f, 4.4f, 6, .42f, 1, 20, Spread.Rainbow).Tower(Crockery.Cup, 5.0f, 5.6f, 5, .42f, 1, 70, Spread.Rainbow)
            .Tower(Crockery.Cup, -4.3f, 4.3f, 6, .42f, 1, 0, Spread.Rainbow)
            .Put(Crockery.JamJar, -9.3f, -6.9f, 1, 20).Put(Crockery.JamJar, 9.2f, -1.4f, 1, 0, Palette.Orange)
            .Put(Crockery.JamJar, -1.9f, 6.3f, 1.05f, 0, Palette.Mint)
            .Put(Crockery.JamJar, -.1f, 7.1f, 1.05f, 40).Put(Crockery.JamJar, 1.7f, 6.4f, 1.05f, 0, Palette.Blue)
            .Put(Crockery.MilkCarton, -8.2f, 5.6f, 1.05f, 14).Put(Crockery.MilkCarton, 8.6f, 6.4f, 1.05f, -20)
            .Put(Crockery.Teapot, -5.0f, 9.2f, 1.1f, -24).Put(Crockery.Teapot, 5.4f, 9.4f, 1, 28, Palette.Blue);
        // These 129 sprinkled pieces count towards the boss's 350 as well: Courses relies on a
        // table giving at least what its boss takes.
        food.Starters(Breakfast.Loop, Spread.Rainbow).Sprinkle(Crockery.JamJar, 3, .9f, Palette.Orange, Palette.Mint)
            .Sprinkle(Crockery.Cup, 8, 1, Spread.Rainbow).Sprinkle(Breakfast.Donut, 12, 1, Palette.Pink, 0x8A4B2C, Palette.YellowLight)
            .Sprinkle(Breakfast.Cupcake, 12, 1.1f, Palette.MintLight, Palette.PinkLight).Sprinkle(Breakfast.Strawberry, 24, 1.05f)
            .Sprinkle(Breakfast.Blueberry, 70, 1.1f);
        return Setting.Build(Cloth, new Mood
        {
            SunHeading = 0, SunAside = 52, SunHeight = 52, Clouding = 0, SkyTop = 0xFFC08A, SkyHorizon = 0xFFDDB4, SkyBottom = 0xFFEFD9,
            FogFrom = 60, FogTo = 150,
        }, Boss.Cat, Setting.Room()).Append(food.Food);
    }

    /// <summary>
    /// Ten cookies at 1.15, five at .55 and one in the middle make 16 for each plate, all around
    /// the same x and z.
    /// </summary>
    private static void Cookies(Spread food, float x, float z)
    {
        food.Put(Crockery.LargePlate, x, z, 1.1f);
        food.Ring(Breakfast.Cookie, new(x, z), 1.15f, 10).Ring(Breakfast.Cookie, new(x, z), .55f, 5, 1, 20).Put(Breakfast.Cookie, x, z);
    }
}
