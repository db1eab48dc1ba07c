/*
 * Starts a badge offer at the given time and clears the purchase date, which would otherwise still
 * close the new offer.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

/// <summary>A new badge offer begins.</summary>
public sealed class RecordGeneratedBadgeOfferTimeCommand(DateTime utcNow) : PremiumCurrencyConversionSaveStateCommand
{
    protected override void Execute(PremiumCurrencyConversionSaveState saveState)
    {
        saveState.LastGeneratedBadgeOfferDate = utcNow;
        saveState.LastPurchasedBadgeOfferDate = null;
    }
}
