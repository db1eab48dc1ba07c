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
    private readonly ILevelUpRewardsController _levelUpRewardsController = levelUpRewardsController;
    private readonly IItemsController _itemsController = itemsController;
    private readonly IHatsController _hatsController = hatsController;
    private readonly IExperienceController _experienceController = experienceController;
    private readonly IUIController _uiController = uiController;
    private readonly IPetsController _petsController = petsController;

    public Task ShowUI(CancellationToken ct)
    {
        var status = _experienceController.ExperienceStatus;
        return _uiController.ShowUI(new PlayerInfoPopupUIHandle(
            status,
            _experienceController.ExperienceTitle,
            _levelUpRewardsController.GetLevelUpRewards(status.CurrentValue.Level + 1),
            _itemsController,
            _hatsController,
            _petsController), ct);
    }
}
