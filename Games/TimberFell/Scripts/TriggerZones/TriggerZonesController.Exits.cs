/*
 * Lets callers wait for the player to confirm going home or to enter the next level's zone. Each
 * wait stores a new completion source, which the zone handlers complete.
 */
namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;

// The ways out: home, and on to the next level.
public sealed partial class TriggerZonesController
{
    private TaskCompletionSource? _playerConfirmedToGoHome, _playerEnteredNextLevelZone;

    /// <summary>
    /// A new call replaces the source, so only the latest waiter is answered, and earlier
    /// confirmations don't count.
    /// </summary>
    public Task WaitUntilPlayerConfirmedToGoHome(CancellationToken ct) => WaitFor(_playerConfirmedToGoHome = new(), ct);

    public Task WaitUntilPlayerEnteredNextLevelZone(CancellationToken ct) => WaitFor(_playerEnteredNextLevelZone = new(), ct);

    private static async Task WaitFor(TaskCompletionSource moment, CancellationToken ct)
    {
        using var registration = ct.UnsafeRegister(static (moment, ct) => ((TaskCompletionSource)moment!).TrySetCanceled(ct), moment);
        await moment.Task;
    }

    private void HandleHomeZone(bool isPlayerInside)
    {
        if (isPlayerInside) ConfirmGoingHome().Forget();
    }

    private void HandleNextLevelZone(bool isPlayerInside)
    {
        if (isPlayerInside) _playerEnteredNextLevelZone?.TrySetResult();
    }

    private async Task ConfirmGoingHome()
    {
        // The answer is valid only after the screen has closed.
        await uiController.ShowUI(new GoHomeConfirmationUIHandle(out var hasConfirmed), cancellationToken);
        if (hasConfirmed.CurrentValue) _playerConfirmedToGoHome?.TrySetResult();
    }
}
