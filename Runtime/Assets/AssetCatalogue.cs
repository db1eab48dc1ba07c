namespace Quandrel.Runtime;

using System.Runtime.CompilerServices;

/// <summary>
/// Everything that content has registered. An asset has one address and any number of labels; both are keys, and a request gets
/// what carries all the keys that it names.
/// </summary>
public sealed class AssetCatalogue
{
    private readonly Dictionary<string, List<Asset>> byKey = [];
    private readonly List<Asset> all = [];
    private readonly ConditionalWeakTable<object, Asset> unnamed = [];

    public void Register<T>(string address, Func<T> make, params ReadOnlySpan<string> labels) where T : class
    {
        if (byKey.TryGetValue(address, out var known) && known.Exists(other => other.Address == address && other.Type == typeof(T)))
            throw new InvalidOperationException($"{typeof(T).Name} \"{address}\" is registered twice.");
        var asset = new Asset(address, typeof(T), make, labels.ToArray());
        all.Add(asset);
        Index(address, asset);
        foreach (string label in labels) Index(label, asset);
    }

    /// <summary>The first asset that carries every key. The handle must be disposed.</summary>
    public AssetHandle<T> Load<T>(params ReadOnlySpan<string> keys) where T : class
    {
        foreach (var asset in Candidates(keys))
            if (Fits(asset, typeof(T), keys)) return new(asset);
        throw NotFound(typeof(T), keys);
    }

    /// <summary>All assets that carry every key, in the order of their registration; at least one.</summary>
    public AssetListHandle<T> LoadAll<T>(params ReadOnlySpan<string> keys) where T : class
    {
        var found = new List<Asset>();
        foreach (var asset in Candidates(keys))
            if (Fits(asset, typeof(T), keys)) found.Add(asset);
        return found.Count > 0 ? new(found) : throw NotFound(typeof(T), keys);
    }

    /// <summary>The addresses of all assets that carry every key, whatever their type; without keys, all there are.</summary>
    public List<string> GetAddresses(params ReadOnlySpan<string> keys)
    {
        var addresses = new List<string>();
        foreach (var asset in Candidates(keys))
            if (Fits(asset, typeof(object), keys)) addresses.Add(asset.Address);
        return addresses;
    }

    /// <summary>What a reference makes for itself. References may be static, while what they make belongs to one world.</summary>
    internal Asset Own<T>(AssetReference<T> reference, string address, Func<T> make) where T : class =>
        unnamed.GetValue(reference, _ => new(address, typeof(T), make));

    private List<Asset> Candidates(ReadOnlySpan<string> keys) => keys.IsEmpty ? all : byKey.GetValueOrDefault(keys[0]) ?? [];

    private static bool Fits(Asset asset, Type type, ReadOnlySpan<string> keys)
    {
        if (!asset.Type.IsAssignableTo(type)) return false;
        foreach (string key in keys)
            if (!asset.Carries(key)) return false;
        return true;
    }

    private static InvalidKeyException NotFound(Type type, ReadOnlySpan<string> keys) =>
        new("\"" + string.Join("\", \"", keys.ToArray()) + "\"", type);

    private void Index(string key, Asset asset)
    {
        if (!byKey.TryGetValue(key, out var list)) byKey[key] = list = [];
        if (!list.Contains(asset)) list.Add(asset);
    }
}
