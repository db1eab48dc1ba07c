namespace Quandrel.Application.PremiumIAPBundle.SaveState;

using Quandrel.Application.IAP.SaveState;
using Quandrel.Application.SaveState.IAP;

/// <summary>Stores that a premium bundle has been bought.</summary>
public sealed class MarkFirstPurchasePremiumBundlePurchasedCommand : IAPSaveStateCommand
{
    protected override void Execute(IAPSaveState record) => record.HasPurchasedFirstPurchaseBundle = true;
}
