namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Rewards;
using Quandrel.Application.UI;

/// <summary>Shows a week of daily rewards and which of them is today's.</summary>
public sealed class DailyLoginRewardsUIHandle(IReadOnlyList<IRewardConfig> rewards, int currentClaimableIndex, IGameInfoProvider gameInfoProvider)
    : UIHandle
{
    public override string AddressableKey => "Application/DailyLoginRewardsUI";
    public override bool IsBlockingLowerUI => true;
    public IReadOnlyList<IRewardConfig> Rewards { get; } = rewards;
    public int CurrentClaimableIndex { get; } = currentClaimableIndex;

    /// <summary>For the banner of a game that a day unlocks.</summary>
    public IGameInfoProvider GameInfoProvider { get; } = gameInfoProvider;
}
