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
    public static LevelConfig Config() => new()
    {
        _levelSequence =
        [
            Level("First Friends", Weather.Noon, 5,
                (Calm, 0), (Couple, 0), (Stones, 2), (OneLeft, 0), (Choice(Faster(4), Faster(1)), 0), (Couple, 0), (Funnel, 3),
                (Trio, 0), (Stones, 4)),
            Level("Twice as Many", Weather.Noon, 8,
                (Calm, 0), (Couple, 0), (Slalom, 3), (Choice(Faster(4), Times(.5f)), 0), (Trio, 0), (Guarded, 5), (Choice(Faster(1), Doubling), 0),
                (Stones, 8), (Couple, 0)),
            Level("Sunset Slalom", Weather.Evening, 12,
                (Calm, 0), (Trio, 0), (Choice(Times(3), Faster(1)), 0), (Slalom, 6), (Guarded, 8), (Wings, 0), (Choice(Doubling, Faster(2)), 0),
                (Checkers, 10), (Couple, 0)),
            Level("The Guarded Ones", Weather.Noon, 15,
                (Calm, 0), (Couple, 0), (Guarded, 6), (Choice(Times(.5f), Faster(5)), 0), (Corners, 8), (Watch, 8), (Choice(Faster(3), Doubling), 0),
                (Fence, 8), (Trio, 0)),
            Level("Candy Lanes", Weather.Candy, 28,
                (Calm, 0), (Diagonal, 0), (Checkers, 8), (Choice(Doubling, Times(.5f)), 0), (Guarded, 12), (Den, 8), (Choice(Faster(4), Times(2)), 0),
                (Fence, 12), (Couple, 0), (Choice(Faster(1), Doubling), 0), (Slalom, 15)),
            Level("Fences", Weather.Noon, 20,
                (Calm, 0), (Trio, 0), (Choice(Faster(5), Faster(2)), 0), (Fence, 9), (Corners, 10),
                (Choice(Faster(2), Doubling), 0), (DoubleFence, 14),
                (Wings, 0), (Prison, 14), (Choice(Doubling, Times(2)), 0), (Stones, 24)),
            Level("Night Run", Weather.Night, 28,
                (Calm, 0), (Couple, 0), (Slalom, 12), (Choice(Faster(2), Doubling), 0), (Diagonal, 0), (Den, 12), (Choice(Times(.5f), Faster(6)), 0),
                (Prison, 18), (Watch, 20), (Choice(Doubling, Faster(3)), 0), (Fence, 20)),
            Level("Monster Den", Weather.Evening, 28,
                (Calm, 0), (Trio, 0), (Watch, 10), (Choice(Times(2), Faster(1)), 0), (Den, 12), (Corners, 16), (Choice(Doubling, Faster(3)), 0),
                (Throne, 16), (Checkers, 22), (Choice(Faster(2), Doubling), 0), (Guarded, 30)),
            Level("Left or Right", Weather.Candy, 28,
                (Calm, 0), (Wings, 0), (Choice(Faster(4), Doubling), 0), (Corners, 14), (Choice(Doubling, Times(.5f)), 0), (Slalom, 18), (Prison, 20),
                (Choice(Times(2), Faster(2)), 0), (Throne, 20), (Choice(Faster(1), Doubling), 0), (DoubleFence, 24)),
            Level("Full Stands", Weather.Noon, 38,
                (Calm, 0), (Diagonal, 0), (Fence, 14), (Choice(Faster(6), Faster(3)), 0), (Den, 16), (Choice(Faster(3), Doubling), 0), (Prison, 24),
                (Throne, 22), (Choice(Doubling, Faster(4)), 0), (DoubleFence, 30), (Trio, 0)),
            Level("Long Shadows", Weather.Evening, 36,
                (Calm, 0), (Trio, 0), (Prison, 14), (Choice(Doubling, Faster(3)), 0), (Diagonal, 0), (Watch, 24), (Choice(Times(.5f), Times(2)), 0),
                (Throne, 26), (DoubleFence, 30), (Choice(Faster(3), Doubling), 0), (Corners, 36), (Fence, 40)),
            Level("The Great Night", Weather.Night, 64,
                (Calm, 0), (Diagonal, 0), (Den, 16), (Choice(Faster(4), Doubling), 0), (Prison, 24), (Fence, 28), (Choice(Times(2), Faster(3)), 0),
                (Throne, 30), (Choice(Doubling, Faster(5)), 0), (Diagonal, 0), (DoubleFence, 30), (Throne, 34), (Choice(Faster(4), Doubling), 0)),
        ],
        _endLevelPool =
        [
            Level("Noon Race", Weather.Noon, 24,
                (Calm, 0), (Trio, 0), (Fence, 16), (Choice(Doubling, Faster(4)), 0), (Corners, 24), (Den, 20), (Choice(Faster(5), Times(.5f)), 0),
                (Prison, 26), (Choice(Faster(3), Doubling), 0), (DoubleFence, 34)),
            Level("Evening Race", Weather.Evening, 28,
                (Calm, 0), (Diagonal, 0), (Checkers, 16), (Choice(Faster(4), Doubling), 0), (Guarded, 26), (Throne, 20),
                (Choice(Times(2), Faster(2)), 0),
                (Slalom, 36), (Choice(Doubling, Faster(3)), 0), (Fence, 40)),
            Level("Candy Race", Weather.Candy, 28,
                (Calm, 0), (Wings, 0), (Den, 16), (Choice(Doubling, Times(2)), 0), (Prison, 24), (Watch, 26), (Choice(Faster(5), Faster(2)), 0),
                (DoubleFence, 30), (Trio, 0), (Choice(Faster(2), Doubling), 0), (Stones, 50)),
            Level("Night Race", Weather.Night, 32,
                (Calm, 0), (Couple, 0), (Prison, 14), (Choice(Faster(3), Doubling), 0), (Diagonal, 0), (Throne, 22),
                (Choice(Times(.5f), Faster(5)), 0),
                (Corners, 34), (Choice(Doubling, Faster(3)), 0), (DoubleFence, 40)),
            Level("Monster Race", Weather.Noon, 24,
                (Calm, 0), (Trio, 0), (Watch, 16), (Choice(Times(2), Faster(2)), 0), (Den, 20), (Choice(Doubling, Faster(4)), 0), (Throne, 26),
                (Den, 34), (Choice(Faster(4), Doubling), 0), (Fence, 44)),
            Level("Grand Final", Weather.Evening, 32,
                (Calm, 0), (Diagonal, 0), (Fence, 18), (Choice(Doubling, Faster(4)), 0), (Prison, 26), (Checkers, 32),
                (Choice(Faster(5), Times(.5f)), 0),
                (Throne, 30), (Choice(Faster(3), Doubling), 0), (DoubleFence, 44), (Couple, 0)),
        ],
    };

    /// <param name="needed">What all runners together must be worth in the end.</param>
    private static AssetReference<LevelLayout> Level(
        string name, Weather weather, int needed, params (Course Course, int Health)[] courses) => new(() => new()
    {
        name = name, _useDifficulty = true, _charactersRequiredAtEnd = needed,
        _segmentTemplates =
        [
            .. courses.Select((part, i) => new LevelLayout.SegmentParams(
                i > 0 ? part.Course.Build() : part.Course.Build(() => new UnderWeather { Weather = weather }), part.Health)),
            new(FinalStretch.Segment, 0),
        ],
    });
}
