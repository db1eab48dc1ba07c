/*
 * Plays the platform store for tests: Open keeps the listener and reports at once, Purchase only
 * notes the order, and the test gives the answer itself through Listener.
 */
namespace Quandrel.Tests.Application.IAP;

using Quandrel.Application.Platform;

/// <summary>A store whose answers the test gives.</summary>
public sealed class ScriptedStore(params StoreProduct[] products) : IStoreService
{
    private IStoreListener? listener;

    public IReadOnlyList<StoreProduct> Products => products;

    /// <summary>Every order that was placed.</summary>
    public List<string> Orders { get; } = [];

    /// <summary>Whether the connection breaks when an order is placed.</summary>
    public bool IsBroken { get; set; }

    public IStoreListener Listener => listener ?? throw new InvalidOperationException("Nobody has opened the store.");

    public static StoreProduct Product(string id, StoreProductType type = StoreProductType.Consumable, string? price = "Free") =>
        new(id, type, id, price, "XXX", 0);

    public Task Prepare(string environment, CancellationToken ct) => Task.CompletedTask;

    public void Open(IStoreListener listener)
    {
        // Kept before the call, so that a listener which reacts inside OnOpened already finds
        // Listener set.
        this.listener = listener;
        listener.OnOpened();
    }

    public void Purchase(string productId)
    {
        // Thrown before the order is noted, so a broken purchase leaves Orders unchanged.
        if (IsBroken) throw new IOException("The line is dead.");
        Orders.Add(productId);
    }
}
