/*
 * Adds one item to the inventory and shows it on the reward screen. The base class loads the
 * item's config, keeps it until disposal and passes it to Claim and Show. The premium effect
 * touches only the screen, not what is granted.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Grants one piece of an item.</summary>
public sealed class ItemRewardHandler(
    IItemRewardConfig itemRewardConfig, IItemInventoryController itemInventoryController,
    IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController) : CollectibleRewardHandler<IItemConfig>,
    IRewardHandlerWithPremiumEffect
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate ItemRewardHandler Factory(IItemRewardConfig itemRewardConfig);

    /// <summary>
    /// Off by default and read only in Show, so a caller has to set it before then.
    /// </summary>
    private bool _isPremium;

    public void SetPremiumEffect(bool isPremium) => _isPremium = isPremium;

    protected override Task<IDisposableAsset<IItemConfig>> LoadConfig(CancellationToken ct) =>
        itemRewardConfig.ItemConfig.LoadAssetAsTask<ItemConfig, IItemConfig>(ct);

    protected override void Claim(string source)
    {
        // With no config the base grants nothing and raises no error, so this warning is the trace
        // that is left.
        if (!LoadedConfig.HasValue) Log.Warning("Unable to claim reward: No loaded item config.");
        base.Claim(source);
    }

    protected override void Claim(IItemConfig config)
    {
        // The amount is fixed at 1; several pieces take several rewards. The report follows once
        // the item has been added.
        itemInventoryController.AddItem(config.Id, isNewItem: true, amount: 1);
        rewardsAnalyticsController.SendItemRewardClaimed(config.Id);
    }

    protected override async Task Show(IItemConfig config, CancellationToken ct)
    {
        // Loaded only for showing and released when the screen is done, apart from the config,
        // which the base holds.
        using var template = await config.Template.LoadSceneObjectAsTask(ct);
        await uiController.ShowUI(
            new RewardsUIHandle(template.Asset, default, config.ItemName.ToOption(), config.Description.ToOption(), _isPremium, RewardTypes.ITEM)
            {
                Source = Source,
            }, ct);
    }
}
