namespace Quandrel.AddressableResources;

using Quandrel.Utils;

/// <summary>Hands out one kind of config, loaded at the first request and kept.</summary>
public interface IAddressableResourcesProvider<TIResource>
{
    /// <summary>The config that carries the provider's keys and, if this request is the one that loads it, these labels too.</summary>
    Task<Option<TIResource>> Get(IEnumerable<string> labels, CancellationToken ct);

    Task<Option<TIResource>> Get(CancellationToken ct);

    /// <summary>Every config that carries the provider's keys; no list at all when they cannot be loaded.</summary>
    Task<IReadOnlyList<TIResource>?> GetAll(CancellationToken ct);
}
