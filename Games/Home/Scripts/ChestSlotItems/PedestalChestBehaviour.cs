/*
 * Runs the life of one pedestal chest as a single asynchronous loop that turns fields into
 * animator triggers. Setup starts the loop; StartWaiting, Open and DisappearAndDestroy only set
 * fields, which the loop notices when it reaches the matching wait. CancelOpen also fires triggers
 * itself, then lets the loop go round again. Leaving the loop plays the farewell and destroys the
 * object.
 */
namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Time;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The chest on a pedestal, from its coming to its going. What it is asked is done when it is ready for it.</summary>
public sealed class PedestalChestBehaviour : Component
{
    public const string ANIM_TRIGGER_READY = "Ready", ANIM_TRIGGER_OPEN = "Open", ANIM_TRIGGER_CANCEL = "CancelOpening", ANIM_TRIGGER_CLOSE = "Close",
        ANIM_TRIGGER_ACTIVATETIMER = "ActivateTimer";

    private const float LeaveSeconds = .3f;

    public required Animator _animator;

    /// <summary>Stays behind when the chest goes; carries a <see cref="MatchCurvedPosition"/> and ends by itself.</summary>
    public required Template _disappearEffect;
    public required ChestSpawnEffectBehavior _chestSpawnEffectBehavior;

    private Option<DateTime> _endTime;
    private bool _isOpening, _isDisappearing;

    public void Setup(bool isAlreadySpawned, ITimeController timeController) =>
        LifetimeAsync(isAlreadySpawned, timeController, DestroyToken).Forget();

    public void StartWaiting(DateTime endTime) => _endTime = new(endTime);

    public void Open() => _isOpening = true;

    public void CancelOpen()
    {
        // Ends the last wait of the loop, which then starts over; a chest whose end time has
        // passed runs straight through to Ready again.
        _isOpening = false;
        if (_endTime.HasValue) _animator.Trigger(ANIM_TRIGGER_ACTIVATETIMER);
        _animator.Trigger(ANIM_TRIGGER_CANCEL);
    }

    public void DisappearAndDestroy() => _isDisappearing = true;

    private async Task LifetimeAsync(bool isAlreadySpawned, ITimeController timeController, CancellationToken ct)
    {
        if (!isAlreadySpawned) await _chestSpawnEffectBehavior.PlaySpawnEffect(ct);
        while (!_isDisappearing)
        {
            await Wait.Until(() => _endTime.HasValue || _isOpening, ct);
            _animator.Trigger(ANIM_TRIGGER_ACTIVATETIMER);
            // With no end time the chest was opened without a clock, so this is passed over and
            // Ready and Open follow.
            foreach (var end in _endTime) await WaitForTimer(end, timeController, ct);
            _animator.Trigger(ANIM_TRIGGER_READY);
            await Wait.Until(() => _isOpening, ct);
            _animator.Trigger(ANIM_TRIGGER_OPEN);
            await _animator.AwaitPlayingAnimation(ct);
            await Wait.Until(() => _isDisappearing || !_isOpening, ct);
        }

        PlayRemoveEffect();
        await Wait.Seconds(LeaveSeconds, ct);
        Object.Destroy();
    }

    private async Task WaitForTimer(DateTime end, ITimeController timeController, CancellationToken ct)
    {
        // The clock is read again after each wait, so a wait that ends early only begins another;
        // opening ends it whatever time is left.
        while (end > timeController.UtcNow && !_isOpening)
            await Wait.Race(ct, token => Wait.Time(end - timeController.UtcNow, token), token => Wait.Until(() => _isOpening, token));
    }

    private void PlayRemoveEffect()
    {
        _animator.Trigger(ANIM_TRIGGER_CLOSE);
        var effect = _disappearEffect.Create(Object);
        effect.Require<MatchCurvedPosition>().anchor = Transform;
        // Made under the chest, the effect is cut loose here, or it would be destroyed with the
        // chest .3 seconds later.
        effect.SetParent(null);
    }
}
