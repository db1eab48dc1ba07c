namespace Quandrel.Home.Content;

/// <summary>
/// The whole home, seen from above: gardens in front, rooms behind them, all 16 cells wide. The player starts on the lawn in the middle
/// and builds away from there; rooms stand in the last row, so that their walls hide nothing.
/// </summary>
internal static class GroundPlan
{
    private const int FarLeft = -40, Left = -24, Middle = -8, Right = 8, FarRight = 24;
    private const int Lawn = -8, Garden = 4, Yard = 16, House = 32;

    public static readonly Plot[] All =
    [
        new("start", Middle, Lawn, 12, 0) { Floor = FloorLook.Lawn },
        new("garden", Middle, Garden, 12, 25, "start")
        {
            Floor = FloorLook.Lawn, Things = [("Chest Slot", -1, 7), ("Chest Blue", 4, 9), ("Bench", -7, 13), ("Flower Box", 5, 14)],
        },
        new("yard", Middle, Yard, 16, 75, "garden")
        {
            Floor = FloorLook.Lawn, Things = [("Portal Runner", -5, 29), ("Tree", 5, 17), ("Campfire", -7, 18)],
        },
        new("house", Middle, House, 16, 150, "yard")
        {
            Floor = FloorLook.Parquet, Room = new(0x5CCDB4, 0xFFE3C2, Hangings.Bunting),
            Things =
            [
                ("Chest Slot", -7, 34), ("Chest Slot", 5, 34), ("Sofa", -2, 46), ("Rug", -2, 41), ("Bookshelf", -7, 47), ("Floor Lamp", 3, 46),
                ("Plant", 7, 47), ("Chest Blue", 0, 36),
            ],
        },
        new("kitchen", Left, House, 16, 250, "house")
        {
            Floor = FloorLook.Kitchen, Room = new(0xFF9F7A, 0xFFF0C9, Hangings.Pantry),
            Things = [("Fridge", -23, 46), ("Stove", -20, 46), ("Sink", -17, 46), ("Dining Table", -18, 39), ("Chair", -20, 40), ("Chair", -13, 40), ("Chest Blue", -11, 34)],
        },
        new("bedroom", Right, House, 16, 350, "house")
        {
            Floor = FloorLook.Carpet, Room = new(0x9A7BF0, 0xFFD9E6, Hangings.Stars),
            Things = [("Bed", 10, 44), ("Night Table", 13, 47), ("Wardrobe", 17, 46), ("Pet Basket", 20, 37), ("Toy Chest", 21, 46)],
        },
        new("terrace", Right, Yard, 16, 500, "bedroom", "kitchen")
        {
            Floor = FloorLook.Terrace, Things = [("Pool", 12, 22), ("Deck Chair", 20, 22), ("Parasol", 21, 26), ("Chest Blue", 9, 29)],
        },
        new("orchard", Left, Yard, 16, 700, "kitchen", "bedroom")
        {
            Floor = FloorLook.Orchard, Things = [("Apple Tree", -23, 28), ("Apple Tree", -23, 22), ("Vegetable Bed", -16, 27), ("Vegetable Bed", -16, 23), ("Scarecrow", -11, 26)],
        },
        new("playroom", FarLeft, House, 16, 950, "kitchen")
        {
            Floor = FloorLook.Playmat, Room = new(0x3FA9F5, 0xFFF3DC, Hangings.Bow),
            Things = [("Toy Dispenser", -39, 46), ("Blocks", -35, 45), ("Rocking Horse", -30, 45), ("Play Tent", -28, 37), ("Chest Blue", -36, 36)],
        },
        new("bathroom", FarRight, House, 16, 1300, "bedroom")
        {
            Floor = FloorLook.Bath, Room = new(0x4FC3E8, 0xE4FAFF, Hangings.Washing),
            Things = [("Bathtub", 26, 45), ("Washstand", 31, 47), ("Duck", 36, 45), ("Plant", 39, 47)],
        },
        new("court", Right, Garden, 12, 1800, "terrace")
        {
            Floor = FloorLook.Court, Things = [("Goal", 14, 13), ("Scoreboard", 21, 14), ("Chest Blue", 10, 6)],
        },
        new("camp", Left, Garden, 12, 2500, "orchard")
        {
            Floor = FloorLook.Camp, Things = [("Tent", -22, 11), ("Campfire", -15, 8), ("Log Seat", -18, 7), ("Lantern", -11, 13)],
        },
        new("beach", Right, Lawn, 12, 3500, "court")
        {
            Floor = FloorLook.Beach, Things = [("Sand Castle", 12, -1), ("Palm", 20, 0), ("Deck Chair", 15, -2), ("Surfboard", 10, 2)],
        },
        new("blossom", Left, Lawn, 12, 5000, "camp")
        {
            Floor = FloorLook.Blossom, Things = [("Fountain", -17, -2), ("Blossom Tree", -23, 0), ("Blossom Tree", -12, 0), ("Bird Bath", -18, -7)],
        },
    ];

    /// <summary>Rooms that end the house on the right have a wall there.</summary>
    public const string LastRoom = "bathroom";

    /// <summary>While one of these is for sale, a wall still closes the room on its left.</summary>
    public static bool HasPartyWall(Plot plot) => plot.Room is not null && plot.X >= Right;

    /// <summary>The look of the room to the left.</summary>
    public static RoomLook RoomBeside(Plot plot) => Array.Find(All, other => other.Z == plot.Z && other.X == plot.X - Plot.Width)!.Room!;
}
