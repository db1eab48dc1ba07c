namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Stays until the player goes on, then leaves as its animation has it.</summary>
public sealed class BoostTokensRewardUIRoot : UIRoot<BoostTokensRewardUIHandle>
{
    private const string DISAPPEAR = "Disappear";

    public required Button _continueButton;
    public required Animator _animator;
    public required Label _amountText;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _longRewardClip;
    public required SoundClip _shortRewardClip;

    protected override void Init() => _amountText.Text = UIHandle.AmountText.GetOrElse("")!;

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_longRewardClip);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override Task Hide(CancellationToken ct)
    {
        _soundGenerator.Play(_shortRewardClip);
        _animator.Trigger(DISAPPEAR);
        return _animator.AwaitPlayingAnimation(ct);
    }

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }
}
