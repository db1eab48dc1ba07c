/*
 * Builds the town level: a carpet with two streets each way, and a Spread of houses, cars, plants
 * and citizens placed to fit them. The streets are painted around fixed centre lines, and Build
 * repeats those positions as plain numbers, so a change to Street or Block has to be followed
 * there by hand. Starters and Sprinkle fill what is left, and Setting adds air, fence, teddy and
 * room.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A town as children build it: streets on a carpet, and citizens who run when the monster comes.</summary>
internal static class ToyTown
{
    /// <summary>
    /// Width of a street, and the distance between the centre lines of two parallel ones.
    /// </summary>
    private const float Street = 2.4f, Block = 7.2f;

    private static readonly MeshRecipe Streets = new("Town Carpet", 3000, static () =>
    {
        const float wide = Setting.Wide + 1, deep = Setting.Deep + 1;
        var town = Floors.Sheet(wide, deep, 0x9EDB6A, 0xFFFFFF, 0x6FA84A);
        // Centre lines lie at x -3.6 and 3.6, and at z -4.6 and 2.6, since the streets across are
        // moved by -1. Each layer has its own height, .003, .006 and .012, so that crossing
        // streets and their markings don't flicker through one another. Dashes are .8 long with
        // gaps as long.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Lay(town, side * Block / 2, 0, Street, deep * 2, 0x8C93B8);
            Lay(town, 0, side * Block / 2 - 1, wide * 2, Street, 0x8C93B8, .006f);
            for (float z = -deep + .8f; z < deep; z += 1.6f) Lay(town, side * Block / 2, z, .12f, .8f, 0xFFFFFF, .012f);
            for (float x = -wide + .8f; x < wide; x += 1.6f) Lay(town, x, side * Block / 2 - 1, .8f, .12f, 0xFFFFFF, .012f);
        }

        return town;
    });

    /// <summary>
    /// Cars needs at least four entries, because Build indexes it with i % 4; Citizens goes through
    /// TintOf, which wraps around at any length.
    /// </summary>
    private static readonly Rgba[] Cars = [0xF5533F, 0xFFC62E, 0x3FA9F5, 0xFF8BB0], Citizens = [0xFF8BB0, 0x9A7BF0, 0x3FA9F5, 0x4FD1B0, 0xFF8F33];

    public static IEnumerable<SceneObject> Build()
    {
        // Herd gives its pawns what they need to run away; those strewn by Sprinkle further down
        // are made like any other food and stay where they are.
        var town = new Spread().Gift(Wardrobe.Bubbles, 1.8f, -5.6f)
            .Patch(Nature.Flower, new(0, -7.6f), 1.3f, 26, 1.4f, 0xFF8BB0, 0xFFD257, 0xFFFFFF).Patch(Nature.Tuft, new(0, -10.8f), 1.4f, 24, 1.1f)
            .Herd(Playthings.Pawn, new(0, -4.6f), 1.5f, 12, 1, 2.5f, Citizens).Herd(Playthings.Pawn, new(-7.8f, -8.4f), 2.0f, 14, 1, 2.3f, Citizens)
            .Herd(Playthings.Pawn, new(7.8f, -8.4f), 2.0f, 14, 1, 2.3f, Citizens)
            .Row(Playthings.RaceCar, 11, new(-3.6f, -11.8f), new(-3.6f, -1.4f), 1.15f, Cars)
            .Row(Playthings.RaceCar, 11, new(3.6f, -11.8f), new(3.6f, -1.4f), 1.15f, Cars)
            .Row(Nature.Mushroom, 10, new(-2.0f, -2.6f), new(2.0f, -2.6f), 1.3f)
            .Ring(Nature.Flower, new(0, -.6f), 1.5f, 20, 1.5f, 0, 0xFF8BB0, 0xFFD257).Put(Landmarks.Fountain, 0, -.6f, .62f)
            .Row(Town.Bench, 2, new(-1.9f, .9f), new(1.9f, .9f), .9f).Row(Town.Signpost, 3, new(-9.6f, -2.8f), new(-6.0f, -2.8f), .95f)
            .Row(Town.Signpost, 3, new(9.6f, -2.8f), new(6.0f, -2.8f), .95f);
        // Three mirrored pairs: i % 2 chooses the side, and the whole-number division i / 2 counts
        // 0, 1, 2 away from the first pair. For i = 3 that is the right side and pair 1, so the
        // car stands at x 3.6, z 7.6 and is turned by 180.
        for (int i = 0; i < 6; i++)
        {
            float x = i % 2 == 0 ? -1 : 1;
            town.Put(Town.StreetLamp, x * 2.1f, -11.6f + i / 2 * 4.1f, 1).Put(Town.StreetLamp, x * 2.1f, 4.6f + i / 2 * 3, 1);
            town.Put(Town.PlainCottage, x * (6.4f + i / 2 * 1.9f), .4f + i / 2 % 2 * .5f, 1.05f, 180, Palette.Houses[i % 5].Roof)
                .Put(Nature.PlainTree, x * (6.0f + i / 2 * 2.0f), -5.4f, .62f);
            town.Put(Vehicles.Car, x * 3.6f, 4.6f + i / 2 * 3.0f, .66f, x < 0 ? 0 : 180, Cars[i % 4]);
            // Shifted by two so that a house here has another roof than the one made above in the
            // same round; Palette.Houses needs at least five entries.
            town.Put(Town.PlainCottage, x * (6.6f + i / 2 % 2 * 2.9f), 6.0f + i / 2 * 2.4f, 1.35f, 180, Palette.Houses[(i + 2) % 5].Roof);
        }

        town.Put(Town.PlainCottage, 0, 6.0f, 1.5f, 180, Palette.Red).Put(Vehicles.Truck, -.2f, 9.2f, .8f, 90, 0x4FD1B0)
            .Put(Town.PlainCottage, 0, 11.4f, 1.8f, 180, Palette.Violet)
            .Starters(Nature.Mushroom).Sprinkle(Nature.PlainTree, 12, .6f).Sprinkle(Nature.Bush, 24, .8f).Sprinkle(Town.Signpost, 8, .8f)
            .Sprinkle(Playthings.Pawn, 60, 1, Citizens).Sprinkle(Nature.Mushroom, 40, 1.3f)
            .Sprinkle(Nature.Flower, 140, 1.4f, 0xFF8BB0, 0xFFD257, 0xFFFFFF, 0xB597F5);
        // The room lies only .4 below the carpet instead of the usual 9, and its furniture is
        // lowered by as much.
        return Setting.Build(Streets, new Mood
        {
            SunHeading = 0, SunAside = 48, SunHeight = 54, Clouding = 0, SkyTop = 0xFFB47A, SkyHorizon = 0xFFD9B0, SkyBottom = 0xFFEFD9,
            FogFrom = 60, FogTo = 150,
        }, Boss.Teddy, Setting.Room(.4f)).Append(town.Food);
    }

    /// <summary>
    /// Adds to the given shape itself, so the result can be ignored; wide and deep are whole sizes,
    /// not halves.
    /// </summary>
    private static void Lay(Shape floor, float x, float z, float wide, float deep, Rgba colour, float y = .003f) =>
        floor.Add(Kit.Sheet(wide, deep, 1, 1).At(x, y, z).Paint(colour));
}
