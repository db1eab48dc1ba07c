/*
 * Builds the tea party level, where many patterns are laid out with toys as measures but come out
 * as food and crockery. Build first tells the Spread which measures stand for which dishes, then
 * lays patterns by hand, and lets Starters and Sprinkle fill the room that is left. Setting adds
 * air, fence and the teddy, and Surroundings supplies the parquet and the large things behind the
 * cloth. The food is appended after all of these.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A tea party in the nursery: cakes and fruit between dominoes and race cars, and the teddy who was not invited looks on.</summary>
internal static class ToyRoom
{
    /// <summary>
    /// Setting's sizes are halves, so the cloth ends at 12 and 14, just beyond the inner faces of
    /// the fence at 11.8 and 13.8.
    /// </summary>
    private static readonly MeshRecipe Cloth = Floors.Checked("Tea Party Cloth", Setting.Wide + 1, Setting.Deep + 1, 1, 0xE4FBF5, 0x8ADCCF, 0x45BDAF);

    /// <summary>
    /// Has to stay above Bites: static fields are set in the order they are written, and Bites
    /// would otherwise get null here.
    /// </summary>
    private static readonly Rgba[] Icings = [Palette.Pink, 0x8A4B2C, Palette.YellowLight];

    /// <summary>
    /// The order decides what lies where, since Spread picks by squares of 1.3 with (column * 2 +
    /// row * 3) % length. Something at x 0, z -7.7 is in column 13 and row 7, so 47 % 7 = 5 makes
    /// it a strawberry. Seven and four dishes keep neighbouring squares different; with two, a
    /// whole row would be alike, and with three, a whole column.
    /// </summary>
    private static readonly Dish[]
        Bites =
        [
            new(Breakfast.Cupcake, Palette.MintLight, Palette.YellowLight, Palette.PinkLight), new(Breakfast.Macaron, Spread.Rainbow),
            new(Fruit.Orange), new(Breakfast.Donut, Icings), new(Fruit.Cherries), new(Breakfast.Strawberry), new(Garden.Apple),
        ],
        Crocks =
        [
            new(Crockery.Teapot, Palette.Red, Palette.Blue), new(Crockery.MilkCarton), new(Crockery.JamJar, Palette.Pink, Palette.Orange),
            new(Crockery.Cup, Spread.Rainbow),
        ];

    /// <summary>
    /// A pyramid takes one colour for each layer, and both have four layers. The teddies index this
    /// with i % 4, so it needs at least four entries.
    /// </summary>
    private static readonly Rgba[] Bricks = [0xF5533F, 0xFFC62E, 0x3FA9F5, 0x46B84C];

    /// <summary>What stands behind the cloth's far edge, the service before the toys: too large for anybody.</summary>
    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size, Rgba? Tint)[] Behind =
    [
        (Crockery.Cup, -18, 21, 40, 4.5f, Palette.Yellow), (Crockery.JamJar, -12, 21, 0, 2.8f, Palette.Pink),
        (Crockery.Teapot, -5, 21.6f, 20, 2, Palette.Red), (Sweets.SweetJar, .8f, 21.4f, 0, 2.6f, Palette.Mint),
        (Crockery.MilkCarton, 5.8f, 21.2f, 14, 2, null), (Crockery.Teapot, 12, 21.6f, 150, 1.9f, Palette.Blue),
        (Crockery.Cup, 18.4f, 21, 140, 4.5f, Palette.Pink),
        (Nursery.Blocks, -17, 31, 30, 6, null), (Nursery.ToyChest, -7, 32, 172, 6, null), (Nursery.RockingHorse, 4, 31, 150, 6.5f, null),
        (Rooms.Armchair, 15, 32, 20, 8, Palette.Violet),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        // Serve has to come before the patterns, because a dish is chosen at the moment a thing is
        // made. Each dish is scaled to the size of its measure and takes its colour from its own
        // list, so the tints given along with marbles, beads, balls and pawns don't show. The room
        // kept free is still reckoned from the measure.
        var toys = new Spread().Serve(Playthings.Marble, Bites).Serve(Playthings.Bead, Bites).Serve(Play.PlainBall, Crocks)
            .Serve(Playthings.Pawn, Bites[0])
            .Gift(Wardrobe.Sharky, 2.4f, -6.2f)
            .Patch(Playthings.Marble, new(0, -7.7f), 1.05f, 26, 1, Spread.Rainbow)
            .Field(Playthings.Bead, new(-4.4f, -10.4f), 9, 5, .42f, 1, 10, true, Spread.Rainbow)
            .Field(Playthings.Bead, new(4.6f, -10.3f), 9, 5, .42f, 1, -10, true, Spread.Rainbow)
            .Wave(Playthings.Domino, 34, new(-9.6f, -6.4f), new(-1.6f, -4.6f), .7f, 1.5f, 1, Spread.Rainbow)
            .Wave(Playthings.Domino, 30, new(9.4f, -6.6f), new(2.2f, -4.6f), .6f, 1.5f, 1, Spread.Rainbow)
            .Field(Playthings.Pawn, new(8.3f, -9.8f), 5, 4, .62f, 1, 0, false, 0xFFF6E6, 0x5B4A86)
            .Field(Playthings.Pawn, new(-8.6f, -9.6f), 4, 4, .62f, 1, 0, false, 0xFF8FB1, 0x6FD3D0)
            .Pyramid(Playthings.Brick, -5.2f, -2.4f, 4, .54f, .42f, 1, 12, Bricks)
            .Pyramid(Playthings.Brick, 5.4f, -2.6f, 4, .54f, .42f, 1, -20, Bricks)
            .Herd(Playthings.Duckling, new(0, -2.2f), 1.6f, 9, .9f, 2.4f)
            .Tower(Playthings.Cube, -9.2f, -1.2f, 6, .48f, 1.05f, 0, Spread.Rainbow)
            .Tower(Playthings.Cube, -8.1f, -2.3f, 4, .48f, 1.05f, 20, Spread.Rainbow)
            .Tower(Playthings.Cube, 9.0f, -1.6f, 6, .48f, 1.05f, 0, Spread.Rainbow)
            .Tower(Playthings.Cube, 8.0f, -.5f, 5, .48f, 1.05f, 30, Spread.Rainbow)
            .Ring(Playthings.RaceCar, new(0, 1.9f), 2.3f, 12, 1.1f, 0, Bricks)
            .Ring(Playthings.SpinningTop, new(0, 1.9f), 1.1f, 6, 1, 0, Spread.Rainbow)
            .Patch(Play.PlainBall, new(-7.2f, 3.2f), 1.9f, 7, .9f, Spread.Rainbow)
            .Patch(Play.PlainBall, new(7.4f, 3.4f), 1.9f, 7, .9f, Spread.Rainbow)
            .Row(Nursery.Drum, 3, new(-4.4f, 5.2f), new(-2.2f, 6.2f), 1.2f).Row(Nursery.Drum, 3, new(4.4f, 5.2f), new(2.2f, 6.2f), 1.2f)
            .Put(Nursery.Train, 0, 5.4f, 1.2f, 90);
        // Five teddies in an arc: x runs from -3.8 to 3.8, and z is 8.4 in the middle but 7.6 at
        // both ends. The fifth has the first one's colour again.
        for (int i = 0; i < 5; i++) toys.Put(Nursery.Teddy, (i - 2) * 1.9f, 8.4f + MathF.Abs(i - 2) * -.4f, 1.3f, 180, Bricks[i % 4]);
        // The large pieces go first, because Put never checks for room while the fillers avoid
        // whatever has been put. Starters precedes Sprinkle so that the first bites near the start
        // find their places before the rest is strewn. Beads are served as Bites here too, scaled
        // to at most .19.
        toys.Put(Nursery.RockingHorse, -7.8f, 7.2f, 1.25f, 150).Put(Nursery.RockingHorse, 7.9f, 7.2f, 1.25f, 210)
            .Put(Nursery.Duck, -6.2f, 10.8f, 1.7f, 160).Put(Nursery.ToyChest, 5.6f, 11, 1.9f, 180)
            .Put(Nursery.Blocks, 0, 11.2f, 1.35f, 180)
            .Starters(Playthings.Bead, Spread.Rainbow).Sprinkle(Nursery.Duck, 4, 1.2f).Sprinkle(Nursery.Drum, 9, 1.15f)
            .Sprinkle(Play.PlainBall, 8, .75f, Spread.Rainbow).Sprinkle(Playthings.RaceCar, 24, 1, Bricks)
            .Sprinkle(Playthings.Brick, 40, 1, Bricks).Sprinkle(Playthings.Marble, 110, 1, Spread.Rainbow);
        // The Mood is made anew for each level built, since Setting hands it to a component that
        // keeps changing its Scale.
        return Setting.Build(Cloth, new Mood
        {
            SunHeading = 0, SunAside = 48, SunHeight = 54, Clouding = 0, SkyTop = 0x7FC8F5, SkyHorizon = 0xBFE6FB, SkyBottom = 0xE9F6FF,
            FogFrom = 60, FogTo = 150,
        }, Boss.Teddy, Surroundings()).Append(toys.Food);
    }

    private static IEnumerable<SceneObject> Surroundings()
    {
        // A height, not a depth: Below takes how far down the floor is, hence the minus sign
        // there, and the same -.4 lets the things stand on the parquet.
        const float floor = -.4f;
        yield return Setting.Below(Setting.Parquet, -floor);
        foreach (var (look, x, z, turn, size, tint) in Behind)
            yield return new SceneObject(look.Name, new Vector3(x, floor, z), new(0, turn, 0), size) { look.Drawn(tint) };
    }
}
