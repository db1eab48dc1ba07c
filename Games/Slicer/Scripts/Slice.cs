using Quandrel.Runtime;
using Quandrel.Shared.Slicing;
using Quandrel.Slicing;

/// <summary>The food, and each part that was cut from it.</summary>
public sealed class Slice : Component, IPassedOn
{
    private const string ColliderName = "Bouncer Collider";

    public Sliceable _sliceable = null!;
    public required SliceManager _sliceManager;

    public Component PassOn() => new Slice { _sliceManager = _sliceManager };

    /// <summary>The shape of this piece inside out: a hollow in which things bounce.</summary>
    public SceneObject CreateBouncerCollider()
    {
        var shape = MakeReadableMeshCopy(Object.Require<MeshRenderer>().Mesh!);
        Array.Reverse(shape.Indices);
        var collider = new SceneObject(ColliderName, new Transform
        {
            LocalPosition = Transform.Position + _sliceManager.BouncerColliderOffset, LocalRotation = Transform.Rotation,
            LocalScale = Transform.LocalScale,
        })
        {
            new Hollow { Mesh = shape, FromTop = _sliceManager.FromTop, Inside = _sliceManager._boucers, Home = _sliceManager.RaycastPoint },
        };
        Object.Scene!.Add(collider);
        return collider;
    }

    /// <summary>A copy that may be changed without changing what is shown.</summary>
    public static Mesh MakeReadableMeshCopy(Mesh mesh) => new(mesh.Name, [.. mesh.Vertices], [.. mesh.Indices]);

    protected override void OnCreated() => _sliceable = Object.Require<Sliceable>();

    protected override void OnEnabled() => _sliceable.Sliced += HandleSliced;

    protected override void OnDisabled() => _sliceable.Sliced -= HandleSliced;

    private void HandleSliced(SliceData data) => _sliceManager.CheckThese(data);
}
