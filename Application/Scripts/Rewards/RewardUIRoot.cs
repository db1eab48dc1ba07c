namespace Quandrel.Application.Rewards;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>
/// Base of the screens that hand over a reward with sounds: each stays until the player goes on, then leaves as its animation has it.
/// </summary>
public abstract class RewardUIRoot<TUIHandle> : UIRoot<TUIHandle> where TUIHandle : class, IUIHandle
{
    public const string DISAPPEAR = "Disappear";

    public required Button _continueButton;
    public required Animator _animator;
    public required SoundGeneratorBehaviour _soundGenerator;

    protected abstract SoundClip ClipOfShow { get; }
    protected abstract SoundClip ClipOfHide { get; }
    protected virtual string TriggerOfHide => DISAPPEAR;

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(ClipOfShow);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override Task Hide(CancellationToken ct)
    {
        _soundGenerator.Play(ClipOfHide);
        _animator.Trigger(TriggerOfHide);
        return _animator.AwaitPlayingAnimation(ct);
    }

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }
}
