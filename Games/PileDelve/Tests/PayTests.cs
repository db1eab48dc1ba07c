/*
 * Guards the reward table against steps backwards. It reads the rewards of 80 levels directly,
 * without playing them.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve;
using Quandrel.PileDelve.Content;
using Xunit;

public sealed class PayTests
{
    private const int FirstWayHome = 150;

    /// <param name="isFirstGame">Whether the player began with this game.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void No_tower_pays_less_than_the_one_before(bool isFirstGame)
    {
        // Level 0 is asked for as a first game in both cases.
        var pay = Enumerable.Range(0, 80).Select(level => DelveScene.Rewards.GetRewardsForLevel(level, isFirstGame || level == 0)).ToList();
        // Pairs each level with the next, 79 pairs in all; equal pay passes, less does not.
        Assert.All(pay.Zip(pay.Skip(1)), static two =>
        {
            Assert.InRange(two.Second.SoftCurrency, two.First.SoftCurrency, int.MaxValue);
            Assert.InRange(two.Second.Experience, two.First.Experience, int.MaxValue);
        });
        Assert.InRange(pay.Take(3).Sum(static tower => tower.SoftCurrency), FirstWayHome, int.MaxValue);
    }
}
