/*
 * Builds the scene objects for two shop sections, boost tokens and the premium bundle. Each of the
 * two methods first builds its cards, then hands their buttons and labels to the section's
 * component, and last puts that component and the same card roots under one parent of fixed
 * height. The component therefore works on the very objects that are shown, not on copies.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.PremiumIAPBundle;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The sections that other features have in the shop's screen, to be placed in its column. Each has a
/// <see cref="Quandrel.Application.Shop.ShopExtensionUI"/> on its root.
/// </summary>
public static class ShopSections
{
    public const float Width = 1000, HeadlineHeight = 76;

    /// <summary>
    /// Shared by both bundle cards and their section, so that the three stay equally high.
    /// </summary>
    private const float BundleHeight = 466;

    /// <summary>Boost tokens under a headline.</summary>
    public static SceneObject BoostTokens()
    {
        PackCard small = Pack(-1, 1), medium = Pack(0, 3), large = Pack(1, 6);
        // Button, price and amount of one card must go to the fields of one size, or a card would
        // show one pack's price above another pack's button.
        var section = new BoostTokensShopExtensionUI
        {
            _smallPurchaseButton = small.Buy, _smallPriceText = small.Price, _smallAmountText = small.Amount,
            _mediumPurchaseButton = medium.Buy, _mediumPriceText = medium.Price, _mediumAmountText = medium.Amount,
            _largePurchaseButton = large.Buy, _largePriceText = large.Price, _largeAmountText = large.Amount,
        };
        return new SceneObject("Boost Tokens", RectTransform.At(Anchor.Top, 0, 0, Width, HeadlineHeight + PackCard.Height))
        {
            section, Headline("Boost tokens, for games with boosts", Theme.Video), small.Root, medium.Root, large.Root,
        };
    }

    /// <summary>The premium bundle: a special card until one is bought, then the usual one.</summary>
    public static SceneObject PremiumBundle()
    {
        // Both cards are built at once though the section has the height of only one; the
        // component gets both roots as parents, to tell the two offers apart.
        var first = BundleCard.Build("Starter Bundle", "Extra gift", Theme.Treat, BundleHeight);
        var usual = BundleCard.Build("Premium Bundle", null, Theme.Video, BundleHeight);
        var section = new PremiumBundleShopExtensionUI
        {
            _firstPurchaseParent = first.Root, _firstPurchaseBundlePurchaseButton = first.Buy, _firstPurchasePriceText = first.Price,
            _firstPurchaseBoostTokensAmountText = first.BoostTokens, _firstPurchasePremiumCurrencyAmountText = first.Gems,
            _bundlePurchaseParent = usual.Root, _bundlePurchaseButton = usual.Buy, _priceText = usual.Price,
            _boostTokensAmountText = usual.BoostTokens, _premiumCurrencyAmountText = usual.Gems,
        };
        return new SceneObject("Premium Bundle", RectTransform.At(Anchor.Top, 0, 0, Width, BundleHeight)) { section, first.Root, usual.Root };
    }

    public static SceneObject Headline(string text, in Tone tone) =>
        Widgets.Text(RectTransform.Across(1, 0, HeadlineHeight, 20, 20), text, Theme.OnColour(52, tone, TextAlign.Left), "Headline");

    /// <summary>
    /// The packs differ here only in column (-1, 0, 1) and heap (1, 3, 6). The heap goes to the
    /// card alone; the section's component never receives it.
    /// </summary>
    private static PackCard Pack(int column, int heap) => PackCard.Build(PackCard.Place(column), "BoostToken", heap, Theme.Video);
}
