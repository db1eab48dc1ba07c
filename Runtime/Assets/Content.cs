namespace Quandrel.Runtime;

using System.Reflection;

/// <summary>
/// What one feature brings to look at, to hear and to set: its scenes, templates, screens and configs, each registered by key. Found
/// by its type, so that no list of all content has to be kept.
/// </summary>
public abstract class Content
{
    /// <summary>Registers everything with the current world. Nothing is made yet.</summary>
    public abstract void Register();

    public static void RegisterAll(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Content)) && !type.IsAbstract) ((Content)Activator.CreateInstance(type)!).Register();
    }
}
