namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState.IAP;

/// <summary>Stores that the player owns something that can be bought once.</summary>
public sealed class RecordPurchasedNonConsumableIAPCommand(string productId) : IAPSaveStateCommand
{
    protected override void Execute(IAPSaveState record)
    {
        var owned = record.PurchasedNonConsumables ??= [];
        if (!owned.Contains(productId)) owned.Add(productId);
    }
}
