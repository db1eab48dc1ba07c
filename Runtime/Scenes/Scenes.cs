namespace Quandrel.Runtime;

/// <summary>The loaded scenes of the current world.</summary>
public static class Scenes
{
    private static SceneList List => World.Current.Scenes;

    public static IReadOnlyList<Scene> Loaded => List.Loaded;

    /// <summary>Where objects made without a parent land.</summary>
    public static Scene Active { get => List.Active; set => List.Active = value; }

    /// <summary>Loads a scene beside the others; ready one frame later.</summary>
    public static Task<Scene> Load(string key, CancellationToken ct = default, object? group = null) => List.Load(key, ct, group);

    /// <summary>Loads a scene in place of all others of the same group; other groups stay.</summary>
    public static Task<Scene> Replace(string key, object group, CancellationToken ct = default) => List.Replace(key, group, ct);

    /// <summary>An empty scene, made at once.</summary>
    public static Scene Create(string name, object? group = null) => List.Create(name, group);

    public static Task Unload(Scene scene) => List.Unload(scene);

    /// <summary>The first component of a type in the loaded scenes: in load order, roots in order, depth first.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class => List.Find<T>(includeInactive);

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class => List.FindAll<T>(includeInactive);

    /// <summary>The first object of that name; only active ones.</summary>
    public static SceneObject? FindObject(string name) => List.FindObject(name, null);

    public static SceneObject? FindTagged(string tag) => List.FindObject(null, tag);
}
