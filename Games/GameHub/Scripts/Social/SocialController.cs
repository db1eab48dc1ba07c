namespace Quandrel.GameHub.Social;

using Quandrel.AddressableResources;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <inheritdoc cref="ISocialController"/>
public sealed class SocialController(
    IAddressableResourcesProvider<ISocialConfig> socialConfigProvider,
    IUIController uiController,
    IUIBlockerController uiBlockerController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    IHighlightController highlightController,
    IExperienceController experienceController,
    IGameHubAnalyticsController analyticsController) : ISocialController, VisitingSocialPlayerUIHandle.ICallbacks
{
    private readonly IAddressableResourcesProvider<ISocialConfig> _socialConfigProvider = socialConfigProvider;
    private readonly IUIController _uiController = uiController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly IGameUnlockingController _gameUnlockingController = gameUnlockingController;
    private readonly IGameInfoProvider _gameInfoProvider = gameInfoProvider;
    private readonly IHighlightController _highlightController = highlightController;
    private readonly IExperienceController _experienceController = experienceController;
    private readonly IGameHubAnalyticsController _analyticsController = analyticsController;

    public async Task<Option<ISocialPlayerConfig>> ShowAndSelectSocialPlayer(IHouseState houseState, CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        int ownRooms = houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue);
        int ownGames = _gameUnlockingController.GetOwnedGames(_gameInfoProvider).Count();
        foreach (var config in await _socialConfigProvider.Get(ct))
        {
            var rows = new List<SocialPlayerUIData>();
            foreach (var friend in config.PlayerFriends)
                if (friend.Level <= _experienceController.SavedLevel && friend.House.Rooms.Count <= ownRooms)
                    rows.Add(
                        new(
                            friend, await friend.LoadAvatar(ct), await friend.LoadFlag(ct),
                            _gameUnlockingController.HasNewGamesAtFriends(_gameInfoProvider, friend.House.Rooms.Count)));

            _analyticsController.SendVisitPlayerListShow();
            var list = new SocialPlayerListUIHandle(rows, ownGames < 2, _highlightController);
            var choice = await _uiController.ShowUIWithResult<SocialPlayerListUIHandle, Option<ISocialPlayerConfig>>(list, ct);
            _analyticsController.SendVisitPlayerListResult(choice.HasValue);
            return choice;
        }

        return default;
    }

    public Task OpenVisitingOverlayUIAndWaitUntilShown(ISocialPlayerConfig socialPlayerConfig, CancellationToken ct)
    {
        var overlay = new VisitingSocialPlayerUIHandle(socialPlayerConfig, this);
        _uiController.ShowUI(overlay, ct).Forget();
        return overlay.WaitUntilShown(ct);
    }

    void VisitingSocialPlayerUIHandle.ICallbacks.OnLikeButtonClicked(ISocialPlayerConfig socialPlayerConfig) =>
        _analyticsController.SendVisitPlayerLike(socialPlayerConfig.DisplayName);
}
