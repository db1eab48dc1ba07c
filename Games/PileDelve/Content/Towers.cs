namespace Quandrel.PileDelve.Content;

/// <summary>
/// The towers of all levels, built from shafts and walls. A shaft lets the ball fall far enough to catch fire. A wall is hard but for
/// a gap, which wanders from ring to ring: who arrives burning breaks through it, everybody else waits for every single gap.
/// </summary>
public static class Towers
{
    /// <summary>How many are built by hand. The lot draws those below.</summary>
    private const int Count = 60;

    private const int FirstHeight = 30, MostHeight = 50, Growth = 2;

    /// <summary>In rings. The ball burns after 7 of them and for 14; the second fire takes 11.</summary>
    private const int FirstShaft = 10, Shaft = 14, Wall = 12;

    /// <summary>In these levels whoever holds on for the first time, and however long, falls over what is soft.</summary>
    private const int GentleLevels = 3;

    /// <summary>From the tenth level on only those are saved who let go as soon as they feel the stop.</summary>
    private static readonly float[] ResponseTimes = [0.5f, 0.46f, 0.42f, 0.38f, 0.34f, 0.3f, 0.26f, 0.22f, 0.18f, 0.15f, 0.13f, 0.13f, 0.13f, 0.13f, 0.12f];

    private const float FirstTurnSpeed = 48, TurnGrowth = 1.6f;

    /// <summary>All in slices of a ring.</summary>
    /// <param name="Wander">From one gap to the next.</param>
    /// <param name="Drift">From one shaft to the next: about as far as the tower turns while the wall between them is broken.</param>
    private readonly record struct Plan(int Slices, int Shaft, int Gap, int Wander, int Drift);

    /// <summary>After the last level of these, the later half follows again and again.</summary>
    private static readonly Plan[] Plans =
    [
        new(8, 8, 5, 0, 0), new(8, 8, 4, 1, 2), new(8, 6, 4, 1, 2), new(10, 7, 4, 1, 2), new(8, 5, 3, 1, 2),
        new(6, 4, 2, 1, 1), new(10, 5, 3, 2, 2), new(8, 4, 2, 3, 2), new(6, 3, 2, 2, 2), new(10, 5, 2, 3, 2),
        new(10, 5, 2, 3, 2), new(8, 4, 1, 3, 3), new(10, 4, 2, 3, 3), new(8, 4, 2, 3, 3), new(10, 3, 1, 4, 2),
        new(8, 4, 2, 3, 3), new(10, 5, 2, 3, 3), new(6, 3, 1, 2, 2), new(10, 4, 2, 3, 3), new(8, 4, 1, 3, 3),
    ];

    /// <summary>Every tower turns a little faster than the one before, and forgives less.</summary>
    public static TowerPace[] Paces { get; } = [.. ResponseTimes.Select(static (time, level) => new TowerPace(FirstTurnSpeed + level * TurnGrowth, time))];

    /// <param name="sets">Rings of six, eight and ten slices.</param>
    public static PileDelveLevelData[] Build(RingSet[] sets)
    {
        var towers = new PileDelveLevelData[Count];
        int later = Plans.Length / 2;
        for (int level = 0; level < Count; level++)
        {
            var plan = Plans[level < Plans.Length ? level : later + level % later];
            int height = Math.Min(MostHeight, FirstHeight + Growth * level);
            towers[level] = new()
            {
                RingSet = Array.Find(sets, set => set.SegmentsPerRing == plan.Slices)!,
                Rings = [.. Rings(plan, level < GentleLevels).Take(height)],
                Stack = [.. Enumerable.Range(0, height)],
            };
        }

        return towers;
    }

    /// <summary>Endless, from the top down.</summary>
    private static IEnumerable<PileDelveLevelData.Ring> Rings(Plan plan, bool isGentle)
    {
        for (int i = 0; i < FirstShaft; i++) yield return Open(plan.Slices, 0, isGentle ? plan.Slices : plan.Shaft);
        for (int place = 0; ;)
        {
            for (int i = 1; i <= Wall; i++) yield return Open(plan.Slices, place + i * plan.Wander, plan.Gap);
            place += plan.Drift;
            for (int i = 0; i < Shaft; i++) yield return Open(plan.Slices, place, plan.Shaft);
        }
    }

    private static PileDelveLevelData.Ring Open(int slices, int from, int width)
    {
        var soft = new bool[slices];
        for (int i = 0; i < width; i++) soft[(from + i) % slices] = true;
        return new(soft);
    }
}
