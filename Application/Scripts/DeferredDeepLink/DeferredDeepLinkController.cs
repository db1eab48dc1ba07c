/*
 * Looks up, through the social SDK, the link that led to the installation and stores the outcome.
 * TryFetchDeferredDeepLink leaves at once if an evaluation is already saved; otherwise Evaluate
 * races the SDK against a time limit, and one of two commands saves a link or a failure. Both set
 * the same flag, which ends later attempts, while GetFetchedDeepLink reads only the saved record.
 */
namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Network;

/// <summary>Asks the social service once, within a time limit. Whatever comes out is final, a failure too.</summary>
public sealed class DeferredDeepLinkController(
    ISaveStateController saveStateController,
    IApplicationAnalyticsController applicationAnalyticsController,
    IFacebookSDKController facebookSDKController) : IDeferredDeepLinkController
{
    private const string SourceSocial = "Facebook", SourceNone = "none";

    public async Task TryFetchDeferredDeepLink(TimeSpan timeOut, CancellationToken ct)
    {
        // A missing record counts as not evaluated, so the first run goes on.
        if (saveStateController.GetCurrentState().DeferredDeeplinkSaveState.Exists(static record => record.HasBeenEvaluated)) return;
        applicationAnalyticsController.SendDeepLinkEvaluationStart();
        var (link, error, source) = await Evaluate(timeOut, ct);
        // The option yields at most one link, and a link wins even if an error came with it.
        foreach (string uri in link)
        {
            saveStateController.ModifyState(new SaveDeepLinkURICommand(uri), SerializationTime.NextFrame);
            applicationAnalyticsController.SendDeepLinkEvaluationSuccess(source, uri);
            return;
        }

        saveStateController.ModifyState(new SaveDeepLinkEvaluationFailedCommand(), SerializationTime.NextFrame);
        applicationAnalyticsController.SendDeepLinkEvaluationFail(source, error.GetOrElse("unknown"));
    }

    public Option<string> GetFetchedDeepLink() =>
        saveStateController.GetCurrentState().DeferredDeeplinkSaveState.FlatMap(static record => record.DeeplinkURI);

    private async Task<(Option<string> Link, Option<string> Error, string Source)> Evaluate(TimeSpan timeOut, CancellationToken ct)
    {
        if (!NetworkChecker.HasNetworkConnectivity()) return (default, "no connection".ToOption(), SourceNone);
        using var race = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            var answer = facebookSDKController.GetDeferredDeepLink(race.Token);
            // Index 1 is the timer, so the SDK was too slow.
            if (await Wait.First(race.Token, answer, Wait.Time(timeOut, race.Token)) == 1) return (default, "timeout".ToOption(), SourceSocial);
            var (link, error) = await answer;
            return link.HasValue || error.HasValue ? (link, error, SourceSocial) : (default, "no result".ToOption(), SourceNone);
        }
        catch (Exception error) when (!ct.IsCancellationRequested) { return (default, error.GetType().Name.ToOption(), SourceNone); }
        finally { race.Cancel(); }
    }
}
