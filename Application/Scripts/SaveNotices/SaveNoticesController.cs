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
    private bool _isNoticeShown, _isAsking, _isStartOver;

    public void Initialize() => Attention.Current.MayClose = MayClose;

    public void Dispose() => Attention.Current.MayClose = static () => true;

    public async Task TellOfRecovery(CancellationToken ct)
    {
        var recovery = SaveRepairs.Untold;
        SaveRepairs.Untold = SaveRecovery.None;
        if (recovery != SaveRecovery.None) await uiController.ShowUI(new SaveRecoveryUIHandle(recovery), ct);
        _isStartOver = true;
    }

    public void Tick()
    {
        // Only a game can tell that its own record or file is damaged, and it looks when it is opened.
        if (_isStartOver && SaveRepairs.Untold != SaveRecovery.None) TellOfRecovery(applicationToken).Forget();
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
