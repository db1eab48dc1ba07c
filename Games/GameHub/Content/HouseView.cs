namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Lets a camera go along with the player, but only a part of the way, and not past the end of the house: from wherever he stands one sees the
/// rooms on both sides whole, with whoever plays there.
/// </summary>
internal sealed class HouseView : Component
{
    private const float ShareOfSideways = .05f, BeforeGable = 2.6f, Following = 2.5f, FartherOff = 10.5f, FartherAhead = 1.4f;

    /// <summary>From the terrace's middle to the second row the picture hardly moves: house, guests and garden fit into it.</summary>
    private const float Terrace = -2.1f, SecondRow = 1.5f * DollHouse.RoomSize, ShareAhead = .2f, CatchesUp = 5;

    /// <summary>A house of all rows doesn't fit: there it moves on from the end of the first hall.</summary>
    private const float HallEnd = 1.7f, WholeHouse = DollHouse.HouseDeep - BeforeGable;

    /// <summary>Whoever is in a room is seen with those who play there, from so much nearer, and a little above the picture's middle.</summary>
    private const float NearerInRoom = 13.2f, RoomPerSecond = 2.8f, BelowRoom = .5f;

    /// <summary>So much nearer to the hallway the picture lies: guests stand there, and on the other side nothing but lawn.</summary>
    private const float ToHallway = .36f;

    /// <summary>Whoever comes from another room, and is seen from near still, takes the picture along: it would jump to the next one.</summary>
    private const float Away = .01f;

    /// <summary>How fast people get out of the picture, and back into it.</summary>
    private const float GoesPerSecond = 9, There = .99f;

    public required VirtualCamera _camera;

    /// <summary>How far before the player the middle of the picture lies.</summary>
    public required float _ahead;

    private HouseBehaviour? _house;
    private Vector3 _offset, _room;
    private float _farthest, _inRoom;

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
        var house = _offset - _camera.Transform.Forward * FartherOff
            + new Vector3(place.X * (ShareOfSideways - 1), 0, FartherAhead - tooFar + still);
        var room = FindRoom();
        if (room != null) _room = _inRoom < Away ? MiddleOf(room) : _room.Nearing(MiddleOf(room), RoomPerSecond);
        _inRoom = _inRoom.Nearing(room == null ? 0 : 1, RoomPerSecond);
        var near = _offset + _camera.Transform.Forward * (NearerInRoom - FartherOff) + (_room - place) with { Y = 0 }
            - new Vector3(0, 0, _ahead + BelowRoom);
        _camera.FollowOffset = Vector3.Lerp(house, near, _inRoom);
        foreach (var other in Bystander.Everybody) LetSee(other.Transform, room);
    }

    /// <summary>From near by, large heads in the rooms before his would hide him: there is nobody just then.</summary>
    private static void LetSee(Transform other, RoomBehaviour? room)
    {
        bool isBefore = false;
        if (room != null)
        {
            var way = other.Position - room.Transform.Position;
            isBefore = MathF.Abs(way.X) < DollHouse.RoomSize / 2 && way.Z < -DollHouse.RoomSize / 2;
        }

        float size = other.LocalScale.X.Nearing(isBefore ? 0 : 1, GoesPerSecond);
        other.LocalScale = new(size > There ? 1 : size);
    }

    private static Vector3 MiddleOf(RoomBehaviour room) =>
        room.Transform.Position - new Vector3(MathF.CopySign(ToHallway, room.Transform.Position.X), 0, 0);

    /// <summary>The one in which he is.</summary>
    private RoomBehaviour? FindRoom() =>
        _house == null ? null : _house._rooms.Find(static room => room.IsAccessible && room.IsPlayerInRoomTrigger.CurrentValue);

    /// <summary>How far the picture stays before or behind somebody there.</summary>
    private float KeepsStill(float z)
    {
        if (z < Terrace) return Terrace - z;
        float end = float.Lerp(HallEnd, SecondRow, Math.Clamp((WholeHouse - _farthest) / DollHouse.RoomSize, 0, 1));
        return -(MathF.Min(z, end) - Terrace) * (1 - ShareAhead) * Math.Clamp(1 - (z - end) / CatchesUp, 0, 1);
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
