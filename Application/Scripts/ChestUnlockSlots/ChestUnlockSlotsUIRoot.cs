/*
 * Shows a new chest with two choices, to open it now or to send it home. Init fills in the texts
 * and connects the buttons, Show starts the opening animation, and Idle then waits on
 * _completionSource. A button press hands its operation to Run, which blocks further presses
 * through _isBusy and completes the source once the chest's fate is decided. If it is not, the
 * buttons work again and Idle goes on waiting.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;
using static ChestUnlockSlotsUIHandle;

/// <summary>Presents a new chest; closes when its fate is decided.</summary>
public sealed class ChestUnlockSlotsUIRoot : UIRoot<ChestUnlockSlotsUIHandle>
{
    /// <summary>
    /// The trigger strings must match those of the animator exactly, including the space in "Send
    /// Home".
    /// </summary>
    public const string ANIM_TRIGGER_OPEN = "Open";
    public const string ANIM_TRIGGER_SEND_HOME = "Send Home";
    public const string ANIM_TRIGGER_COMPLETE = "Complete";
    public const string ANIM_TRIGGER_DESTROY = "Destroy";
    public const string ANIM_TRIGGER_OPENED = "Opened";
    private const float SHARE_OF_WAY_HOME = 0.6f;

    public required Animator _animator;
    public required Label _claimInstantPriceText;
    public required Label _timeAtHomeText;
    public required Button _claimChestImmediateButton;
    public required Button _sendChestHomeButton;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _chestCompletedClip;
    public required SoundClip _chestSendHomeClip;
    private TaskCompletionSource _completionSource = new();

    /// <summary>A press counts only when nothing that an earlier one began is under way: a chest has one fate.</summary>
    private bool _isBusy;

    protected override void Init()
    {
        // A completion source can end only once; a used one would let Idle return at once.
        _completionSource = new();
        _claimInstantPriceText.Text = UIHandle.ChestUnlockPremiumCost.ToInvariantString();
        // Zero is also what TimeAtHome holds when nobody set it, so the text then promises no
        // waiting time.
        _timeAtHomeText.Text =
            UIHandle.TimeAtHome == TimeSpan.Zero ? "At home it opens for free!"
            : $"Start its clock at home: free in {UIHandle.TimeAtHome.ToShortenedTimerString()}!";
        _claimChestImmediateButton.Clicked += HandleClaimButtonPress;
        _sendChestHomeButton.Clicked += HandleSendHomeButtonPress;
        // Without the purchase option, sending the chest home is the only choice left.
        _claimChestImmediateButton.Object.SetActive(UIHandle.ShowPurchaseOption);
        // The property passes on its current value when subscribed to, so the filter keeps a
        // closed chest from setting off the trigger.
        UIHandle.IsChestOpen.Where(static isOpen => isOpen).Subscribe(_ => _animator.Trigger(ANIM_TRIGGER_OPENED)).RegisterTo(DestroyToken);
    }

    protected override Task Show(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        return Task.CompletedTask;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_COMPLETE);
        _soundGenerator.Play(_chestCompletedClip);
        // The buttons are connected since Init, so a choice may fall during this animation. It is
        // not lost: the source is then already complete and the wait below ends at once.
        await _animator.AwaitPlayingAnimation(ct);
        // The source knows nothing of the token, so without this a cancelled screen would wait
        // forever. The registration is removed when Idle ends.
        using var registration = ct.Register(() => _completionSource.TrySetCanceled(ct));
        await _completionSource.Task;
    }

    /// <summary>The player must choose.</summary>
    protected override bool HandleAndroidBackButton() => true;

    private void HandleClaimButtonPress()
    {
        // Checked before the callback, so a second press does not report another claim.
        if (_isBusy) return;
        UIHandle.Callbacks.OnClaimButtonPress();
        Run(ClaimNow).Forget();
    }

    private void HandleSendHomeButtonPress()
    {
        if (_isBusy) return;
        _soundGenerator.Play(_chestSendHomeClip);
        Run(SendHome).Forget();
    }

    /// <summary>
    /// A claim without success gives false, and Run then lets the player choose again. The
    /// experience steps are not needed here.
    /// </summary>
    private async Task<bool> ClaimNow()
    {
        var handle = UIHandle;
        var (success, _) = await handle.Callbacks.ClaimInstantChest(handle.ChestObtained, handle.ConfigType, handle.Source, handle.CancellationToken);
        return success;
    }

    private async Task<bool> SendHome()
    {
        var handle = UIHandle;
        var result = await handle.Callbacks.ChestSentHome(handle.ChestObtained, handle.ConfigType, handle.Source, handle.CancellationToken);
        // The animations are awaited before returning, because Run closes the screen as soon as
        // this method ends. A purchased chest needs neither of them.
        switch (result)
        {
            case ChestSendHomeResult.WasSlotted:
                _animator.Trigger(ANIM_TRIGGER_SEND_HOME);
                await _animator.AwaitPlayingAnimation(handle.CancellationToken, SHARE_OF_WAY_HOME);
                break;
            case ChestSendHomeResult.Discarded:
                _animator.Trigger(ANIM_TRIGGER_DESTROY);
                await _animator.AwaitPlayingAnimation(handle.CancellationToken);
                break;
        }

        // Each result settles the chest's fate, so only an exception, such as a cancellation,
        // leaves the choice open.
        return true;
    }

    /// <summary>
    /// Closes the screen when the operation says so, else lets the player choose again. An open chest is decided, whatever fails after that.
    /// </summary>
    private async Task Run(Func<Task<bool>> operation)
    {
        // Set before the operation starts, so a second click finds it even while the first is
        // still waiting.
        _isBusy = true;
        bool isDecided = false;
        try { isDecided = await operation(); }
        finally
        {
            // Runs after an exception too. If claiming fails while the chest is still closed, the
            // buttons work again; if it fails after the chest has opened, the screen closes
            // nevertheless.
            _isBusy = isDecided || UIHandle.IsChestOpen.Value;
            // Cancellation may have ended the source already; TrySetResult then does nothing
            // instead of throwing.
            if (_isBusy) _completionSource.TrySetResult();
        }
    }
}
