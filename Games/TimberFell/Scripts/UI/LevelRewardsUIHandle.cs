namespace Quandrel.TimberFell.UI;

using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>What a completed level has paid, and the offer to double it.</summary>
/// <param name="openExperience">Shows the experience gained.</param>
public sealed class LevelRewardsUIHandle(
    int softCurrency, int gameCurrency, Func<Task> openExperience, IExtraRewardsByAdsHandler doubling) : PrizeUIHandle(doubling)
{
    public override string AddressableKey => "TimberFell/LevelRewardsUI";

    public int SoftCurrency { get; } = softCurrency;
    public int GameCurrency { get; } = gameCurrency;
    public Func<Task> OpenExperience { get; } = openExperience;
}
