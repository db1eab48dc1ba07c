namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>
/// Lets a camera go along with the player, but only a part of the way to the sides, and not past the end of the house: the house stays in
/// the picture. From the hallway one sees the rooms on both sides whole, with whoever plays there; in a room it is nearer.
/// </summary>
internal sealed class HouseView : Component
{
    private const float ShareOfSideways = .95f, ShareInHall = .3f, BeforeGable = 2.6f, Following = 2.5f;

    /// <summary>The middle of a room: past it there is only lawn.</summary>
    private const float MostAside = (DollHouse.HallWide + DollHouse.RoomSize) / 2;

    private const float FartherOff = 10.5f, FartherAhead = 1.4f, RoomFrom = .7f, RoomTo = 2.2f, PerSecond = 2;

    /// <summary>From the terrace's middle to the end of the first hall the picture hardly moves: house, guests and garden fit into it.</summary>
    private const float Terrace = -2.1f, HallEnd = 1.7f, ShareAhead = .45f, CatchesUp = 3;

    public required VirtualCamera _camera;

    /// <summary>How far before the player the middle of the picture lies.</summary>
    public required float _ahead;

    private HouseBehaviour? _house;
    private Vector3 _offset;
    private float _farthest, _inHall = 1;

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
        float room = Math.Clamp((MathF.Abs(target.Position.X) - RoomFrom) / (RoomTo - RoomFrom), 0, 1), terrace = target.Position.Z < 0 ? 1 : 0;
        _inHall = _inHall.Nearing(MathF.Max(1 - room, terrace), PerSecond);
        float tooFar = MathF.Max(0, target.Position.Z + _ahead + FartherAhead * _inHall - _farthest);
        float still = KeepsStill(target.Position.Z) * _inHall;
        float aside = Math.Clamp(target.Position.X * float.Lerp(ShareOfSideways, ShareInHall, _inHall), -MostAside, MostAside);
        _camera.FollowOffset = _offset - _camera.Transform.Forward * (FartherOff * _inHall)
            + new Vector3(aside - target.Position.X, 0, FartherAhead * _inHall - tooFar + still);
    }

    /// <summary>How far the picture stays before or behind somebody there.</summary>
    private static float KeepsStill(float z) => z < Terrace ? Terrace - z
        : -(MathF.Min(z, HallEnd) - Terrace) * (1 - ShareAhead) * Math.Clamp(1 - (z - HallEnd) / CatchesUp, 0, 1);

    private float FindFarthest()
    {
        int rows = 0;
        if (_house != null)
            foreach (var hallway in _house._hallways)
                if (hallway.IsAccessible) rows = Math.Max(rows, hallway.Coordinates.Z + 1);
        return rows * DollHouse.RoomSize - BeforeGable;
    }
}
