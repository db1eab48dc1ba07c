/*
 * Shows the fail screen and turns the player's choice, or the lack of one, into at most one
 * closing callback. Clicks only set flags or start Revive; Idle watches those flags each frame,
 * counts the time down and makes the callback after the heart has vanished. A rewarded revive
 * closes the screen without a further callback, because ReviveAdWatch has already done the work.
 */
namespace Quandrel.TitanDash.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;
using R3;
using static TitanDashStatic;

/// <summary>Says what to do better. A heart that runs empty while the player decides. It waits for a
/// video, and starts the level again by itself at the end.</summary>
public sealed class TitanDashFailScreenUiRoot : UIRoot<TitanDashFailScreenUIHandle>
{
    private const float SwingAngle = 20, SwingSeconds = 1, BeforeVideo = 1;

    public required Button _reviveButton, _continueButton;
    public required Label _adviceText;
    public required HeartClock _heart;
    public required Transform _emojiTransform;
    public int _waitTime = 10;
    public required SoundClip _levelFailedClip;

    /// <summary>
    /// _showingAd halts the countdown, the next two close the screen, and _active lets clicks
    /// through only while Idle is counting.
    /// </summary>
    private bool _showingAd, _reviveAdRewarded, _hasContinueButttonClicked, _active;

    private bool IsOpen =>
        UIHandle.LevelStarted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue && !_reviveAdRewarded && !_hasContinueButttonClicked;

    public void OnReviveAdClick()
    {
        if (!_active) return;
        DisableButtons();
        Revive(DestroyToken).Forget();
    }

    public void OnFailScreenContinueClick()
    {
        if (!_active) return;
        DisableButtons();
        _hasContinueButttonClicked = true;
    }

    protected override void Init()
    {
        _reviveButton.Clicked += OnReviveAdClick;
        _continueButton.Clicked += OnFailScreenContinueClick;
        _emojiTransform.LocalAngles = new(0, 0, -SwingAngle);
        _emojiTransform.TweenLocalRotate(new Vector3(0, 0, SwingAngle), SwingSeconds).Ease(Ease.InOutSine).Endless(yoyo: true);
        // Subscribing delivers the current value at once, so the button starts out in the right
        // state.
        UIHandle.AdLoaded.Subscribe(isLoaded => _reviveButton.Interactable = isLoaded).RegisterTo(DestroyToken);
        _adviceText.Text = Advise(UIHandle.DeathSource);
        _heart.Begin(_waitTime);
    }

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_levelFailedClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _active = true;
        float left = _waitTime;
        int shown = _waitTime;
        while (left > 0 && IsOpen)
        {
            await Wait.NextFrame(ct);
            // Time spent on the video does not count, but the loop still notices when all screens
            // are to close.
            if (_showingAd) continue;
            left -= Clock.Delta;
            // With a wait of 10, the heart goes to 9 as soon as less than 10 seconds are left, and
            // to 0 during the last second. The check on shown keeps it from going below zero.
            if (left < shown && shown > 0) _heart.Show(--shown, _waitTime);
        }

        _active = false;
        // Settled before the heart vanishes, so that a change during that wait cannot alter the
        // outcome. If the level stopped or all screens were told to close, neither callback is
        // made.
        bool isTimeOver = left <= 0 && IsOpen;
        await _heart.Vanish(ct);
        if (_hasContinueButttonClicked) UIHandle.Callbacks.FailScreenContinueClick();
        else if (isTimeOver) UIHandle.Callbacks.FailScreenAutomaticContinue();
    }

    protected override bool HandleAndroidBackButton() => true;

    private static string Advise(DeathSource source) => source switch
    {
        DeathSource.boss => "Collect your colour to grow.\nThen tap as fast as you can!",
        DeathSource.wall => "Grey walls ask for a level.\nCollect your colour to grow!",
        DeathSource.wall_colored => "You can only break walls\nof your own colour!",
        _ => "Keep away from the thorns!",
    };

    private void DisableButtons() => _reviveButton.Interactable = _continueButton.Interactable = false;

    private async Task Revive(CancellationToken ct)
    {
        // Set before the short wait, so the countdown cannot run out between the click and the
        // video.
        _showingAd = true;
        await Wait.Seconds(BeforeVideo, ct);
        _reviveAdRewarded = await UIHandle.Callbacks.ReviveAdWatch();
        // Without a reward the countdown resumes where it stood, and the player can continue by
        // hand again.
        if (!_reviveAdRewarded) _continueButton.Interactable = true;
        _showingAd = false;
    }
}
