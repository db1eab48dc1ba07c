namespace Quandrel.Runtime;

/// <summary>The asset catalogue of the current world, in short.</summary>
public static class Assets
{
    private static AssetCatalogue Catalogue => World.Current.Assets;

    /// <summary>Registers content by address and labels; it is made when it is first loaded.</summary>
    public static void Register<T>(string address, Func<T> make, params ReadOnlySpan<string> labels) where T : class =>
        Catalogue.Register(address, make, labels);

    /// <summary>Registers a template: a function that builds a fresh object at each call.</summary>
    public static void Register(string address, Func<SceneObject> build, params ReadOnlySpan<string> labels) =>
        Catalogue.Register(address, () => new Template(build), labels);

    /// <summary>Registers a scene: a function that builds its root objects.</summary>
    public static void RegisterScene(string address, Func<IEnumerable<SceneObject>> build, params ReadOnlySpan<string> labels) =>
        Catalogue.Register(address, () => new SceneTemplate(build), labels);

    /// <summary>Loads the first asset that carries every one of the keys.</summary>
    public static AssetHandle<T> Load<T>(params ReadOnlySpan<string> keys) where T : class => Catalogue.Load<T>(keys);

    /// <summary>Loads all assets that carry every one of the keys, in the order of their registration.</summary>
    public static AssetListHandle<T> LoadAll<T>(params ReadOnlySpan<string> keys) where T : class => Catalogue.LoadAll<T>(keys);

    /// <summary>The addresses of all assets that carry every one of the keys.</summary>
    public static List<string> GetAddresses(params ReadOnlySpan<string> keys) => Catalogue.GetAddresses(keys);

    /// <summary>Builds an object from a template asset, under a parent or at the root of the active scene.</summary>
    public static AssetInstance Instantiate(string key, SceneObject? parent = null) => new(Load<Template>(key), parent);
}
