/*
 * Puts the amount, the headline and the bonus banner of its handle on the gem screen, and adds a
 * delayed clip to the base class's show when the gems are a bonus.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.Rewards;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Hands over gems.</summary>
public sealed class PremiumCurrencyRewardsUIRoot : RewardUIRoot<PremiumCurrencyRewardsUIHandle>
{
    private const float FIRST_PURCHASE_CLIP_DELAY = 0.5f;

    public required Label _amountText;
    public Label? _headline;
    public required SceneObject _bonusBanner;
    public required SoundClip _longRewardClip;
    public required SoundClip _shortRewardClip;
    public required SoundClip _firstPurchaseClip;

    protected override SoundClip ClipOfShow => _longRewardClip;
    protected override SoundClip ClipOfHide => _shortRewardClip;

    protected override void Init()
    {
        _amountText.Text = UIHandle.AmountText.GetOrElse("");
        if (_headline != null) RewardOrigin.Tell(_headline, UIHandle.Source);
        _bonusBanner.SetActive(UIHandle.IsBonus);
    }

    protected override Task Show(CancellationToken ct)
    {
        // Not awaited, so the half second of delay doesn't hold up the base Show; if ct is
        // cancelled during the wait, the clip isn't played.
        if (UIHandle.IsBonus) PlayFirstPurchaseClip(ct).Forget();
        return base.Show(ct);
    }

    private async Task PlayFirstPurchaseClip(CancellationToken ct)
    {
        await Wait.Seconds(FIRST_PURCHASE_CLIP_DELAY, ct);
        _soundGenerator.Play(_firstPurchaseClip);
    }
}
