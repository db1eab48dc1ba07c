namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Utils;

/// <summary>Coins for gems.</summary>
public interface IPremiumCurrencyToCoinsConversionOffer
{
    int RequiredPremiumCurrency { get; }
    int RewardedCoinsAmount { get; }
    int DiscountPercentage { get; }

    /// <summary>Absent when the offer does not end.</summary>
    Option<DateTime> EndTime { get; }
}
