namespace Quandrel.GrillRush.PremiumCurrencyConversion;

/// <summary>Restaurant money for gems, for a while.</summary>
public interface IPremiumToGameCurrencyOffer
{
    string Id { get; }

    int RequiredPremiumCurrency { get; }

    int RewardedGameCurrency { get; }

    DateTime EndTime { get; }
}
