namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.Platform;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// A store on this machine that takes no money: it asks one short question and then acts like any other, with orders that are paid
/// later, also after the game was closed in between.
/// </summary>
public sealed class LocalStoreService(
    IAddressableResourcesProvider<IShopConfig> shopConfigProvider, IAddressableResourcesProvider<IBoostTokensConfig> boostTokensConfigProvider,
    IAddressableResourcesProvider<IPremiumBundlesConfig> bundlesConfigProvider, IUIController uiController, Preferences preferences,
    CancellationToken cancellationToken) : IStoreService
{
    private const string ORDERS = "store-orders";
    private const float SECONDS_UNTIL_PAID = 20;

    private readonly LocalStoreCatalogue _catalogue = new();
    private IStoreListener? _listener;
    private int _openQuestions;

    public IReadOnlyList<StoreProduct> Products => _catalogue.Products;

    private string[] Orders
    {
        get => preferences.GetText(ORDERS).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set
        {
            preferences.Set(ORDERS, string.Join('\n', value));
            preferences.Save();
        }
    }

    public async Task Prepare(string environment, CancellationToken ct)
    {
        foreach (var config in await shopConfigProvider.Get(ct)) _catalogue.Add(config);
        foreach (var config in await boostTokensConfigProvider.Get(ct)) _catalogue.Add(config);
        foreach (var config in await bundlesConfigProvider.Get(ct)) _catalogue.Add(config);
    }

    public void Open(IStoreListener listener)
    {
        if (Products.Count == 0)
        {
            listener.OnOpeningFailed(StoreOpeningFailure.NoProductsAvailable, null);
            return;
        }

        _listener = listener;
        listener.OnOpened();
        foreach (string order in Orders) Pay(listener, order);
    }

    public void Purchase(string productId)
    {
        var listener = _listener ?? throw new InvalidOperationException("The store is not open.");
        if (Products.FirstOrDefault(product => product.Id == productId) is not { } product)
            listener.OnPurchaseFailed(productId, StorePurchaseFailure.ProductUnavailable, null);
        else if (product.Type == StoreProductType.NonConsumable && Orders.Contains(productId))
            listener.OnPurchaseFailed(productId, StorePurchaseFailure.ExistingPurchasePending, null);
        else AskAndAnswer(listener, product).Forget();
    }

    private async Task AskAndAnswer(IStoreListener listener, StoreProduct product)
    {
        LocalStoreAnswer answer;
        _openQuestions++;
        try
        {
            var question = new LocalStoreUIHandle(product.Title, _catalogue.IconOf(product));
            answer = await uiController.ShowUIWithResult<LocalStoreUIHandle, LocalStoreAnswer>(question, cancellationToken);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            listener.OnPurchaseFailed(product.Id, StorePurchaseFailure.Unknown, error.Message);
            return;
        }
        finally { _openQuestions--; }

        if (answer == LocalStoreAnswer.Yes) listener.OnPurchasePaid(product.Id);
        else if (answer == LocalStoreAnswer.No) listener.OnPurchaseFailed(product.Id, StorePurchaseFailure.UserCancelled, null);
        else
        {
            Orders = [.. Orders, product.Id];
            listener.OnPurchaseDeferred(product.Id);
            await Wait.Seconds(SECONDS_UNTIL_PAID, cancellationToken);
            // Answers bear no order's name: this one would be taken for the answer to a question about the same product.
            await Wait.Until(() => _openQuestions == 0, cancellationToken);
            Pay(listener, product.Id);
        }
    }

    /// <summary>Forgets the order only when the payment is noted.</summary>
    private void Pay(IStoreListener listener, string order)
    {
        listener.OnPurchasePaid(order);
        var orders = Orders.ToList();
        orders.Remove(order);
        Orders = [.. orders];
    }
}
