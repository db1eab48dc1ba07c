namespace Quandrel.Runtime;

/// <summary>A function that builds a fresh object, with one inert copy that answers what can be read without building.</summary>
public class Template(Func<SceneObject> build)
{
    private SceneObject? inert;

    /// <summary>Stands in no scene and never runs: for names, sizes, ids.</summary>
    public SceneObject Inert => inert ??= build();

    /// <summary>Builds an instance under a parent, or at the root of the active scene; its hooks run before this returns.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var instance = build();
        if (parent == null) Scenes.Active.Add(instance);
        else instance.SetParent(parent, keepWorld: false);
        return instance;
    }

    /// <summary>Builds an instance at the root of a scene.</summary>
    public SceneObject Create(Scene scene)
    {
        var instance = build();
        scene.Add(instance);
        return instance;
    }

    /// <summary>Builds an instance and places it before its hooks run.</summary>
    public SceneObject Create(System.Numerics.Vector3 position, System.Numerics.Quaternion rotation, SceneObject? parent = null)
    {
        var instance = build();
        if (parent == null)
        {
            (instance.Transform.LocalPosition, instance.Transform.LocalRotation) = (position, rotation);
            Scenes.Active.Add(instance);
        }
        else
        {
            var space = parent.Transform;
            instance.Transform.LocalPosition = space.ToLocal(position);
            instance.Transform.LocalRotation = System.Numerics.Quaternion.Inverse(space.Rotation) * rotation;
            instance.SetParent(parent, keepWorld: false);
        }

        return instance;
    }
}

/// <summary>A template whose root carries a component that its users ask for.</summary>
public sealed class Template<T>(Func<SceneObject> build) : Template(build) where T : class
{
    public new T Inert => Of(base.Inert);

    public new T Create(SceneObject? parent = null) => Of(base.Create(parent));

    public new T Create(Scene scene) => Of(base.Create(scene));

    public new T Create(System.Numerics.Vector3 position, System.Numerics.Quaternion rotation, SceneObject? parent = null) =>
        Of(base.Create(position, rotation, parent));

    private static T Of(SceneObject root) =>
        root.Get<T>() ?? throw new InvalidOperationException($"Template \"{root.Name}\" has no {typeof(T).Name} on its root.");
}
