namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a camera go along with the player, but only a part of the way to the sides: the house stays in the picture.</summary>
internal sealed class HouseView : Component
{
    private const float ShareOfSideways = .4f;

    public required VirtualCamera _camera;

    private Vector3 _offset;

    protected override void OnCreated() => _offset = _camera.FollowOffset;

    protected override void OnLateUpdate()
    {
        if (_camera.Follow is { } target && target.Object != null) _camera.FollowOffset = _offset - new Vector3(target.Position.X * (1 - ShareOfSideways), 0, 0);
    }
}
