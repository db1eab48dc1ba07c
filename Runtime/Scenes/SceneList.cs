/*
 * Keeps the world's scenes in order of creation, with the lasting one first, and tracks which is
 * active. Load and Replace fetch a template, wait a frame and hand over to Build, which lists the
 * new scene and fills it with roots. Unload and Replace take scenes away through Remove, which
 * also finds a new active scene, while Clear empties the whole list, the lasting scene included.
 */
namespace Quandrel.Runtime;

/// <summary>Loads, unloads and searches the scenes of one world.</summary>
public sealed class SceneList
{
    private readonly World world;
    private readonly List<Scene> loaded = [];
    private Scene active;

    internal SceneList(World world)
    {
        this.world = world;
        // Its group is this list itself, so replacing the scenes of another group passes it by.
        active = Lasting = new Scene(world, "Lasting", this);
        loaded.Add(Lasting);
    }

    /// <summary>Always loaded: for objects that outlive every scene.</summary>
    public Scene Lasting { get; }

    public IReadOnlyList<Scene> Loaded => loaded;

    public Scene Active
    {
        get => active;
        // A scene that has been destroyed cannot become active again.
        set => active = value.IsLoaded ? value : throw new InvalidOperationException($"Scene \"{value.Name}\" is not loaded.");
    }

    public Scene Create(string name, object? group = null)
    {
        var scene = new Scene(world, name, group);
        loaded.Add(scene);
        return scene;
    }

    /// <summary>
    /// Leaves the active scene as it is, unlike Replace. The template is held until the scene is
    /// built.
    /// </summary>
    public async Task<Scene> Load(string key, CancellationToken ct, object? group)
    {
        using var template = world.Assets.Load<SceneTemplate>(key);
        await Wait.NextFrame(ct);
        return Build(key, template.Result, group);
    }

    public async Task<Scene> Replace(string key, object group, CancellationToken ct)
    {
        using var template = world.Assets.Load<SceneTemplate>(key);
        // Waits before anything is removed: if the wait throws, the old scenes still stand. From
        // here on there is no further await, so removal, building and activation follow in one go.
        await Wait.NextFrame(ct);
        while (loaded.FindLast(scene => Equals(scene.Group, group)) is { } old) Remove(old);     // the end of one may unload others
        var scene = Build(key, template.Result, group);
        active = scene;
        return scene;
    }

    public async Task Unload(Scene scene)
    {
        // A second unload does nothing, even one made while the scene is being destroyed.
        if (!scene.IsLoaded) return;
        Remove(scene);
        await Wait.NextFrame();
    }

    public T? Find<T>(bool includeInactive) where T : class
    {
        // Searched in order of creation, so a match in the lasting scene wins over one in a later
        // scene.
        foreach (var scene in loaded)
            foreach (var root in scene.RootList)
                if (root.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive) where T : class
    {
        var found = new List<T>();
        foreach (var scene in loaded)
            foreach (var root in scene.RootList) root.GetAllInChildren(found, includeInactive);
        return found;
    }

    internal SceneObject? FindObject(string? name, string? tag)
    {
        static SceneObject? Search(SceneObject at, string? name, string? tag)
        {
            // An inactive or marked object hides everything below it as well.
            if (!at.IsActive || at.IsMarked) return null;
            if (at.Name == name || at.Tag == tag) return at;
            foreach (var child in at.ChildList)
                if (Search(child, name, tag) is { } found) return found;
            return null;
        }

        foreach (var scene in loaded)
            foreach (var root in scene.RootList)
                if (Search(root, name, tag) is { } found) return found;
        return null;
    }

    internal void Clear()
    {
        while (loaded.Count > 0)
        {
            // Looked up anew each turn, because destroying a scene may add or remove others. Going
            // from the end, the lasting scene goes last.
            var last = loaded[^1];
            last.Destroy();
            loaded.Remove(last);
        }
    }

    private Scene Build(string key, SceneTemplate template, object? group)
    {
        List<SceneObject> roots;
        // Built completely before the scene is created, so that a failing template leaves no empty
        // scene in the list; the error names the key.
        try { roots = [.. template.Build()]; }
        catch (Exception error) { throw new InvalidOperationException($"Scene \"{key}\" cannot be built: {error.Message}", error); }

        // All roots stand in the scene before the first hook runs, so that they find each other.
        var scene = Create(key, group);
        scene.Fill(roots);
        return scene;
    }

    private void Remove(Scene scene)
    {
        if (ReferenceEquals(scene, Lasting)) throw new InvalidOperationException("The lasting scene stays.");
        scene.Destroy();
        loaded.Remove(scene);
        // Falls back to the latest scene still listed: with Lasting, A and B loaded and B active,
        // removing B makes A active. Lasting cannot be removed here, so there is one to fall back
        // to.
        if (ReferenceEquals(active, scene)) active = loaded[^1];
    }
}
