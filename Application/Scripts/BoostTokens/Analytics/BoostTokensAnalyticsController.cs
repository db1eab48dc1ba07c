/*
 * Turns each gain, use or offer of boost tokens into one analytics event. The public methods
 * choose the event name and the extra dimensions, and Send puts the shared parameters in front and
 * passes the event on unforced. No state is kept here, so the numbers are as right as the
 * caller's.
 */
namespace Quandrel.Application.BoostTokens.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class BoostTokensAnalyticsController(IAnalyticsController analyticsController) : IBoostTokensAnalyticsController
{
    public void SendGetFreeTutorialTokens(Option<GameId> gameId, int receivedAmount, int totalAmountAfter) =>
        Send("boost_tokens_free", gameId, receivedAmount, totalAmountAfter);

    public void SendGetBoostTokens(Option<GameId> gameId, int receivedAmount, int totalAmountAfter, string source) =>
        Send("boost_tokens_get", gameId, receivedAmount, totalAmountAfter, AnalyticsParameters.Dimensions.Source(source));

    /// <summary>
    /// The result reads "inventory" when the balance was enough at first, and "purchase" when packs
    /// had to be offered before.
    /// </summary>
    public void SendUseBoostTokens(Option<GameId> gameId, int usedAmount, int totalAmountAfter, string source, bool hasTriggeredPurchase) =>
        Send("boost_tokens_use", gameId, usedAmount, totalAmountAfter,
            AnalyticsParameters.Dimensions.Source(source), AnalyticsParameters.Dimensions.Result(hasTriggeredPurchase ? "purchase" : "inventory"));

    public void SendUpsellBoostTokensOnUse(Option<GameId> gameId, int useAmount, int totalAmount, string source) =>
        Send("boost_tokens_upsell", gameId, useAmount, totalAmount, AnalyticsParameters.Dimensions.Source(source));

    public void SendUpsellBoostTokensOnUseResult(Option<GameId> gameId, int useAmount, int totalAmount, string source, bool hasPurchased) =>
        Send("boost_tokens_upsell_result", gameId, useAmount, totalAmount,
            AnalyticsParameters.Dimensions.Source(source), AnalyticsParameters.Dimensions.Result(hasPurchased ? "purchase" : "cancel"));

    /// <summary>
    /// Events from outside a game carry "application", so the dimension is never missing.
    /// </summary>
    private static string GetGameIdString(Option<GameId> gameId) => gameId.Match(static id => id.ToString(), static () => "application");

    /// <summary>
    /// Gains and uses share one unsigned cost metric, so the event name tells them apart: using 3
    /// of 5 tokens sends cost 3 and total 2.
    /// </summary>
    private void Send(string name, Option<GameId> gameId, int cost, int total, params ReadOnlySpan<AnalyticsParameter> more) =>
        analyticsController.SendEvent(new(name,
    [
        AnalyticsParameters.Dimensions.GameId(GetGameIdString(gameId)),
        AnalyticsParameters.Metrics.CurrencyCost(cost),
        AnalyticsParameters.Metrics.BoostTokens(total),
        .. more,
    ]), forced: false);
}
