/*
 * Lays out the dragon's cave, the last level in Courses. Build fills a Spread nearly mirror-like
 * around x = 0, treasure on both sides and single showpieces along the middle, then sprinkles
 * loose pieces over it. Setting.Build receives the floor, the light, the boss and the far cave,
 * and the food is appended to its result as one object.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a dragon has gathered in nine hundred years. He knows every piece of it.</summary>
internal static class Hoard
{
    /// <summary>
    /// Two recipes with different uses: Cave is the floor the food lies on, Dark goes only to
    /// Setting.Below for the surroundings. With a gap of 2.1 the floor's dots have a radius of .36.
    /// </summary>
    private static readonly MeshRecipe
        Cave = Floors.Dotted("Hoard Floor", Setting.Wide + 1, Setting.Deep + 1, 0x7B6BC4, 0x8A7AD2, 0xFFD257, 2.1f),
        Dark = Setting.Plain("Far Cave", 0x4B3F94, 0x564AA3);

    /// <summary>
    /// One palette for gems, presents and crystals, so a change here recolours them all; hearts,
    /// stars and ingots bring their own colours.
    /// </summary>
    private static readonly Rgba[] Jewels = [0xFF5C8A, 0x3FC8F5, 0x6FE07A, 0xFFC62E, 0xB58CFF];

    public static IEnumerable<SceneObject> Build()
    {
        // To keep the halves alike, a change on one side needs its twin: x changes sign, and so
        // does the lean of gem fields and presents, 8 against -8 and 12 against -12. Hearts and
        // stars share the centre (0, -1) with radii 1.9 and 1.1. Of the 452 sprinkled pieces 340
        // are coins.
        var hoard = new Spread()
            .Patch(Rafting.Ingot, new(0, -7.7f), 1.2f, 18, 1.1f, 0xFFC62E).Patch(Treasure.FlatCoin, new(0, -10.9f), 1.2f, 20, .85f)
            .Patch(Treasure.FlatCoin, new(-4.6f, -9.4f), 1.9f, 44, .9f).Patch(Treasure.FlatCoin, new(4.6f, -9.4f), 1.9f, 44, .9f)
            .Field(Treasure.Gem, new(-8.2f, -6.2f), 5, 6, .6f, .8f, 8, true, Jewels)
            .Field(Treasure.Gem, new(8.2f, -6.2f), 5, 6, .6f, .8f, -8, true, Jewels)
            .Pyramid(Rafting.Ingot, -3.2f, -5.0f, 4, .36f, .12f, 1.5f, 0, 0xFFC62E)
            .Pyramid(Rafting.Ingot, 3.2f, -5.0f, 4, .36f, .12f, 1.5f, 90, 0xFFC62E)
            .Wave(Treasure.Key, 14, new(-2.0f, -3.6f), new(2.0f, -3.6f), .3f, 1, 1.1f)
            .Ring(Treasure.Heart, new(0, -1.0f), 1.9f, 14, 1.1f, 0, 0xFF5C8A).Ring(Treasure.StarShape, new(0, -1.0f), 1.1f, 8, .95f, 0, 0xFFD23C)
            .Row(Tools.Sword, 7, new(-9.8f, -2.2f), new(-5.4f, -1.4f), 1.2f).Row(Tools.Sword, 7, new(9.8f, -2.2f), new(5.4f, -1.4f), 1.2f)
            .Row(Treasure.Trophy, 5, new(-9.4f, .8f), new(-4.6f, 1.2f), 1.2f).Row(Treasure.Trophy, 5, new(9.4f, .8f), new(4.6f, 1.2f), 1.2f)
            .Pyramid(Treasure.PresentBox, -2.4f, 2.8f, 3, .62f, .44f, 1.1f, 12, Jewels)
            .Pyramid(Treasure.PresentBox, 2.4f, 2.8f, 3, .62f, .44f, 1.1f, -12, Jewels)
            .Ring(Nature.Crystal, new(-7.2f, 5.0f), 1.5f, 6, 1.05f, 0, Jewels).Ring(Nature.Crystal, new(7.2f, 5.0f), 1.5f, 6, 1.05f, 0, Jewels)
            .Row(Hats.Crown, 5, new(-3.4f, 5.8f), new(3.4f, 5.8f), 1.5f).Put(Rooms.Clock, -4.6f, 8.4f, 1.4f, 180).Put(Rooms.Globe, 4.6f, 8.2f, 1.6f)
            .Put(Rooms.Gramophone, 0, 8.0f, 1.4f, 180)
            .Put(Gunnery.Barrel, -2.2f, 9.2f, 1.6f, 150).Put(Gunnery.Barrel, 2.2f, 9.2f, 1.6f, 210).Put(Nursery.ToyChest, -7.6f, 9.8f, 2.2f, 160)
            .Put(Nursery.ToyChest, 7.6f, 9.8f, 2.2f, 200).Put(Treasure.Trophy, 0, 11.2f, 3.4f, 180)
            .Starters(Treasure.FlatCoin).Sprinkle(Nursery.ToyChest, 4, 1.7f).Sprinkle(Nature.Crystal, 12, .9f, Jewels)
            .Sprinkle(Treasure.Trophy, 12, 1.2f).Sprinkle(Treasure.Heart, 24, 1, 0xFF5C8A).Sprinkle(Treasure.Gem, 60, .9f, Jewels)
            .Sprinkle(Treasure.FlatCoin, 340, .9f);
        return Setting.Build(Cave, new Mood
        {
            SunHeading = 0, SunAside = 48, SunHeight = 54, Clouding = 0, SkyTop = 0x4A3C9C, SkyHorizon = 0x8E6BD8, SkyBottom = 0xC79BF0,
            FogFrom = 60, FogTo = 150,
        }, Boss.Dragon, Setting.Below(Dark, 2)).Append(hoard.Food);
    }
}
