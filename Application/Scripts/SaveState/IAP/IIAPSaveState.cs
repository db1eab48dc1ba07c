namespace Quandrel.Application.SaveState.IAP;

/// <summary>What the player has bought in the store.</summary>
public interface IIAPSaveState
{
    IEnumerable<string> PurchasedNonConsumables { get; }
    IEnumerable<string> UnhandledPurchasedProducts { get; }
    bool HasPurchasedDoublePremiumCurrency { get; }
    bool HasPurchasedFirstPurchaseBundle { get; }
}
