namespace Quandrel.GrillRush.PremiumCurrencyConversion;

/// <summary>All offers of money for gems.</summary>
public interface IPremiumCurrencyConversionConfig
{
    IReadOnlyList<IPremiumToGameCurrencyOfferConfig> GameCurrencyOffers { get; }
}
