namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>
/// As long as the disk does not take the save, a small notice says so, the game tries again every few seconds, and nobody closes the
/// window without having been asked.
/// </summary>
public sealed class SaveNoticesController(ISaveStateHealth health, IUIController uiController, CancellationToken applicationToken)
    : ISaveNoticesController, IInitializable, ITickable, IDisposable
{
    private const double SECONDS_BETWEEN_TRIES = 3;

    private double _nextTry;
    private bool _isNoticeShown, _isAsking;

    public void Initialize() => Attention.Current.MayClose = MayClose;

    public void Dispose() => Attention.Current.MayClose = static () => true;

    public Task TellOfRecovery(CancellationToken ct) =>
        health.Recovery == SaveRecovery.None ? Task.CompletedTask : uiController.ShowUI(new SaveRecoveryUIHandle(health.Recovery), ct);

    public void Tick()
    {
        if (!health.IsUnsaved.CurrentValue) return;
        if (!_isNoticeShown) ShowNotice().Forget();
        if (Clock.RealTime < _nextTry) return;
        _nextTry = Clock.RealTime + SECONDS_BETWEEN_TRIES;
        health.SaveBehind();
    }

    private async Task ShowNotice()
    {
        _isNoticeShown = true;
        _nextTry = Clock.RealTime + SECONDS_BETWEEN_TRIES;
        try { await uiController.ShowUI(new UnsavedUIHandle(health.IsUnsaved), applicationToken); }
        finally { _isNoticeShown = false; }
    }

    private bool MayClose()
    {
        if (!health.IsUnsaved.CurrentValue || health.TrySave()) return true;
        if (!_isAsking) AskBeforeClosing().Forget();
        return false;
    }

    private async Task AskBeforeClosing()
    {
        _isAsking = true;
        bool closes = true;     // also when the question itself fails: nobody is locked in
        try { closes = await uiController.ShowUIWithResult<CloseUnsavedUIHandle, bool>(new(health.IsUnsaved), applicationToken); }
        finally
        {
            _isAsking = false;
            if (closes) World.Current.Exit(0);
        }
    }
}
