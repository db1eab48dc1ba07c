namespace Quandrel.Tests.Application.Content;

using System.Collections;
using System.Reflection;
using Quandrel.Runtime;

/// <summary>
/// Loads all configs and whatever they point to, however deep. Notes what is missing, with the way that leads there.
/// </summary>
public sealed class ContentWalk
{
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);

    public List<string> Gaps { get; } = [];

    /// <summary>Everything that was reached, each once.</summary>
    public IEnumerable<object> Reached => seen;

    /// <summary>Starts from all registered content of a type; of <c>object</c>, from everything. Templates are found, not built.</summary>
    public void From<T>() where T : class
    {
        try
        {
            foreach (var asset in Assets.LoadAll<T>().Result) Visit(asset, asset.GetType().Name);
        }
        catch (Exception error) { Gaps.Add($"{typeof(T).Name}: {error.Message}"); }
    }

    private void Visit(object? value, string way)
    {
        if (value is null or string || value.GetType().IsValueType) return;
        if (value is IEnumerable list)
        {
            int number = 0;
            foreach (object? entry in list) Visit(entry, $"{way}[{number++}]");
            return;
        }

        var type = value.GetType();
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(AssetReference<>))
        {
            Visit(Follow(value, way), $"{way} -> {value}");
            return;
        }

        if (type.Assembly == typeof(World).Assembly || !seen.Add(value)) return;
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)) Visit(field.GetValue(value), $"{way}.{field.Name}");
    }

    private object? Follow(object reference, string way)
    {
        try
        {
            object handle = reference.GetType().GetMethod(nameof(AssetReference<object>.Load))!.Invoke(reference, null)!;
            return handle.GetType().GetProperty(nameof(AssetHandle<object>.Result))!.GetValue(handle);
        }
        catch (TargetInvocationException error)
        {
            Gaps.Add($"{way} -> {reference}: {error.InnerException?.Message}");
            return null;
        }
    }
}
