namespace Quandrel.Runtime;

using System.Collections.Concurrent;
using System.Reflection;

/// <summary>Which hooks a component type overrides.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Created = 1,
    Enabled = 2,
    Started = 4,
    Update = 8,
    LateUpdate = 16,
    PhysicsStep = 32,
    Disabled = 64,
    Destroyed = 128,
    PerFrame = Update | LateUpdate | PhysicsStep,
}

/// <summary>Looks up once per type which hooks it has, so that the frame never calls an empty one.</summary>
internal static class HookTable
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();
    private static readonly Hooks[] All = [.. Enum.GetValues<Hooks>().Where(hook => hook != Hooks.None && hook != Hooks.PerFrame)];

    public static Hooks Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var found = Hooks.None;
        foreach (var hook in All)
        {
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, []);
            if (method is not null && method.GetBaseDefinition().DeclaringType == typeof(Component)
                && method.DeclaringType != typeof(Component)) found |= hook;
        }

        return found;
    });
}
