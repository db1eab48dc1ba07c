namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Utils;

/// <summary>The terms of one offer.</summary>
public interface IPremiumCurrencyConversionOfferConfig
{
    /// <summary>Where an offer is made.</summary>
    enum Type
    {
        UpgradePopup = 0,
        Badge = 1,
    }

    Type OfferType { get; }

    /// <summary>How many of the dearer upgrade the coins pay.</summary>
    float UpgradeCoinsFactor { get; }

    /// <summary>A share of the price, 0..1.</summary>
    float Discount { get; }

    bool IsSinglePurchase { get; }
    Option<TimeSpan> Duration { get; }

    /// <summary>From the end of an offer until the next.</summary>
    Option<TimeSpan> CoolDown { get; }
}
