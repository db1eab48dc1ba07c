namespace Quandrel.Tests.Shared.MultiplyRewardsByAd;

using Quandrel.Application.Ads;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Tests.Application.SaveState;
using R3;
using Xunit;

public sealed class DoubleRewardsTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(true, true, 40, 7)]
    [InlineData(true, false, 0, 0)]     // stopped before its end
    [InlineData(false, true, 0, 0)]
    public void Only_a_watched_video_pays_the_reward_once_more(bool isLoaded, bool isWatched, int coins, int money)
    {
        // An ad that is not loaded pays nothing even if showing it would report success, so both
        // answers are needed.
        var ads = Blank.Of<IAdsController>(
            ("HasPreloadedRewardedVideo", () => isLoaded), ("ShowPreloadedRewardedVideo", () => Task.FromResult(isWatched)));
        var save = new SaveStateController(new MemoryFile(), default);
        var wallet = new SoftCurrencyController(save);
        var gameMoney = new ReactiveProperty<int>(0);
        var offer = new MultiplyRewardsByAdController(ads, save)
            .CreateGenericDoubleRewardsHandler(40, wallet, new BasicGameEconomyIncreaseHandle(7, gameMoney));
        Assert.False(offer.IsReadyToShow);      // new players are not asked
        Assert.Equal(isLoaded && isWatched, offer.HandleRewards("level_won", default).Result);
        // Both balances start at 0, so they show the extra payment alone.
        Assert.Equal((coins, money), (wallet.CurrentAmount.CurrentValue, gameMoney.Value));
    }

    [Theory]
    [InlineData(0.5, 3)]
    [InlineData(-0.5, -3)]
    public void Shares_are_cut_to_whole_amounts(double share, int amount)
    {
        // Half of 7 is 3.5 and becomes 3, while -3.5 becomes -3: the cut goes towards zero, where
        // rounding down would give -4.
        var money = new ReactiveProperty<int>(0);
        new BasicGameEconomyIncreaseHandle(7, money).IncreaseByMultipleOf(share);
        Assert.Equal(amount, money.Value);
    }
}
