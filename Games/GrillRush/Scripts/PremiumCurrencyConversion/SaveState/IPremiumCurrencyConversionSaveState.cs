namespace Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;

using Quandrel.Utils;

/// <summary>When the offers were last made and taken.</summary>
public interface IPremiumCurrencyConversionSaveState
{
    Option<DateTime> LastGeneratedBadgeOfferDate { get; }

    Option<DateTime> LastPurchasedBadgeOfferDate { get; }
}
