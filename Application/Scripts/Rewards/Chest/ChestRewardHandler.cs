namespace Quandrel.Application.Rewards.Chest;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Opens a chest on the spot, and grants what is in it.</summary>
public sealed class ChestRewardHandler(
        IChestRewardConfig chestRewardConfig, IChestRewardsController chestRewardsController, IUIController uiController)
    : RewardHandler
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate ChestRewardHandler Factory(IChestRewardConfig chestRewardConfig);

    private Option<IRewardHandler> _loadedChestReward;

    protected override async Task Load(CancellationToken ct) =>
        _loadedChestReward = await chestRewardsController.RollChestReward(chestRewardConfig.ChestConfig, ct);

    protected override void Claim(string source)
    {
        foreach (var reward in _loadedChestReward) reward.Claim(source);
    }

    protected override async Task Show(CancellationToken ct)
    {
        foreach (var reward in _loadedChestReward)
        {
            // The reward comes up while the chest is still on its way out.
            var chest = new ChestPurchaseUIHandle(ChestPurchaseUIHandle.ChestAnimationType.Common);
            uiController.ShowUI(chest, ct).Forget();
            await chest.WaitUntilHide(ct);
            await reward.Show(ct);
        }
    }

    protected override void Dispose()
    {
        foreach (var reward in _loadedChestReward) reward.Dispose();
        _loadedChestReward = default;
    }
}
