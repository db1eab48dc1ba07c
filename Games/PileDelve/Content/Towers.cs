namespace Quandrel.PileDelve.Content;

/// <summary>
/// The towers of all levels, built from shafts, walls and stairs. A shaft lets the ball fall far enough to catch fire. Fire breaks
/// through the wall below, where everybody else waits for gap after gap. On the stairs it goes out, and who still holds on is lost.
/// </summary>
public static class Towers
{
    /// <summary>How many are built by hand. The lot draws those below.</summary>
    private const int Count = 60;

    /// <summary>So many plans, the last ones, follow again and again.</summary>
    private const int Repeated = 10;

    /// <summary>So near the goal nobody waits a whole turn: these rings have a second door.</summary>
    private const int LastRings = 4;

    private const int FirstHeight = 30, MostHeight = 50, Growth = 2, FirstTurnedBack = 5;

    /// <summary>
    /// Time to read that he has to let go, as long as that is new. The least of it still saves a hand that takes half a second to obey: only
    /// who doesn't look is lost.
    /// </summary>
    private static readonly float[] ResponseTimes = [0.75f, 0.75f, 0.75f, 0.75f, 0.7f, 0.65f, 0.6f];

    /// <summary>The last level whose tower turns faster than the one before.</summary>
    private const int Fastest = 14;

    private const float FirstTurnSpeed = 48, TurnGrowth = 1.6f;

    /// <summary>A stretch of alike rings.</summary>
    /// <param name="Open">Soft slices behind each door; all others are hard.</param>
    /// <param name="Step">Slices from one ring's doors to the next; the tower brings them round in this order.</param>
    private readonly record struct Part(int Rings, int Open, int Step, int Doors);

    /// <param name="Parts">From the top down, again and again. The ball burns after 7 rings of falling and for 15; the next fire takes 11.</param>
    private readonly record struct Plan(int Slices, params Part[] Parts);

    /// <summary>
    /// By level. Holding on wins the first one; in the second one has to let go once. The third shows early what fire does to a wall,
    /// and has two more.
    /// </summary>
    private static readonly Plan[] Plans =
    [
        new(8, Shaft(10, 8), Shaft(12, 5), Shaft(14, 8), Shaft(14, 5)),
        new(8, Shaft(22, 8), Wall(4, 4, 3), Shaft(14, 8)),
        new(8, Shaft(9, 8), Wall(3, 5, 3), Shaft(10, 8), Wall(3, 5, 3), Shaft(3, 8), Wall(2, 5, 4), Shaft(18, 8)),
        new(10, Shaft(10, 7), Wall(11, 3, 3), Stairs(7, 4), Shaft(14, 7)),
        new(8, Shaft(10, 5), Wall(11, 3, 2), Stairs(6, 3), Shaft(14, 5)),
        new(6, Stairs(3, 2), Shaft(10, 4), Wall(11, 2, 2), Stairs(3, 2), Shaft(14, 4)),
        new(10, Shaft(10, 6), Wall(11, 2, 3), Stairs(5, 3), Shaft(16, 6)),
        new(8, Shaft(10, 5), Wall(11, 2, 3), Stairs(5, 3), Shaft(12, 5), Wall(11, 2, 3)),
        new(6, Shaft(10, 3), Wall(11, 1, 2), Stairs(5, 1, doors: 2), Shaft(12, 3), Wall(8, 1, 2)),
        new(10, Shaft(10, 6), Wall(11, 2, 3), Stairs(4, 3), Shaft(12, 6), Wall(11, 2, 3)),
        new(8, Stairs(4, 2), Shaft(13, 4), Wall(8, 2, 3), Stairs(5, 2), Shaft(12, 4), Wall(8, 2, 3)),
        new(10, Shaft(13, 5), Wall(8, 2, 3), Stairs(6, 2, doors: 2), Shaft(12, 5), Wall(11, 2, 3)),
        new(8, Shaft(13, 4), Wall(8, 1, 3), Stairs(5, 1, doors: 2), Shaft(13, 4), Wall(11, 1, 3)),
        new(6, Shaft(13, 3), Wall(8, 1, 2), Stairs(5, 1, doors: 2), Shaft(13, 3), Wall(11, 1, 2)),
        new(10, Stairs(4, 2, doors: 2), Shaft(10, 5), Wall(11, 1, 3), Stairs(6, 2, doors: 2), Shaft(13, 4), Wall(6, 1, 3)),
        new(8, Shaft(15, 5), Wall(10, 3, 2), Shaft(15, 5)),
        new(10, Shaft(10, 4, doors: 2), Wall(11, 1, 2, doors: 2), Stairs(5, 2, doors: 2), Shaft(13, 4, doors: 2)),
        new(6, Stairs(3, 2), Shaft(10, 4), Wall(11, 1, 2), Stairs(4, 2), Shaft(12, 4), Wall(10, 2, 2)),
        new(8, Shaft(10, 4), Wall(11, 2, 3), Stairs(3, 1), Stairs(3, 2), Shaft(12, 4), Wall(11, 1, 3)),
        new(10, Shaft(12, 5), Wall(9, 2, 3), Stairs(8, 3), Shaft(12, 5), Wall(9, 1, 3)),
    ];

