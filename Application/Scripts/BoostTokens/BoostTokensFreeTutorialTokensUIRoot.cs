/*
 * Shows the gift, waits for the click on the continue button and then lets the icons fly to the
 * target, after which idling ends.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Can only be left by taking the token.</summary>
public sealed class BoostTokensFreeTutorialTokensUIRoot : UIRoot<BoostTokensFreeTutorialTokensUIHandle>
{
    public required Button _continueButton;
    public required TweenedIconsUIRenderer _tweenedIconsUIRenderer;
    public required RectTransform _tweenIconsStartLocation;
    public required Label _amountText;

    /// <summary>
    /// The amount is the difference of the balances: from 4 to 5 gives +1.
    /// </summary>
    protected override void Init() => _amountText.Text = $"<sprite name=\"BoostToken\">+{UIHandle.ToAmount - UIHandle.FromAmount}";

    protected override async Task Idle(CancellationToken ct)
    {
        await Button.NextClick(ct, _continueButton);
        await _tweenedIconsUIRenderer.TweenIcons(
            _tweenIconsStartLocation.ScreenRect.Centre, UIHandle.FromAmount, UIHandle.Target, UIHandle.ToAmount, ct);
    }

    /// <summary>
    /// Returns true without closing anything, so a back press does not skip the flight.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
