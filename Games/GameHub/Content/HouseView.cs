namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>
/// Lets a camera go along with the player, but only a part of the way to the sides, and not past the end of the house: the house stays in
/// the picture.
/// </summary>
internal sealed class HouseView : Component
{
    private const float ShareOfSideways = 1.08f, BeforeGable = 2.6f, Following = 2.5f;

    public required VirtualCamera _camera;

    /// <summary>How far before the player the middle of the picture lies.</summary>
    public required float _ahead;

    private HouseBehaviour? _house;
    private Vector3 _offset;
    private float _farthest;

    protected override void OnCreated() => _offset = _camera.FollowOffset;

    protected override void OnStarted()
    {
        _house = Scenes.Find<HouseBehaviour>();
        _farthest = FindFarthest();
    }

    protected override void OnLateUpdate()
    {
        if (_camera.Follow is not { } target || target.Object == null) return;
        _farthest = float.Lerp(_farthest, FindFarthest(), Clock.Share(Following));
        float tooFar = MathF.Max(0, target.Position.Z + _ahead - _farthest);
        _camera.FollowOffset = _offset - new Vector3(target.Position.X * (1 - ShareOfSideways), 0, tooFar);
    }

    private float FindFarthest()
    {
        int rows = 0;
        if (_house != null)
            foreach (var hallway in _house._hallways)
                if (hallway.IsAccessible) rows = Math.Max(rows, hallway.Coordinates.Z + 1);
        return rows * DollHouse.RoomSize - BeforeGable;
    }
}
