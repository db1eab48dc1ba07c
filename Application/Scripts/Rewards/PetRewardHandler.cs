namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Grants a pet.</summary>
public sealed class PetRewardHandler(
    IPetRewardConfig petRewardConfig, IPetsController petsController, IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController)
    : CollectibleRewardHandler<IPetConfig>
{
    private readonly IPetRewardConfig _petRewardConfig = petRewardConfig;
    private readonly IPetsController _petsController = petsController;
    private readonly IRewardsAnalyticsController _rewardsAnalyticsController = rewardsAnalyticsController;
    private readonly IUIController _uiController = uiController;

    protected override Task<IDisposableAsset<IPetConfig>> LoadConfig(CancellationToken ct) =>
        _petRewardConfig.PetConfig.LoadAssetAsTask<PetConfig, IPetConfig>(ct);

    protected override void Claim(IPetConfig config)
    {
        _petsController.AddPet(config.Id, isNewPet: true);
        _rewardsAnalyticsController.SendPetRewardClaimed(config.Id);
    }

    protected override async Task Show(IPetConfig config, CancellationToken ct)
    {
        using var visuals = await config.LoadPetVisuals(ct);
        if (!visuals.Asset.HasValue) return;
        await _uiController.ShowUI(
            new RewardsUIHandle(default, visuals.Asset, config.PetName.ToOption(), config.Description.ToOption(), isPremium: false, RewardTypes.PET), ct);
    }
}
