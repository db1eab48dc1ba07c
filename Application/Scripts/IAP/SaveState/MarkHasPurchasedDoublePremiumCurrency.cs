namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState.IAP;

/// <summary>Stores that the first pack of gems, which counts double, was granted.</summary>
public sealed class MarkHasPurchasedDoublePremiumCurrency : IAPSaveStateCommand
{
    protected override void Execute(IAPSaveState record) => record.HasPurchasedDoublePremiumCurrency = true;
}
