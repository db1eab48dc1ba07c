namespace Quandrel.HamletCraft.UI;

using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>The screen after a finished village.</summary>
public sealed class HamletCraftVictoryUIHandle(int softCurrencyAmount, int levelNumber, IExtraRewardsByAdsHandler doubling) : PrizeUIHandle(doubling)
{
    public override string AddressableKey => "HamletCraft/VictoryUI";

    public int SoftCurrencyAmount { get; } = softCurrencyAmount;

    /// <summary>Of the village that was finished.</summary>
    public int LevelNumber { get; } = levelNumber;
}
