/*
 * Mirrors the platform's focus state in a reactive property, from which the enclosing
 * NotificationsController learns when to rebuild the schedule.
 */
namespace Quandrel.Application.Notifications;

using Quandrel.Runtime;
using R3;

public sealed partial class NotificationsController
{
    /// <summary>Tells when the application loses and gains focus.</summary>
    public sealed class ApplicationFocusListener : Component
    {
        private readonly ReactiveProperty<bool> _isFocussed = new(false);

        public ReadOnlyReactiveProperty<bool> IsFocussed => _isFocussed;

        /// <summary>
        /// Tied to the component's own lifetime: destroying it ends the subscription.
        /// </summary>
        protected override void OnCreated() =>
            Attention.Current.HasFocus.Subscribe(hasFocus => _isFocussed.Value = hasFocus).RegisterTo(DestroyToken);
    }
}
