namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Configs of one kind, each found by its id. A config is loaded at the first request and kept; one that cannot be loaded is absent
/// from then on, and said to be so once.
/// </summary>
/// <typeparam name="TView">What others see of a config.</typeparam>
public sealed class ConfigShelf<TConfig, TView>(string label) : IDisposable where TConfig : class, TView
{
    private readonly Dictionary<string, AssetListHandle<TConfig>?> _handles = [];

    /// <summary>An absent id names none, and who no longer waits gets none.</summary>
    public Task<Option<TView>> Get(Option<string> id, CancellationToken ct) =>
        Task.FromResult(ct.IsCancellationRequested ? default : id.FlatMap(Find));

    /// <summary>All that can be loaded.</summary>
    public Task<IEnumerable<TView>> GetAll(CancellationToken ct)
    {
        if (ct.IsCancellationRequested) return Task.FromCanceled<IEnumerable<TView>>(ct);
        var configs = new List<TView>();
        foreach (string id in Assets.GetAddresses(label))
            foreach (var config in Find(id)) configs.Add(config);
        return Task.FromResult<IEnumerable<TView>>(configs);
    }

    public void Dispose()
    {
        foreach (var handle in _handles.Values) handle?.Dispose();
        _handles.Clear();
    }

    private Option<TView> Find(string id)
    {
        if (!_handles.TryGetValue(id, out var handle)) _handles[id] = handle = Load(id);
        return handle is null ? default : new(handle.Result[0]);
    }

    private AssetListHandle<TConfig>? Load(string id)
    {
        try { return Assets.LoadAll<TConfig>(label, id); }
        catch (InvalidKeyException missing) { Log.Warning(missing.Message); }
        catch (Exception error) { Log.Error(error, $"{typeof(TConfig).Name} \"{id}\""); }

        return null;
    }
}
