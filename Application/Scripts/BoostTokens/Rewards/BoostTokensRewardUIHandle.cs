/*
 * Carries the texts of the reward screen, each of which may be absent. The reward handler fills
 * them from the config and formats the amount, so the screen does no formatting.
 */
namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Shows boost tokens that were gained.</summary>
public sealed class BoostTokensRewardUIHandle(Option<string> rewardName, Option<string> rewardDescription, Option<string> amountText) : UIHandle
{
    public override string AddressableKey => "Application/BoostTokensRewardUI";
    public override bool IsBlockingLowerUI => true;
    public Option<string> RewardName { get; } = rewardName;
    public Option<string> RewardDescription { get; } = rewardDescription;
    public Option<string> AmountText { get; } = amountText;
}
