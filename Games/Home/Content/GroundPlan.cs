/*
 * Lists the plots of land with their place, depth, order of opening, floor, room and things, and
 * answers questions about where places and rooms lie among them. Five columns and four rows are
 * filled without a gap, and other code finds neighbours by comparing borders exactly, so moving
 * one plot or changing its depth affects those around it. RoomBeside uses the plot that it finds
 * without a check: ask it only for a plot that has a room on its left, as those with a party wall
 * do.
 */
namespace Quandrel.Home.Content;

using System.Numerics;

/// <summary>
/// The whole home, seen from above: gardens in front, rooms behind them, all 16 cells wide. The player starts on the lawn in the middle
/// and builds away from there; rooms stand in the last row, so that their walls hide nothing. Chests keep away from borders at which one pays.
/// </summary>
internal static class GroundPlan
{
    /// <summary>
    /// Left borders of the columns, in cells. They are 16 apart, the width of a plot, and the last
    /// column ends at 40. RoomBeside looks for a plot at exactly X - Plot.Width, and OffMiddle
    /// counts on a column being centred on 0, as Middle is with -8 to 8.
    /// </summary>
    private const int FarLeft = -40, Left = -24, Middle = -8, Right = 8, FarRight = 24;
    /// <summary>
    /// Front borders of the rows, in cells. Each is the one before plus that row's depth: -8 + 12 =
    /// 4, 4 + 12 = 16, 16 + 16 = 32. All plots of a row therefore need the same depth. FirstThings
    /// tests whether another plot begins exactly at Z + Depth to learn if somebody may stand behind
    /// the land, and would miss it if there were a gap.
    /// </summary>
    private const int Lawn = -8, Garden = 4, Yard = 16, House = 32;

