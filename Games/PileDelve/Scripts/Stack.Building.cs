/*
 * Builds the tower that Setup asks for, from a hand-made plan or from patterns drawn by lot. Both
 * ways go from the top down, turning each pattern into a ring with BuildRing and hanging it in
 * place with AddRing, and end by putting the goal one step below the last ring. Setup must have
 * emptied Rings before, as AddRing only appends.
 */
namespace Quandrel.PileDelve;

using Quandrel.Runtime;

public sealed partial class Stack
{
    private const int SeedStep = 666, FirstForcedRing = 10, SecondForcedRing = 40;
    private const float RareRing = 0.05f, SecondChance = 0.3f, HueStep = 0.1f, RainbowSaturation = 0.3f, RainbowValue = 0.8f;

    private int CreateStack(int levelIndex, int stackHeight)
    {
        // An index past the end and an empty entry both lead to a drawn tower.
        if (levelIndex < _levels.Levels.Length && _levels.Levels[levelIndex] is { } level) return CreateCustomStack(level, levelIndex);
        CreateRandomizedStack(levelIndex, stackHeight);
        return stackHeight;
    }

    private int CreateCustomStack(PileDelveLevelData level, int levelIndex)
    {
        float hue = 0;
        for (int i = 0; i < level.Stack.Length; i++)
        {
            // The hue starts over at 0 after about ten rings.
            hue += HueStep;
            if (hue > 1) hue = 0;
            Rgba? own = level.RainbowColors ? Rgba.FromHsv(hue, RainbowSaturation, RainbowValue) : null;
            var pattern = level.Rings[level.Stack[i]].PositiveRingSegments;
            AddRing(BuildRing($"Ring {i}", level.RingSet, pattern, levelIndex, own), i, level.RingSet);
        }

        PlaceGoal(level.Stack.Length, level.RingSet);
        return level.Stack.Length;
    }

    /// <summary>Repeats three patterns that the level's own seed draws, so that a level is the same at each attempt.</summary>
    private void CreateRandomizedStack(int levelIndex, int stackHeight)
    {
        // The tower depends on the order and number of draws: one more or one fewer changes the
        // levels that players know.
        var random = new Random(levelIndex * SeedStep);
        var set = _levels.RingSets[levelIndex % _levels.RingSets.Length];
        var (usual, lower, rare) = (CreateRing(set, random, 0.5, true), CreateRing(set, random, 0.6, false), CreateRing(set, random, 0.8, false));
        bool changesBelow = random.NextDouble() > 0.5;
        int rareCount = 0;
        for (int i = 0; i < stackHeight; i++)
        {
            // The draw stands first so that it happens for every ring. A tower of 11 rings or more
            // gets at least one rare ring, one of 41 or more at least two.
            bool isRare = random.NextDouble() < RareRing || (i == FirstForcedRing && rareCount == 0) || (i == SecondForcedRing && rareCount <= 1);
            if (isRare) rareCount++;
            // Of 30 rings, those from index 16 on may take the lower pattern.
            var (name, pattern) = isRare ? ("Alt Ring", rare) : changesBelow && i > stackHeight * 0.5f ? ("Ring B", lower) : ("Ring", usual);
            AddRing(BuildRing(name, set, pattern, levelIndex, null), i, set);
        }

        PlaceGoal(stackHeight, set);
    }

    /// <summary>Draws which segments of a ring are soft. The harder the ring, the fewer; one at least always is.</summary>
    private static bool[] CreateRing(RingSet set, Random random, double difficulty, bool startWithSoftSegment)
    {
        var pattern = new bool[set.SegmentsPerRing];
        bool softPlaced = false;
        for (int i = 0; i < pattern.Length; i++)
        {
            bool soft = random.NextDouble() > difficulty || (i == 1 && startWithSoftSegment);
            // While all are hard so far, this index is forced soft: with 8 segments, 8 / 2.5 gives
            // 3.
            if (!soft && !softPlaced) soft = i == (int)(pattern.Length / 2.5f);
            // A last segment that is still hard gets a second draw, with a 70% chance of turning
            // soft.
            if (!soft && !startWithSoftSegment && i == pattern.Length - 1) soft = random.NextDouble() > SecondChance;
            pattern[i] = soft;
            softPlaced |= soft;
        }

        return pattern;
    }

    /// <param name="own">A colour for this ring alone.</param>
    private SceneObject BuildRing(string name, RingSet set, bool[] pattern, int levelIndex, Rgba? own)
    {
        var ring = new SceneObject(name) { new Ring() };
        // Whole degrees: 8 segments give 45. The ring closes only if the count divides 360.
        int step = 360 / set.SegmentsPerRing;
        for (int i = 0; i < set.SegmentsPerRing; i++)
        {
            bool soft = i < pattern.Length && pattern[i];
            var segment = (soft ? set.SoftSegment : set.HardSegment).Create(ring);
            segment.Transform.LocalAngles = new(0, -i * step, 0);
            if (!soft || segment.Rend == null) continue;
            // A colour of its own leaves RingMaterial untouched; the other branch records the
            // shared material, from which the engine takes the boost colour.
            if (own is { } colour) segment.Rend.Colour = colour;
            else if (!segment.DoNotRecolor) segment.Rend.SharedMaterial = RingMaterial = _softMaterials[levelIndex % _softMaterials.Length];
        }

        return ring;
    }

    private void AddRing(SceneObject ring, int place, RingSet set)
    {
        ring.Transform.LocalPosition = new(0, -place * set.SegmentHeight, 0);
        Object.Add(ring);
        // Appended from the top down, an order on which WakeRings relies when it stops at the
        // first ring too far below.
        Rings.Add(ring.Require<Ring>());
    }

    private void PlaceGoal(int rings, RingSet set) => _goalRing.Transform.LocalPosition = new(0, -rings * set.SegmentHeight, 0);
}
