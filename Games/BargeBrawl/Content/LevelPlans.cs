/*
 * Holds the levels as plain data, which LevelBuilder turns into scenes; nothing is computed here.
 * In each plan the player starts at negative z and home lies 1.5 inside the far edge, at half the
 * depth less 1.5, so a change of depth has to move home too. Levels grow wider and give more
 * experience from one to the next. The first has neither enemies, islands nor metal; all three
 * come in with the second.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Shared.Content;
using static Quandrel.BargeBrawl.ResourceType;

/// <summary>
/// All levels, from a calm bay to a sea full of rafts. Each has people, wood and metal that come up again, away from its islands, so
/// that it can be won however badly it began. Home lies at the far edge: nobody sails behind it, where its palms would hide him. From the
/// second on somebody comes for the player at once, slowly: whoever sails gets away or wins.
/// </summary>
public static class LevelPlans
{
    /// <summary>
    /// The numbers after a name are width, depth, goal, coins and experience; the last three are
    /// all ints, so a swap goes unnoticed by the compiler. From the second level on, one enemy lies
    /// 7.4 ahead of the start and 1.6 to 1.8 beside it. It is the nearest, so the opening view is
    /// centred between it and the player. It has a lower speed and a shorter charge than the others
    /// of its level. In each enemy no number stands in both the cannon and the crew list, and all
    /// are below its count of pieces.
    /// </summary>
    public static readonly LevelPlan[] All =
    [
        new("Calm Bay", 18, 34, 5, 40, 30)
        {
            // This level is 18 by 34, so x runs from -9 to 9 and z from -17 to 17. The first water
            // lies around (1, -1) with radius 6, begins with 5 people and has an interval of 4
            // seconds. Weather is left out and so is noon; without enemies the opening view is
            // centred on the start. LevelBuilder gives the player's cannons and crew numbers up to
            // 6, so a plan needs 7 pieces or more.
            Pieces = 7, Start = new(0, -11), Home = new(-1.5f, 15.5f),
            Waters = [new(Character, 1, -1, 6, 5, 4), new(Wood, 0, -6, 6.5f, 9, 2)],
            Rocks = [(new(7, 8), 1.4f), (new(6.1f, 7), .8f)], Banks = [(new(6, -12), 1.6f), (new(-6.5f, 4), 1.4f)],
        },
        new("First Stranger", 20, 32, 6, 40, 45)
        {
            Pieces = 7, Start = new(-3, -10), Home = new(-5, 14.5f),
            Waters = [new(Character, 3, -5, 5, 4, 4), new(Wood, -2, -4, 5.5f, 9, 2), new(Metal, 4, -11, 3.5f, 5, 3)],
            Enemies = [new(-1.2f, -2.6f, 8, [0, 3, 4], [1, 5, 6], 1.4f, 2.5f)],
            Islands = [(SeaIsland.Palms, new(-10, 0))], Rocks = [(new(7.5f, 0), 1.3f)], Banks = [(new(5, -12), 1.8f), (new(0, 4), 1.4f)],
        },
        new("Lighthouse Sound", 22, 36, 6, 50, 70)
        {
            Weather = Weather.Evening, Pieces = 7, Start = new(5, -13), Home = new(6, 16.5f),
            Waters = [new(Character, -4, -8, 5, 4, 4), new(Wood, 3, -6, 5.8f, 10, 2), new(Metal, -6, -13, 3.5f, 6, 3)],
            Enemies = [new(3.4f, -5.6f, 9, [0, 3, 4], [1, 5, 6], 1.4f, 2.5f)],
            Islands = [(SeaIsland.Light, new(1, 2))], Rocks = [(new(-9, -2), 1.5f), (new(9, 3), .9f)], Banks = [(new(-3, 12), 2), (new(8, -4), 1.5f)],
        },
        new("Two Sails", 26, 40, 6, 70, 90)
        {
            Weather = Weather.Morning, Pieces = 7, Start = new(0, -15), Home = new(-7, 18.5f),
            Waters =
            [
                new(Character, -6, -9, 5, 4, 4), new(Wood, 3, -8, 7, 12, 1.8f), new(Metal, 8, -14, 3.5f, 7, 2.5f), new(Wood, 2, 8, 5, 5, 3),
                new(Metal, 8, 14, 3, 4, 4),
            ],
            Enemies = [new(-1.8f, -7.6f, 9, [1, 5, 6, 7], [0, 3, 4], 1.5f, 3), new(8, 6, 7, [5, 6], [0, 1], 2)],
            Islands = [(SeaIsland.Palms, new(0, 1))], Rocks = [(new(11, -1), 1.4f), (new(-11, -3), 1.2f)],
            Banks = [(new(4, 14), 2), (new(-9, -15), 1.6f)],
        },
        new("Reef of Rascals", 30, 42, 7, 80, 106)
        {
            Pieces = 7, Start = new(-8, -16), Home = new(9, 19.5f),
            Waters =
            [
                new(Character, 0, -12, 5, 5, 4), new(Wood, -5, -8, 8, 14, 1.8f), new(Metal, 8, -15, 4, 8, 2.5f), new(Wood, -8, 10, 5, 6, 3),
                new(Metal, -10, 16, 3, 4, 4), new(Character, -3, 16, 3, 2, 6),
            ],
            Enemies = [new(-6.2f, -8.6f, 9, [1, 5, 6, 7], [0, 3, 4], 1.5f, 2.8f), new(9, 0, 7, [5, 6], [0, 3, 4], 2.2f, 3)],
            Islands = [(SeaIsland.Light, new(1, 3)), (SeaIsland.Palms, new(-15, -1))],
            Rocks = [(new(3, -4), 1.5f), (new(4.2f, -3), .9f), (new(-2, 11), 1.2f)],
            Banks = [(new(12, -8), 2.2f), (new(-4, 16), 1.8f)],
        },
        new("Three Winds", 34, 46, 7, 100, 122)
        {
            Weather = Weather.Storm, Pieces = 8, Start = new(0, -18), Home = new(-11, 21.5f),
            Waters =
            [
                new(Character, -8, -13, 5, 5, 4), new(Wood, 4, -11, 8, 14, 1.6f), new(Metal, 12, -17, 4, 8, 2.5f), new(Character, 11, 12, 4, 3, 5),
                new(Metal, 12, 18, 3, 4, 4),
            ],
            Enemies =
            [
                new(-9, 1, 7, [5, 6], [0, 3, 4], 2.3f), new(4, 3, 7, [5, 6], [0, 3, 4], 2.3f),
                new(1.6f, -10.6f, 9, [1, 5, 6, 7], [0, 3, 4], 1.6f, 2.7f),
            ],
            Islands = [(SeaIsland.Palms, new(-5, -2)), (SeaIsland.Light, new(3, 15))], Rocks = [(new(-14, -7), 1.5f), (new(14, -6), 1.3f)],
            Banks = [(new(0, 10), 2.4f), (new(-12, -18), 1.8f)],
        },
        new("Storm Chasers", 38, 50, 8, 115, 144)
        {
            Weather = Weather.Storm, Pieces = 8, Start = new(11, -20), Home = new(12, 23.5f),
            Waters =
            [
                new(Character, 2, -16, 6, 5, 4), new(Wood, 8, -12, 9, 17, 1.5f), new(Metal, -8, -18, 4.5f, 9, 2.5f), new(Wood, -10, 12, 6, 8, 2.5f),
                new(Metal, -14, 19, 3, 4, 4), new(Character, 3, 20, 3, 2, 6),
            ],
            Enemies =
            [
                new(9.4f, -12.6f, 9, [1, 5, 6, 7], [0, 3, 4], 1.7f, 2.6f), new(-3, 0, 7, [5, 6], [0, 3, 4], 2.2f),
                new(-13, 4, 7, [5, 6], [0, 3, 4], 2.5f),
            ],
            Islands = [(SeaIsland.Light, new(3, 10)), (SeaIsland.Palms, new(-7, -8)), (SeaIsland.Palms, new(19, -5))],
            Rocks = [(new(-16, -10), 1.6f), (new(-4, 18), 1.3f), (new(-5, 19), .8f)], Banks = [(new(-14, 18), 2.4f), (new(17, 6), 2)],
        },
        new("All Against One", 42, 56, 10, 130, 158)
        {
            Weather = Weather.Night, Pieces = 9, Start = new(0, -23), Home = new(0, 26.5f),
            Waters =
            [
                new(Character, -9, -18, 6, 6, 3.5f), new(Wood, 4, -16, 8, 17, 1.4f), new(Metal, 14, -20, 5, 10, 2), new(Wood, 13, 13, 6, 9, 2.5f),
                new(Metal, -15, 20, 3, 4, 4), new(Character, 12, 23, 3, 2, 6),
            ],
            Enemies =
            [
                new(-13, -1, 7, [5, 6], [0, 3, 4], 2.4f), new(-2, 2, 7, [5, 6], [0, 3, 4], 2.4f),
                new(1.8f, -15.6f, 9, [1, 5, 6, 7], [0, 3, 4], 1.8f, 2.4f),
                new(16, 5, 12, [1, 5, 6, 7], [0, 2, 3, 4], 2),
            ],
            Islands = [(SeaIsland.Palms, new(-5, -9)), (SeaIsland.Light, new(-12, 11)), (SeaIsland.Palms, new(3, 9))],
            Rocks = [(new(17, -9), 1.7f), (new(-18, -12), 1.4f), (new(3, -7), 1.2f)],
            Banks = [(new(-17, 20), 2.6f), (new(17, 20), 2.2f), (new(0, -2), 1.6f)],
        },
    ];
}
