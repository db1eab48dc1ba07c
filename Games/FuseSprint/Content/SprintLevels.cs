/*
 * Turns lists of courses into the level configuration. Config calls Level for each entry, and
 * Level wraps a lambda in an AssetReference; the course list, with its gate choices, is put
 * together when Config runs, but the LevelLayout and its segments only when that lambda does. The
 * lambda raises the number required at the end by what CountDoublings finds, builds every course
 * in order with its health, and closes with FinalStretch.Segment, which therefore never appears in
 * the lists. The weather travels with the first course, so a level with an empty list would have
 * none.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Levels;
using Quandrel.Runtime;
using static SprintCourses;
using static SprintGates;

/// <summary>
/// All levels: twelve in their order, then others that come again and again, ever stronger. What the row must be worth in the end lies
/// between what it reaches through the better gates and what one wrong gate leaves of it.
/// </summary>
internal static class SprintLevels
{
    /// <summary>
    /// Each call makes a new configuration. The number after the weather is what the row must be
    /// worth without the friends who wait at the start; Level adds those, so don't include them
    /// when tuning. The number beside a course is the health handed to its segment: courses with
    /// blocks or monsters have one above zero, those with only friends or gates have 0. It belongs
    /// to the place in the level and not to the course, so Den can have 16 early in Monster Den and
    /// 46 late in Monster Race. A course may stand twice in one level, as Diagonal does in The
    /// Great Night, and is built for each place.
    /// </summary>
    public static LevelConfig Config() => new()
    {
        _levelSequence =
        [
            Level("First Friends", Weather.Noon, 6,
                (Calm, 0), (Couple, 0), (Stones, 7), (OneLeft, 0), (Choice(Faster(4), Faster(1)), 0), (Couple, 0), (Funnel, 4),
                (Trio, 0), (Stones, 5)),
            Level("Twice as Many", Weather.Noon, 14,
                (Calm, 0), (Couple, 0), (Slalom, 14), (Choice(Faster(4), Times(.5f)), 0), (Trio, 0), (Guarded, 7), (Choice(Faster(1), Doubling), 0),
                (Stones, 11), (Couple, 0)),
            Level("Sunset Slalom", Weather.Evening, 13,
                (Calm, 0), (Trio, 0), (Choice(Times(3), Faster(1)), 0), (Slalom, 8), (Guarded, 11), (Wings, 0), (Choice(Doubling, Faster(2)), 0),
                (Checkers, 14), (Couple, 0)),
            Level("The Guarded Ones", Weather.Noon, 26,
                (Calm, 0), (Couple, 0), (Guarded, 8), (Choice(Times(.5f), Faster(5)), 0), (Corners, 11), (Watch, 11),
                (Choice(Faster(3), Doubling), 0),
                (Fence, 11), (Trio, 0)),
            Level("Candy Lanes", Weather.Candy, 34,
                (Calm, 0), (Diagonal, 0), (Checkers, 11), (Choice(Doubling, Times(.5f)), 0), (Guarded, 16), (Den, 11),
                (Choice(Faster(4), Times(2)), 0),
                (Fence, 16), (Couple, 0), (Choice(Faster(1), Doubling), 0), (Slalom, 20)),
            Level("Fences", Weather.Noon, 48,
                (Calm, 0), (Trio, 0), (Choice(Faster(5), Faster(2)), 0), (Fence, 12), (Corners, 14),
                (Choice(Faster(2), Doubling), 0), (DoubleFence, 19),
                (Wings, 0), (Prison, 19), (Choice(Doubling, Times(2)), 0), (Stones, 32)),
            Level("Night Run", Weather.Night, 52,
                (Calm, 0), (Couple, 0), (Slalom, 16), (Choice(Faster(2), Doubling), 0), (Diagonal, 0), (Den, 16), (Choice(Times(.5f), Faster(6)), 0),
                (Prison, 24), (Watch, 27), (Choice(Doubling, Faster(3)), 0), (Fence, 27)),
            Level("Monster Den", Weather.Evening, 44,
                (Calm, 0), (Trio, 0), (Watch, 14), (Choice(Times(2), Faster(1)), 0), (Den, 16), (Corners, 22), (Choice(Doubling, Faster(3)), 0),
                (Throne, 22), (Checkers, 30), (Choice(Faster(2), Doubling), 0), (Guarded, 41)),
            Level("Left or Right", Weather.Candy, 66,
                (Calm, 0), (Wings, 0), (Choice(Faster(4), Doubling), 0), (Corners, 19), (Choice(Doubling, Times(.5f)), 0), (Slalom, 24), (Prison, 27),
                (Choice(Times(2), Faster(2)), 0), (Throne, 27), (Choice(Faster(1), Doubling), 0), (DoubleFence, 32)),
            Level("Full Stands", Weather.Noon, 47,
                (Calm, 0), (Diagonal, 0), (Fence, 19), (Choice(Faster(6), Faster(3)), 0), (Den, 22), (Choice(Faster(3), Doubling), 0), (Prison, 32),
                (Throne, 30), (Choice(Doubling, Faster(4)), 0), (DoubleFence, 41), (Trio, 0)),
            Level("Long Shadows", Weather.Evening, 66,
                (Calm, 0), (Trio, 0), (Prison, 19), (Choice(Doubling, Faster(3)), 0), (Diagonal, 0), (Watch, 32), (Choice(Times(.5f), Times(2)), 0),
                (Throne, 35), (DoubleFence, 41), (Choice(Faster(3), Doubling), 0), (Corners, 49), (Fence, 54)),
            Level("The Great Night", Weather.Night, 112,
                (Calm, 0), (Diagonal, 0), (Den, 22), (Choice(Faster(4), Doubling), 0), (Prison, 32), (Fence, 38), (Choice(Times(2), Faster(3)), 0),
                (Throne, 41), (Choice(Doubling, Faster(5)), 0), (Diagonal, 0), (DoubleFence, 41), (Throne, 46), (Choice(Faster(4), Doubling), 0)),
        ],
        _endLevelPool =
        [
            Level("Noon Race", Weather.Noon, 44,
                (Calm, 0), (Trio, 0), (Fence, 22), (Choice(Doubling, Faster(4)), 0), (Corners, 32), (Den, 27), (Choice(Faster(5), Times(.5f)), 0),
                (Prison, 35), (Choice(Faster(3), Doubling), 0), (DoubleFence, 46)),
            Level("Evening Race", Weather.Evening, 22,
                (Calm, 0), (Diagonal, 0), (Checkers, 22), (Choice(Faster(4), Doubling), 0), (Guarded, 35), (Throne, 27),
                (Choice(Times(2), Faster(2)), 0),
                (Slalom, 49), (Choice(Doubling, Faster(3)), 0), (Fence, 54)),
            Level("Candy Race", Weather.Candy, 32,
                (Calm, 0), (Wings, 0), (Den, 22), (Choice(Doubling, Times(2)), 0), (Prison, 32), (Watch, 35), (Choice(Faster(5), Faster(2)), 0),
                (DoubleFence, 41), (Trio, 0), (Choice(Faster(2), Doubling), 0), (Stones, 68)),
            Level("Night Race", Weather.Night, 42,
                (Calm, 0), (Couple, 0), (Prison, 19), (Choice(Faster(3), Doubling), 0), (Diagonal, 0), (Throne, 30),
                (Choice(Times(.5f), Faster(5)), 0),
                (Corners, 46), (Choice(Doubling, Faster(3)), 0), (DoubleFence, 54)),
            Level("Monster Race", Weather.Noon, 46,
                (Calm, 0), (Trio, 0), (Watch, 22), (Choice(Times(2), Faster(2)), 0), (Den, 27), (Choice(Doubling, Faster(4)), 0), (Throne, 35),
                (Den, 46), (Choice(Faster(4), Doubling), 0), (Fence, 59)),
            Level("Grand Final", Weather.Evening, 34,
                (Calm, 0), (Diagonal, 0), (Fence, 24), (Choice(Doubling, Faster(4)), 0), (Prison, 35), (Checkers, 43),
                (Choice(Faster(5), Times(.5f)), 0),
                (Throne, 41), (Choice(Faster(3), Doubling), 0), (DoubleFence, 59), (Couple, 0)),
        ],
    };

    /// <summary>What the walls ask for those who join at the very start, before any gate.</summary>
    private const float WaitAtStart = 2;

    /// <summary>
    /// Counts the courses that offer a doubling gate on either side, so a choice counts once at
    /// most. Times(2) doesn't count, as it changes the fire rate and not the row. Level uses the
    /// result as an exponent: the 2 waiting at the start become 2 * 2^n, as if the row took every
    /// doubling. First Friends has none and requires 6 + 2 = 8; The Great Night has three and
    /// requires 112 + 16 = 128. Adding or removing a Doubling thus shifts the requirement by
    /// itself. The cast to int loses nothing while WaitAtStart is whole; a fraction could be cut
    /// off.
    /// </summary>
    private static int CountDoublings((Course Course, int Health)[] courses) => courses.Count(static part => part.Course.Doubles);

    /// <param name="needed">What all runners together must be worth in the end, but for those.</param>
    private static AssetReference<LevelLayout> Level(
        string name, Weather weather, int needed, params (Course Course, int Health)[] courses) => new(() => new()
    {
        name = name, _useDifficulty = true, _charactersRequiredAtEnd = needed + (int)(WaitAtStart * MathF.Pow(2, CountDoublings(courses))),
        _segmentTemplates =
        [
            .. courses.Select((part, i) => new LevelLayout.SegmentParams(
                i > 0 ? part.Course.Build() : part.Course.Build(() => new UnderWeather { Weather = weather }), part.Health)),
            new(FinalStretch.Segment, 0),
        ],
    });
}
