namespace Quandrel.AddressableResources;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Configs of one kind, each found by its id. A config is loaded at the first request and kept; one that cannot be loaded is absent
/// from then on, and said to be so once.
/// </summary>
public sealed class ConfigShelf<TConfig>(string label) : IDisposable where TConfig : class
{
    private readonly Dictionary<string, AssetListHandle<TConfig>?> _handles = [];

    /// <summary>Under which each of the configs can be asked for.</summary>
    public IEnumerable<string> Ids => Assets.GetAddresses(label);

    public Option<TConfig> Get(string id)
    {
        if (!_handles.TryGetValue(id, out var handle)) _handles[id] = handle = Load(id);
        return handle is null ? default : handle.Result[0].ToOption();
    }

    public void Dispose()
    {
        foreach (var handle in _handles.Values) handle?.Dispose();
        _handles.Clear();
    }

    private AssetListHandle<TConfig>? Load(string id)
    {
        try { return Assets.LoadAll<TConfig>(label, id); }
        catch (InvalidKeyException missing) { Log.Warning(missing.Message); }
        catch (Exception error) { Log.Error(error, $"{typeof(TConfig).Name} \"{id}\""); }

        return null;
    }
}
