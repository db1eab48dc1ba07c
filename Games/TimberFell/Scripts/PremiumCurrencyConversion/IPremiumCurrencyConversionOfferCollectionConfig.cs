namespace Quandrel.TimberFell.PremiumCurrencyConversion;

/// <summary>All offers of coins for gems.</summary>
public interface IPremiumCurrencyConversionOfferCollectionConfig
{
    /// <summary>The gems for one upgrade's worth of coins.</summary>
    int PremiumCurrencyUpgradeValue { get; }

    IReadOnlyList<IPremiumCurrencyConversionOfferConfig> Offers { get; }
}
