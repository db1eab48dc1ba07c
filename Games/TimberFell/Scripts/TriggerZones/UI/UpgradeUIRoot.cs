/*
 * Runs the upgrade screen that is open while the player stands in the zone. Init wires the
 * buttons, then binds the streams of the UI handle to labels, switches and button states, so later
 * changes of coins, costs or levels redraw by themselves. Idle keeps the screen open by waiting on
 * one completion source, which either close button or leaving the zone completes. Purchases go out
 * through the handle's callbacks, and their effects come back through the same streams. Converting
 * gems runs as a separate flow that ends with coins flying to their counter.
 */
namespace Quandrel.TimberFell.TriggerZones.UI;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using R3;

/// <summary>Keeps the two upgrades and the offer up to date for as long as the player stands there.</summary>
public sealed class UpgradeUIRoot : UIRoot<UpgradeUIHandle>
{
    private const int Sparks = 20;

    // "GC" stands for the game's coins, "PC" for gems; nothing on this screen costs gems yet.
    public required Button _strengthButtonGC;
    public Button? _strengthButtonPC;
    public required SceneObject _strengthButtonAd;
    public required Label _currentStrengthLevel, _newStrengthLevel;
    public SceneObject? _strengthCostSceneObjectGC, _strengthCostSceneObjectPC;
    public required Label _strengthCostGC;
    public Label? _strengthCostPC;
    public required SceneObject _strengthDisabledSceneObjectGC;
    public SceneObject? _strengthDisabledSceneObjectPC;
    public required Label _strengthCostDisabledGC;
    public Label? _strengthCostDisabledPC;

    public required Button _capacityButtonGC;
    public Button? _capacityButtonPC;
    public required SceneObject _capacityButtonAd, _capacityValuesSceneObject;
    public required Label _currentCapacityLevel, _newCapacityLevel;
    public SceneObject? _capacityCostSceneObjectGC, _capacityCostSceneObjectPC;
    public required Label _capacityCostGC;
    public Label? _capacityCostPC;
    public required SceneObject _capacityDisabledSceneObjectGC;
    public SceneObject? _capacityDisabledSceneObjectPC;
    public required Label _capacityCostDisabledGC;
    public Label? _capacityCostDisabledPC;
    public required SceneObject _maxCapacityText, _maxCapacityButtonGC;

    public required Button _closeButton, _fullScreenCloseButton;
    public required SparksFace _strengthButtonParticles, _capacityButtonParticles;
    public required PremiumCurrencyToCoinsOfferButtonBehaviour _premiumCurrencyConversionButton;
    public required RectTransform _tweenedIconsStartLocation;
    public required TweenedIconsUIRenderer _tweenedIconsUIRenderer;
    public required SoundClip _tweenedCoinStartSound, _tweenedCoinEndSound;

    /// <summary>
    /// Completes once and remembers it, so a close that comes before Idle starts to wait is not
    /// lost: Idle then returns at once.
    /// </summary>
    private readonly TaskCompletionSource _readyToClose = new();

    protected override void Init()
    {
        ListenToKeys();
        ShowValues();
        ShowWhatCanBeBought();
        // Walking out closes the screen without calling OnClose; that callback belongs to the two
        // close buttons.
        Follow(UIHandle.IsPlayerInUpgradeZone, isInside =>
        {
            if (!isInside) SetReadyToClose();
        });
        Follow(UIHandle.CurrencyConversionOffer, offer =>
        {
            _premiumCurrencyConversionButton.Object.SetActive(offer.HasValue);
            // A foreach over an Option runs its body once when there is a value and not at all
            // when there is none, so the button is set up only with a real offer.
            foreach (var present in offer) _premiumCurrencyConversionButton.SetupWithOffer(present);
        });
        // The flow gets the token of this object and not that of Idle, and nobody awaits it, so
        // the click handler returns at once.
        _premiumCurrencyConversionButton.OnClick += () => StartCoinsPurchaseFlow(DestroyToken).Forget();
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // The source knows nothing of the token by itself; this link turns a cancellation into a
        // cancelled wait, without which Idle would hang until somebody closed the screen. The
        // source is passed as state so that the static lambda captures nothing, and the using
        // removes the link once the wait is over.
        using var registration = ct.UnsafeRegister(static (ready, ct) => ((TaskCompletionSource)ready!).TrySetCanceled(ct), _readyToClose);
        await _readyToClose.Task;
    }

    protected override bool HandleAndroidBackButton()
    {
        // The back key takes the way of the close button instead of having a closing path of its
        // own.
        _closeButton.Click();
        return true;
    }

