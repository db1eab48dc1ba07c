/*
 * Plays the purchase sound as the popup appears and keeps it open until the continue button is
 * clicked.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Waits for the player to go on.</summary>
public sealed class PendingPurchasePopupUIRoot : UIRoot<PendingPurchasePopupUIHandle>
{
    public required Button _continueButton;
    public required SoundClip _purchaseClip;

    protected override void Init() { }

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_purchaseClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        // Clicks the continue button, since Idle waits for that click alone; the back button thus
        // ends the popup in the same way.
        _continueButton.Click();
        return true;
    }
}
