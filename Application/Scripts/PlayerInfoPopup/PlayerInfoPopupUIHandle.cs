/*
 * Carries the data and controllers that the popup's root needs from the controller that opens it
 * to the screen that draws it. The root reads level, title and rewards from here, and hands the
 * three controllers on to the code that fills the reward slots.
 */
namespace Quandrel.Application.PlayerInfoPopup;

using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Utils;
using R3;

/// <summary>Shows where the player stands and what the next level brings.</summary>
public sealed class PlayerInfoPopupUIHandle(
    ReadOnlyReactiveProperty<ExperienceStatus> experienceStatus,
    ReadOnlyReactiveProperty<string> experienceTitle,
    Option<LevelUpRewardUIPackage> levelUpRewardsForNextLevel,
    IItemsController itemsController,
    IHatsController hatsController,
    IPetsController petsController) : UIHandle
{
    public override string AddressableKey => "PlayerInfoPopupUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<ExperienceStatus> ExperienceStatus { get; } = experienceStatus;
    public ReadOnlyReactiveProperty<string> PlayerTitle { get; } = experienceTitle;
    /// <summary>
    /// Empty when the level after the current one brings nothing; the root then hides both reward
    /// rows and the row for a game.
    /// </summary>
    public Option<LevelUpRewardUIPackage> LevelUpRewardsForNextLevel { get; } = levelUpRewardsForNextLevel;
    public IItemsController ItemsController { get; } = itemsController;
    public IHatsController HatsController { get; } = hatsController;
    public IPetsController PetsController { get; } = petsController;
}
