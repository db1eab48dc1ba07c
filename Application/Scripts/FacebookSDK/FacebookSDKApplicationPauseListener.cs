/*
 * Mirrors the runtime's pause state in a reactive property from the component's creation until its
 * destruction, so that the controller can subscribe to it.
 */
namespace Quandrel.Application.FacebookSDK;

using Quandrel.Runtime;
using R3;

public sealed partial class FacebookSDKController
{
    /// <summary>Tells when the application is paused and resumed.</summary>
    public sealed class FacebookSDKApplicationPauseListener : Component
    {
        private readonly ReactiveProperty<bool> _isPaused = new(false);

        public ReadOnlyReactiveProperty<bool> IsPaused => _isPaused;

        protected override void OnCreated() =>
            Attention.Current.IsPaused.Subscribe(isPaused => _isPaused.Value = isPaused).RegisterTo(DestroyToken);
    }
}
