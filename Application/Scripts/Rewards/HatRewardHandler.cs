/*
 * Adds a hat to the player's collection, shows it, and may then put it on. The base class loads
 * the hat's config and passes it to Claim and Show, skipping both if it is absent. Claim stores
 * and reports the hat; equipping waits until the reward screen is done. The FirstHatEquipDone mark
 * in the save links the two steps and keeps later hats from being put on by themselves.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Grants a hat. The first one of all is put on at once.</summary>
public sealed class HatRewardHandler(
    IHatRewardConfig hatRewardConfig, IHatsController hatsController, ISaveStateController saveStateController,
    IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController) : CollectibleRewardHandler<IHatConfig>
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate HatRewardHandler Factory(IHatRewardConfig hatRewardConfig);

    protected override Task<IDisposableAsset<IHatConfig>> LoadConfig(CancellationToken ct) =>
        hatRewardConfig.HatConfig.LoadAssetAsTask<HatConfig, IHatConfig>(ct);

    protected override void Claim(IHatConfig config)
    {
        // The hat that will be put on at once needs no mark that calls for attention.
        bool isNew = saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Match(
            static record => record.FirstHatEquipDone, static () => true);
        hatsController.AddHat(config.Id, isNew);
        rewardsAnalyticsController.SendHatRewardClaimed(config.Id);
    }

    protected override async Task Show(IHatConfig config, CancellationToken ct)
    {
        // Disposed when the method ends, so the scene object lasts through the reward screen and
        // the equipping after it.
        using var template = await config.Template.LoadSceneObjectAsTask(ct);
        await uiController.ShowUI(
            new RewardsUIHandle(template.Asset, default, config.HatName.ToOption(), config.Description.ToOption(), isPremium: false, RewardTypes.HAT)
            {
                Source = Source,
            }, ct);
        await EquipFirstHatIfNonEquipped(config, ct);
    }

    private async Task EquipFirstHatIfNonEquipped(IHatConfig rewardInfo, CancellationToken ct)
    {
        // Once the mark is set, this returns for each later hat, even if the player has since
        // taken the hat off.
        if (saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => record.FirstHatEquipDone)) return;
        // A hat the player already wears is not replaced.
        if ((await saveStateController.GetPlayerHatConfig(hatsController, ct)).HasValue) return;
        hatsController.SetHatUsed(rewardInfo.Id.ToOption());
        // Saved after the hat is put on, so that the next hat finds the mark and stops at the
        // first check.
        saveStateController.ModifyState(new FirstHatEquipSaveCommand(true), SerializationTime.NextFrame);
    }
}
