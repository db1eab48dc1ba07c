/*
 * Starts the social service once there is consent to analytics, then reports activations and
 * events to it and asks it for the deferred link. Init has to run first, since the other methods
 * look at the service's IsInitialized. It also creates a lasting scene object with a pause
 * listener that triggers further activations; Dispose destroys that object.
 */
namespace Quandrel.Application.FacebookSDK;

using Quandrel.Application.Platform;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Uses the social service only with the player's consent to analytics; without it, it answers and does nothing.</summary>
public sealed partial class FacebookSDKController(IUserConsentController userConsentController, ISocialService socialService)
    : IFacebookSDKController, IDisposable
{
    private FacebookSDKApplicationPauseListener? _pauseListener;

    public async Task Init(CancellationToken ct)
    {
        // A call after the service is initialised ends here too, so it adds no second listener.
        if (!userConsentController.HasConsentForAnalytics || socialService.IsInitialized) return;
        await socialService.Initialize().WaitAsync(ct);
        ActivateApp();
        var listener = new SceneObject("FacebookSDKApplicationPauseListener");
        _pauseListener = listener.AddNew<FacebookSDKApplicationPauseListener>();
        World.Current.Scenes.Lasting.Add(listener);
        // Skip(1) drops the current value, which a reactive property emits on subscription; the
        // activation at the start is already reported above.
        _pauseListener.IsPaused.Skip(1).Subscribe(_ => ActivateApp()).RegisterTo(listener.DestroyToken);
    }

    public async Task<(Option<string> Link, Option<string> Error)> GetDeferredDeepLink(CancellationToken ct)
    {
        if (!socialService.IsInitialized) return (default, "not initialized".ToOption());
        var link = await socialService.FetchDeferredLink().WaitAsync(ct);
        if (!string.IsNullOrEmpty(link.Error))
        {
            Log.Error(link.Error);
            return (default, link.Error.ToOption());
        }

        // A blank address is answered as an error text but not logged as one.
        bool isEmpty = string.IsNullOrWhiteSpace(link.TargetUrl);
        Log.Info($"Deferred link: {(isEmpty ? "none" : "found")}");       // the link itself may tell where the player comes from
        return isEmpty ? (default, "empty url".ToOption()) : (link.TargetUrl.ToOption(), default);
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, object>? parameters)
    {
        if (MayReport) socialService.LogAppEvent(name, parameters);
    }

    public void Dispose()
    {
        // The field is null when Init ended early. Destroying the object also ends the
        // subscription, which is registered to its DestroyToken.
        if (_pauseListener != null) _pauseListener.Object.Destroy();
    }

    /// <summary>The service stays initialised when the player withdraws their consent, so each report asks again.</summary>
    private bool MayReport => socialService.IsInitialized && userConsentController.HasConsentForAnalytics;

    private void ActivateApp()
    {
        if (MayReport) socialService.ActivateApp();
    }
}
