/*
 * Separates the boost token logic from the way its events are built and sent; amounts and balances
 * come ready from the caller.
 */
namespace Quandrel.Application.BoostTokens.Analytics;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Reports boost tokens that come and go.</summary>
public interface IBoostTokensAnalyticsController
{
    void SendGetFreeTutorialTokens(Option<GameId> gameId, int receivedAmount, int totalAmountAfter);

    void SendGetBoostTokens(Option<GameId> gameId, int receivedAmount, int totalAmountAfter, string source);

    void SendUseBoostTokens(Option<GameId> gameId, int usedAmount, int totalAmountAfter, string source, bool hasTriggeredPurchase);

    /// <summary>
    /// Here the total is the balance at the time of the offer, while the methods above expect the
    /// one after the change.
    /// </summary>
    void SendUpsellBoostTokensOnUse(Option<GameId> gameId, int useAmount, int totalAmount, string source);

    void SendUpsellBoostTokensOnUseResult(Option<GameId> gameId, int useAmount, int totalAmount, string source, bool hasPurchased);
}
