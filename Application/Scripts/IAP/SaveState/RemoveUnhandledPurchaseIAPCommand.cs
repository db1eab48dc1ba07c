/*
 * Removes one entry of a product from the unhandled payments in the save.
 */
namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState.IAP;
using Quandrel.Runtime;

/// <summary>Strikes off one payment whose goods were granted.</summary>
public sealed class RemoveUnhandledPurchaseIAPCommand(string productId) : IAPSaveStateCommand
{
    protected override void Execute(IAPSaveState record)
    {
        // Two payments of one product are two entries, and one stays due.
        if (!(record.UnhandledPurchasedProducts ??= []).Remove(productId))
            Log.Error($"Attempt to remove unknown unhandled purchased product: {productId}");
    }
}
