namespace Quandrel.Application.Platform;

/// <summary>The outside store that takes orders and payments. All its answers come to its listener, on the main thread.</summary>
public interface IStoreService
{
    /// <summary>Empty until the store is open.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Makes the service ready, or fails with an exception.</summary>
    Task Prepare(string environment, CancellationToken ct);

    /// <summary>Opens the store. Whatever was paid since the last time is answered again.</summary>
    void Open(IStoreListener listener);

    /// <summary>Places an order. One answer follows; after a deferred one, another when it is paid.</summary>
    void Purchase(string productId);
}
