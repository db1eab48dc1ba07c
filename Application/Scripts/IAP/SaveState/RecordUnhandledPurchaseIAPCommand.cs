namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState.IAP;

/// <summary>Stores a payment whose goods are due.</summary>
public sealed class RecordUnhandledPurchaseIAPCommand(string productId) : IAPSaveStateCommand
{
    protected override void Execute(IAPSaveState record) => (record.UnhandledPurchasedProducts ??= []).Add(productId);
}
