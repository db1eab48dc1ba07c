/*
 * Runs a purchase from the click to the visible result and keeps both currency counters up to
 * date. Purchase awaits the callback, starts the status message and, on success, marks the premium
 * reward as sold out or starts the gem animation. Amounts that change in other ways are picked up
 * by the two CatchUp methods, which Init subscribes. For each currency one field holds the number
 * now on the label and another the number it is heading for.
 */
namespace Quandrel.Application.Shop;

using System.Numerics;
using Quandrel.Application.IAP;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <content>After a purchase: says how it went, puts up "sold out" where there was only one, and lets the gems fly.</content>
public sealed partial class ShopUIRoot
{
    public const string ANIM_SOLD_OUT = "Appear";

    private const int FLYING_GEMS = 20;
    private const float FLIGHT_DURATION = 0.75f, COUNT_DURATION = 1, PUNCH_DURATION = 0.3f, PUNCH_SIZE = 0.1f;

    /// <summary>
    /// Purchase turns it on after a paid pack; StartAnimatingPremiumCurrency then lets gems fly
    /// instead of only counting.
    /// </summary>
    private readonly ReactiveProperty<bool> _shouldShowPremiumCurrencyAnimation = new(false);
    /// <summary>
    /// Set by a pack's button before Purchase begins. While it is set, CatchUpWithPremiumCurrency
    /// holds back, so that Purchase itself can start the flight.
    /// </summary>
    private bool _didPurchasePremiumCurrency;
    private int _currentPremiumCurrency, _premiumCurrencyToShow, _currentSoftCurrency, _softCurrencyToShow;

    private async Task Purchase(IIAPProduct product)
    {
        try
        {
            var result = await UIHandle.Callbacks.OnPurchase(product, DestroyToken);
            // Not awaited, so the message runs alongside the effects below. It stands before the
            // return because failed and deferred purchases need it too.
            UIHandle.Callbacks.PurchaseStatusUpdated(result, DestroyToken).Forget();
            if (result != PurchaseResult.Success) return;
            if (UIHandle.PremiumReward.Product.Exists(premium => ReferenceEquals(premium, product)))
            {
                // The section keeps its place for now; it moves to the end of the list when the
                // shop is next opened.
                SetPremiumRewardProductAsSoldOut(rearrangeOrder: false);
                _soldOutAnimator.Trigger(ANIM_SOLD_OUT);
            }

            if (!_didPurchasePremiumCurrency) return;
            _shouldShowPremiumCurrencyAnimation.Value = true;
            StartAnimatingPremiumCurrency(UIHandle.PremiumCurrencyAmount.CurrentValue);
        }
        finally { _didPurchasePremiumCurrency = false; }
    }

    /// <summary>Bundles and chests bring gems too: the counter follows as soon as it can be seen again.</summary>
    private void CatchUpWithPremiumCurrency(bool isBlockedByHigherUI)
    {
        // With 300 as the target and 500 owned, uncovering the screen starts a count to 500; with
        // 500 as the target nothing happens.
        int amount = UIHandle.PremiumCurrencyAmount.CurrentValue;
        if (!isBlockedByHigherUI && !_didPurchasePremiumCurrency && amount != _premiumCurrencyToShow) StartAnimatingPremiumCurrency(amount);
    }

    /// <summary>Chests bring coins.</summary>
    private void CatchUpWithSoftCurrency((int Amount, bool IsBlockedByHigherUI) now)
    {
        if (now.IsBlockedByHigherUI || now.Amount == _softCurrencyToShow) return;
        // Set before the count starts, so that another notification with the same amount does not
        // start it again.
        _softCurrencyToShow = now.Amount;
        var counter = _softCurrencyText.Object.Parent!.Transform;
        // Comes before _currentSoftCurrency is read: completing a count that still runs moves that
        // field to its end value.
        counter.CompleteTweens();
        Tweens.Count(_currentSoftCurrency, now.Amount, COUNT_DURATION, ShowSoftCurrency).For(counter);
        counter.TweenPunchScale(new Vector3(PUNCH_SIZE), PUNCH_DURATION, vibrato: 0, elasticity: 0);
    }

    private void StartAnimatingPremiumCurrency(int amount)
    {
        // Recorded at once, not when the count ends, so that the catch-up after the status message
        // closes finds nothing left to do.
        _premiumCurrencyToShow = amount;
        _premiumCurrencyContainer.CompleteTweens();
        _soundGenerator.Play(_currencyFlyingClip);
        // Gems fly only for a gain. From 500 down to 300, or before any pack was bought, the
        // number just counts.
        if (_currentPremiumCurrency < amount && _shouldShowPremiumCurrencyAnimation.Value)
        {
            AnimatePremiumCurrency(amount, DestroyToken).Forget();
            return;
        }

        CountPremiumCurrency(amount).For(_premiumCurrencyContainer);
        _premiumCurrencyContainer.TweenPunchScale(new Vector3(PUNCH_SIZE), PUNCH_DURATION, vibrato: 0, elasticity: 0);
    }

    /// <summary>
    /// The count waits 0.75 seconds for the flight and then takes 1 second, 1.75 in all. Its
    /// starting number is read when the sequence is built, not when the flight ends.
    /// </summary>
    private Task AnimatePremiumCurrency(int amount, CancellationToken ct)
    {
        _premiumCurrencyStartParticles.Emit(FLYING_GEMS);
        return Tweens.Sequence().Wait(FLIGHT_DURATION).Append(CountPremiumCurrency(amount)).For(_premiumCurrencyContainer).Finished(ct);
    }

    private Tween CountPremiumCurrency(int amount) => Tweens.Count(_currentPremiumCurrency, amount, COUNT_DURATION, ShowPremiumCurrency);

    private void ShowSoftCurrency(int amount)
    {
        _currentSoftCurrency = amount;
        _softCurrencyText.Text = amount.ToInvariantString();
    }

    /// <summary>
    /// Called for the steps of a count; field and label change together, so a new count can start
    /// from the number on display.
    /// </summary>
    private void ShowPremiumCurrency(int amount)
    {
        _currentPremiumCurrency = amount;
        _premiumCurrencyText.Text = amount.ToInvariantString();
    }
}
