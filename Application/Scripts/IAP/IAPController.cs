/*
 * Opens the store, runs purchases and answers questions about products. Initialize passes this
 * object to the store as its listener, and only OnOpened fills _storeController; until then
 * purchases fail and prices are absent. PurchaseItem puts a waiter into _pendingPurchases, which
 * the store's callbacks answer through CompletePurchase. A paid product is noted in the save as
 * unhandled, whether anybody waits or not, and stays there until ConcludeUnhandledPurchase.
 */
namespace Quandrel.Application.IAP;

using Quandrel.Application.IAP.Analytics;
using Quandrel.Application.IAP.SaveState;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Turns the store's answers into results for those who wait, and keeps every payment until its goods are granted.</summary>
public sealed class IAPController(IIAPAnalyticsController iapAnalyticsController, ISaveStateController saveStateController,
    IStoreService storeService)
    : IIAPController, IStoreListener
{
    private const string ENVIRONMENT = "production";

    /// <summary>
    /// In the order of asking; one product may stand here several times.
    /// </summary>
    private readonly List<(IIAPProduct Product, TaskCompletionSource<PurchaseResult> Result)> _pendingPurchases = [];

    /// <summary>Absent until the store is open.</summary>
    private Option<IStoreService> _storeController;

    public async Task Initialize(CancellationToken ct)
    {
        iapAnalyticsController.SendStartIAPInitialize();
        await storeService.Prepare(ENVIRONMENT, ct);
        // Prepare may end normally although the token was cancelled meanwhile; the store then
        // stays closed.
        ct.ThrowIfCancellationRequested();
        storeService.Open(this);
    }

    /// <summary>
    /// Ends with the store's answer, with a cancellation exception, or at once with Failed while
    /// the store isn't open.
    /// </summary>
    public async Task<PurchaseResult> PurchaseItem(IIAPProduct product, CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        iapAnalyticsController.SendPurchaseStart(product.ProductId);
        foreach (var store in _storeController)
        {
            var result = new TaskCompletionSource<PurchaseResult>();
            // The result object makes the pair unique, so removing it never takes out another
            // waiter for the same product.
            var purchase = (product, result);
            // Queued before the store is asked, or an answer given within Purchase would find
            // nobody waiting.
            _pendingPurchases.Add(purchase);
            // Whoever stopped waiting must not swallow the answer: paid goods would be lost.
            using var registration = ct.Register(() =>
            {
                _pendingPurchases.Remove(purchase);
                result.TrySetCanceled(ct);
            });
            try
            {
                store.Purchase(product.ProductId);
                return await result.Task;
            }
            finally { _pendingPurchases.Remove(purchase); }
        }

        iapAnalyticsController.SendPurchaseFailed(product.ProductId, "No store controller");
        return PurchaseResult.Failed;
    }

    /// <summary>
    /// The type comes from the store's products, so before OnOpened the answer is false even for a
    /// recorded purchase.
    /// </summary>
    public bool HasPurchasedNonConsumable(IIAPProduct product) =>
        IsNonConsumable(product.ProductId)
            && saveStateController.GetCurrentState().IAPSaveState.Exists(record => record.PurchasedNonConsumables.Contains(product.ProductId));

    /// <summary>
    /// Absent while the store is closed, when it doesn't know the product, or when the text is
    /// blank.
    /// </summary>
    public Option<string> GetLocalizedPriceString(IIAPProduct product) =>
        Find(product.ProductId).FlatMap(static found => found.PriceText.FilterNullOrWhiteSpace());

    /// <summary>
    /// Absent only while the store is closed: a product that the open store doesn't know costs 0,
    /// so 0 doesn't prove that it is free.
    /// </summary>
    public Option<float> GetPriceValue(IIAPProduct product) =>
        _storeController.Map(_ => Find(product.ProductId).Match(static found => (float)found.Price, static () => 0));

    public Option<string> GetCurrencyString(IIAPProduct product) =>
        Find(product.ProductId).FlatMap(static found => found.CurrencyCode.FilterNullOrWhiteSpace());

    /// <summary>
    /// A copy, so that the caller can conclude purchases while walking through it.
    /// </summary>
    public IEnumerable<string> GetUnhandledPurchaseProductIds() =>
        saveStateController.GetCurrentState().IAPSaveState.Match(static record => record.UnhandledPurchasedProducts.ToArray(), static () => []);

    /// <summary>
    /// To be called once the goods are granted: after it, nothing in the save recalls that they are
    /// still owed.
    /// </summary>
    public void ConcludeUnhandledPurchase(IIAPProduct product) =>
        saveStateController.ModifyState(new RemoveUnhandledPurchaseIAPCommand(product.ProductId), SerializationTime.Instant);

    void IStoreListener.OnOpened()
    {
        iapAnalyticsController.SendIAPInitializeSucceeded();
        _storeController = new(storeService);
    }

    void IStoreListener.OnOpeningFailed(StoreOpeningFailure reason, string? message)
    {
        iapAnalyticsController.SendIAPInitializeFailed(reason.ToString());
        Log.Error(message is null ? $"OnInitializeFailed {reason}" : $"OnInitializeFailed {reason}: {message}");
    }

    void IStoreListener.OnPurchasePaid(string productId)
    {
        iapAnalyticsController.SendPurchaseSucceeded(productId);
        // Leaves the writing to the Instant command that follows, so ownership and the unhandled
        // purchase are stored together.
        if (IsNonConsumable(productId))
            saveStateController.ModifyState(new RecordPurchasedNonConsumableIAPCommand(productId), SerializationTime.Never);
        saveStateController.ModifyState(new RecordUnhandledPurchaseIAPCommand(productId), SerializationTime.Instant);
        // Comes last, so that whoever waited finds the purchase in the save already.
        CompletePurchase(productId, PurchaseResult.Success);
    }

    void IStoreListener.OnPurchaseDeferred(string productId)
    {
        iapAnalyticsController.SendPurchaseDeferred(productId);
        // Ends the waiting without noting anything in the save, as nothing has been paid yet; a
        // later payment goes through OnPurchasePaid.
        CompletePurchase(productId, PurchaseResult.Deferred);
    }

    void IStoreListener.OnPurchaseFailed(string productId, StorePurchaseFailure reason, string? message)
    {
        iapAnalyticsController.SendPurchaseFailed(productId, reason.ToString());
        Log.Error(message is null ? $"OnPurchaseFailed {productId}: {reason}" : $"OnPurchaseFailed {productId}: {reason}: {message}");
        CompletePurchase(productId, PurchaseResult.Failed);
    }

    /// <summary>Answers the one who has waited longest for this product, if anybody does.</summary>
    private void CompletePurchase(string productId, PurchaseResult result)
    {
        // With two waiters for one product, the first answer goes to the earlier and the next to
        // the later. An answer without a waiter ends here.
        int index = _pendingPurchases.FindIndex(purchase => purchase.Product.ProductId == productId);
        if (index < 0) return;
        var waiting = _pendingPurchases[index].Result;
        // Taken off before it is answered, as the answer may at once run code that starts another
        // purchase.
        _pendingPurchases.RemoveAt(index);
        waiting.TrySetResult(result);
    }

    private bool IsNonConsumable(string productId) => Find(productId).Exists(static product => product.Type == StoreProductType.NonConsumable);

    /// <summary>
    /// Absent both while the store is closed and for an unknown id; the queries above rest on this.
    /// </summary>
    private Option<StoreProduct> Find(string productId) =>
        _storeController.FlatMap(store => store.Products.FirstOrDefault(product => product.Id == productId).ToOption());
}
