namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The place of one step; it carries once a brick has been spent on it.</summary>
public sealed class BuildSlot : Component
{
    public required Collider _walkCollider;

    /// <summary>Shows, until the game begins, how large the brick becomes here.</summary>
    public required SceneObject _sceneObjectReferenceVisual;

    public Vector3 BuildScale { get; private set; } = Vector3.One;

    public bool IsBuilt => _walkCollider.Enabled;

    public void Build() => _walkCollider.Enabled = true;

    protected override void OnCreated()
    {
        BuildScale = _sceneObjectReferenceVisual.Transform.LocalScale;
        _sceneObjectReferenceVisual.Destroy();
        _walkCollider.Enabled = false;
        if (_walkCollider.Get<MeshRenderer>() is { } shown) shown.Enabled = false;
    }
}