    private void ListenToKeys()
    {
        _strengthButtonGC.Clicked += () =>
        {
            _strengthButtonParticles.Emit(Sparks);
            // Whether an ad pays is read at the moment of the click, so the callback gets the
            // present value and not the one from Init.
            UIHandle.Callbacks.OnUpgradeStrength(UIHandle.StrengthUpgradeByAd.CurrentValue);
        };
        _capacityButtonGC.Clicked += () =>
        {
            _capacityButtonParticles.Emit(Sparks);
            UIHandle.Callbacks.OnUpgradeCapacity(UIHandle.CapacityUpgradeByAd.CurrentValue);
        };
        _closeButton.Clicked += Close;
        _fullScreenCloseButton.Clicked += Close;

        void Close()
        {
            // Touches are switched off and the wait is completed before the callback hears of it.
            SetReadyToClose();
            UIHandle.Callbacks.OnClose();
        }
    }

    private void ShowValues()
    {
        Follow(UIHandle.StrengthUpgradeByAd, _strengthButtonAd.SetActive);
        Follow(UIHandle.CapacityUpgradeByAd, _capacityButtonAd.SetActive);
        Write(UIHandle.StrengthBefore, _currentStrengthLevel);
        Write(UIHandle.StrengthAfter, _newStrengthLevel);
        Write(UIHandle.CapacityBefore, _currentCapacityLevel);
        Write(UIHandle.CapacityAfter, _newCapacityLevel);
        // The price goes to the label of the usable button and to that of the disabled one, so
        // switching between the two never shows an old number.
        Follow(UIHandle.StrengthUpgradeCost, cost => _strengthCostGC.Text = _strengthCostDisabledGC.Text = PriceOf(cost));
        Follow(UIHandle.CapacityUpgradeCost, cost => _capacityCostGC.Text = _capacityCostDisabledGC.Text = PriceOf(cost));

        void Write(Observable<int> value, Label label) => Follow(value, number => label.Text = number.ToInvariantString());
        static string PriceOf(int coins) => "<sprite name=\"Bill\">" + coins.ToInvariantString();
    }

    private void ShowWhatCanBeBought()
    {
        // Strength knows no maximum here: only coins or an ad decide.
        Follow(IsUsable(UIHandle.StrengthUpgradeCost, UIHandle.StrengthUpgradeByAd), isUsable =>
        {
            _strengthButtonGC.Interactable = isUsable;
            _strengthDisabledSceneObjectGC.SetActive(!isUsable);
        });
        // The maximum beats both coins and ad. With 500 coins, a cost of 100 and the maximum
        // reached, the state is (false, true): the button locks, the values vanish, and the
        // maximum text and button appear. Both facts travel in one tuple so that the five switches
        // change together.
        Follow(
            IsUsable(UIHandle.CapacityUpgradeCost, UIHandle.CapacityUpgradeByAd).CombineLatest(
                UIHandle.HasReachedMaxCapacity, static (isUsable, isAtMaximum) => (IsUsable: isUsable && !isAtMaximum, IsAtMaximum: isAtMaximum)),
            state =>
            {
                _capacityButtonGC.Interactable = state.IsUsable;
                _capacityDisabledSceneObjectGC.SetActive(!state.IsUsable);
                _capacityValuesSceneObject.SetActive(!state.IsAtMaximum);
                _maxCapacityText.SetActive(state.IsAtMaximum);
                _maxCapacityButtonGC.SetActive(state.IsAtMaximum);
            });

        Observable<bool> IsUsable(Observable<int> cost, Observable<bool> byAd) =>
            UIHandle.CoinsAmount.CombineLatest(cost, byAd, static (coins, cost, byAd) => coins >= cost || byAd);
    }

    /// <summary>
    /// Ties the subscription to the life of this object; without that the streams, which come from
    /// outside, would go on calling into a destroyed screen.
    /// </summary>
    private void Follow<T>(Observable<T> stream, Action<T> show) => stream.Subscribe(show).RegisterTo(DestroyToken);

    /// <summary>Taps go through it while it leaves.</summary>
    private void SetReadyToClose()
    {
        // A root without a CanvasGroup simply skips this and closes all the same.
        if (Get<CanvasGroup>() is { } group) group.BlocksTouches = false;
        // Try, because it may come twice, for instance by a tap on close and then a step out of
        // the zone; SetResult would throw the second time.
        _readyToClose.TrySetResult();
    }

    private async Task StartCoinsPurchaseFlow(CancellationToken ct)
    {
        // Has to be read before the await, as the conversion may change the balance; the icons
        // need the amounts from both sides of it.
        int before = UIHandle.CoinsAmount.CurrentValue;
        // False ends the flow with neither sound nor icons.
        if (!await UIHandle.Callbacks.OnConvertPremiumCurrency(ct)) return;
        int after = UIHandle.CoinsAmount.CurrentValue;
        // Not awaited, so that the sounds run along with the flying icons and not before them.
        CoinShower.Play(SoundsController, _tweenedCoinStartSound, _tweenedCoinEndSound, ct).Forget();
        // Without a target on the handle no icons fly.
        foreach (var target in UIHandle.GameCurrencyTarget)
            await _tweenedIconsUIRenderer.TweenIcons(_tweenedIconsStartLocation.ToScreenRect().Centre, before, target, after, ct);
    }
}
