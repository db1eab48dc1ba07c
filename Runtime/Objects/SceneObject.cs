namespace Quandrel.Runtime;

using System.Collections;
using System.Numerics;

/// <summary>
/// A named place in the world that carries components and children. A tree built with <c>new</c> is inert;
/// it comes to life when it is placed in a loaded scene.
/// </summary>
public sealed partial class SceneObject : RuntimeObject, IEnumerable
{
    internal readonly List<SceneObject> ChildList = [];
    internal readonly List<Component> ComponentList = [];
    private bool activeSelf;
    private bool marked;
    private CancellationTokenSource? destroySource, disableSource;

    public SceneObject(string name, Vector3 position = default, Vector3 angles = default, float scale = 1, bool active = true,
        int layer = 0, string tag = "")
        : this(name, new Transform { }, active, layer, tag)
    {
        Transform.LocalPosition = position;
        if (angles != default) Transform.LocalAngles = angles;
        if (scale != 1) Transform.LocalScale = new(scale);
    }

    /// <summary>For objects with a transform of their own kind, such as canvas elements.</summary>
    public SceneObject(string name, Transform transform, bool active = true, int layer = 0, string tag = "")
    {
        Name = name;
        Transform = transform;
        transform.Object = this;
        activeSelf = active;
        Layer = layer;
        Tag = tag;
    }

    public string Name { get; set; }
    public string Tag { get; set; }
    public int Layer { get; set; }
    public Transform Transform { get; }
    public SceneObject? Parent { get; private set; }
    public Scene? Scene { get; private set; }
    public IReadOnlyList<SceneObject> Children => ChildList;
    public IReadOnlyList<Component> Components => ComponentList;

    /// <summary>Switched on by itself; its parents may still be off.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>In a loaded scene, and switched on with all its parents.</summary>
    public bool IsActive { get; private set; }

    public override bool IsMarked => IsDestroyed || marked || (Parent is { } parent && parent.IsMarked);

    /// <summary>Fires after the object was destroyed.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            if (destroySource is null)
            {
                destroySource = new();
                if (IsDestroyed) destroySource.Cancel();
            }

            return destroySource.Token;
        }
    }

    /// <summary>Fires when the object is next switched off, alone or with its parents, or destroyed.</summary>
    public CancellationToken DisableToken
    {
        get
        {
            if (disableSource is null)
            {
                disableSource = new();
                if (!IsActive && Scene is not null || IsDestroyed) disableSource.Cancel();
            }

            return disableSource.Token;
        }
    }

    /// <summary>Names from the root down, for log lines.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    internal World? World => Scene?.World;

    // ---- putting together ------------------------------------------------------------------------------------------

    /// <summary>Adds a component; on an active object its hooks run before this returns.</summary>
    public void Add(Component component)
    {
        if (component.Object is not null)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to \"{component.Object.Path}\".");
        component.Object = this;
        ComponentList.Add(component);
        if (!IsActive) return;
        component.Create();
        if (IsActive) component.Enable();
    }

    /// <summary>Adds a child, keeping its local place.</summary>
    public void Add(SceneObject child) => child.SetParent(this, keepWorld: false);

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children) Add(child);
    }

    public T AddNew<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    IEnumerator IEnumerable.GetEnumerator() => ChildList.GetEnumerator();

    /// <summary>Moves the object below another, or to the root of its scene; by default it stays where it is in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == null) parent = null;      // a destroyed one is none, and would never let go of its new child
        if (IsDestroyed || ReferenceEquals(parent, Parent)) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"\"{Path}\" cannot stand below itself.");

        keepWorld &= Scene is not null;
        var (position, rotation, scale) = keepWorld ? (Transform.Position, Transform.Rotation, Transform.Scale) : default;
        Unlink();
        Parent = parent;
        if (parent is not null) parent.ChildList.Add(this);
        else Scene?.RootList.Add(this);
        if (keepWorld)
        {
            var above = parent?.Transform.Scale ?? Vector3.One;
            Transform.LocalScale = new(
                Divide(scale.X, above.X, Transform.LocalScale.X), Divide(scale.Y, above.Y, Transform.LocalScale.Y),
                Divide(scale.Z, above.Z, Transform.LocalScale.Z));
            Transform.Rotation = rotation;
            Transform.Position = position;
        }

        Transform.Touch();
        Move(parent is not null ? parent.Scene : Scene);
    }

    private static float Divide(float size, float by, float otherwise) => by == 0 ? otherwise : MathF.CopySign(size / by, otherwise);

    /// <summary>Place among its siblings; lists draw and search in this order.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } list) return;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            if (World is { } world) world.StructureVersion++;
        }
    }

    private List<SceneObject>? Siblings => Parent is { } parent ? parent.ChildList : Scene?.RootList;

    /// <summary>Gives the object and all below it a layer.</summary>
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in ChildList) child.SetLayer(layer);
    }

    private void Unlink()
    {
        if (Parent is { } parent) parent.ChildList.Remove(this);
        else Scene?.RootList.Remove(this);
    }

    public override string ToString() => Path;
}
