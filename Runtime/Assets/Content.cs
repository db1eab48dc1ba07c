namespace Quandrel.Runtime;

using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>
/// What one feature brings to look at, to hear and to set: its scenes, templates, screens and configs, each registered by key. Found
/// by its type, so that no list of all content has to be kept.
/// </summary>
public abstract class Content
{
    private static readonly ConditionalWeakTable<Assembly, Type[]> Found = [];

    /// <summary>Registers everything with the current world. Nothing is made yet.</summary>
    public abstract void Register();

    public static void RegisterAll(Assembly assembly)
    {
        foreach (var type in Find(assembly)) ((Content)Activator.CreateInstance(type)!).Register();
    }

    /// <summary>Looks through an assembly, which takes longer than to register what it brings. Any thread may do so before.</summary>
    public static IReadOnlyList<Type> Find(Assembly assembly) => Found.GetValue(
        assembly, static all => Array.FindAll(all.GetTypes(), static type => type.IsSubclassOf(typeof(Content)) && !type.IsAbstract));
}
