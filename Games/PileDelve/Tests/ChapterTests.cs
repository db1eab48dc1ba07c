/*
 * Checks where chapters change and when a pet joins. The first test compares neighbouring levels
 * without a scene; the second plays a whole tower on a DelveGround.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class ChapterTests
{
    [Fact]
    public void Every_five_towers_bring_something_new()
    {
        // Starts at 1, as level 0 has none before it. Neighbours must differ exactly at multiples
        // of Chapter.Levels.
        for (int level = 1; level < 200; level++)
            Assert.Equal(level % Chapter.Levels != 0, Chapter.Of(level) == Chapter.Of(level - 1));
    }

    /// <summary>
    /// The index counts from 0, so 5 is the sixth tower.
    /// </summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void From_the_sixth_tower_on_a_pet_comes_along_and_is_glad_at_the_goal(int levelIndex, int pets)
    {
        using var ground = new DelveGround(levelIndex);
        Assert.Equal(pets, Scenes.FindAll<Companion>().Count);
        ground.PlayToTheEnd();
        ground.World.Step(60);
        foreach (var pet in Scenes.FindAll<Companion>())
        {
            Assert.Equal(ground.Engine._player.Position.Y, pet.Transform.Position.Y, 0.1f);
            Assert.Equal("Happy", pet.Moves.StateOf());
        }
    }
}
