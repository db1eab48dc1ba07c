namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Utils;

/// <summary>When the badge offer was made and bought.</summary>
public interface IPremiumCurrencyConversionSaveState
{
    Option<DateTime> LastGeneratedBadgeOfferDate { get; }

    /// <summary>Absent while no purchase closes the present offer.</summary>
    Option<DateTime> LastPurchasedBadgeOfferDate { get; }
}
