/*
 * Picks the config for a level and, where that asks for it, strings chunks into a road: one start,
 * a varying number of middles, one end, each matched to the end colour of the one before. All
 * randomness is seeded with the level index, so repeated calls agree.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>How levels are drawn.</summary>
public sealed partial class TitanDashConfig
{
    public ITitanDashLevelConfig GetLevelConfig(int level)
    {
        if (level < _levelConfigs.Length) return _levelConfigs[level]!;
        // Past the authored levels one is drawn by seed, so at least one generated config must
        // exist.
        return _generatedLevelConfigs.Length == 1 ? _generatedLevelConfigs[0]
            : _generatedLevelConfigs[new Random(level).Next(_generatedLevelConfigs.Length)];
    }

    public IReadOnlyList<Template<LevelChunkVisual>> GetGeneratedChunkVisuals(int level, ITitanDashLevelConfig levelConfig)
    {
        if (!levelConfig.RandomGenerated) return [];
        // All draws for the road share this generator. Changing their order, or the order of
        // _chunkTemplates, gives existing levels other roads.
        var random = new Random(level);
        // The upper bound of Next is exclusive, hence the + 1: a count of 5 with variation 2 gives
        // 3 to 7. The variation must not be negative.
        int variation = levelConfig.GeneratedMidChunkVariation, count = levelConfig.GeneratedMidChunkCount + random.Next(-variation, variation + 1);
        List<Template<LevelChunkVisual>> chunks = [], middle = Pool(TitanDashStatic.Chunk.Mid);
        Add(Pool(TitanDashStatic.Chunk.Start), levelConfig.StartingColor);
        for (int i = 0; i < count; i++)
        {
            Add(middle, chunks[^1].Inert.EndColor);
            // The pool shrinks with every step, so it has to hold at least as many chunks as the
            // count can reach.
            middle.Remove(chunks[^1]);      // each at most once in a level
        }

        Add(Pool(TitanDashStatic.Chunk.End), chunks[^1].Inert.EndColor);
        return chunks;

        List<Template<LevelChunkVisual>> Pool(TitanDashStatic.Chunk type) => [.. _chunkTemplates.Where(chunk => chunk.Inert.ChunkType == type)];

        void Add(List<Template<LevelChunkVisual>> pool, TitanDashStatic.Color color) => chunks.Add(GetChunkFromPoolByColor(pool, color, random));
    }

    /// <summary>Draws once in any case, so that a gap in one pool does not change what is drawn from the others.</summary>
    private static Template<LevelChunkVisual> GetChunkFromPoolByColor(
        List<Template<LevelChunkVisual>> pool, TitanDashStatic.Color color, Random random)
    {
        // NoColor matches anything from either side, as the wanted colour or as a chunk's start.
        var fitting = pool.FindAll(chunk => color == TitanDashStatic.Color.NoColor
            || chunk.Inert.StartColor == color || chunk.Inert.StartColor == TitanDashStatic.Color.NoColor);
        if (fitting.Count > 0) return fitting[random.Next(fitting.Count)];
        Log.Error($"Error generating level, couldn't find chunk that satisfies requirements, color {color}, type {pool[0].Inert.ChunkType}, "
            + "possible reason: not enough of this type of chunks in config");
        // Better a clash of colours than a road with a hole: any chunk of the right type will do.
        return pool[random.Next(pool.Count)];
    }
}
