/*
 * Fills the shop's screen from its handle and wires the buttons. Init sets the counters first,
 * then products and prices, then the subscriptions, and at last hands the extension catalogs to
 * their sections. A click on a product reports the start and passes the product to Purchase, which
 * runs on its own while the screen stays usable by its other code. Idle waits for the close
 * button, and its end is the end of the shop's stay.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The shop: everything that is for sale, in one list that scrolls. It stays open until the player closes it.</summary>
public sealed partial class ShopUIRoot : UIRoot<ShopUIHandle>
{
    public required Button _closeButton;
    /// <summary>
    /// Stands in on any button whose product has no localized price.
    /// </summary>
    public string _defaultPriceString = "Buy";
    public required Label _softCurrencyText;
    public required Button _premiumRewardPurchaseButton;
    public required Button _premiumCurrencySmallPurchaseButton;
    public required Label _premiumCurrencySmallAmountText;
    public required Label _premiumCurrencyMediumAmountText;
    public required Label _premiumCurrencyLargeAmountText;
    public required SceneObject _premiumCurrencyBonusObjectSmall;
    public required SceneObject _premiumCurrencyBonusObjectMedium;
    public required SceneObject _premiumCurrencyBonusObjectLarge;
    public required Label _premiumCurrencyBonusSmallAmountText;
    public required Label _premiumCurrencyBonusMediumAmountText;
    public required Label _premiumCurrencyBonusLargeAmountText;
    public required Button _premiumCurrencyMediumPurchaseButton;
    public required Button _premiumCurrencyLargePurchaseButton;
    public required Label _premiumRewardPrice;
    public required Label _premiumCurrencySmallPrice;
    public required Label _premiumCurrencyMediumPrice;
    public required Label _premiumCurrencyLargePrice;
    public required SceneObject _premiumCurrencyInfoBox;
    /// <summary>
    /// The counter's tweens are tied to this transform, which is how a running one is found and
    /// completed before the next begins.
    /// </summary>
    public required Transform _premiumCurrencyContainer;
    public required Label _premiumCurrencyText;
    public required Particles _premiumCurrencyStartParticles;
    public required Button _normalChestPurchaseButton;
    public required Button _epicChestPurchaseButton;
    public required Button _legendaryChestPurchaseButton;
    public required Label _normalChestPrice;
    public required Label _epicChestPrice;
    public required Label _legendaryChestPrice;
    /// <summary>
    /// Swapped with the sold-out container below once the premium reward is owned.
    /// </summary>
    public required SceneObject _premiumRewardProductContainer;
    public required SceneObject _soldOutPremiumRewardProductContainer;
    public required Transform _premiumRewardProductSection;
    public required Animator _soldOutAnimator;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _currencyFlyingClip;
    /// <summary>
    /// Each section is offered each catalog and picks its own kind by type.
    /// </summary>
    public List<ShopExtensionUI> _extensions = [];
    public required Label _boostTokensAmountLabel;

    protected override void Init()
    {
        // Label, current number and target all start at the same amount. This must precede the
        // subscriptions below: a property hands over its present value on subscribing, and with
        // equal numbers the catch-up finds nothing to animate.
        ShowSoftCurrency(_softCurrencyToShow = UIHandle.SoftCurrencyAmount.CurrentValue);
        ShowPremiumCurrency(_premiumCurrencyToShow = UIHandle.PremiumCurrencyAmount.CurrentValue);
        SetupPremiumReward();
        SetupChest(UIHandle.NormalChest, _normalChestPurchaseButton, _normalChestPrice, UIHandle.Callbacks.OnStartPurchaseCommonChest);
        SetupChest(UIHandle.EpicChest, _epicChestPurchaseButton, _epicChestPrice, UIHandle.Callbacks.OnStartPurchaseEpicChest);
        SetupChest(UIHandle.LegendaryChest, _legendaryChestPurchaseButton, _legendaryChestPrice, UIHandle.Callbacks.OnStartPurchaseLegendaryChest);
        SetupPack(UIHandle.SmallPremiumCurrency, _premiumCurrencySmallPurchaseButton,
            _premiumCurrencySmallAmountText, _premiumCurrencySmallPrice, _premiumCurrencyBonusSmallAmountText);
        SetupPack(UIHandle.MediumPremiumCurrency, _premiumCurrencyMediumPurchaseButton,
            _premiumCurrencyMediumAmountText, _premiumCurrencyMediumPrice, _premiumCurrencyBonusMediumAmountText);
        SetupPack(UIHandle.LargePremiumCurrency, _premiumCurrencyLargePurchaseButton,
            _premiumCurrencyLargeAmountText, _premiumCurrencyLargePrice, _premiumCurrencyBonusLargeAmountText);
        // Also sets the first state of the bonus signs, since subscribing delivers the present
        // value. The property belongs to the controller and outlives this screen, so the
        // subscription has to end with DestroyToken.
        UIHandle.HasPurchasedDoublePremiumCurrency.Subscribe(ShowBonus).RegisterTo(DestroyToken);
        IsBlockedByHigherUI.Subscribe(CatchUpWithPremiumCurrency).RegisterTo(DestroyToken);
        // Needs both sources: coins may arrive while a chest covers the shop, and the count must
        // then wait until the cover is gone.
        UIHandle.SoftCurrencyAmount.CombineLatest(IsBlockedByHigherUI, static (amount, isBlocked) => (amount, isBlocked))
            .Subscribe(CatchUpWithSoftCurrency)
            .RegisterTo(DestroyToken);
        foreach (var catalog in UIHandle.ExtensionProducts) SetupExtensions(catalog);
    }

    /// <summary>
    /// The next click on the close button completes the task.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _closeButton);

    protected override bool HandleAndroidBackButton()
    {
        // Goes through the button, so the back key ends Idle in the same way as a tap does.
        _closeButton.Click();
        return true;
    }

    private void SetupPremiumReward()
    {
        _premiumRewardPrice.Text = UIHandle.PremiumReward.Price.GetOrElse(_defaultPriceString)!;
        _premiumRewardPurchaseButton.Clicked += () =>
        {
            UIHandle.Callbacks.OnStartPurchasePremiumItem();
            // The product is an Option, so this loop runs once, or not at all when there is
            // nothing to sell.
            foreach (var product in UIHandle.PremiumReward.Product) Purchase(product).Forget();
        };
        // When already owned at opening, the section goes to the end of the list, and no animation
        // is triggered, unlike after a purchase made here.
        if (UIHandle.HasPurchasedPremiumReward) SetPremiumRewardProductAsSoldOut(rearrangeOrder: true);
        else _soldOutPremiumRewardProductContainer.SetActive(false);
    }

    /// <summary>
    /// The three chests differ only in their data and in the callback passed as started, which
    /// reports the right chest before the purchase begins.
    /// </summary>
    private void SetupChest((IShopProductConfig Product, Option<string> Price) chest, Button button, Label price, Action started)
    {
        price.Text = chest.Price.GetOrElse(_defaultPriceString)!;
        button.Clicked += () =>
        {
            started();
            Purchase(chest.Product).Forget();
        };
    }

    private void SetupPack((IShopProductConfig Product, Option<string> Price, int Amount) pack, Button button, Label amount, Label price, Label bonus)
    {
        amount.Text = pack.Amount.ToInvariantString();
        price.Text = pack.Price.GetOrElse(_defaultPriceString)!;
        // The bonus is as large as the pack: one of 500 reads 500 and +BONUS: 500, which makes
        // 1000. ShowBonus decides whether it can be seen.
        bonus.Text = $"+BONUS: {pack.Amount.ToInvariantString()}";
        button.Clicked += () =>
        {
            UIHandle.Callbacks.OnStartPurchasePremiumCurrency(pack.Amount);
            // Must come before Purchase, which reads it after the payment and clears it in the
            // end, whatever the result. Set later, a catch-up during the payment could count the
            // new gems without the flight.
            _didPurchasePremiumCurrency = true;
            Purchase(pack.Product).Forget();
        };
    }

    private void SetupExtensions(IShopExtensionProductCatalog catalog)
    {
        foreach (var extension in _extensions) extension.TryApplyProductCatalog(catalog);
        // The token label belongs to this screen and not to a section, so it is wired here, and
        // follows the amount until the screen is destroyed.
        if (catalog is BoostTokensShopProductCatalog tokens)
            tokens.CurrentBoostTokens.Subscribe(amount => _boostTokensAmountLabel.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
    }

    private void ShowBonus(bool hasPurchasedDoublePremiumCurrency)
    {
        // The info box goes with the three bonus signs: all four are visible only while the bonus
        // has not been used.
        foreach (var part in (ReadOnlySpan<SceneObject>)
            [_premiumCurrencyBonusObjectSmall, _premiumCurrencyBonusObjectMedium, _premiumCurrencyBonusObjectLarge, _premiumCurrencyInfoBox])
            part.SetActive(!hasPurchasedDoublePremiumCurrency);
    }

    private void SetPremiumRewardProductAsSoldOut(bool rearrangeOrder)
    {
        _premiumRewardProductContainer.SetActive(false);
        _soldOutPremiumRewardProductContainer.SetActive(true);
        // The largest index asks for the last place among the siblings, however many sections
        // there are.
        if (rearrangeOrder) _premiumRewardProductSection.Object.SiblingIndex = int.MaxValue;
    }
}
