/*
 * Plays the part of a store without payment: it answers orders through the listener and keeps its
 * own state in the preferences. Prepare has to run first, since it fills the catalogue and
 * restores the day of the last gift; Open then takes the listener and pays orders left from an
 * earlier run; only after that does Purchase work. An order passes the checks in Purchase, gets
 * its answer from the script or a plain yes, and is paid at once, paid later or refused. Late
 * orders stay in the preferences until they are paid.
 */
namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.Platform;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// A store on this machine that takes no money: it gives one thing a day. Otherwise it acts like any other, with orders that are
/// paid later, also after the game was closed in between.
/// </summary>
public sealed class LocalStoreService(
    IAddressableResourcesProvider<IShopConfig> shopConfigProvider, IAddressableResourcesProvider<IBoostTokensConfig> boostTokensConfigProvider,
    IAddressableResourcesProvider<IPremiumBundlesConfig> bundlesConfigProvider, Preferences preferences,
    CancellationToken cancellationToken) : IStoreService
{
    private const string ORDERS = "store-orders", LAST_GIFT = "store-last-gift";
    private const float SECONDS_UNTIL_PAID = 20;

    private readonly LocalStoreCatalogue _catalogue = new();
    private IStoreListener? _listener;

    public IReadOnlyList<StoreProduct> Products => _catalogue.Products;

    /// <summary>
    /// One product id per line, read anew from the preferences each time and saved on every change.
    /// The same id may stand there twice, once for each order.
    /// </summary>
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
        // FromDayNumber throws outside its range, so a stored number such as -5 is clamped to 0,
        // the first day of year 1, which leaves today's gift free.
        DailyGift.Current.LastDay = DateOnly.FromDayNumber(Math.Clamp(preferences.GetInt(LAST_GIFT), 0, DateOnly.MaxValue.DayNumber));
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
        // The getter returns a separate array, so Pay can shorten the stored list while this loop
        // runs.
        foreach (string order in Orders) Pay(listener, order);
    }

    public void Purchase(string productId)
    {
        var listener = _listener ?? throw new InvalidOperationException("The store is not open.");
        // Checks go from unknown product to pending order to daily limit, and the first that fails
        // gives the reason. Only a non-consumable is refused for a pending order; a consumable may
        // wait several times.
        if (Products.FirstOrDefault(product => product.Id == productId) is not { } product)
            listener.OnPurchaseFailed(productId, StorePurchaseFailure.ProductUnavailable, null);
        else if (product.Type == StoreProductType.NonConsumable && Orders.Contains(productId))
            listener.OnPurchaseFailed(productId, StorePurchaseFailure.ExistingPurchasePending, null);
        else if (_catalogue.IsDailyGift(product) && DailyGift.Current.IsTaken)
            listener.OnPurchaseFailed(productId, StorePurchaseFailure.ProductUnavailable, "Only one a day");
        else Answer(listener, product);
    }

    private void Answer(IStoreListener listener, StoreProduct product)
    {
        // A scripted answer is used up only by an order that passed the checks in Purchase. With
        // an empty queue the answer is yes.
        var answer = LocalStoreScript.Current.Answers.TryDequeue(out var scripted) ? scripted : LocalStoreAnswer.Yes;
        if (answer == LocalStoreAnswer.No)
        {
            listener.OnPurchaseFailed(product.Id, StorePurchaseFailure.UserCancelled, null);
            return;
        }

        // Noted before the payment, so an order that is paid later uses up the day as well, while
        // a refused one has already returned.
        if (_catalogue.IsDailyGift(product)) NoteGift();
        if (answer == LocalStoreAnswer.Yes) listener.OnPurchasePaid(product.Id);
        else PayLater(listener, product.Id).Forget();
    }

    private void NoteGift()
    {
        DailyGift.Current.LastDay = DailyGift.Today;
        preferences.Set(LAST_GIFT, DailyGift.Today.DayNumber);
        preferences.Save();
    }

    private async Task PayLater(IStoreListener listener, string productId)
    {
        // Stored before the wait: if the game closes within the 20 seconds, the next Open finds
        // the order and pays it.
        Orders = [.. Orders, productId];
        listener.OnPurchaseDeferred(productId);
        await Wait.Seconds(SECONDS_UNTIL_PAID, cancellationToken);
        Pay(listener, productId);
    }

    /// <summary>Forgets the order only when the payment is noted.</summary>
    private void Pay(IStoreListener listener, string order)
    {
        // The listener comes first, so if it throws, the order stays stored for the next Open.
        // Remove then strikes one entry only: of two orders for the same id, the other still
        // waits.
        listener.OnPurchasePaid(order);
        var orders = Orders.ToList();
        orders.Remove(order);
        Orders = [.. orders];
    }
}
