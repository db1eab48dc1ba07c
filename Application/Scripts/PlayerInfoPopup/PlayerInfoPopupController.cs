/*
 * Collects what the popup about the player's level needs and has the UI controller show it. Level
 * and title are passed on as live properties, while the rewards are looked up once, when the popup
 * is asked for.
 */
namespace Quandrel.Application.PlayerInfoPopup;

using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Shared.LevelUpRewards;

/// <inheritdoc cref="IPlayerInfoPopupController"/>
public sealed class PlayerInfoPopupController(
    ILevelUpRewardsController levelUpRewardsController,
    IItemsController itemsController,
    IHatsController hatsController,
    IExperienceController experienceController,
    IUIController uiController,
    IPetsController petsController) : IPlayerInfoPopupController
{
    public Task ShowUI(CancellationToken ct)
    {
        // The level is read at this moment: at level 4 the rewards of level 5 go into the handle,
        // and they stay those even if the level rises while the popup is open.
        var status = experienceController.ExperienceStatus;
        return uiController.ShowUI(new PlayerInfoPopupUIHandle(
            status,
            experienceController.ExperienceTitle,
            levelUpRewardsController.GetLevelUpRewards(status.CurrentValue.Level + 1),
            itemsController,
            hatsController,
            petsController), ct);
    }
}