    /// <summary>
    /// Things are placed in cells of the whole home, not of their plot, by the corner with the
    /// lowest x and z. Their names are completed to template addresses by GridItems.Load, so they
    /// have to match. The id at the end names a neighbour earlier in the list, which has to come
    /// first. FirstThings shows in advance only what lies at least 4 cells beyond the plot's
    /// middle: in the garden that is 4 + 6 + 4 = 14, so the Flower Box at 15 is shown and the Bench
    /// at 13 is not.
    /// </summary>
    public static readonly Plot[] All =
    [
        new("start", Middle, Lawn, 12, 0) { Floor = FloorLook.Lawn },
        new("garden", Middle, Garden, 12, 25, "start")
        {
            Floor = FloorLook.Lawn,
            Things = [("Chest Slot", -6, 8), ("Chest Blue", 4, 9), ("Bench", -7, 13), ("Flower Box", 5, 15), ("Bird Bath", 5, 5), ("Gnome", -8, 9)],
        },
        new("yard", Middle, Yard, 16, 75, "garden")
        {
            Floor = FloorLook.Lawn, Things = [("Portal Runner", -5, 29), ("Tree", 6, 20), ("Campfire", -5, 17), ("Swing", 4, 17)],
        },
        new("house", Middle, House, 16, 150, "yard")
        {
            Floor = FloorLook.Parquet, Room = new(0x5CCDB4, 0xFFE3C2, Hangings.Bunting),
            Things =
            [
                ("Chest Slot", -6, 34), ("Chest Slot", 2, 34), ("Sofa", -2, 46), ("Rug", -2, 40), ("Fireplace", -7, 47), ("Floor Lamp", 2, 47),
                ("Bookshelf", 3, 47), ("Plant", 6, 46), ("Armchair", -6, 43), ("Chest Blue", 2, 38),
            ],
        },
        new("kitchen", Left, House, 16, 175, "house")
        {
            Floor = FloorLook.Kitchen, Room = new(0xFF9F7A, 0xFFF0C9, Hangings.Pantry),
            Things =
            [
                ("Fridge", -23, 46), ("Stove", -21, 46), ("Sink", -19, 46), ("Dining Table", -18, 39), ("Chair", -19, 40), ("Chair", -14, 40),
                ("Plant", -11, 46), ("Chest Blue", -14, 45),
            ],
        },
        new("bedroom", Right, House, 16, 225, "house")
        {
            Floor = FloorLook.Carpet, Room = new(0x9A7BF0, 0xFFD9E6, Hangings.Stars),
            Things =
            [
                ("Bed", 10, 44), ("Night Table", 12, 47), ("Wardrobe", 14, 47), ("Teddy", 18, 46), ("Toy Chest", 21, 46), ("Pet Basket", 20, 38),
                ("Armchair", 9, 37),
            ],
        },
        new("terrace", Right, Yard, 16, 300, "bedroom")
        {
            Floor = FloorLook.Terrace,
            Things =
            [
                ("Pool", 15, 17), ("Deck Chair", 15, 24), ("Deck Chair", 17, 24), ("Parasol", 16, 28), ("Barbecue", 21, 29),
                ("Chest Blue", 9, 29),
            ],
        },
        new("orchard", Left, Yard, 16, 350, "kitchen")
        {
            Floor = FloorLook.Orchard,
            Things =
            [
                ("Apple Tree", -23, 28), ("Apple Tree", -19, 29), ("Apple Tree", -23, 23), ("Vegetable Bed", -16, 27), ("Vegetable Bed", -16, 24),
                ("Vegetable Bed", -16, 21), ("Scarecrow", -11, 25), ("Wheelbarrow", -22, 17), ("Beehive", -11, 29),
            ],
        },
        new("playroom", FarLeft, House, 16, 425, "kitchen")
        {
            Floor = FloorLook.Playmat, Room = new(0x3FA9F5, 0xFFF3DC, Hangings.Bow),
            Things =
            [
                ("Toy Dispenser", -39, 46), ("Blocks", -36, 46), ("Rocking Horse", -31, 45), ("Play Tent", -28, 45), ("Toy Train", -38, 38),
                ("Ball Pit", -30, 37), ("Chest Blue", -34, 34),
            ],
        },
        new("bathroom", FarRight, House, 16, 500, "bedroom")
        {
            Floor = FloorLook.Bath, Room = new(0x4FC3E8, 0xE4FAFF, Hangings.Washing),
            Things = [("Bathtub", 26, 46), ("Washstand", 31, 47), ("Toilet", 35, 46), ("Plant", 38, 46), ("Duck", 35, 39), ("Chest Blue", 30, 40)],
        },
        new("court", Right, Garden, 12, 575, "terrace")
        {
            Floor = FloorLook.Court, Things = [("Goal", 14, 14), ("Scoreboard", 21, 15), ("Bench", 9, 15), ("Chest Blue", 15, 9)],
        },
        new("camp", Left, Garden, 12, 675, "orchard")
        {
            Floor = FloorLook.Camp,
            Things = [("Tent", -22, 11), ("Campfire", -15, 8), ("Log Seat", -19, 8), ("Log Seat", -16, 11), ("Guitar", -12, 8), ("Lantern", -10, 13)],
        },
        new("playground", FarLeft, Yard, 16, 750, "orchard")
        {
            Floor = FloorLook.Playmat,
            Things =
            [
                ("Trampoline", -37, 26), ("Swing", -31, 27), ("Play Tent", -28, 18), ("Dice", -38, 18), ("Chest Blue", -33, 21),
                ("Flower Box", -38, 30),
            ],
        },
        new("lagoon", FarRight, Yard, 16, 900, "terrace")
        {
            Floor = FloorLook.Beach,
            Things =
            [
                ("Pool", 28, 22), ("Palm", 25, 29), ("Palm", 37, 28), ("Deck Chair", 36, 21), ("Parasol", 34, 28), ("Duck", 26, 18),
                ("Chest Blue", 30, 28),
            ],
        },
        new("beach", Right, Lawn, 12, 1025, "court")
        {
            Floor = FloorLook.Beach,
            Things =
            [
                ("Sand Castle", 12, -1), ("Palm", 20, 1), ("Deck Chair", 15, -2), ("Parasol", 18, 0), ("Surfboard", 10, 2),
                ("Chest Blue", 21, -6),
            ],
        },
        new("blossom", Left, Lawn, 12, 1175, "camp")
        {
            Floor = FloorLook.Blossom,
            Things = [("Fountain", -18, -3), ("Blossom Tree", -23, 1), ("Blossom Tree", -11, 1), ("Blossom Tree", -23, -6), ("Flower Arch", -18, 2),
                ("Bird Bath", -12, -6)],
        },
        new("stage", FarRight, Garden, 12, 1325, "court")
        {
            Floor = FloorLook.Parquet,
            Things = [("Piano", 27, 12), ("Drum", 32, 13), ("Guitar", 36, 13), ("Gramophone", 25, 13), ("Bench", 26, 6), ("Bench", 33, 6)],
        },
        new("roses", FarLeft, Garden, 12, 1500, "camp")
        {
            Floor = FloorLook.Blossom,
            Things =
            [
                ("Flower Arch", -33, 13), ("Flower Box", -38, 13), ("Flower Box", -28, 13), ("Birdhouse", -38, 8), ("Beehive", -27, 9),
                ("Bench", -33, 8), ("Chest Blue", -37, 5),
            ],
        },
        new("cove", FarRight, Lawn, 12, 1600, "beach")
        {
            Floor = FloorLook.Beach,
            Things =
            [
                ("Barbecue", 27, 1), ("Surfboard", 36, 2), ("Palm", 38, -1), ("Palm", 25, -2), ("Deck Chair", 30, -3),
                ("Deck Chair", 33, -3), ("Lantern", 37, -6),
            ],
        },
        new("lookout", FarLeft, Lawn, 12, 1650, "blossom")
        {
            Floor = FloorLook.Camp,
            Things =
            [
                ("Telescope", -33, 1), ("Globe", -37, 1), ("Log Seat", -36, -4), ("Log Seat", -31, -4), ("Lantern", -28, 1),
                ("Tree", -38, -7), ("Chest Blue", -28, -6),
            ],
        },
    ];

