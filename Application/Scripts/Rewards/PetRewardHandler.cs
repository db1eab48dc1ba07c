namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Grants a pet.</summary>
public sealed class PetRewardHandler(
    IPetRewardConfig petRewardConfig, IPetsController petsController, IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController)
    : RewardHandler
{
    private readonly IPetRewardConfig _petRewardConfig = petRewardConfig;
    private readonly IPetsController _petsController = petsController;
    private readonly IRewardsAnalyticsController _rewardsAnalyticsController = rewardsAnalyticsController;
    private readonly IUIController _uiController = uiController;
    private Option<IDisposableAsset<IPetConfig>> _loadedPetConfig;

    private Option<IPetConfig> LoadedConfig => _loadedPetConfig.FlatMap(static loaded => loaded.Asset);

    protected override async Task Load(CancellationToken ct) =>
        _loadedPetConfig = (await _petRewardConfig.PetConfig.LoadAssetAsTask<PetConfig, IPetConfig>(ct)).ToOption();

    protected override void Claim(string source)
    {
        foreach (var config in LoadedConfig)
        {
            _petsController.AddPet(config.Id, isNewPet: true);
            _rewardsAnalyticsController.SendPetRewardClaimed(config.Id);
        }
    }

    protected override async Task Show(CancellationToken ct)
    {
        foreach (var config in LoadedConfig)
        {
            using var visuals = await config.LoadPetVisuals(ct);
            if (!visuals.Asset.HasValue) continue;
            await _uiController.ShowUI(
                new RewardsUIHandle(default, visuals.Asset, config.PetName.ToOption(), config.Description.ToOption(), isPremium: false, RewardTypes.PET), ct);
        }
    }

    protected override void Dispose()
    {
        foreach (var loaded in _loadedPetConfig) loaded.Dispose();
        _loadedPetConfig = default;
    }
}
