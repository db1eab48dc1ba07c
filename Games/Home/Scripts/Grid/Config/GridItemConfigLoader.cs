/*
 * Looks up grid configs by item id under one asset label and keeps the list handle of each key.
 * The lookup itself runs synchronously and comes back in a completed task; an error is logged and
 * becomes an empty option. The handles are held until Dispose releases them and empties the cache.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Loads each config once and keeps it for the visit.</summary>
public sealed class GridItemConfigLoader : IGridItemConfigLoader, IDisposable
{
    private const string LABEL = "GridItemConfig";

    private readonly Dictionary<string, AssetListHandle<GridItemConfig>> _configCache = [];

    public Task<Option<IGridItemConfig>> LoadGridItemConfig(ItemId itemId, CancellationToken ct)
    {
        if (ct.IsCancellationRequested) return Task.FromCanceled<Option<IGridItemConfig>>(ct);
        // Runs at most once, since an option holds one value or none; an id without a value goes
        // on to the empty result.
        foreach (string key in itemId.Value) return Task.FromResult(Find(key));
        return Task.FromResult(default(Option<IGridItemConfig>));
    }

    public void Dispose()
    {
        foreach (var handle in _configCache.Values) handle.Dispose();
        _configCache.Clear();
    }

    private Option<IGridItemConfig> Find(string key)
    {
        try
        {
            // When LoadAll throws, nothing is kept under the key, so the next call tries again.
            if (!_configCache.TryGetValue(key, out var handle)) _configCache[key] = handle = Assets.LoadAll<GridItemConfig>(LABEL, key);
            return handle.Result.FirstAsOption().Map(static config => (IGridItemConfig)config);
        }
        catch (Exception error)
        {
            Log.Error(error, $"The grid config of \"{key}\"");
            return default;
        }
    }
}
