namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

// The way home: on the player's own wish, or because a new player is wanted there.
public sealed partial class MilestoneBarController
{
    private const string BUTTON_ID = "Return Home Button";

    private bool _isForcingHome;
    private bool _returnHomePressed;
    private bool _isGoHomeConfirmationRequired;

    /// <summary>
    /// What a new player finds there, and what lets him play on once it is done. With the first land his chest gets its place; from then on
    /// land is what is wanted, for the chest may have to ripen.
    /// </summary>
    private HomeCall ReasonToGoHome =>
        !saveStateController.HasBuiltAnyGridSectionAtHome() && saveStateController.ChestsInSlots() > 0
            ? new("A chest waits at home!", "Chest")
        : saveStateController.CanPayForExpansion() ? new("New land waits at home!", "Hammer")
        : new("Spend your coins at home!", "Coin");

    public void SetReturnHomeInteractable(bool showReturnHome) => _isShowingReturnHome.Value = showReturnHome;

    public void SetGoHomeConfirmationRequired(bool isConfirmationRequired) => _isGoHomeConfirmationRequired = isConfirmationRequired;

    public void SetForcedFlag(bool isForced) => _isForcingHome = isForced;

    public async Task WaitUntilUserConfirmedToGoHome(CancellationToken ct)
    {
        bool isConfirmed = false;
        while (!ct.IsCancellationRequested && !isConfirmed)
        {
            while (!_returnHomePressed) await Wait.NextFrame(ct);
            _returnHomePressed = false;
            isConfirmed = !_isGoHomeConfirmationRequired || await AskToGoHome(ct);
        }

        milestoneBarAnalyticsController.SendReturnHomePressed(
            gameId, _shouldShowPendingLevelNotification.Value, _shouldShowUnlockNotification.Value, _shouldShowChestNotification.Value,
            _isForcingHome);
    }

    public async Task<bool> TryForcingPlayerHomeDuringFTUE(CancellationToken ct)
    {
        _isForcingHome = gameFlowController.ShouldReturnHome;
        if (gameFlowController.IsSentIntoGame)
        {
            gameFlowController.IsSentIntoGame = false;
            UpdateNotifications();      // whoever goes home by himself is wanted there
        }

        if (!_isForcingHome) return false;
        _isGoHomeConfirmationRequired = false;
        SetReturnHomeInteractable(true);
        _isLeadingHome.Value = true;
        _callHome.Value = ReasonToGoHome.ToOption();
        try { await Wait.Race(ct, token => highlightController.HighlightFromIds(true, token, BUTTON_ID), WaitUntilUserConfirmedToGoHome); }
        finally { _callHome.Value = default; }
        return true;
    }

    void MilestoneBarUIHandle.ICallbacks.ReturnHomeClicked() => _returnHomePressed = true;

    private async Task<bool> AskToGoHome(CancellationToken ct)
    {
        var handle = new GoHomeConfirmationUIHandle(out var hasConfirmed);
        uiController.ShowUI(handle, ct).Forget();
        await handle.WaitUntilHide(ct);
        return hasConfirmed.CurrentValue;
    }
}
