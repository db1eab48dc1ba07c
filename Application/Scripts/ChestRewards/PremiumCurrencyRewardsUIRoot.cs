namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Hands over gems, until the player goes on.</summary>
public sealed class PremiumCurrencyRewardsUIRoot : UIRoot<PremiumCurrencyRewardsUIHandle>
{
    public const string DISAPPEAR = "Disappear";

    private const float FIRST_PURCHASE_CLIP_DELAY = 0.5f;

    public required Button _continueButton;
    public required Animator _animator;
    public required Label _amountText;
    public required SceneObject _bonusBanner;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _longRewardClip;
    public required SoundClip _shortRewardClip;
    public required SoundClip _firstPurchaseClip;

    protected override void Init()
    {
        _amountText.Text = UIHandle.AmountText.GetOrElse("");
        _bonusBanner.SetActive(UIHandle.IsBonus);
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_longRewardClip);
        if (UIHandle.IsBonus) PlayFirstPurchaseClip(ct).Forget();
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

    private async Task PlayFirstPurchaseClip(CancellationToken ct)
    {
        await Wait.Seconds(FIRST_PURCHASE_CLIP_DELAY, ct);
        _soundGenerator.Play(_firstPurchaseClip);
    }
}
