/*
 * Checks what the game's configuration reckons: the chunks drawn for a level, the growth of the
 * titans and the time between strikes, and besides these the multiplier of the win screen's arrow.
 * Each test loads the configuration anew, and no test steps the world.
 */
namespace Quandrel.Tests.Games.TitanDash;

using Quandrel.Runtime;
using Quandrel.TitanDash;
using Quandrel.TitanDash.Content;
using Quandrel.TitanDash.UI;
using Xunit;
using static Quandrel.TitanDash.TitanDashStatic;

public sealed class LevelDrawingTests : IDisposable
{
    private readonly World world = new();
    private readonly TitanDashConfig config;

    public LevelDrawingTests()
    {
        Content.RegisterAll(typeof(TitanDashContent).Assembly);
        config = Assets.Load<TitanDashConfig>("TitanDashConfig").Result;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Levels_begin_end_keep_their_colours_and_never_repeat_themselves()
    {
        var seen = new HashSet<string>();
        for (int level = 0; level < 400; level++)
        {
            var settings = config.GetLevelConfig(level);
            var chunks = config.GetGeneratedChunkVisuals(level, settings);
            if (!settings.RandomGenerated)
            {
                Assert.Empty(chunks);
                continue;
            }

            // A second draw for the same level must give the same row of chunks, so a level does
            // not change between two calls.
            Assert.Equal(chunks, config.GetGeneratedChunkVisuals(level, settings));
            Assert.Equal((Chunk.Start, Chunk.End), (chunks[0].Inert.ChunkType, chunks[^1].Inert.ChunkType));
            // Start and end are not counted: with 5 asked for in the middle and a variation of 1,
            // from 6 to 8 chunks pass.
            Assert.True(Math.Abs(chunks.Count - 2 - settings.GeneratedMidChunkCount) <= settings.GeneratedMidChunkVariation);
            Assert.Equal(chunks.Count, chunks.Distinct().Count());
            var colour = settings.StartingColor;
            foreach (var chunk in chunks)
            {
                // A chunk must begin in the colour in which the one before it ended, and the first
                // in the level's own.
                Assert.Equal(colour, chunk.Inert.StartColor);
                colour = chunk.Inert.EndColor;
            }

            // Written as places in the template list, so two levels with the same row give the
            // same text and count once.
            seen.Add(string.Join(' ', chunks.Select(chunk => Array.IndexOf(config._chunkTemplates, chunk))));
        }

        // Levels that are not generated add nothing here, so they and the repeats together may be
        // 19 of the 400 at most.
        Assert.True(seen.Count > 380, $"{seen.Count} different levels");
        Assert.Empty(world.Log.Entries);
    }

    [Fact]
    public void Each_of_the_first_titans_is_larger_than_the_one_before()
    {
        int last = 0;
        for (int level = 0; level < 10; level++)
        {
            var settings = config.GetLevelConfig(level);
            var chunks = config.GetGeneratedChunkVisuals(level, settings);
            // Where chunks are generated, the sum of their growth is compared in place of
            // BossSize.
            int size = chunks.Count == 0 ? settings.BossSize : chunks.Sum(static chunk => chunk.Inert.SizeIncreaseInChunk);
            Assert.True(size > last, $"Level {level + 1}: {size} after {last}");
            last = size;
        }
    }

    [Theory]
    [InlineData(.5f, 1)]
    [InlineData(.75f, 1.8)]
    [InlineData(1.24f, 1.8)]
    [InlineData(1.25f, 2.5)]
    [InlineData(float.PositiveInfinity, 2.5)]
    public void The_larger_the_titan_the_faster_he_strikes(float sizeRatio, double seconds) =>
        Assert.Equal(seconds, config.GetBossAttackInterval(sizeRatio), 1e-5);

    /// <summary>
    /// The rows lie on the bounds and just past them: 20 still gives 4, and -20.5 already gives 2.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(20, 4)]
    [InlineData(-20.5f, 2)]
    [InlineData(72, 2)]
    [InlineData(-72.5f, 3)]
    [InlineData(90, 3)]
    public void The_arrow_of_the_wheel_points_at_its_multiplier(float angle, int multiplier) =>
        Assert.Equal(multiplier, TitanDashWinScreenUiRoot.GetMultiplier(angle));
}
