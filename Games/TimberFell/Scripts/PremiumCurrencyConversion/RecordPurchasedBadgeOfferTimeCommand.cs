/*
 * Saves the purchase time, which ends a single-purchase badge offer and starts its cool-down.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

/// <summary>Coins were bought for gems.</summary>
public sealed class RecordPurchasedBadgeOfferTimeCommand(DateTime utcNow) : PremiumCurrencyConversionSaveStateCommand
{
    protected override void Execute(PremiumCurrencyConversionSaveState saveState) => saveState.LastPurchasedBadgeOfferDate = utcNow;
}
