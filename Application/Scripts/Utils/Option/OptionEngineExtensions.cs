namespace Quandrel.Utils;

using Quandrel.Runtime;

/// <summary>Options of scene objects and components, which may have been destroyed while somebody held them.</summary>
public static class OptionEngineExtensions
{
    public static Option<T> FilterNull<T>(this T? value) where T : class => value.ToOption().FilterDestroyed();

    public static Option<T> FilterDestroyed<T>(this Option<T> option) where T : class
    {
        foreach (var value in option) return value.IsAlive() ? option : default;
        return default;
    }
}
