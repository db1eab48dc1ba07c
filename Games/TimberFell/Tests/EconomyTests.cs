/*
 * Checks prices, sales, upgrades and the upper limit of the coins against an Office whose record
 * is given as JSON. A test changes the money through the economy controller, then compares the
 * stored record with the values that the controller publishes. The expected prices rest on the
 * lists in Office.Prices: 100 and 200 for strength, 50 for capacity, and a factor of 1.5 beyond
 * the list.
 */
namespace Quandrel.Tests.Games.TimberFell;

using Xunit;

public sealed class EconomyTests
{
    /// <summary>
    /// Level 2 is the first beyond the list: 200 * 1.5 = 300. Level 4 has grown three times, 200 *
    /// 1.5 * 1.5 * 1.5 = 675. A level below zero costs as much as level 0.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(1, 200)]
    [InlineData(2, 300)]
    [InlineData(4, 675)]
    [InlineData(5, 1012)]       // 1012.5, to the even side
    [InlineData(-3, 100)]       // a damaged save
    public void Prices_follow_the_list_and_then_grow(int level, int price)
    {
        using var office = new Office($"\"StrengthLevelIndex\": {level}");
        Assert.Equal(price, office.Economy.StrengthUpgradeCost.CurrentValue);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 14)]
    [InlineData(2, 27)]
    [InlineData(3, 40)]
    public void Logs_pay_more_in_every_season(int season, int coins)
    {
        using var office = new Office($"\"LevelSeasonIndex\": {season}, \"CollectedLogsTreeTypeIndexes\": [0]");
        office.Economy.SellWoodLog(3);
        // With one log in the load, the second sale must change neither the coins nor the count of
        // sold logs.
        office.Economy.SellWoodLog(3);      // nothing is left to sell
        Assert.Equal((coins, 1), (office.Economy.Coins.CurrentValue, office.Economy.CurrentLevelSoldLogs.CurrentValue));
    }

    [Fact]
    public void An_upgrade_costs_its_price_and_then_one_of_each_kind_is_free_for_a_video()
    {
        using var office = new Office("\"CoinsAmount\": 120");
        Assert.False(office.Economy.CapacityUpgradeByAd.CurrentValue);
        Assert.True(office.Economy.UpgradeStrength(false, default).Result);
        Assert.Equal((20, 1, 200), (office.Record.CoinsAmount, office.Record.StrengthLevelIndex, office.Economy.StrengthUpgradeCost.CurrentValue));

        // The 20 coins left pay neither for strength at 200 nor for capacity at 50, so both are
        // offered for a video. Taking one leaves the coins alone and ends the offer for that kind.
        Assert.True(office.Economy.StrengthUpgradeByAd.CurrentValue && office.Economy.CapacityUpgradeByAd.CurrentValue);
        Assert.True(office.Economy.UpgradeCapacity(true, default).Result);
        Assert.Equal((20, 1, false), (office.Record.CoinsAmount, office.Record.CapacityLevelIndex, office.Economy.CapacityUpgradeByAd.CurrentValue));
    }

    [Fact]
    public void Too_few_coins_buy_neither_an_upgrade_nor_free_ones()
    {
        using var office = new Office("\"CoinsAmount\": 99");
        Assert.False(office.Economy.UpgradeStrength(false, default).Result);
        // One coin short of 100. The shortage alone does not open the free upgrade; in the test
        // above it came after a bought one.
        Assert.Equal((99, 0, false), (office.Record.CoinsAmount, office.Record.StrengthLevelIndex, office.Economy.StrengthUpgradeByAd.CurrentValue));
    }

    [Fact]
    public void Doubled_coins_are_stored_and_riches_never_turn_into_debts()
    {
        using var office = new Office("\"CoinsAmount\": 2147483600");
        office.Economy.GainLevelReward(40);
        // The reward brings the coins to 2147483640, 7 below int.MaxValue. Another 40 would
        // overflow, so the sum must stop at the maximum, in the record as well as in the published
        // value.
        office.Economy.CreateEconomyHandle(40).IncreaseByMultipleOf(1);
        Assert.Equal((int.MaxValue, int.MaxValue), (office.Record.CoinsAmount, office.Economy.Coins.CurrentValue));
    }
}
