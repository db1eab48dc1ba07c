/*
 * Carries the texts and the bonus flag to PremiumCurrencyRewardsUIRoot, which reads them in Init.
 * The values are fixed at construction, except Source, which may be set in an object initializer
 * and is empty otherwise.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Shows gems that were gained.</summary>
public sealed class PremiumCurrencyRewardsUIHandle(
    Option<string> rewardName, Option<string> rewardDescription, Option<string> amountText, bool isBonus) : UIHandle
{
    public override string AddressableKey => "Application/PremiumCurrencyRewardsUI";
    public override bool IsBlockingLowerUI => true;
    public Option<string> RewardName { get; } = rewardName;
    public Option<string> RewardDescription { get; } = rewardDescription;
    public Option<string> AmountText { get; } = amountText;
    public bool IsBonus { get; } = isBonus;

    /// <summary>What they were claimed for.</summary>
    public string Source { get; init; } = "";
}
