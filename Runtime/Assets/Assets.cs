namespace Quandrel.Runtime;

/// <summary>The asset catalogue of the current world, in short.</summary>
public static class Assets
{
    /// <summary>Registers content by address and labels; it is made when it is first loaded.</summary>
    public static void Register<T>(string address, Func<T> make, params ReadOnlySpan<string> labels) where T : class =>
        World.Current.Assets.Register(address, make, labels);

    /// <summary>Loads what carries every one of the keys.</summary>
    public static AssetHandle<T> Load<T>(params ReadOnlySpan<string> keys) where T : class => World.Current.Assets.Load<T>(keys);
}