    /// <summary>Rooms that end the house on the right have a wall there.</summary>
    public const string LastRoom = "bathroom";

    /// <summary>From the middle of a plot to its border at either side.</summary>
    public const float HalfWidth = Plot.Width * Plot.Cell / 2;

    /// <summary>How far a place is aside from the middle of its plot, and how far behind the middle of the rooms.</summary>
    public static Vector3 OffMiddle(Vector3 place)
    {
        // The middle of the rooms' row, (32 + 8) cells. Half the width serves as half the depth
        // here, which holds while rooms are as deep as they are wide, 16 cells.
        const float row = (House + Plot.Width / 2) * Plot.Cell;
        // Plots' middles lie at multiples of the full width, so rounding finds the nearest one. In
        // cells, a place at x = 20, z = 44 gives 20 / 16 = 1.25, rounded to 1, hence 20 - 16 = 4
        // aside and 44 - 40 = 4 behind. Exactly on a border MathF.Round goes to the even number: x
        // = 8 counts to the middle column, x = 24 to the far right one. In front of the middle, Z
        // is negative.
        return new(place.X - MathF.Round(place.X / HalfWidth / 2) * HalfWidth * 2, 0, place.Z - row);
    }

    /// <summary>While one of these is for sale, a wall still closes the room on its left.</summary>
    public static bool HasPartyWall(Plot plot) => plot.Room is not null && plot.X >= Right;

    /// <summary>The look of the room to the left.</summary>
    public static RoomLook RoomBeside(Plot plot) => Array.Find(All, other => other.Z == plot.Z && other.X == plot.X - Plot.Width)!.Room!;
}
