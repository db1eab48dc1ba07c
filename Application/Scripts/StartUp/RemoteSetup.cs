/*
 * Sets up the remote config and fetches the deferred deep link side by side, and ends when both
 * have ended. The config set-up is raced against a timeout here, while the link's timeout is
 * handed to its controller. How the config set-up ended goes only to the analytics, so the caller
 * does not learn of a timeout or a failed status.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils.Network;

/// <summary>What is fetched from outside when the game starts; none of it may keep the player waiting for long.</summary>
public sealed class RemoteSetup(
    IRemoteConfigController remoteConfigController,
    IDeferredDeepLinkController deferredDeepLinkController,
    IApplicationAnalyticsController applicationAnalyticsController)
{
    public Task Run(ApplicationConfigs configs, CancellationToken ct) =>
        Wait.All(SetupRemoteConfigsWithTimeout(configs, ct), SetupDeferredDeepLinksWithTimeout(configs, ct));

    private async Task SetupRemoteConfigsWithTimeout(ApplicationConfigs configs, CancellationToken ct)
    {
        // A linked source lets the finally block stop the loser of the race without touching the
        // caller's token, while a cancellation by the caller still reaches both tasks.
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            // The result is the place of the task that finished first: 0 for the set-up, 1 for the
            // timeout.
            int first = await Wait.First(
                linked.Token, RemoteConfigSetup(CreateRemoteConfigDefaults(), linked.Token),
                Wait.Time(configs.RemoteConfigSettings.SetupTimeout, linked.Token));
            if (first == 1) applicationAnalyticsController.SendRemoteConfigFailed("timeout", default);
        }
        finally { linked.Cancel(); }
    }

    private async Task RemoteConfigSetup(IReadOnlyDictionary<string, object> defaults, CancellationToken ct)
    {
        applicationAnalyticsController.SendRemoteConfigSetupStart();
        // The defaults come before the network check, so they are set even when the method leaves
        // early without a connection.
        await remoteConfigController.SetupDefaults(defaults, ct);
        if (!NetworkChecker.HasNetworkConnectivity())
        {
            applicationAnalyticsController.SendRemoteConfigNoInternetConnection();
            return;
        }

        var status = await remoteConfigController.SetupRemoteConfigs(defaults, ct);
        // The first case that holds is the one reported: a status that is pending and also has a
        // failure reason goes out as "pending".
        if (status.Success) applicationAnalyticsController.SendRemoteConfigSetupSuccessful();
        else if (status.Pending) applicationAnalyticsController.SendRemoteConfigFailed("pending", default);
        else if (status.FailureReason.HasValue) applicationAnalyticsController.SendRemoteConfigFailed("failure", status.FailureReason);
        else if (status.Exception.HasValue) applicationAnalyticsController.SendRemoteConfigFailed("exception", status.Exception);
        else applicationAnalyticsController.SendRemoteConfigFailed("unknown", default);
    }

    private static Dictionary<string, object> CreateRemoteConfigDefaults() => new() { ["game_hub"] = true, ["grillrush_use_early_meta"] = true };

    /// <summary>
    /// If the configs switch the link off, a completed task takes its place and Run waits for the
    /// remote config alone.
    /// </summary>
    private Task SetupDeferredDeepLinksWithTimeout(ApplicationConfigs configs, CancellationToken ct) =>
        configs.DeepLinks.TryLoadingDeeplinkGame
            ? deferredDeepLinkController.TryFetchDeferredDeepLink(configs.DeepLinks.DeferredDeeplinkTimeout, ct)
            : Task.CompletedTask;
}
