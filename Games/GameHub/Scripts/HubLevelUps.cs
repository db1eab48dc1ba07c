/*
 * Turns gathered experience into levels, one after another, with rewards and a look at the rooms
 * that can now be unlocked. HouseVisit calls TryLevelUp on entering the player's own house, and it
 * runs again after a chest is opened. Calls may overlap, so each level is checked again after its
 * rewards are prepared.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.Experience;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.Sounds;
using Quandrel.Shared.Camera;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Shared.SceneEngines;

/// <summary>The levels that a player reaches in the hub, by rooms and by chests.</summary>
public sealed class HubLevelUps(
    IExperienceController experienceController,
    ILevelUpRewardsController levelUpRewardsController,
    IUIBlockerController uiBlockerController,
    ISceneEnginesController sceneEnginesController,
    ICameraController cameraController,
    Houses houses,
    HubSounds sounds) : IGameHubChestsOpenCallbackHandler
{
    public Task HandleAfterChestOpen(CancellationToken ct) => TryLevelUp(ct);

    /// <summary>Takes every level that the player has earned, and shows what each brings.</summary>
    public async Task TryLevelUp(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        while (experienceController.HasPendingLevel)
        {
            int next = experienceController.SavedLevel + 1;
            var rewards = await levelUpRewardsController.PrepareLevelUp(next, ct);
            bool isOvertaken = experienceController.SavedLevel + 1 != next;        // a chest and a room may both have brought experience
            // With level 4 saved, next is 5. If another call reaches 5 during the await, 5 + 1 is
            // no longer 5, and LevelUp is not even tried. The prepared rewards will not be handed
            // out, so their handlers are disposed here.
            if (isOvertaken || !experienceController.LevelUp())
            {
                foreach (var reward in rewards)
                    foreach (var handler in reward) handler.Dispose();
                break;
            }

            levelUpRewardsController.ProvideLevelRewards(next, rewards);
            await levelUpRewardsController.ShowUI(next, rewards, ct);
            await ShowRoomsThatCanBeUnlocked(ct);
        }

        // Runs even if no level was gained, and still under the UI block.
        houses.UpdateAfterLevelUp();
    }

    /// <summary>
    /// Awaited for each level, so the next rewards wait until the rooms have been shown. The sound
    /// plays even without an engine in the scene.
    /// </summary>
    private async Task ShowRoomsThatCanBeUnlocked(CancellationToken ct)
    {
        sounds.Play(static config => config.UnlockNewRoomPurchaseZone);
        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<IGameHubEngine>())
            await engine.ShowRoomsThatCanBeUnlocked(cameraController, ct);
    }
}