    /// <summary>Up to the fifteenth each tower turns a little faster than the one before; the first ones forgive more.</summary>
    public static TowerPace[] Paces { get; } =
        [.. Enumerable.Range(0, Count).Select(static level => new TowerPace(
            (FirstTurnSpeed + Math.Min(level, Fastest) * TurnGrowth) * TurnOf(level), ResponseTimes[Math.Min(level, ResponseTimes.Length - 1)]))];

    /// <param name="setsOf">By level index: its rings of six, eight and ten slices.</param>
    public static PileDelveLevelData[] Build(Func<int, RingSet[]> setsOf)
    {
        var towers = new PileDelveLevelData[Count];
        for (int level = 0; level < Count; level++)
        {
            var plan = Plans[level < Plans.Length ? level : Plans.Length - Repeated + level % Repeated];
            int height = Math.Min(MostHeight, FirstHeight + Growth * level);
            towers[level] = new()
            {
                RingSet = Array.Find(setsOf(level), set => set.SegmentsPerRing == plan.Slices)!,
                Rings = [.. Rings(plan, height, TurnOf(level))],
                Stack = [.. Enumerable.Range(0, height)],
            };
        }

        return towers;
    }

    /// <summary>From the sixth on every second tower turns the other way, and mirrors its doors for that.</summary>
    private static int TurnOf(int level) => level >= FirstTurnedBack && level % 2 == FirstTurnedBack % 2 ? -1 : 1;

    private static Part Shaft(int rings, int open, int doors = 1) => new(rings, open, 0, doors);

    private static Part Wall(int rings, int open, int step, int doors = 1) => new(rings, open, step, doors);

    /// <summary>The next gap comes as soon as this one has gone by: who taps in time walks down.</summary>
    private static Part Stairs(int rings, int open, int doors = 1) => new(rings, open, 1, doors);

    /// <summary>From the top down.</summary>
    private static IEnumerable<PileDelveLevelData.Ring> Rings(Plan plan, int height, int turn)
    {
        for (int place = 0, left = height; ;)
        {
            foreach (var part in plan.Parts)
                for (int i = 0; i < part.Rings; i++, place += part.Step)
                {
                    if (left == 0) yield break;
                    yield return Open(plan.Slices, place, left-- > LastRings ? part : part with { Doors = Math.Max(part.Doors, 2) }, turn);
                }
        }
    }

    private static PileDelveLevelData.Ring Open(int slices, int from, Part part, int turn)
    {
        var soft = new bool[slices];
        for (int door = 0; door < part.Doors; door++)
            for (int i = 0; i < part.Open; i++) soft[Wrap((from + i + door * slices / part.Doors) * turn)] = true;
        return new(soft);

        int Wrap(int place) => (place % slices + slices) % slices;
    }
}
