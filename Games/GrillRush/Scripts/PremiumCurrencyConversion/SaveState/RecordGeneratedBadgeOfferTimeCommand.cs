/*
 * Saves when a new offer begins and clears the purchase date, which belongs to the offer before
 * it.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;

/// <summary>A new offer begins.</summary>
public sealed class RecordGeneratedBadgeOfferTimeCommand(DateTime time) : PremiumCurrencyConversionSaveStateCommand
{
    protected override void Execute(PremiumCurrencyConversionSaveState saveState) =>
        (saveState.LastGeneratedBadgeOfferDate, saveState.LastPurchasedBadgeOfferDate) = (time, null);
}
