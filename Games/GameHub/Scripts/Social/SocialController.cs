/*
 * Offers friends to visit and shows the overlay during a visit. ShowAndSelectSocialPlayer loads
 * the config, keeps the friends that suit the player's progress, shows them in a list and returns
 * the choice. OpenVisitingOverlayUIAndWaitUntilShown then takes the chosen friend, and its overlay
 * calls back here when the like button is clicked.
 */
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
    public async Task<Option<ISocialPlayerConfig>> ShowAndSelectSocialPlayer(IHouseState houseState, CancellationToken ct)
    {
        // Lasts until the method ends, by result, cancellation or failure.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        int ownRooms = houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue);
        int ownGames = gameUnlockingController.GetOwnedGames(gameInfoProvider).Count();
        // Only the first config is used, as the body returns. Without one the result is absent,
        // the same as closing the list, but no analytics are sent.
        foreach (var config in await socialConfigProvider.Get(ct))
        {
            var rows = new List<SocialPlayerUIData>();
            // A friend must be neither higher in level nor richer in rooms than the player. At
            // level 5 with 2 open rooms, a friend of level 5 with 2 rooms is listed, one with 3
            // rooms is not. Pictures are loaded for listed friends only, one after the other.
            foreach (var friend in config.PlayerFriends)
                if (friend.Level <= experienceController.SavedLevel && friend.House.Rooms.Count <= ownRooms)
                    rows.Add(
                        new(
                            friend, await friend.LoadAvatar(ct), await friend.LoadFlag(ct),
                            gameUnlockingController.HasNewGamesAtFriends(gameInfoProvider, friend.House.Rooms.Count)));

            analyticsController.SendVisitPlayerListShow();
            // With fewer than two playable games of their own, players get the first friend
            // highlighted.
            var list = new SocialPlayerListUIHandle(rows, ownGames < 2, highlightController);
            var choice = await uiController.ShowUIWithResult<SocialPlayerListUIHandle, Option<ISocialPlayerConfig>>(list, ct);
            analyticsController.SendVisitPlayerListResult(choice.HasValue);
            return choice;
        }

        return default;
    }

    /// <summary>
    /// The returned task ends when the overlay is shown, not when it closes; showing it goes on
    /// unawaited.
    /// </summary>
    public Task OpenVisitingOverlayUIAndWaitUntilShown(ISocialPlayerConfig socialPlayerConfig, CancellationToken ct)
    {
        var overlay = new VisitingSocialPlayerUIHandle(socialPlayerConfig, this);
        uiController.ShowUI(overlay, ct).Forget();
        return overlay.WaitUntilShown(ct);
    }

    void VisitingSocialPlayerUIHandle.ICallbacks.OnLikeButtonClicked(ISocialPlayerConfig socialPlayerConfig) =>
        analyticsController.SendVisitPlayerLike(socialPlayerConfig.DisplayName);
}
