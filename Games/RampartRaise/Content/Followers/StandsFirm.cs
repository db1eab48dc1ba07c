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
    private Vector3 middle, size;

    public required Liftable Thing { get; init; }

    protected override void OnStarted()
    {
        var room = Thing.Model.Object.GetInChildren<MeshRenderer>()!.Bounds;
        float grown = Transform.LocalScale.X;       // it may have to grow yet
        (middle, size) = ((room.Centre - Transform.Position) / grown, room.Size / grown);
        var touch = Object.Require<BoxCollider>();
        (touch.Size, touch.Centre) = (size + new Vector3(Touch), middle);
    }

    protected override void OnUpdate()
    {
        if (Thing.BeingLifted)
        {
            if (wall != null) wall.Destroy();
            Enabled = false;
        }
        else if (wall == null && Thing.ReadyToLift && !IsInside())
        {
            wall = new("Solid", middle, layer: Layers.IgnorePicks) { new BoxCollider { Size = size } };
            Object.Add(wall);
        }
    }

    /// <summary>It has come down on him, and lets him out.</summary>
    private bool IsInside()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return false;
        var off = Vector3.Abs(leader.Position - Transform.Position - middle) - size / 2;
        return off.X < Touch && off.Z < Touch;
    }
}
