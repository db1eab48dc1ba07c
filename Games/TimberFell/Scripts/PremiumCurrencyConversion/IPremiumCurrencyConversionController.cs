namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Utils;
using R3;

/// <summary>Sells coins for gems: at the workbench at any time, and now and then by a badge.</summary>
public interface IPremiumCurrencyConversionController
{
    ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrentUpgradePopupOffer { get; }

    ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrentBadgeOffer { get; }

    /// <summary>True when the coins were bought.</summary>
    Task<bool> TryPurchaseCurrentUpgradePopupOffer(CancellationToken ct);

    void TryShowCurrentBadgeOfferPopup();

    /// <summary>Makes the offers anew; they follow the prices of the upgrades.</summary>
    void UpdateOffers();
}
