/*
 * Turns hub occurrences into events whose names start with gh_ and hands them to the injected
 * analytics controller. Public methods choose a fixed name, wrap their arguments as dimensions
 * (which room, player or game) and metrics (amounts, durations), and all go through the private
 * Send. Nothing is stored or checked on the way, so the caller decides when an event is due.
 * Tutorial steps come as a start and an end event without parameters; only the closing message has
 * a single one.
 */
namespace Quandrel.GameHub.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Utils;
using Quandrel.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the hub into events.</summary>
public sealed class GameHubAnalyticsController(IAnalyticsController analyticsController) : IGameHubAnalyticsController
{
    /// <summary>
    /// The balance goes out as it was before paying, and the cost stands beside it. Index 0 with a
    /// cost of 300 and a balance of 500 gives room-1, cost 300 and soft currency 500, not 200.
    /// </summary>
    public void SendRoomUnlockComplete(int roomIndex, int softCurrencyCost, int softCurrencyBefore, TimeSpan buildDuration) =>
        Send(
            "gh_room_unlock_complete", Dimensions.Id(GetRoomId(roomIndex)), Metrics.CurrencyCost(softCurrencyCost),
            Metrics.SoftCurrency(softCurrencyBefore), Metrics.Duration(buildDuration));

    /// <summary>
    /// CurrencyCost holds premium currency here and soft currency in the unlock event; the balance
    /// metric next to it tells which is meant. The duration is the waiting time still left, not the
    /// time the building took.
    /// </summary>
    public void SendRoomBuildSkip(int roomIndex, int premiumCurrencyCost, int premiumCurrencyBefore, TimeSpan buildTimeLeft) =>
        Send(
            "gh_room_build_skip", Dimensions.Id(GetRoomId(roomIndex)), Metrics.CurrencyCost(premiumCurrencyCost),
            Metrics.PremiumCurrency(premiumCurrencyBefore), Metrics.Duration(buildTimeLeft));

    public void SendRoomBuildComplete(int roomIndex) => Send("gh_room_build_complete", Dimensions.Id(GetRoomId(roomIndex)));

    public void SendRoomAssignGame(int roomIndex, GameId gameId) =>
        Send("gh_room_assign_game", Dimensions.Id(GetRoomId(roomIndex)), Dimensions.GameId(gameId));

    /// <summary>
    /// The caller has to name the game that goes, for the room is not looked up here.
    /// </summary>
    public void SendRoomRemoveGame(int roomIndex, GameId gameId) =>
        Send("gh_room_remove_game", Dimensions.Id(GetRoomId(roomIndex)), Dimensions.GameId(gameId));

    public void SendRoomPlayGame(int roomIndex, GameId gameId) =>
        Send("gh_room_play_game", Dimensions.Id(GetRoomId(roomIndex)), Dimensions.GameId(gameId));

    public void SendVisitPlayerListShow() => Send("gh_visit_list_show");

    /// <summary>
    /// Both outcomes share one event and differ only in the result: true sends visit, false sends
    /// cancel.
    /// </summary>
    public void SendVisitPlayerListResult(bool isVisiting) =>
        Send("gh_visit_list_result", Dimensions.Result(isVisiting ? "visit" : "cancel"));

    /// <summary>
    /// The string is sent as it comes, in the same Id dimension that room events fill with values
    /// such as room-2.
    /// </summary>
    public void SendVisitPlayer(string playerId) => Send("gh_visit_player", Dimensions.Id(playerId));

    public void SendVisitPlayerLike(string playerId) => Send("gh_visit_player_like", Dimensions.Id(playerId));

    public void SendVisitPlayerExit(string playerId) => Send("gh_visit_player_exit", Dimensions.Id(playerId));

    /// <summary>
    /// The gain travels as a plain count and the balance excludes it: 40 gained on top of 100 sends
    /// 40 and 100.
    /// </summary>
    public void SendCollectVisitorCurrency(int softCurrencyGained, int softCurrencyBefore) =>
        Send("gh_collect_visitor_stack", Metrics.Count(softCurrencyGained), Metrics.SoftCurrency(softCurrencyBefore));

    /// <summary>
    /// Event names are literals of their own and say end where the methods say Complete. Renaming a
    /// method leaves the event alone; changing the literal starts a different event.
    /// </summary>
    public void SendTutorialStartFirstChest() => Send("gh_tut_start_first_chest");

    public void SendTutorialCompleteFirstChest() => Send("gh_tut_end_first_chest");

    public void SendTutorialStartUnlockFirstRoom() => Send("gh_tut_start_unlock_first_room");

    public void SendTutorialCompleteUnlockFirstRoom() => Send("gh_tut_end_unlock_first_room");

    public void SendTutorialStartBuildFirstRoom() => Send("gh_tut_start_build_first_room");

    public void SendTutorialCompleteBuildFirstRoom() => Send("gh_tut_end_build_first_room");

    public void SendTutorialStartAssignFirstGame() => Send("gh_tut_start_assign_first_game");

    public void SendTutorialCompleteAssignFirstGame() => Send("gh_tut_end_assign_first_game");

    public void SendTutorialStartPlayFirstGame() => Send("gh_tut_start_play_first_game");

    public void SendTutorialCompletePlayFirstGame() => Send("gh_tut_end_play_first_game");

    public void SendTutorialStartSecondChest() => Send("gh_tut_start_second_chest");

    public void SendTutorialCompleteSecondChest() => Send("gh_tut_end_second_chest");

    public void SendTutorialStartUnlockSecondRoom() => Send("gh_tut_start_unlock_second_room");

    public void SendTutorialCompleteUnlockSecondRoom() => Send("gh_tut_end_unlock_second_room");

    public void SendTutorialStartBuildSecondRoom() => Send("gh_tut_start_build_second_room");

    public void SendTutorialCompleteBuildSecondRoom() => Send("gh_tut_end_build_second_room");

    /// <summary>
    /// Trying to assign the second game and assigning it are separate steps, so they have separate
    /// event names.
    /// </summary>
    public void SendTutorialStartTryAssignSecondGame() => Send("gh_tut_start_try_assign_second_game");

    public void SendTutorialCompleteTryAssignSecondGame() => Send("gh_tut_end_try_assign_second_game");

    public void SendTutorialStartSendPlayerToExit() => Send("gh_tut_start_send_player_to_exit");

    public void SendTutorialCompleteSendPlayerToExit() => Send("gh_tut_end_send_player_to_exit");

    public void SendTutorialStartGuidePlayFriendsGame() => Send("gh_tut_start_play_friends_game");

    public void SendTutorialCompleteGuidePlayFriendsGame() => Send("gh_tut_end_play_friends_game");

    public void SendTutorialStartAssignSecondGame() => Send("gh_tut_start_assign_second_game");

    public void SendTutorialCompleteAssignSecondGame() => Send("gh_tut_end_assign_second_game");

    public void SendTutorialShowCompleteMessage() => Send("gh_tut_show_complete_message");

    /// <summary>Players count rooms from one.</summary>
    private static string GetRoomId(int roomIndex) => "room-" + (roomIndex + 1).ToInvariantString();

    /// <summary>
    /// Without parameters the array is empty, not null. The same false accompanies each event, so
    /// one that needs another value cannot go through this helper as it is.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
