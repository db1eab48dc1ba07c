namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Place, turn and size of a scene object, relative to its parent. Left-handed: x right, y up, z away from the viewer.
/// </summary>
public class Transform
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private Quaternion worldRotation = Quaternion.Identity;
    private bool dirty = true;
    private int version;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Raised when its place in the world goes stale; once until somebody reads the place again.</summary>
    internal event Action? Touched;

    public Transform? Parent => Object.Parent is { } parent ? parent.Transform : null;

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set { if (localPosition != value) { localPosition = value; Touch(); } }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (localRotation != value) { localRotation = Quaternion.Normalize(value); Touch(); } }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { if (localScale != value) { localScale = value; Touch(); } }
    }

    /// <summary>Degrees about x, y and z, applied z, then x, then y; read back within 0..360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles3.From(localRotation);
        set => LocalRotation = Angles3.ToRotation(value);
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get { Refresh(); return worldRotation; }
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Angles
    {
        get => Angles3.From(Rotation);
        set => Rotation = Angles3.ToRotation(value);
    }

    /// <summary>The size in the world; exact as long as no turned parent is scaled unevenly.</summary>
    public Vector3 Scale
    {
        get
        {
            var m = WorldMatrix;
            return new(new Vector3(m.M11, m.M12, m.M13).Length(), new Vector3(m.M21, m.M22, m.M23).Length(),
                new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 Right { get => Vector3.Transform(Vector3.UnitX, Rotation); }
    public Vector3 Up { get => Vector3.Transform(Vector3.UnitY, Rotation); }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles3.Look(value);
    }

    /// <summary>From local to world: position * matrix.</summary>
    public ref readonly Matrix4x4 WorldMatrix { get { Refresh(); return ref world; } }

    /// <summary>Changes whenever the world matrix has changed; for those who keep something derived from it.</summary>
    public int Version { get { Refresh(); return version; } }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 ToLocal(Vector3 point) => Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>A direction in the world, without place and size.</summary>
    public Vector3 ToWorldDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 ToLocalDirection(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Turns z towards a point in the world.</summary>
    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up)
    {
        var direction = point - Position;
        if (direction.LengthSquared() > 1e-12f) Rotation = Angles3.Look(direction, up);
    }

    public void Translate(Vector3 by, bool inWorld = false) => Position += inWorld ? by : ToWorldDirection(by);

    /// <summary>Turns by degrees about its own axes.</summary>
    public void Rotate(Vector3 angles) => LocalRotation *= Angles3.ToRotation(angles);

    /// <summary>Tells the transform and all below it that their place in the world has changed.</summary>
    protected internal void Touch()
    {
        if (dirty) return;
        dirty = true;
        OnTouched();
        Touched?.Invoke();
        var children = Object.ChildList;
        for (int i = 0; i < children.Count; i++) children[i].Transform.Touch();
    }

    /// <summary>For transforms that keep more than a place: called once when it first goes stale.</summary>
    protected virtual void OnTouched() { }

    /// <summary>The last moment to derive the local place from something else, such as anchors.</summary>
    protected virtual void BeforeRefresh() { }

    /// <summary>Sets the local place without announcing it; only for <see cref="BeforeRefresh"/>.</summary>
    protected void PlaceSilently(Vector3 position) => localPosition = position;

    private void Refresh()
    {
        if (!dirty) return;
        BeforeRefresh();
        var local = Matrix4x4.CreateFromQuaternion(localRotation);
        (local.M11, local.M12, local.M13) = (local.M11 * localScale.X, local.M12 * localScale.X, local.M13 * localScale.X);
        (local.M21, local.M22, local.M23) = (local.M21 * localScale.Y, local.M22 * localScale.Y, local.M23 * localScale.Y);
        (local.M31, local.M32, local.M33) = (local.M31 * localScale.Z, local.M32 * localScale.Z, local.M33 * localScale.Z);
        local.Translation = localPosition;
        if (Parent is { } parent)
        {
            world = local * parent.WorldMatrix;
            worldRotation = Quaternion.Normalize(parent.worldRotation * localRotation);
        }
        else
        {
            world = local;
            worldRotation = localRotation;
        }

        dirty = false;
        version++;
    }
}
