/*
 * Carries one gained reward to RewardsUIRoot, which reads it in Init. The model comes as a
 * template or as a pet template, and an empty option simply leaves that part of the screen
 * unfilled.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shows a hat, an item or a pet that was gained.</summary>
public sealed class RewardsUIHandle(
    Option<Template> rewardTemplate, Option<IPetVisualsTemplate> petTemplate, Option<string> rewardName, Option<string> rewardDescription,
    bool isPremium, string rewardType) : UIHandle
{
    /// <summary>
    /// isPremium does nothing but pick which of the two screens is loaded; the root can't read it
    /// from the handle.
    /// </summary>
    public override string AddressableKey => isPremium ? "Application/ChestRewardsPremiumUI" : "Application/ChestRewardsUI";
    public override bool IsBlockingLowerUI => true;

    public Option<Template> RewardTemplate { get; } = rewardTemplate;
    public Option<IPetVisualsTemplate> PetTemplate { get; } = petTemplate;
    public Option<string> RewardName { get; } = rewardName;
    public Option<string> RewardDescription { get; } = rewardDescription;

    /// <summary>One of <see cref="Rewards.RewardTypes"/>.</summary>
    public string RewardType { get; } = rewardType;

    /// <summary>What it was claimed for.</summary>
    public string Source { get; init; } = "";
}
