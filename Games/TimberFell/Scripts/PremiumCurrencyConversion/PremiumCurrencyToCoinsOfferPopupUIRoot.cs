/*
 * Runs the popup from its handle. Init fills the texts once and starts the countdown, which looks
 * at the clock every half second until the object is destroyed. Idle waits for the close button or
 * for KeepSelling, which asks the callbacks to purchase on each click and shows the reward after
 * the first success.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Stays until the coins are bought or the player does not want them.</summary>
public sealed class PremiumCurrencyToCoinsOfferPopupUIRoot : UIRoot<PremiumCurrencyToCoinsOfferPopupUIHandle>
{
    private const float BetweenLooks = 0.5f;

    public required Button _closeButton, _purchaseButton;
    public required Label _timerText;
    public required SceneObject _timerObject, _lastChanceObject;
    public required Label _amountText, _costText;
    public required SceneObject _discountObject;
    public required Label _valueText;
    public required RectTransform _startLocation;
    public required TweenedIconsUIRenderer _tweenedIconsRenderer;
    public required SoundClip _tweenedCoinStartSound, _tweenedCoinEndSound;

    protected override void Init()
    {
        _amountText.Text = UIHandle.Amount.ToInvariantString();
        _costText.Text = "<sprite name=\"PC\">" + UIHandle.Cost.ToInvariantString();
        _valueText.Text = $"<size=55>{UIHandle.DiscountPercentage.ToInvariantString()}</size><b>%</b>\nOff";
        _discountObject.SetActive(UIHandle.DiscountPercentage > 0);
        CountDown(DestroyToken).Forget();
    }

    protected override Task Idle(CancellationToken ct) => Wait.Race(ct, KeepSelling, token => Button.NextClick(token, _closeButton));

    protected override bool HandleAndroidBackButton()
    {
        // Takes the same way out as a tap on the close button, for which Idle is waiting.
        _closeButton.Click();
        return true;
    }

    /// <summary>Ends with the first purchase.</summary>
    private async Task KeepSelling(CancellationToken ct)
    {
        while (true)
        {
            await Button.NextClick(ct, _purchaseButton);
            // Read before the purchase, which refreshes the balance; the reward counts from this
            // value to the new one.
            int from = UIHandle.CoinsAmount.CurrentValue;
            // After a refused purchase, or when the badge offer is gone, the popup goes back to
            // waiting for a click.
            if (!await UIHandle.Callbacks.PurchaseFlow(ct)) continue;
            await ShowReward(from, UIHandle.CoinsAmount.CurrentValue, ct);
            return;
        }
    }

    private async Task ShowReward(int from, int to, CancellationToken ct)
    {
        // Held until the method ends, so after the coins have flown, and released on cancellation
        // too.
        using var block = UIHandle.UIBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Not awaited, so that sound and icons run side by side; it is bound to the object's life,
        // not to ct.
        CoinShower.Play(SoundsController, _tweenedCoinStartSound, _tweenedCoinEndSound, DestroyToken).Forget();
        foreach (var target in UIHandle.CoinsTarget)
            await _tweenedIconsRenderer.TweenIcons(_startLocation.ToScreenRect().Centre, from, target, to, ct);
    }

    private async Task CountDown(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            // Clamped at zero, which stands for the last chance. Without an end the value stays
            // absent, so isOver is false and the text is empty.
            var left = UIHandle.EndTime.Map(end => end > UIHandle.TimeController.UtcNow ? end - UIHandle.TimeController.UtcNow : TimeSpan.Zero);
            bool isOver = left.Is(TimeSpan.Zero);
            _timerObject.SetActive(!isOver);
            _lastChanceObject.SetActive(isOver);
            _timerText.Text = left.Match(static time => time.ToShortenedTimerString(), static () => "");
            await Wait.Seconds(BetweenLooks, ct);
        }
    }
}
