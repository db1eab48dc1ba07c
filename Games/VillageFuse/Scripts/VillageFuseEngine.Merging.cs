namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Equal pieces come into one, and it becomes something better.</summary>
public sealed partial class VillageFuseEngine
{
    private const float FLIGHT_SECONDS = .2f, FLIGHT_PAUSE = .15f, TOKEN_PAUSE = .05f, PUNCH_SECONDS = .2f;

    private static readonly Vector3 Punch = new(.2f, .2f, .15f);

    /// <summary>Kinds and levels that have been seen.</summary>
    public List<KeyValuePair<string, int>> DiscoveredItems = [];

    private readonly List<Flight> _flights = [];
    private Routine? _mergeRoutine;

    /// <summary>A piece that has left its place and not yet arrived; it still belongs to the board.</summary>
    private sealed record Flight(VillageFuseBlock Piece, VillageFuseBlock Target, int Units);

    /// <summary>All that the player owns, also what flies at this moment: it lies where it came from until it arrives.</summary>
    internal IEnumerable<VillageFuseBlock> OwnedBlocks => Blocks.Concat(_flights.Select(static flight => flight.Piece));

    /// <summary>Sends equal pieces into the target, one after the other, until it is full or the finger lifts.</summary>
    /// <param name="mergeSingle">Only the first one.</param>
    public async Task MergeIntoBlock(VillageFuseBlock target, bool mergeSingle, CancellationToken ct)
    {
        int capacity = target.AmountToLevelUp - target.UnitsOnTheWay, level = target.Level;
        target.UpdateInfoBar();
        target.ExpandInfoBar(true);
        target.HideInfoBar(false);
        foreach (var candidate in Blocks.FindAll(block => block.Object.IsActive && target.CanTakeBlock(block)))
        {
            if (capacity <= 0 || target == null || target.Level != level) return;
            if (candidate.UnitsOnTheWay > 0 || !Blocks.Contains(candidate)) continue;
            int units = Math.Min(candidate.StackCount + 1, capacity);
            capacity -= units;
            Send(new(candidate, target, units));
            if (mergeSingle) return;
            await Wait.Seconds(FLIGHT_PAUSE, ct);
        }
    }

    public void BlockLeveledUp(VillageFuseBlock block, int xpReward)
    {
        bool isHouse = block.House != null;
        Spawn(isHouse ? _houseAppearEffect : _levelUpEffect, block.Coordinates);
        if (isHouse) CheckMultiHouseMessage();
        if (block == _selectedBlock)
        {
            DropSelectedBlock();
            SetCameraDragging(true);
        }

        if (xpReward > 0) GameUI.AddXPFromWorld(block.Transform.Position, xpReward, 0, TOKEN_PAUSE, 0);
        Tell(isHouse ? BoardMoment.HouseBuilt : BoardMoment.LeveledUp, block);
        CheckIfNewDiscovery(block, showAsNew: true);
    }

    public void CheckIfNewDiscovery(VillageFuseBlock block, bool showAsNew)
    {
        if (_tapToBuildMode || block.Ground || block.ContainerContent is not null || block.Character != null) return;
        var item = new KeyValuePair<string, int>(block.ID, block.Level);
        if (DiscoveredItems.Contains(item)) return;
        DiscoveredItems.Add(item);
        if (showAsNew) GameUI.ShowNewItemDiscoveredPrompt(block);
        CheckIfBlockIsCharacterTargetHouseBlock(block);
    }

    private void Send(Flight flight)
    {
        var (piece, target, units) = flight;
        target.UnitsOnTheWay += units;
        piece.IsFlying = true;
        Blocks.Remove(piece);
        _flights.Add(flight);
        piece.MergeIntoAnimation();
        Tweens.Sequence().Append(piece.Transform.TweenMove(target.Transform.Position, FLIGHT_SECONDS).Ease(Ease.InQuad))
            .Call(() => Arrive(flight)).For(piece);
    }

    /// <summary>The target takes what it has room for. A piece that comes too late, or holds more, goes back.</summary>
    private void Arrive(Flight flight)
    {
        var (piece, target, units) = flight;
        _flights.Remove(flight);
        piece.IsFlying = false;
        target.UnitsOnTheWay -= units;
        bool isWelcome = target != null && Blocks.Contains(target) && target.Level == piece.Level;
        int left = piece.StackCount + 1 - (isWelcome ? units : 0);
        if (left > 0)
        {
            piece.StackCount = left - 1;
            GoBack(piece);
        }
        else piece.Object.Destroy();

        if (isWelcome)
        {
            Tell(BoardMoment.Merged, target!);
            target!.IncreaseStack(units);
            target.Transform.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f);
        }

        DelayedSave();
        PrototypeMainBehaviour.Instance.LightFeedback();
    }

    private void GoBack(VillageFuseBlock piece)
    {
        piece.Coordinates = FindRoomFor(piece.Coordinates);
        piece.Move(PlaceOf(piece.Coordinates), jump: false);
        piece.CancelMergeIntoAnimation();
        piece.UpdateInfoBar();
        if (piece.StackCount == 0) piece.HideInfoBar(true);
        Blocks.Add(piece);
    }

    /// <summary>A cell itself if it is free, else that above the nearest free land.</summary>
    private Vector3Int FindRoomFor(Vector3Int coordinates)
    {
        if (GetBlock(coordinates, false) == null) return coordinates;
        return GetNearestFreeGroundBlock(coordinates) is { } ground ? ground.Coordinates + Up : GetFreeVerticalPosition(coordinates);
    }

    private bool IsHomeOfFlying(Vector3Int coordinates)
    {
        foreach (var flight in _flights)
            if (flight.Piece.Coordinates == coordinates) return true;
        return false;
    }

    private void Spawn(Template effect, Vector3Int coordinates) => effect.Create(PlaceOf(coordinates), Quaternion.Identity, Object);
}
