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
    IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController) : RewardHandler, IRewardHandlerWithPremiumEffect
{
    private readonly IItemRewardConfig _itemRewardConfig = itemRewardConfig;
    private readonly IItemInventoryController _itemInventoryController = itemInventoryController;
    private readonly IRewardsAnalyticsController _rewardsAnalyticsController = rewardsAnalyticsController;
    private readonly IUIController _uiController = uiController;
    private Option<IDisposableAsset<IItemConfig>> _loadedItemConfig;
    private bool _isPremium;

    private Option<IItemConfig> LoadedConfig => _loadedItemConfig.FlatMap(static loaded => loaded.Asset);

    public void SetPremiumEffect(bool isPremium) => _isPremium = isPremium;

    protected override async Task Load(CancellationToken ct) =>
        _loadedItemConfig = (await _itemRewardConfig.ItemConfig.LoadAssetAsTask<ItemConfig, IItemConfig>(ct)).ToOption();

    protected override void Claim(string source)
    {
        var loaded = LoadedConfig;
        if (!loaded.HasValue) Log.Warning("Unable to claim reward: No loaded item config.");
        foreach (var config in loaded)
        {
            _itemInventoryController.AddItem(config.Id, isNewItem: true, amount: 1);
            _rewardsAnalyticsController.SendItemRewardClaimed(config.Id);
        }
    }

    protected override async Task Show(CancellationToken ct)
    {
        foreach (var config in LoadedConfig)
        {
            using var template = await config.Template.LoadSceneObjectAsTask(ct);
            await _uiController.ShowUI(
                new RewardsUIHandle(template.Asset, default, config.ItemName.ToOption(), config.Description.ToOption(), _isPremium, RewardTypes.ITEM), ct);
        }
    }

    protected override void Dispose()
    {
        foreach (var loaded in _loadedItemConfig) loaded.Dispose();
        _loadedItemConfig = default;
    }
}
