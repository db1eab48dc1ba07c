/*
 * Lists the loose things in groups, each entry joining a mesh recipe to a weight and, for what
 * rolls, a ball flag. All strings the groups together, and Of searches that sequence for the entry
 * with a given recipe. A Thing holds no measures of its own: name, size and collider come from its
 * recipe when asked for.
 */
namespace Quandrel.Art;

/// <summary>All loose things by where one meets them, from the smallest to the largest.</summary>
public static class Things
{
    /// <summary>
    /// A true at the end gives a sphere collider whose radius is half the mean of width, height and
    /// depth; without it the thing gets a box of its full extent. So the flag suits shapes about as
    /// wide as they are high. A new group must also be spread into All, or Of will not find its
    /// things.
    /// </summary>
    public static readonly Thing[]
        Breakfasts =
        [
            new(Breakfast.Crumb, .01f), new(Breakfast.Blueberry, .03f, true), new(Breakfast.SugarCube, .05f), new(Breakfast.Loop, .02f),
            new(Breakfast.Strawberry, .1f, true),
            new(Breakfast.Macaron, .1f), new(Breakfast.Cookie, .1f), new(Breakfast.Toast, .2f), new(Breakfast.Cupcake, .3f),
            new(Breakfast.GingerbreadMan, .2f),
            new(Breakfast.Donut, .3f), new(Crockery.Cup, 1), new(Crockery.JamJar, 3), new(Crockery.MilkCarton, 5), new(Crockery.LargePlate, 3),
            new(Crockery.Teapot, 8),
        ],
        Fruits =
        [
            new(Fruit.Grape, .02f, true), new(Fruit.Cherries, .05f), new(Fruit.Lemon, .3f, true), new(Fruit.Orange, .4f, true),
            new(Fruit.Pear, .4f, true),
            new(Garden.Apple, .4f, true), new(Garden.Banana, .4f), new(Garden.Carrot, .3f), new(Garden.Melon, 3, true), new(Garden.Pumpkin, 4, true),
        ],
        Candies =
        [
            new(Sweets.JellyBean, .01f), new(Sweets.Gumball, .03f, true), new(Sweets.Bonbon, .03f), new(Sweets.GummyBear, .05f),
            new(Sweets.Chocolate, .1f),
            new(Sweets.CandyCane, .1f), new(Sweets.Lollipop, .2f), new(Sweets.IceCream, .4f), new(Sweets.SweetJar, 5),
        ],
        Toys =
        [
            new(Playthings.Marble, .05f, true), new(Playthings.Bead, .02f, true), new(Playthings.Pawn, .1f), new(Playthings.Cube, .3f),
            new(Playthings.Brick, .2f),
            new(Playthings.Domino, .1f), new(Playthings.SpinningTop, .2f), new(Playthings.Duckling, .1f, true), new(Playthings.RaceCar, .4f),
            new(Play.PlainBall, .4f, true),
            new(Nursery.Drum, 2), new(Nursery.Teddy, 2), new(Nursery.RockingHorse, 8), new(Nursery.ToyChest, 9), new(Nursery.Train, 5),
        ],
        Animals =
        [
            new(Livestock.Chick, .1f, true), new(Livestock.Crab, .2f), new(Livestock.Hen, 1), new(Livestock.Pig, 5), new(Livestock.Sheep, 5),
            new(Livestock.Cow, 15),
        ],
        Snacks = [new(Kitchen.Fries, .3f), new(Kitchen.PlainBurger, .5f), new(Kitchen.BurgerBox, .6f), new(Kitchen.Drink, .6f),
            new(Kitchen.Tray, .8f), new(Kitchen.Trash, .5f)],
        Cargo =
        [
            new(Seaside.Shell, .05f), new(Seaside.Starfish, .05f), new(Garden.Fish, .4f), new(Seaside.Rope, 1), new(Seaside.Lifebuoy, .8f),
            new(Seaside.Buoy, 1),
            new(Harbour.Barrel, 4), new(Harbour.Crate, 4), new(Seaside.Bollard, 6), new(Seaside.Anchor, 9),
        ],
        Riches =
        [
            new(Treasure.FlatCoin, .1f), new(Treasure.Gem, .1f), new(Treasure.StarShape, .1f), new(Treasure.Heart, .2f), new(Treasure.Key, .1f),
            new(Treasure.PresentBox, 1),
            new(Treasure.Trophy, 3),
        ];

    /// <summary>
    /// Gathers the groups anew at each read, so keep the result when looping often. Of takes the
    /// first match in this order and throws when there is none, as for Timber.Billet, which is in
    /// no group.
    /// </summary>
    public static IEnumerable<Thing> All => [.. Breakfasts, .. Fruits, .. Candies, .. Toys, .. Animals, .. Snacks, .. Cargo, .. Riches];

    /// <summary>The thing with this shape.</summary>
    public static Thing Of(MeshRecipe look) => All.First(thing => thing.Look == look);
}
