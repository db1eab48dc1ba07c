namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>
/// Base of all config providers: a subclass names the keys. Only a load that succeeded is kept, so a request that found nothing
/// does not stand in the way of the next one with other labels.
/// </summary>
public abstract class AddressableResourcesProvider<TResource, TIResource> : IAddressableResourcesProvider<TIResource>, IDisposable
    where TResource : class, TIResource
{
    private Option<AssetListHandle<TResource>> _asyncOperationHandle;

    /// <summary>An address and, where there are variants, a label. Read only when a load starts.</summary>
    protected abstract IEnumerable<string> AddressableKeys { get; }

    /// <summary>False where a missing config is an expected answer.</summary>
    protected virtual bool LogInvalidKeyExceptions => true;

    public virtual Task<Option<TIResource>> Get(IEnumerable<string> labels, CancellationToken ct)
    {
        var kept = _asyncOperationHandle.HasValue ? _asyncOperationHandle : Load(labels);
        return Complete(kept.FlatMap(static load => load.Result.FirstAsOption()).Map(static resource => (TIResource)resource), ct);
    }

    public Task<Option<TIResource>> Get(CancellationToken ct) => Get([], ct);

    public virtual Task<IReadOnlyList<TIResource>?> GetAll(CancellationToken ct) =>
        Complete(Load([]).Match<AssetListHandle<TResource>, IReadOnlyList<TIResource>?>(static load => load.Result, static () => null), ct);

    public virtual void Dispose()
    {
        foreach (var handle in _asyncOperationHandle) handle.Dispose();
        _asyncOperationHandle = default;
    }

    private static Task<T> Complete<T>(T result, CancellationToken ct) =>
        ct.IsCancellationRequested ? Task.FromCanceled<T>(ct) : Task.FromResult(result);

    /// <summary>Loads anew, and keeps what was found in place of an earlier load.</summary>
    private Option<AssetListHandle<TResource>> Load(IEnumerable<string> labels)
    {
        try
        {
            var load = Assets.LoadAll<TResource>([.. AddressableKeys, .. labels]);
            Dispose();
            return _asyncOperationHandle = load.ToOption();
        }
        catch (InvalidKeyException) when (!LogInvalidKeyExceptions) { Log.Info("Ignored invalid key exception"); }
        catch (Exception error) { Log.Error(error, $"{GetType().Name} of {typeof(TResource).Name}"); }

        return default;
    }
}
