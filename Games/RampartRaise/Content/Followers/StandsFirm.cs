namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Something tall that nobody walks into until it is carried: inside it he could only be seen without it.</summary>
internal sealed class StandsFirm : Component
{
    /// <summary>Who runs against it has to touch it.</summary>
    private const float Touch = .3f;

    private SceneObject? wall;

    public required Liftable Thing { get; init; }

    protected override void OnStarted()
    {
        var room = Thing.Model.Object.GetInChildren<MeshRenderer>()!.Bounds;
        wall = new("Solid", room.Centre - Transform.Position, layer: Layers.IgnorePicks) { new BoxCollider { Size = room.Size } };
        Object.Add(wall);
        var touch = Object.Require<BoxCollider>();
        (touch.Size, touch.Centre) = (room.Size + new Vector3(Touch), room.Centre - Transform.Position);
    }

    protected override void OnUpdate()
    {
        if (!Thing.BeingLifted) return;
        wall!.Destroy();
        Enabled = false;
    }
}
