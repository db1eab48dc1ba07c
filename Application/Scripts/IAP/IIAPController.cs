namespace Quandrel.Application.IAP;

using Quandrel.Utils;

/// <summary>The store, as the rest of the system sees it.</summary>
public interface IIAPController
{
    Task Initialize(CancellationToken ct);

    /// <summary>Buys one product. A cancelled wait does not take the order back: what is paid later counts as unhandled.</summary>
    Task<PurchaseResult> PurchaseItem(IIAPProduct product, CancellationToken ct);

    bool HasPurchasedNonConsumable(IIAPProduct product);

    /// <summary>The price as the store writes it.</summary>
    Option<string> GetLocalizedPriceString(IIAPProduct product);

    Option<float> GetPriceValue(IIAPProduct product);

    Option<string> GetCurrencyString(IIAPProduct product);

    /// <summary>What was paid while nobody waited for it, one entry per purchase. Its goods are still due.</summary>
    IEnumerable<string> GetUnhandledPurchaseProductIds();

    /// <summary>Strikes off one unhandled purchase, and writes the save at once. Call it when its goods are granted.</summary>
    void ConcludeUnhandledPurchase(IIAPProduct product);
}
