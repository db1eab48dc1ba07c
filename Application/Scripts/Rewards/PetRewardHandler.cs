/*
 * Hands over one pet: LoadConfig fetches its config as an asset, Claim stores the pet and then
 * reports it, and Show presents it. Claim and Show receive the config ready to use, so neither
 * fetches it itself. Show passes on the Source that the base class keeps.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Grants a pet.</summary>
public sealed class PetRewardHandler(
    IPetRewardConfig petRewardConfig, IPetsController petsController, IRewardsAnalyticsController rewardsAnalyticsController,
    IUIController uiController)
    : CollectibleRewardHandler<IPetConfig>
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate PetRewardHandler Factory(IPetRewardConfig petRewardConfig);

    protected override Task<IDisposableAsset<IPetConfig>> LoadConfig(CancellationToken ct) =>
        petRewardConfig.PetConfig.LoadAssetAsTask<PetConfig, IPetConfig>(ct);

    protected override void Claim(IPetConfig config)
    {
        petsController.AddPet(config.Id, isNewPet: true);
        rewardsAnalyticsController.SendPetRewardClaimed(config.Id);
    }

    protected override async Task Show(IPetConfig config, CancellationToken ct)
    {
        using var visuals = await config.LoadPetVisuals(ct);
        // Without visuals no screen opens and the task ends normally; the pet was added in Claim
        // and is not touched here.
        if (!visuals.Asset.HasValue) return;
        await uiController.ShowUI(
            new RewardsUIHandle(default, visuals.Asset, config.PetName.ToOption(), config.Description.ToOption(), isPremium: false, RewardTypes.PET)
            {
                Source = Source,
            }, ct);
    }
}
