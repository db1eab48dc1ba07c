namespace Quandrel.FuseSprint.UI;

using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>The screen after a level that was won.</summary>
/// <param name="openExperience">Shows the experience gained.</param>
public sealed class LevelCompletedUIHandle(
    int gameCurrencyAmount, int softCurrencyAmount, Func<Task> openExperience, IExtraRewardsByAdsHandler extraAdRewardsHandler)
    : PrizeUIHandle(extraAdRewardsHandler)
{
    public override string AddressableKey => "FuseSprint/LevelCompletedUI";

    /// <summary>The game's own coins.</summary>
    public int GameCurrencyAmount { get; } = gameCurrencyAmount;

    public int SoftCurrencyAmount { get; } = softCurrencyAmount;
    public Func<Task> OpenExperience { get; } = openExperience;
}
