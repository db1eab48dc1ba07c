/*
 * Saves the moment of purchase, which then counts as the offer's end and starts the pause.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;

/// <summary>The offer was taken.</summary>
public sealed class RecordPurchasedBadgeOfferTimeCommand(DateTime time) : PremiumCurrencyConversionSaveStateCommand
{
    protected override void Execute(PremiumCurrencyConversionSaveState saveState) => saveState.LastPurchasedBadgeOfferDate = time;
}
