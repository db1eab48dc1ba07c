namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState.IAP;
using Quandrel.Runtime;

/// <summary>Strikes off one payment whose goods were granted.</summary>
public sealed class RemoveUnhandledPurchaseIAPCommand(string productId) : IAPSaveStateCommand
{
    private readonly string _productId = productId;

    protected override void Execute(IAPSaveState record)
    {
        if (!(record.UnhandledPurchasedProducts ??= []).Remove(_productId))
            Log.Error($"Attempt to remove unknown unhandled purchased product: {_productId}");
    }
}
