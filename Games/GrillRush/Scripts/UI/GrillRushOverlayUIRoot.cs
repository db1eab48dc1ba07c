/*
 * Binds the overlay's scene objects to its handle: Init subscribes them to the state and sends
 * clicks to the callbacks, and after that the view only reacts. Idle then keeps it open until its
 * token is cancelled.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.GrillRush.PremiumCurrencyConversion.UI;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="GrillRushOverlayUIHandle"/>
public sealed class GrillRushOverlayUIRoot : UIRoot<GrillRushOverlayUIHandle>
{
    public required Button _mapButton, _shopButton;
    public required SceneObject _mapParent, _shopParent;
    public required BoosterButton _capacityBooster, _movementSpeedBooster;
    public required PremiumToGameCurrencyOfferBadgeBehaviour _premiumToGameCurrencyOfferBadge;

    protected override void Init()
    {
        var callbacks = UIHandle.Callbacks;
        _mapButton.Clicked += callbacks.OnMapButtonClick;
        _shopButton.Clicked += callbacks.OnShopClicked;
        // A reactive property gives its current value on subscribing, so the parent is right from
        // the start and not just after the first change. DestroyToken ends the subscription with
        // the view, as the property belongs to the controller and can outlive it.
        UIHandle.IsMapShown.Subscribe(_mapParent.SetActive).RegisterTo(DestroyToken);
        UIHandle.IsShopShown.Subscribe(_shopParent.SetActive).RegisterTo(DestroyToken);
        // One flag governs both boosters, so they appear together.
        UIHandle.AreBoostsShown.Subscribe(areShown =>
        {
            _capacityBooster.BoostParent.SetActive(areShown);
            _movementSpeedBooster.BoostParent.SetActive(areShown);
        }).RegisterTo(DestroyToken);

        UIHandle.CapacityBoosterDuration.Subscribe(_capacityBooster.Show).RegisterTo(DestroyToken);
        UIHandle.SpeedBoosterDuration.Subscribe(_movementSpeedBooster.Show).RegisterTo(DestroyToken);
        // A BoosterButton doesn't know its own type. The constant given here tells the two apart
        // and has to fit the duration subscribed for the same button above.
        _capacityBooster.BoostButton.Clicked += () => callbacks.OnBoosterButtonClick(GrillRusherConsts.CARRYING_CAPACITY_POWERUP);
        _movementSpeedBooster.BoostButton.Clicked += () => callbacks.OnBoosterButtonClick(GrillRusherConsts.MOVEMENT_SPEED_POWERUP);
        _premiumToGameCurrencyOfferBadge.Setup(UIHandle.TimeController, UIHandle.PremiumToGameCurrencyOffer);
        _premiumToGameCurrencyOfferBadge.Click += callbacks.OnPremiumToGameCurrencyOfferClick;
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
