/*
 * Lets hub code report what happened without knowing event names or how values are packed. Room
 * methods take an index counted from zero, and the implementation turns it into the number sent.
 * Tutorial steps are reported by a Start and a Complete call, which the caller must make in that
 * order, since nothing here links the two.
 */
namespace Quandrel.GameHub.Analytics;

using Quandrel.Application.GameInitialization;

/// <summary>Reports what players do in the hub.</summary>
public interface IGameHubAnalyticsController
{
    /// <summary>
    /// The balance is the one before the cost is taken, so read it before paying.
    /// </summary>
    void SendRoomUnlockComplete(int roomIndex, int softCurrencyCost, int softCurrencyBefore, TimeSpan buildDuration);

    void SendRoomBuildSkip(int roomIndex, int premiumCurrencyCost, int premiumCurrencyBefore, TimeSpan buildTimeLeft);

    void SendRoomBuildComplete(int roomIndex);

    void SendRoomAssignGame(int roomIndex, GameId gameId);

    void SendRoomRemoveGame(int roomIndex, GameId gameId);

    void SendRoomPlayGame(int roomIndex, GameId gameId);

    void SendVisitPlayerListShow();

    void SendVisitPlayerListResult(bool isVisiting);

    void SendVisitPlayer(string playerId);

    void SendVisitPlayerLike(string playerId);

    void SendVisitPlayerExit(string playerId);

    /// <summary>
    /// Here too the balance is the one before the gain is added.
    /// </summary>
    void SendCollectVisitorCurrency(int softCurrencyGained, int softCurrencyBefore);

    void SendTutorialStartFirstChest();

    void SendTutorialCompleteFirstChest();

    void SendTutorialStartUnlockFirstRoom();

    void SendTutorialCompleteUnlockFirstRoom();

    void SendTutorialStartBuildFirstRoom();

    void SendTutorialCompleteBuildFirstRoom();

    void SendTutorialStartAssignFirstGame();

    void SendTutorialCompleteAssignFirstGame();

    void SendTutorialStartPlayFirstGame();

    void SendTutorialCompletePlayFirstGame();

    void SendTutorialStartSecondChest();

    void SendTutorialCompleteSecondChest();

    void SendTutorialStartUnlockSecondRoom();

    void SendTutorialCompleteUnlockSecondRoom();

    void SendTutorialStartBuildSecondRoom();

    void SendTutorialCompleteBuildSecondRoom();

    void SendTutorialStartTryAssignSecondGame();

    void SendTutorialCompleteTryAssignSecondGame();

    void SendTutorialStartSendPlayerToExit();

    void SendTutorialCompleteSendPlayerToExit();

    void SendTutorialStartGuidePlayFriendsGame();

    void SendTutorialCompleteGuidePlayFriendsGame();

    void SendTutorialStartAssignSecondGame();

    void SendTutorialCompleteAssignSecondGame();

    void SendTutorialShowCompleteMessage();
}
