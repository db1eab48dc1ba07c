namespace Quandrel.Application.IAP;

using Quandrel.Utils;

/// <summary>
/// The store, as the rest of the system sees it. Every payment is first written down as unhandled. Whoever grants its goods calls
/// <see cref="ConcludeUnhandledPurchase"/> right after the claim, in the same frame: one write then stores both, so that nothing is
/// lost and nothing is granted twice, wherever the game is interrupted.
/// </summary>
public interface IIAPController
{
    Task Initialize(CancellationToken ct);

    /// <summary>Buys one product. A cancelled wait does not take the order back: what is paid later stays unhandled.</summary>
    Task<PurchaseResult> PurchaseItem(IIAPProduct product, CancellationToken ct);

    bool HasPurchasedNonConsumable(IIAPProduct product);

    /// <summary>The price as the store writes it.</summary>
    Option<string> GetLocalizedPriceString(IIAPProduct product);

    Option<float> GetPriceValue(IIAPProduct product);

    Option<string> GetCurrencyString(IIAPProduct product);

    /// <summary>What is paid but not yet granted, one entry per purchase.</summary>
    IEnumerable<string> GetUnhandledPurchaseProductIds();

    /// <summary>Strikes off one unhandled purchase, and writes the save at once.</summary>
    void ConcludeUnhandledPurchase(IIAPProduct product);
}
