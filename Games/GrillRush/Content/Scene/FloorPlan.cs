namespace Quandrel.GrillRush.Content;

using System.Numerics;

/// <summary>
/// Where everything stands. One unit is a metre, the floor lies at 0, the kitchen to the north (+z). The street is to the south, the car lane
/// behind the east wall. The camera looks to the east, too, so only the north wall is tall.
/// </summary>
public static class FloorPlan
{
    /// <summary>The inner faces of the walls.</summary>
    public const float West = -15.5f, East = 7, South = -9.2f, North = 8;

    /// <summary>How the camera looks down, and in which direction: pictures over the world turn the same way.</summary>
    public const float CameraHeight = 36, CameraHeading = 20, CameraDistance = 23.4f, FieldOfView = 28;

    // The way in.
    public static readonly Vector3
        GameStart = new(1, 0, -13.6f),                  // the player, on his first day
        StartingMoney = new(2.6f, 0, -12.2f),
        Entrance = new(0.7f, 0, South),                 // the middle of the double door, 2.4 wide, which looks to the south
        InsideStart = new(0.9f, 0, 3.7f);              // the player, on every other day

    // Guests. The line runs along the counter, so that all faces are seen.
    public static readonly Vector3
        FirstGuestStart = new(0.7f, 0, -10.6f),         // until the first burger is sold: nearer
        GuestStart = new(3.4f, 0, -15.5f),
        LineHead = new(-2.9f, 0, 1.45f),
        LineStep = new(0.9f, 0, 0),
        GuestBubble = new(-4.1f, 0.5f, 1.55f);       // beside the first one: over his head it would hide the till

    /// <summary>The middle of all that goes on: from there grill, counter, line and the first table are whole in the picture.</summary>
    public static readonly Vector3 Bustle = new(-2.74f, 0, 1.58f);

    // Behind the counter.
    public static readonly Vector3
        Counter = new(-2.5f, 0, 2.7f),                  // 3.6 long; who works there stands behind it
        CounterWork = new(-3.7f, 0, 3.95f),
        TrashCan = new(-6.9f, 0, 0.9f);               // seen by whoever has cleaned the first table, and on nobody's way to his money

    // Cars: they come from the north and stop at the window in the east wall.
    public static readonly Vector3
        Window = new(East, 0, 4.6f),
        WindowWork = new(5.8f, 0, 4.9f),
        PackingTable = new(5.0f, 0, 7.2f),
        CarBubble = new(6.7f, 1.95f, 4.3f),
        CarStart = new(26, 0, 18.4f),
        CarExit = new(8.7f, 0, -26);

    /// <summary>The window first, the entry last; cars look along -z in the lane, along -x before the corner.</summary>
    public static readonly (Vector3 Place, float Heading, bool IsCorner)[] Lane =
    [
        (new(8.7f, 0, 4.6f), 180, false), (new(8.7f, 0, 9.1f), 180, false), (new(8.7f, 0, 13.6f), 180, true),
        (new(12.4f, 0, 18.4f), 270, false), (new(16.9f, 0, 18.4f), 270, false), (new(21.4f, 0, 18.4f), 270, false),
    ];

    // Staff.
    public static readonly Vector3
        StaffStart = new(-8.3f, 0, 5.9f),               // before the door of their office
        BoxPickup = new(6.15f, 0, 6.0f),
        StaffOffice = new(-12.7f, 0, 5.9f),
        UpgradeOffice = new(-12.7f, 0, 1.9f);

    /// <summary>Grills stand along the north wall, each with a worktop on its right.</summary>
    public static readonly Vector3[] Grills = [new(-3.0f, 0, 7.3f), new(-6.9f, 0, 7.3f), new(0.7f, 0, 7.3f)];

    /// <summary>Where a boost may lie: on open floor, off the ways of the guests and to the first employee, and off where one has to stand.</summary>
    public static readonly Vector3[] Boosters =
    [
        new(-8.7f, 0, 3.0f), new(2.0f, 0, 2.7f), new(-9.4f, 0, 0.4f), new(6.1f, 0, -0.7f), new(-8.1f, 0, -4.6f),
    ];

    /// <summary>The middles of the tables 1 to 11, and how many sit at each. The two burgers of the first lesson fill the first one.</summary>
    public static readonly (Vector3 Place, int Seats)[] Tables =
    [
        (new(-3.3f, 0, -2.1f), 2), (new(0.2f, 0, -2.1f), 2), (new(-6.8f, 0, -2.1f), 3), (new(3.7f, 0, -2.1f), 3),
        (new(-3.3f, 0, -6.7f), 4), (new(-6.8f, 0, -6.7f), 4), (new(4.2f, 0, -6.7f), 3), (new(-10.2f, 0, -2.1f), 4),
        (new(-10.2f, 0, -6.7f), 4), (new(-13.6f, 0, -2.1f), 4), (new(-13.6f, 0, -6.7f), 4),
    ];
}
