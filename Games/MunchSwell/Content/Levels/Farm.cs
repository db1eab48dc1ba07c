/*
 * Lays out the farm level, with crops at low z and most animals, buildings and trees further up.
 * Build starts a new Spread on each call and places the planted and penned things by coordinates
 * before it sprinkles the loose ones. The finished food goes behind the scenery from Setting.Build
 * as one object. Only the meadow's recipe is shared between calls.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A whole farm on a meadow, from the last ear of wheat to the cow.</summary>
internal static class Farm
{
    /// <summary>
    /// A gap of 2.9 gives dots of radius .49 in rows 2.52 apart, every other row shifted by 1.45.
    /// The third colour is for the hem, both its trim and what hangs down.
    /// </summary>
    private static readonly MeshRecipe Meadow = Floors.Dotted("Farm Meadow", Setting.Wide + 1, Setting.Deep + 1, 0xA6DC62, 0x98D155, 0xC98A4E, 2.9f);

    public static IEnumerable<SceneObject> Build()
    {
        // Each apple tree stands at the centre of its ring of twelve apples, so its coordinates
        // are written twice and must change together.
        var farm = new Spread()
            .Patch(Nature.Flower, new(0, -7.8f), 1.2f, 24, 1.4f, 0xFF8BB0, 0xFFD257, 0xFFFFFF)
            .Field(Garden.Carrot, new(-4.6f, -9.6f), 8, 6, .52f, 1, 0).Field(Garden.Carrot, new(4.8f, -9.6f), 8, 6, .52f, 1, 0)
            .Field(Garden.Wheat, new(-6.2f, -4.6f), 12, 8, .5f, 1.05f, 4, true).Field(Garden.Wheat, new(6.3f, -4.4f), 11, 8, .5f, 1.05f, -4, true)
            .Herd(Livestock.Chick, new(0, -4.4f), 1.6f, 14, 1.05f, 1.1f)
            .Row(Garden.Pumpkin, 8, new(-3.0f, -1.9f), new(3.0f, -1.9f), 1.1f).Row(Garden.Melon, 7, new(-2.6f, -1.0f), new(2.6f, -1.0f), 1)
            .Ring(Garden.Apple, new(-7.4f, .8f), 1.1f, 12, 1.3f).Put(Outdoors.AppleTree, -7.4f, .8f, 1.05f)
            .Ring(Garden.Apple, new(7.6f, 1.0f), 1.1f, 12, 1.3f).Put(Outdoors.AppleTree, 7.6f, 1.0f, 1.05f, 70)
            .Herd(Livestock.Hen, new(-2.6f, 1.6f), 1.5f, 7, 1, 2.2f).Herd(Livestock.Pig, new(3.0f, 2.4f), 1.6f, 6, 1.1f, 1.8f, 0xFFAFC0, 0xFFC6CF)
            .Put(Outdoors.Scarecrow, 0, 3.4f, 1.1f, 180).Herd(Livestock.Sheep, new(-4.4f, 5.6f), 2.0f, 8, 1.1f, 1.7f)
            .Row(Outdoors.Beehive, 3, new(8.2f, 4.4f), new(9.4f, 6.2f), 1.1f).Put(Outdoors.Wheelbarrow, 1.4f, 5.6f, 1.1f, 130)
            .Herd(Livestock.Cow, new(4.8f, 7.0f), 2.1f, 5, 1.15f, 1.6f, 0x6E4A3C, 0x3F3A4F)
            .Put(Town.PlainCottage, -7.6f, 9.6f, 1.7f, 160, 0xF5533F).Put(Vehicles.Truck, -2.6f, 10.4f, .85f, 100, 0x3FA9F5)
            .Put(Town.PlainCottage, 2.0f, 11.4f, 1.3f, 190, 0xFFC62E)
            .Put(Nature.PlainTree, 7.2f, 11.2f, 1.2f).Put(Nature.PlainTree, 9.4f, 9.4f, 1.1f).Put(Nature.PlainTree, -10, 6.4f, 1.1f)
            .Starters(Garden.Apple).Sprinkle(Nature.PlainTree, 4, .9f).Sprinkle(Town.Fence, 10, 1.2f).Sprinkle(Garden.Pumpkin, 26, 1.4f)
            .Sprinkle(Nature.Bush, 14).Sprinkle(Nature.Flower, 130, 1.3f, 0xFF8BB0, 0xFFD257, 0xFFFFFF, 0xB597F5).Sprinkle(Garden.Apple, 110, 1.2f);
        // Courses names the boar again for icon and template, with 940 health to be eaten in 36
        // seconds: thinning the food above makes that harder.
        return Setting.Build(Meadow, new Mood
        {
            SunHeading = 0, SunAside = 50, SunHeight = 52, Clouding = 0, SkyTop = 0x45B4F7, SkyHorizon = 0x9FE4FF, SkyBottom = 0xD9F5FF,
            FogFrom = 60, FogTo = 150,
        }, Boss.Boar, Setting.Countryside()).Append(farm.Food);
    }
}
