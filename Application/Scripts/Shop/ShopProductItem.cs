/*
 * Pairs a product with its optional price and amount, ready for display.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Utils;
using Quandrel.Utils;

/// <summary>A product as one of the shop's screens shows it.</summary>
public sealed class ShopProductItem(IShopProductConfig productConfig, Option<string> price, Option<int> amount)
{
    public IShopProductConfig ProductConfig { get; } = productConfig;
    public Option<string> Price { get; } = price;
    public Option<int> Amount { get; } = amount;
    /// <summary>
    /// No amount gives an empty text, whereas an amount of 0 is still written out as a number.
    /// </summary>
    public string AmountText => Amount.Match(static amount => amount.ToInvariantString(), static () => "");
}
