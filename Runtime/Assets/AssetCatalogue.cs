namespace Quandrel.Runtime;

/// <summary>No asset carries all the keys that were asked for.</summary>
public sealed class InvalidKeyException(string keys, Type type) : Exception($"No {type.Name} has the key {keys}.");

/// <summary>Everything that content has registered: each asset has one address, any number of labels, and is made at its first load.</summary>
public sealed class AssetCatalogue
{
    private readonly Dictionary<string, List<Asset>> byKey = [];

    public void Register<T>(string address, Func<T> make, params ReadOnlySpan<string> labels) where T : class
    {
        var asset = new Asset(address, typeof(T), make);
        foreach (var known in byKey.GetValueOrDefault(address) ?? [])
            if (known.Address == address && known.Type == asset.Type) throw new InvalidOperationException($"{typeof(T).Name} \"{address}\" is registered twice.");
        Index(address, asset);
        foreach (string label in labels) Index(label, asset);
    }

    /// <summary>The first asset that carries every key (address or label). The handle must be disposed.</summary>
    public AssetHandle<T> Load<T>(params ReadOnlySpan<string> keys) where T : class
    {
        foreach (var asset in byKey.GetValueOrDefault(keys[0]) ?? [])
            if (asset.Type.IsAssignableTo(typeof(T)) && HasAll(asset, keys)) return new(asset);
        throw new InvalidKeyException("\"" + string.Join("\", \"", keys.ToArray()) + "\"", typeof(T));
    }

    private bool HasAll(Asset asset, ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
            if (!byKey.TryGetValue(key, out var having) || !having.Contains(asset)) return false;
        return true;
    }

    private void Index(string key, Asset asset)
    {
        if (!byKey.TryGetValue(key, out var list)) byKey[key] = list = [];
        if (!list.Contains(asset)) list.Add(asset);
    }

    internal sealed class Asset(string address, Type type, Func<object> make)
    {
        private object? value;
        private int users;

        public string Address => address;
        public Type Type => type;

        public object Take()
        {
            value ??= make();
            users++;
            return value;
        }

        public void Release()
        {
            if (--users == 0) value = null;
        }
    }
}
