/*
 * Fixes which model, size and share of solid width each kind of ware takes on each cake. A Kind is
 * a row of Forms, and On picks one by the cake's number, starting again at the front when the row
 * is used up. Wares holds the rows as static tables built once, with some Forms shared between
 * rows.
 */
namespace Quandrel.ShardCarve.Content;

using Quandrel.Art;

/// <summary>One way to look.</summary>
/// <param name="Slim">Which share of it one bumps into: crowns are wider than trunks.</param>
internal sealed record Form(MeshRecipe Look, float Size, float Slim = 1);

/// <summary>What it is baked as on the first cake, on the second one and so on.</summary>
internal sealed record Kind(params Form[] Forms)
{
    /// <summary>
    /// Cake 0 takes the first form, and the remainder wraps round: Cars has four, so cake 5 gives 5
    /// % 4 = 1, the boat. A negative number would index before the array, and a Kind without forms
    /// would divide by zero.
    /// </summary>
    public Form On(int cake) => Forms[cake % Forms.Length];
}

/// <summary>All that stands about in the towns: a street, a beach, a nursery and a garden.</summary>
internal static class Wares
{
    /// <summary>
    /// Static fields are set in the order they are written, so these must stay above the rows that
    /// use them; further down, the rows would pick up null.
    /// </summary>
    private static readonly Form Wheelbarrow = new(Outdoors.Wheelbarrow, 1), RockingHorse = new(Nursery.RockingHorse, 1),
        Piano = new(Leisure.Piano, .95f), Crate = new(Harbour.Crate, .9f), Barrel = new(Harbour.Barrel, .9f), Duck = new(Nursery.Duck, 1);

    /// <summary>
    /// The place in a row is the cake, so inserting a form in the middle shifts all later cakes of
    /// that row. A form is repeated to hold its place, as Piano is for cakes 0 and 2. Candles has a
    /// single form and looks the same on every cake.
    /// </summary>
    public static readonly Kind
        Cars = new(new(Vehicles.Car, .82f), new(Harbour.Boat, 1.2f), new(Playthings.RaceCar, 2.2f), Wheelbarrow),
        Trucks = new(new(Vehicles.Truck, .78f), new(Outdoors.SandCastle, 1.4f), new(Nursery.ToyChest, 1.2f), new(Landmarks.Fountain, .9f)),
        Trees = new(new(Nature.RoundTree, 1.05f, .42f), new(Outdoors.Parasol, 1, .3f), new(Sweets.Lollipop, 1.8f, .5f),
            new(Outdoors.BlossomTree, 1.1f, .4f)),
        Pines = new(new(Nature.Pine, 1.05f, .45f), new(Nature.Palm, 1.15f, .3f), new(Nursery.PlayTent, .9f), new(Nature.RoundTree, 1, .42f)),
        Candles = new(new Form(Pastry.Candle, .8f)),
        Benches = new(new(Art.Town.Bench, .95f), new(Outdoors.DeckChair, 1), new(Nursery.Trampoline, .8f), new(Art.Town.Bench, .95f)),
        Pianos = new(Piano, new(Outdoors.Barbecue, 1.2f), Piano, new(Outdoors.Scarecrow, 1)),
        Sofas = new(new(Art.Home.Sofa, .9f), new(Outdoors.DeckChair, 1), new(Nursery.Blocks, .7f), new(Outdoors.Tent, .7f)),
        Statues = new(new(Pastry.Monument, 1.15f), new(Seaside.Anchor, 1.8f), new(Nursery.Teddy, 1.9f), new(Outdoors.Gnome, 2.2f)),
        Fences = new(new(Art.Town.Fence, 1.15f), new(Seaside.Buoy, .9f), new(Playthings.Domino, 1.6f), new(Art.Town.Fence, 1.15f)),
        Crates = new(Crate, Crate, new(Playthings.Cube, 1.2f), new(Outdoors.Beehive, 1)),
        Barrels = new(Barrel, Barrel, new(Nursery.Drum, 1), new(Outdoors.Gnome, .9f)),
        Lamps = new(new(Art.Town.StreetLamp, 1), new(Outdoors.Surfboard, 1), new(Rooms.Guitar, 1.2f), new(Outdoors.Birdhouse, 1.3f)),
        Carts = new(Wheelbarrow, new(Harbour.Boat, .9f), new(Leisure.Dice, 1.7f), Wheelbarrow),
        Horses = new(RockingHorse, Duck, RockingHorse, new(Outdoors.Swing, .9f)),
        Snowmen = new(new(Winter.Snowman, .9f), new(Sweets.IceCream, 1.9f), new(Playthings.SpinningTop, 2.2f), new(Outdoors.Scarecrow, 1)),
        Baths = new(new(Leisure.Bathtub, .9f), new(Leisure.Aquarium, .9f), new(Home.Arcade, 1.1f), new(Outdoors.BirdBath, 1.4f));

    /// <summary>They stand in turns around the town.</summary>
    public static readonly Kind[] Homes =
    [
        new(new(Art.Town.Cottage, 1), new(Harbour.Lighthouse, .8f), new(Nursery.Blocks, .9f), new(Art.Town.Cottage, 1)),
        new(new(Art.Town.Cottage, 1), new(Outdoors.Tent, .9f), new(Nursery.PlayTent, 1), new(Outdoors.Beehive, 1.5f)),
    ];
}
