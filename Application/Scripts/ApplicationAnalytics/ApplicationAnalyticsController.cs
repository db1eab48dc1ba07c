/*
 * Turns the milestones of a run into named events: deep link evaluation, remote config setup,
 * application start and game start. Each public method picks an event name and its parameters, and
 * all of them end in Send, which hands the event to the analytics controller as not forced.
 * Whether the event goes any further is decided there, by the player's consent. Nothing is stored
 * here, so the order of calls is up to the callers.
 */
namespace Quandrel.Application.ApplicationAnalytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <inheritdoc/>
public sealed class ApplicationAnalyticsController(IAnalyticsController analyticsController) : IApplicationAnalyticsController
{
    public void SendDeepLinkEvaluationStart() => Send("deeplink_evaluation_start");

    public void SendDeepLinkEvaluationSuccess(string source, string deeplinkUrl) =>
        Send("deeplink_evaluation_success", Dimensions.Url(deeplinkUrl), Dimensions.Source(source));

    public void SendDeepLinkEvaluationFail(string source, string error) =>
        Send("deeplink_evaluation_fail", Dimensions.Error(error), Dimensions.Source(source));

    public void SendRemoteConfigSetupStart() => Send("remote_config_setup_start");

    public void SendRemoteConfigSetupSuccessful() => Send("remote_config_setup_success");

    /// <summary>
    /// The reason goes out as the id, and an error parameter is added only when there are details.
    /// "timeout" without details gives one parameter; "failure" with a text gives two.
    /// </summary>
    public void SendRemoteConfigFailed(string failureReason, Option<string> additionalDetails) =>
        Send(
            "remote_config_setup_failed",
            [
                Dimensions.Id(failureReason),
                .. additionalDetails.Match<string, AnalyticsParameter[]>(details => [Dimensions.Error(details)], () => [])
            ]);

    public void SendStartApplication(int sessionCount, int softCurrencyAmount, int chestsOpenedCount) =>
        Send("app_start", Metrics.Session(sessionCount), Metrics.SoftCurrency(softCurrencyAmount), Metrics.ChestsOpened(chestsOpenedCount));

    /// <summary>Unlike elsewhere the game keeps the blanks and dashes of its name here.</summary>
    public void SendStartGame(GameId gameId, int count) =>
        Send("start_game", Dimensions.GameId(gameId.Value.Match(static id => id.ToLowerInvariant(), static () => "<invalid_id>")),
            Metrics.Count(count));

    /// <summary>
    /// Counts as a failed setup in the reports, told apart by its id alone.
    /// </summary>
    public void SendRemoteConfigNoInternetConnection() => SendRemoteConfigFailed("no-connection", default);

    /// <summary>
    /// Every event of this class passes here, so changing the forced flag changes it for all of
    /// them.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
