/*
 * Sells game currency for premium currency in a popup whose result tells whether the player
 * bought. Init writes the prices once and starts a countdown that runs beside the rest until the
 * popup is destroyed. IdleWithResult waits for clicks, hands a purchase to the handle's callback
 * and, on success, plays the coin flight and its sounds before the popup may finish.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion.UI;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <inheritdoc cref="PremiumToGameCurrencyOfferPopupUIHandle"/>
public sealed class PremiumToGameCurrencyOfferPopupUIRoot : UIRootWithResult<PremiumToGameCurrencyOfferPopupUIHandle, bool>
{
    private const float TimeBetweenLooks = .5f, TimeToLand = .5f, TimeBetweenSounds = .05f;
    private const int Sounds = 8;

    public required Button _closeButton, _purchaseButton;
    public required Label _timerText, _amountText, _costText, _normalPriceText, _discountBannerText;
    public required SceneObject _timerGO, _lastChanceGO;
    public required RectTransform _startLocation;
    public required TweenedIconsUIRenderer _tweenedIconsRenderer;
    public required SoundClip _tweenedCoinStartSound, _tweenedCoinEndSound;
    public float _discountPercentage = .75f;

    protected override void Init()
    {
        var offer = UIHandle.Offer;
        // The upper limit of .99 keeps the divisor below above zero, so a discount of 1 or more
        // cannot divide by zero.
        float discount = Math.Clamp(_discountPercentage, 0, .99f);
        // Works back from the real cost to the price before the discount: a cost of 100 at .75
        // gives 100 / .25 = 400. The cast drops any fraction.
        int normalPrice = (int)(offer.RequiredPremiumCurrency / (1 - discount));
        _amountText.Text = "<sprite name=\"Bill\">" + offer.RewardedGameCurrency.ToInvariantString();
        _costText.Text = "<sprite name=\"PC\">" + offer.RequiredPremiumCurrency.ToInvariantString();
        _normalPriceText.Text = "<sprite name=\"PC\">" + normalPrice.ToInvariantString();
        _discountBannerText.Text = $"<size=55>{((int)(discount * 100)).ToInvariantString()}</size><b>%</b>\nOff";
        CountDown(DestroyToken).Forget();
    }

    protected override async Task<bool> IdleWithResult(CancellationToken ct)
    {
        // Closing ends the loop with false; a purchase that does not go through leads back to
        // waiting for the next click.
        while (await Button.NextClick(ct, _purchaseButton, _closeButton) == _purchaseButton)
        {
            // Read before the purchase changes the balance, since the animation counts up from the
            // old amount.
            int from = UIHandle.GameCurrencyAmount.CurrentValue;
            if (!await UIHandle.Callbacks.PurchaseFlow(UIHandle.Offer, ct)) continue;
            await ShowReward(from, UIHandle.GameCurrencyAmount.CurrentValue, ct);
            return true;
        }

        return false;
    }

    protected override bool HandleAndroidBackButton()
    {
        // Goes through the close button, so that the back button ends IdleWithResult in the same
        // way as a click.
        _closeButton.Click();
        return true;
    }

    private async Task CountDown(CancellationToken ct)
    {
        while (true)
        {
            // Worked out afresh on each pass, so delays between passes do not add up.
            var left = UIHandle.Offer.EndTime - UIHandle.TimeController.UtcNow;
            bool isOver = left <= TimeSpan.Zero;
            _timerGO.SetActive(!isOver);
            _lastChanceGO.SetActive(isOver);
            _timerText.Text = (isOver ? TimeSpan.Zero : left).ToShortenedTimerString();
            await Wait.Seconds(TimeBetweenLooks, ct);
        }
    }

    private async Task ShowReward(int from, int to, CancellationToken ct)
    {
        using var block = UIHandle.UIBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Not awaited, so the sounds run alongside the icons; the last one starts about .5 + 8 *
        // .05 = .9 seconds in.
        PlaySounds(DestroyToken).Forget();
        foreach (var target in UIHandle.CoinsTarget) await _tweenedIconsRenderer.TweenIcons(_startLocation.ScreenRect.Centre, from, target, to, ct);
    }

    private async Task PlaySounds(CancellationToken ct)
    {
        SoundsController.Play(_tweenedCoinStartSound, 1, 1, ISoundsController.Source.FX1);
        await Wait.Seconds(TimeToLand, ct);
        for (int i = 0; i < Sounds; i++)
        {
            await Wait.Seconds(TimeBetweenSounds, ct);
            SoundsController.Play(_tweenedCoinEndSound, 1, 1, ISoundsController.Source.FX1);
        }
    }
}
