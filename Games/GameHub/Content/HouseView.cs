namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>
/// Lets a camera go into the house with the player, but only a part of the way, and not past its end: from wherever he stands, in a room as well, one
/// sees the rooms on both sides whole, with whoever plays there.
/// </summary>
internal sealed class HouseView : Component
{
    private const float BeforeGable = 2.6f, Following = 2.5f, FartherOff = 10.5f, FartherAhead = 1.4f;

    /// <summary>From the terrace's middle to the second row the picture hardly moves: house, guests and garden fit into it.</summary>
    private const float Terrace = -2.1f, SecondRow = 1.5f * DollHouse.RoomSize, ShareAhead = .2f, CatchesUp = 5;

    /// <summary>So much farther off he is seen in the second row: the first one is nearer to us then, and guests sit at its outer walls.</summary>
    private const float StepsBack = 2.4f;

    /// <summary>A house of all rows doesn't fit: there it moves on from the end of the first hall.</summary>
    private const float HallEnd = 1.7f, WholeHouse = DollHouse.HouseDeep - BeforeGable;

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
        var place = target.Position;
        float still = KeepsStill(place.Z), tooFar = MathF.Max(0, place.Z + still + _ahead + FartherAhead - _farthest);
        float away = FartherOff + StepsBack * Math.Clamp(place.Z / SecondRow, 0, 1);
        _camera.FollowOffset = _offset - _camera.Transform.Forward * away + new Vector3(-place.X, 0, FartherAhead - tooFar + still);
    }

    /// <summary>How far the picture stays before or behind somebody there.</summary>
    private float KeepsStill(float z)
    {
        if (z < Terrace) return Terrace - z;
        float end = float.Lerp(HallEnd, SecondRow, Math.Clamp((WholeHouse - _farthest) / DollHouse.RoomSize, 0, 1));
        return -(MathF.Min(z, end) - Terrace) * (1 - ShareAhead) * Math.Clamp(1 - (z - end) / CatchesUp, 0, 1);
    }

    private float FindFarthest() => (_house == null ? 0 : _house.Rows) * DollHouse.RoomSize - BeforeGable;
}
