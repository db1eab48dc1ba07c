/*
 * Lays out the picnic level from fruit, kitchen food and some of the breakfast table's own
 * recipes. Build places the meal by coordinates, mostly in pairs left and right of x = 0, then
 * sprinkles the rest by number. Setting.Build makes the countryside around the blanket, and the
 * whole meal is appended as one object.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody has laid out a picnic for forty and gone to look for the others.</summary>
internal static class Picnic
{
    /// <summary>
    /// Small squares are mixed half and half with the large one they lie in: column 4, row 0 has
    /// the middle colour for its large square and the light one for itself, so it comes out between
    /// the two.
    /// </summary>
    private static readonly MeshRecipe Blanket = Floors.Checked("Picnic Blanket", Setting.Wide + 1, Setting.Deep + 1, 1, 0xFFF6DC,
        0xFFD27A, 0xFFB84A);

    public static IEnumerable<SceneObject> Build()
    {
        // The cake is the centre of two rings, 16 lemons at 2.2 and ten pears at 1.5; all three
        // repeat (0, 3.2). Grapes lie in one colour on each side but mixed in the middle, among
        // the starters and among the 80 sprinkled ones.
        var meal = new Spread()
            .Patch(Fruit.Grape, new(0, -7.8f), 1.0f, 30, 1, 0x8E5BD0, 0x9ED45A)
            .Patch(Fruit.Grape, new(-4.2f, -10.6f), .9f, 26, 1, 0x8E5BD0).Patch(Fruit.Grape, new(4.2f, -10.6f), .9f, 26, 1, 0x9ED45A)
            .Field(Kitchen.Fries, new(-7.4f, -7.4f), 7, 6, .55f, 1, 10)
            .Field(Kitchen.Drink, new(7.4f, -7.4f), 7, 6, .55f, 1, -10, false, 0xF5533F, 0x3FA9F5)
            .Row(Fruit.Cherries, 10, new(-3.6f, -5.8f), new(3.6f, -5.8f), 1.05f).Row(Garden.Banana, 9, new(-3.4f, -5.0f), new(3.4f, -5.0f), 1.2f)
            .Pyramid(Fruit.Orange, -3.4f, -2.8f, 4, .46f, .36f, 1, 0).Pyramid(Garden.Apple, 3.4f, -2.8f, 4, .42f, .34f, 1.35f, 0)
            .Field(Kitchen.PlainBurger, new(-7.6f, -2.2f), 5, 5, .62f, 1.25f, 8).Field(Kitchen.BurgerBox, new(7.6f, -2.2f), 5, 4, .68f, 1.1f, -8)
            .Herd(Breakfast.GingerbreadMan, new(0, -.4f), 1.6f, 8, 1, 2.5f).Ring(Fruit.Lemon, new(0, 3.2f), 2.2f, 16, 1.1f)
            .Ring(Fruit.Pear, new(0, 3.2f), 1.5f, 10, 1.1f).Put(Rooms.Cake, 0, 3.2f, 1.5f)
            .Row(Garden.Melon, 5, new(-9.4f, 1.6f), new(-5.2f, 2.4f), 1.4f).Row(Garden.Melon, 5, new(9.4f, 1.6f), new(5.2f, 2.4f), 1.4f)
            .Tower(Crockery.Cup, -4.6f, 4.6f, 6, .42f, 1, 0, Spread.Rainbow).Tower(Crockery.Cup, 4.6f, 4.6f, 6, .42f, 1, 40, Spread.Rainbow)
            .Put(Home.Basket, -7.8f, 5.0f, 1.6f).Put(Home.Basket, 7.8f, 5.0f, 1.6f).Put(Outdoors.Barbecue, -2.2f, 7.2f, 1.4f, 180)
            .Put(Outdoors.Barbecue, 2.2f, 7.2f, 1.4f, 180)
            .Put(Outdoors.DeckChair, -6.2f, 8.2f, 1.3f, 160).Put(Outdoors.DeckChair, 6.2f, 8.2f, 1.3f, 200).Put(Outdoors.Parasol, -8.8f, 9.8f, 1.15f)
            .Put(Outdoors.Parasol, 8.8f, 9.8f, 1.15f)
            .Put(Crockery.Teapot, 0, 10.6f, .8f, 20).Put(Outdoors.Tent, -4.2f, 11.0f, 1.2f, 170).Put(Outdoors.Tent, 4.4f, 11.0f, 1.2f, 190)
            .Starters(Fruit.Grape, 0x8E5BD0, 0x9ED45A).Sprinkle(Home.Basket, 4, 1.5f).Sprinkle(Garden.Melon, 14, 1.5f)
            .Sprinkle(Breakfast.Donut, 16, 1, Palette.Pink, 0x8A4B2C).Sprinkle(Kitchen.PlainBurger, 30, 1.3f).Sprinkle(Kitchen.Fries, 40)
            .Sprinkle(Breakfast.Strawberry, 40).Sprinkle(Fruit.Grape, 80, 1, 0x8E5BD0, 0x9ED45A);
        // The cat is the boss of the breakfast table as well; what sets the two fights apart is in
        // Courses, 850 health here against 350 there.
        return Setting.Build(Blanket, new Mood
        {
            SunHeading = 0, SunAside = 50, SunHeight = 54, Clouding = 0, SkyTop = 0x45B4F7, SkyHorizon = 0x9FE4FF, SkyBottom = 0xD9F5FF,
            FogFrom = 60, FogTo = 150,
        }, Boss.Cat, Setting.Countryside()).Append(meal.Food);
    }
}
