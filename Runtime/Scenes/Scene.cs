namespace Quandrel.Runtime;

/// <summary>A loaded set of root objects. Several are loaded side by side.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    internal Scene(World world, string name, object? group)
    {
        World = world;
        Name = name;
        Group = group;
    }

    public string Name { get; }

    /// <summary>Whose scene it is: replacing scenes only touches those of the same group.</summary>
    public object? Group { get; }

    public World World { get; }
    public bool IsLoaded { get; internal set; } = true;
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Places an inert tree at the root; its hooks run before this returns.</summary>
    public void Add(SceneObject root)
    {
        if (root.IsDestroyed) return;
        if (root.Parent is not null || root.Scene is not null)
        {
            root.SetParent(null);
            root.Scene?.RootList.Remove(root);
        }

        RootList.Add(root);
        root.Move(this);
    }

    /// <summary>The first component of a type or interface on a root object, not below.</summary>
    public T? GetOnRoots<T>() where T : class
    {
        foreach (var root in RootList)
            if (!root.IsMarked && root.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Places all roots first and lets their hooks run afterwards, so that they find each other.</summary>
    internal void Fill(List<SceneObject> roots)
    {
        RootList.AddRange(roots);
        foreach (var root in roots) root.Assign(this);
        foreach (var root in roots) root.Move(this);
    }

    internal void Destroy()
    {
        IsLoaded = false;
        while (RootList.Count > 0) RootList[^1].DestroyNow();
    }
}
