namespace Quandrel.Application.BoostTokens;

/// <summary>The bundle for the first purchase, and the one that is offered afterwards.</summary>
public interface IPremiumBundlesConfig
{
    IPremiumBundleShopProductConfig FirstPurchaseConfig { get; }
    IPremiumBundleShopProductConfig PremiumBundleConfig { get; }
}
