/*
 * Runs the life of one chest as a single loop in Live, started by Setup. The public methods mostly
 * just set _endTime, _isOpening or _isDisappearing, and the waits in Live look at these fields and
 * move on. One pass goes from waiting for a time, through ready, to open; cancelling the opening
 * sends it round again. Once _isDisappearing is set the loop ends, the effect is left behind and
 * the object destroys itself.
 */
namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A chest that arrives, waits for its time, opens and vanishes.</summary>
public sealed class ChestBehaviour : Component
{
    private const string ANIM_TRIGGER_READY = "Ready", ANIM_TRIGGER_OPEN = "Open", ANIM_TRIGGER_CANCEL = "CancelOpening",
        ANIM_TRIGGER_CLOSE = "Close",
        ANIM_TRIGGER_ACTIVATE_TIMER = "ActivateTimer";
    private const float TimeToVanish = .3f;

    public required Animator _animator;
    public required Template _disappearEffect;
    public required ChestSpawnEffectBehavior _chestSpawnEffectBehavior;

    private Option<DateTime> _endTime;
    private bool _isOpening, _isDisappearing;

    public void Setup(bool isAlreadySpawned, ITimeController timeController) => Live(isAlreadySpawned, timeController, DestroyToken).Forget();

    /// <summary>The chest opens at that time, in UTC.</summary>
    public void StartWaiting(DateTime endTime) => _endTime = new(endTime);

    public void Open() => _isOpening = true;

    public void CancelOpen()
    {
        _isOpening = false;
        // A chest opened before it had an end time has no timer pose to go back to.
        if (_endTime.HasValue) AnimateWaiting();
        _animator.Trigger(ANIM_TRIGGER_CANCEL);
    }

    /// <summary>
    /// Each wait in the loop gives way to this flag, but the loop tests it only at its head, so the
    /// rest of the pass, opening animation included, runs first.
    /// </summary>
    public void DisappearAndDestroy() => _isDisappearing = true;

    private async Task Live(bool isAlreadySpawned, ITimeController timeController, CancellationToken ct)
    {
        if (!isAlreadySpawned) await _chestSpawnEffectBehavior.PlaySpawnEffect(ct);
        while (!_isDisappearing)
        {
            // An opening without an end time passes here too; the countdown below is then skipped.
            if (!_endTime.HasValue && !_isOpening) await Wait.Until(() => _endTime.HasValue || _isOpening || _isDisappearing, ct);
            AnimateWaiting();
            // With an end at 12:00 and the clock at 11:50 the chest waits ten minutes unless
            // opened sooner; if the end has passed, it is ready at once.
            foreach (var end in _endTime)
                if (!_isOpening && end > timeController.UtcNow)
                    await Wait.Until(() => _isOpening || _isDisappearing || timeController.UtcNow >= end, ct);
            AnimateReadyToOpen();
            if (!_isOpening) await Wait.Until(() => _isOpening || _isDisappearing, ct);
            await AnimateOpen(ct);
            // An open chest rests here until it is removed or the opening is cancelled. A cancel
            // during the animation has already cleared _isOpening, so the next pass starts without
            // a wait.
            if (!_isDisappearing && _isOpening) await Wait.Until(() => _isDisappearing || !_isOpening, ct);
        }

        PlayRemoveEffect();
        // Leaves the closing animation .3 seconds before the object goes.
        await Wait.Seconds(TimeToVanish, ct);
        Object.Destroy();
    }

    private void AnimateWaiting() => _animator.Trigger(ANIM_TRIGGER_ACTIVATE_TIMER);

    private void AnimateReadyToOpen() => _animator.Trigger(ANIM_TRIGGER_READY);

    private Task AnimateOpen(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        return _animator.AwaitPlayingAnimation(ct);
    }

    /// <summary>The effect outlives the chest.</summary>
    private void PlayRemoveEffect()
    {
        _animator.Trigger(ANIM_TRIGGER_CLOSE);
        var effect = _disappearEffect.Create(Object);
        if (effect.GetInChildren<MatchCurvedPosition>() is { } follower) follower.anchor = Transform;
        // Created under the chest to start in its place, then detached, or Destroy would take the
        // effect along.
        effect.SetParent(null);
    }
}
