namespace Quandrel.Runtime;

/// <summary>Looking around from an object: its components, its children, its parents.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of a type or interface on this very object.</summary>
    public T? Get<T>() where T : class
    {
        if (IsDestroyed) return null;
        for (int i = 0; i < ComponentList.Count; i++)
            if (ComponentList[i] is T found && !ComponentList[i].Removed) return found;
        return null;
    }

    public bool TryGet<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component) where T : class => (component = Get<T>()) is not null;

    /// <summary>Like <see cref="Get{T}"/>, for components that must be there.</summary>
    public T Require<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"\"{Path}\" has no {typeof(T).Name}.");

    /// <summary>Adds every matching component on this object to a list.</summary>
    public void GetAll<T>(List<T> found) where T : class
    {
        for (int i = 0; i < ComponentList.Count; i++)
            if (ComponentList[i] is T match && !ComponentList[i].Removed) found.Add(match);
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (marked || IsDestroyed || (!includeInactive && !IsActive && Scene is not null)) return null;
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < ChildList.Count; i++)
            if (ChildList[i].GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>Adds every one on this object and below it to a list, depth first; marked objects are skipped.</summary>
    public void GetAllInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (marked || IsDestroyed || (!includeInactive && !IsActive && Scene is not null)) return;
        GetAll(found);
        for (int i = 0; i < ChildList.Count; i++) ChildList[i].GetAllInChildren(found, includeInactive);
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, includeInactive);
        return found;
    }

    /// <summary>A direct child by name, or one further down by a path such as "a/b"; inactive ones count.</summary>
    public SceneObject? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (int i = 0; i < ChildList.Count; i++)
        {
            if (ChildList[i].marked || !name.SequenceEqual(ChildList[i].Name)) continue;
            var found = slash < 0 ? ChildList[i] : ChildList[i].Find(path[(slash + 1)..]);
            if (found is not null) return found;
        }

        return null;
    }

    /// <summary>The first object of a name anywhere below, depth first; inactive ones count.</summary>
    public SceneObject? FindDeep(string name)
    {
        for (int i = 0; i < ChildList.Count; i++)
        {
            if (ChildList[i].marked) continue;
            if (ChildList[i].Name == name) return ChildList[i];
            if (ChildList[i].FindDeep(name) is { } found) return found;
        }

        return null;
    }
}
