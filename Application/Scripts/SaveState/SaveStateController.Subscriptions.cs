/*
 * Applies a command and then its follow-ups, depth first, and tells the matching subscriptions of
 * a command once its own follow-ups are through. An error from a command climbs to the caller,
 * while errors of listeners are gathered in the list that the caller hands in.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Runtime;

/// <content>Runs commands and tells those who listen.</content>
public sealed partial class SaveStateController
{
    /// <summary>
    /// Subscriptions whose callback is running now. A command sent from inside a callback still
    /// reaches the other listeners, but not the one that is busy.
    /// </summary>
    private readonly HashSet<IChangeSubscription> _currentlyCalledSubscriptions = [];

    /// <summary>Replaced with every change, so that a callback may subscribe or end a subscription.</summary>
    private IChangeSubscription[] _subscriptions = [];

    private interface IChangeSubscription
    {
        bool ListensTo(ISaveStateCommand command);
        void TryNotifySubscriber(ISaveStateCommand command);
    }

    /// <summary>
    /// A null callback still gives a subscription, one that does nothing.
    /// </summary>
    public IDisposable SubscribeToChanges<TCommand>(Action? callback) where TCommand : ISaveStateCommand =>
        SubscribeToChanges((TCommand _) => callback?.Invoke());

    public IDisposable SubscribeToChanges<TCommand>(Action<TCommand> callback) where TCommand : ISaveStateCommand
    {
        var subscription = new ChangeSubscription<TCommand>(this, callback);
        _subscriptions = [.. _subscriptions, subscription];
        return subscription;
    }

    /// <summary>A command is applied first and announced last; each follow-up is applied and announced in between.</summary>
    private void ExecuteCommandsRecursively(ApplicationSaveState document, ISaveStateCommand command, List<Exception> listenerErrors)
    {
        command.Execute(document);
        if (command is ISaveStateCommandWithFollowUpCommands { FollowUpCommands: var followUps })
        {
            try
            {
                foreach (var followUp in followUps) ExecuteCommandsRecursively(document, followUp, listenerErrors);
            }
            catch
            {
                (command as IPayingSaveStateCommand)?.PayBack(document);
                // The rethrow skips the announcement of this command and lets each paying command
                // further out pay back in turn. Follow-ups that succeeded before the failure have
                // already been applied and announced.
                throw;
            }
        }

        CallSubscriptionsForCommand(command, listenerErrors);
    }

    private void CallSubscriptionsForCommand(ISaveStateCommand command, List<Exception> listenerErrors)
    {
        // The loop walks the array as it was at the start: a listener added by a callback hears
        // only later announcements, and one disposed meanwhile is passed over by ListensTo.
        foreach (var subscription in _subscriptions)
        {
            if (!subscription.ListensTo(command)) continue;
            if (!_currentlyCalledSubscriptions.Add(subscription))
            {
                Log.Warning(
                    "SaveStateController: ModifyState called from within a subscription callback, which triggered the same subscription again. "
                    + "This would cause an infinite loop. The callback was omitted.");
                continue;
            }

            // A listener's error must not escape, or the remaining listeners would miss the
            // command and an outer command would pay back. Without the finally, a callback that
            // threw once would count as busy for good.
            try { subscription.TryNotifySubscriber(command); }
            catch (Exception error) { listenerErrors.Add(error); }
            finally { _currentlyCalledSubscriptions.Remove(subscription); }
        }
    }

    private sealed class ChangeSubscription<TCommand>(SaveStateController controller, Action<TCommand> callback) : IChangeSubscription, IDisposable
        where TCommand : ISaveStateCommand
    {
        private Action<TCommand>? _callback = callback;

        /// <summary>
        /// The test also accepts derived types, so a subscription to ISaveStateCommand hears every
        /// command.
        /// </summary>
        public bool ListensTo(ISaveStateCommand command) => command is TCommand && _callback is not null;

        public void TryNotifySubscriber(ISaveStateCommand command)
        {
            if (command is TCommand change) _callback?.Invoke(change);
        }

        public void Dispose()
        {
            // Clearing the callback silences the subscription at once, even in a loop that still
            // walks the old array.
            _callback = null;
            controller._subscriptions = [.. controller._subscriptions.Where(other => other != this)];
        }
    }
}
