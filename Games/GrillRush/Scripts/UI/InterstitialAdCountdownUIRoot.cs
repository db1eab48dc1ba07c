/*
 * Runs a linear slider and a once-a-second text from the handle's duration down to zero, then
 * tells the callbacks that the countdown is over. The reward text is set once beforehand.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <inheritdoc cref="InterstitialAdCountdownUIHandle"/>
public sealed class InterstitialAdCountdownUIRoot : UIRoot<InterstitialAdCountdownUIHandle>
{
    public required SliderBar _slider;
    public required Label _text, _rewardText;

    protected override void Init() => _rewardText.Text = "Reward <color=green> +" + UIHandle.RewardAmount.ToInvariantString();

    protected override async Task Idle(CancellationToken ct)
    {
        _slider.Value = 1;
        _slider.TweenValue(0, UIHandle.Duration).Ease(Ease.Linear);
        // A duration of 3 shows 3, 2 and 1 for a second each; a duration of zero goes straight to
        // the callback.
        for (float timer = UIHandle.Duration; timer > 0; timer--)
        {
            _text.Text = "Ad in " + ((int)MathF.Ceiling(timer)).ToInvariantString();
            await Wait.Seconds(1, ct);
        }

        _text.Text = "Ad in 0";
        UIHandle.Callbacks.CountDownFinished();
    }

    /// <summary>It cannot be skipped.</summary>
    protected override bool HandleAndroidBackButton() => false;
}
