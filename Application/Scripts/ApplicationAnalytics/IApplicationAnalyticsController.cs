namespace Quandrel.Application.ApplicationAnalytics;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Reports how a run of the application goes, whichever game is played.</summary>
public interface IApplicationAnalyticsController
{
    void SendDeepLinkEvaluationStart();

    void SendDeepLinkEvaluationSuccess(string source, string deeplinkUrl);

    void SendDeepLinkEvaluationFail(string source, string error);

    void SendRemoteConfigSetupStart();

    void SendRemoteConfigSetupSuccessful();

    void SendRemoteConfigFailed(string failureReason, Option<string> additionalDetails);

    void SendStartApplication(int sessionCount, int softCurrencyAmount, int chestsOpenedCount);

    /// <summary>The count is that of all entries into this game, the present one included.</summary>
    void SendStartGame(GameId gameId, int count);

    void SendRemoteConfigNoInternetConnection();
}
