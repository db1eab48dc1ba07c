/*
 * Owns the state behind the buttons over the restaurant and answers their clicks. OpenOverlayUI
 * hands the reactive properties to a GrillRushOverlayUIHandle, with this object as its callbacks,
 * so later changes reach the screen without another call. Clicks come back through ICallbacks and
 * open the map or the shop, raise an event, or spend a token on a booster and then tell the
 * registered listeners.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.GrillRush.Boosters;
using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IGrillRushOverlayController"/>
public sealed class GrillRushOverlayController(
    ISaveStateController saveStateController,
    IShopController shopController,
    IBoostTokensController boostTokensController,
    IBoosterUIController boosterUIController,
    ITimeController timeController,
    IUIController uiController,
    CancellationToken cancellationToken) : IGrillRushOverlayController, GrillRushOverlayUIHandle.ICallbacks
{
    /// <summary>
    /// Map and boosts start hidden, and nothing in this class hides them again once shown; the shop
    /// starts visible and keeps that value.
    /// </summary>
    private readonly ReactiveProperty<bool> _isMapShown = new(false), _areBoostsShown = new(false), _isShopShown = new(true);
    private readonly ReactiveProperty<Option<IPremiumToGameCurrencyOffer>> _currentPremiumToGameCurrencyOffer = new();
    private readonly List<IGrillRushOverlayController.IOverlayHandler> _listeners = [];
    /// <summary>
    /// Changes only the source named when a token is spent, not the amount or who is told.
    /// </summary>
    private bool _isForcedBoost;

    public event Action? CurrentPremiumToGameCurrencyOfferClicked;

    public void OpenOverlayUI()
    {
        var overlay = new GrillRushOverlayUIHandle(
            _isMapShown, _areBoostsShown, _isShopShown, boosterUIController.CapacityBoosterDurration, boosterUIController.SpeedBoosterDurration,
            _currentPremiumToGameCurrencyOffer, timeController, this);
        // Not awaited, so the checks below don't wait for the overlay to close. Whether the view
        // has subscribed by then doesn't matter, because the properties keep their latest value.
        uiController.ShowUI(overlay, cancellationToken).Forget();
        // Brings back what earlier play has opened: an office at level 1 shows the map at once,
        // while at level 0 it stays hidden until OpenMapIcon is called.
        if (saveStateController.IsHigherThanLevel(GrillRusherConsts.UPGRADE_OFFICE_ID, 0)) OpenMapIcon();
        if (boostTokensController.HasReceivedFreeTutorialTokens) ShowBoosts();
    }

    public void OpenMapIcon() => _isMapShown.Value = true;

    public void ShowBoosts() => _areBoostsShown.Value = true;

    public void SetPremiumToGameCurrencyOffer(Option<IPremiumToGameCurrencyOffer> offer) => _currentPremiumToGameCurrencyOffer.Value = offer;

    public void SetForcedBoost(bool isForced) => _isForcedBoost = isForced;

    public void RegisterListener(IGrillRushOverlayController.IOverlayHandler handler) => _listeners.Add(handler);

    public void UnregisterListener(IGrillRushOverlayController.IOverlayHandler handler) => _listeners.Remove(handler);

    void GrillRushOverlayUIHandle.ICallbacks.OnMapButtonClick() => uiController.ShowUI(new MapUIHandle(), cancellationToken).Forget();

    void GrillRushOverlayUIHandle.ICallbacks.OnBoosterButtonClick(string boosterType) => UseBooster(boosterType, cancellationToken).Forget();

    void GrillRushOverlayUIHandle.ICallbacks.OnPremiumToGameCurrencyOfferClick() => CurrentPremiumToGameCurrencyOfferClicked?.Invoke();

    void GrillRushOverlayUIHandle.ICallbacks.OnShopClicked() => shopController.ShowShop(cancellationToken).Forget();

    private async Task UseBooster(string boosterType, CancellationToken ct)
    {
        // Built before the await, so the flag counts as it stood at the click. A type of "Speed"
        // would give gq_speed, or gq_speed_f when forced.
        string source = "gq_" + boosterType.ToLowerInvariant() + (_isForcedBoost ? "_f" : "");
        // If the token isn't spent, no listener hears of the booster.
        if (!await boostTokensController.TryUseTokens(1, [], source, ct)) return;
        // Goes over a copy, since a listener that unregisters during its call would otherwise
        // change the list under the loop and make it throw.
        foreach (var listener in _listeners.ToArray()) listener.OnBoosterUsed(boosterType);
    }
}
