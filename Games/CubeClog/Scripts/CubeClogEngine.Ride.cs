/*
 * Takes a tapped block from the board to a seat, a waiting place or its end, and keeps the cars
 * coming. MoveBlockToGoal walks the path and tries TryFillVehicle first, then a free tray cell.
 * Taking the last seat calls RequestNextVehicle, which lets GetNextVehicle move the next car up
 * and order another in a colour that can still fill it. When the car has arrived, Follow offers
 * its seats to those in the tray. A seat is taken as soon as it has a child, a tray cell as soon
 * as its MyBlock is set, both before the walker gets there.
 */
namespace Quandrel.CubeClog;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The way home: cars that come and go, and places to wait.</summary>
public sealed partial class CubeClogEngine
{
    private const int SeatsPerVehicle = 3;
    /// <summary>
    /// The delays stagger a change of cars: the old one starts after .8 seconds, its follower after
    /// 1 and the new one after 1.3.
    /// </summary>
    private const float CoolDown = 2.5f, SeatTurn = .2f, Arrival = 5, Leaving = 8, BeforeLeaving = .8f, BeforeFollowing = 1, BeforeArriving = 1.3f,
        DriveSeconds = 1, Shrinking = 2;

    private Vehicle? _currentVehicle, _nextVehicle;
    private bool _vehicleInCooldown, _vehicleRequested;

    /// <summary>How many are on their way between the board and a place.</summary>
    private int _walking;

    /// <summary>Somebody was tapped, whether he can go or not.</summary>
    public event Action<Block>? Tapped;

    /// <summary>Somebody has a seat.</summary>
    public event Action<Block>? Seated;

    /// <summary>Somebody found no place at all.</summary>
    public event Action<Block>? TurnedAway;

    public Vehicle? CurrentVehicle => _currentVehicle;
    public Vehicle? NextVehicle => _nextVehicle;

    public Cell? GetFreeTrayCell() => Array.Find(_trayCells, static cell => cell.MyBlock == null);

    /// <summary>None without a car, too.</summary>
    public Transform? GetFreeVehicleSlot() =>
        _currentVehicle == null ? null : Array.Find(_currentVehicle.BlockSlots, static seat => seat.Object.Children.Count == 0);

    /// <summary>The colours in which another car can still be filled.</summary>
    public List<Block.BlockType> ColorsWithRequiredBlocks()
    {
        var colours = new List<Block.BlockType>();
        for (int i = 0; i < Colours; i++)
        {
            var colour = (Block.BlockType)i;
            int count = CountLeft(colour);
            // Three of the colour are set aside for each Ready car. With seven red left and one
            // red car, 7 - 3 = 4 still fills another; with two red cars, 1 does not.
            if (_currentVehicle != null && _currentVehicle.Ready && _currentVehicle.Type == colour) count -= SeatsPerVehicle;
            if (_nextVehicle != null && _nextVehicle.Ready && _nextVehicle.Type == colour) count -= SeatsPerVehicle;
            if (count > 2) colours.Add(colour);
        }

        return colours;
    }

    /// <summary>
    /// Walkers are in neither count: they have left _blocks, and enter the tray count only when
    /// they are given a place.
    /// </summary>
    private int CountLeft(Block.BlockType colour) =>
        _blocks.Count(block => block.Type == colour) + _trayCells.Count(cell => cell.MyBlock != null && cell.MyBlock.Type == colour);

    /// <summary>The last of several is never drawn.</summary>
    private Block.BlockType GetRandomValidBlockType()
    {
        // Callers must check first that the list is not empty, for there would be nothing to
        // index.
        var colours = ColorsWithRequiredBlocks();
        return colours[colours.Count == 1 ? 0 : Dice.Next(colours.Count - 1)];
    }

    private void OrderFirstVehicles()
    {
        if (ColorsWithRequiredBlocks().Count > 0) _currentVehicle = OrderVehicle(_currentVehicleSlot, GetRandomValidBlockType());
        // Asked again, because the first car may have used up the colours that were left.
        if (ColorsWithRequiredBlocks().Count > 0) _nextVehicle = OrderVehicle(_nextVehicleSlot, GetRandomValidBlockType());
    }

    private Vehicle OrderVehicle(Transform slot, Block.BlockType type)
    {
        var vehicle = _vehicleTemplate.Create(slot.Object);
        vehicle.SetType(type, _blockTemplate.Inert);
        return vehicle;
    }

    /// <summary>Out of the crowd, and into a seat, a waiting place, or nowhere.</summary>
    private async Task MoveBlockToGoal(Block block, CancellationToken ct)
    {
        _walking++;
        block.AnimateMove(true);
        // Those at the edge have no path and go straight on to the choice of a place.
        foreach (var cell in block.PathToGoal ?? [])
        {
            LookAt(block, cell.Transform.Position, _characterMoveSpeed);
            await block.Transform.TweenMove(cell.Transform.Position, _characterMoveSpeed).Ease(Ease.Linear).Finished(ct);
        }

        if (!TryFillVehicle(block))
        {
            // The place is booked before the walk to it, so that another walker arriving meanwhile
            // doesn't choose it too.
            var place = GetFreeTrayCell();
            if (place != null)
            {
                (block.MyCell, place.MyBlock) = (place, block);
                float seconds = Vector3.Distance(block.Transform.Position, place.Transform.Position) * _characterMoveSpeed;
                LookAt(block, place.Transform.Position, seconds / 2);
                await block.Transform.TweenMove(place.Transform.Position, seconds).Ease(Ease.Linear).Finished(ct);
                // A car may have called him on the way, which clears MyCell; his pose then belongs
                // to the ride into the seat.
                if (block.MyCell == place)
                {
                    block.AnimateMove(false);
                    block.Transform.TweenLocalRotate(new Vector3(0, 180, 0), SeatTurn);        // whoever waits looks at the player
                }
            }
            else
            {
                await block.Transform.TweenMoveBy(-Vector3.UnitZ, _characterMoveSpeed).Ease(Ease.Linear).Finished(ct);
                Tally = Tally with { Gone = Tally.Gone + 1 };
                TurnedAway?.Invoke(block);
                block.AnimateDie();
            }
        }

        // LookForTheEnd holds back until this is zero. The move into a seat isn't awaited, so it
        // no longer counts here.
        _walking--;
    }

    /// <summary>Only into a car of one's colour, and only while it has a seat.</summary>
    private bool TryFillVehicle(Block block)
    {
        var seat = _currentVehicle != null && _currentVehicle.Type == block.Type ? GetFreeVehicleSlot() : null;
        if (seat is null) return false;
        // Frees the tray cell of one who waited; for a walker from the board, Tap has already
        // emptied the cell.
        if (block.MyCell != null && block.MyCell.MyBlock == block) block.MyCell.MyBlock = null;
        block.MyCell = null;
        block.Transform.KillTweens();
        // This takes the seat at once, and makes the local zero below the seat itself. The tweens
        // are killed before, or a walk to the tray would go on pulling.
        block.Object.SetParent(seat.Object);
        block.Transform.TweenScale(1, SeatTurn);        // the punch of a tap may have been under way
        block.AnimateMove(true);
        float seconds = Vector3.Distance(block.Transform.Position, seat.Position) * _characterMoveSpeed;
        LookAt(block, seat.Position, seconds / 2);
        Tweens.Sequence().Append(block.Transform.TweenLocalMove(Vector3.Zero, seconds).Ease(Ease.Linear))
            .Append(block.Transform.TweenLocalRotate(new Vector3(0, 90, 0), SeatTurn)).Call(() =>
            {
                block.AnimateMove(false);
                block.AnimateSit();
                Seated?.Invoke(block);
            }).For(block);
        // Counted when the seat is taken; Seated follows only after the move and the turn.
        Tally = Tally with { Home = Tally.Home + 1 };
        // Without a cool-down this call changes the cars before it returns, so _currentVehicle may
        // be another one afterwards.
        if (GetFreeVehicleSlot() is null) RequestNextVehicle(DestroyToken).Forget();
        return true;
    }

    private void TryFillVehicleWithTrayBlocks()
    {
        // Those of another colour, or without a seat, are refused and stay where they are.
        foreach (var cell in _trayCells)
            if (cell.MyBlock != null) TryFillVehicle(cell.MyBlock);
    }

    private async Task RequestNextVehicle(CancellationToken ct)
    {
        // One request at a time: further ones are dropped while the first waits for the cool-down.
        // LookForTheEnd reads the flag as well, and doesn't end the game during that wait.
        if (_vehicleRequested) return;
        _vehicleRequested = true;
        if (_vehicleInCooldown) await Wait.Until(() => !_vehicleInCooldown, ct);
        SetVehicleCoolDown(ct).Forget();
        GetNextVehicle(ct);
        _vehicleRequested = false;
    }

    private async Task SetVehicleCoolDown(CancellationToken ct)
    {
        _vehicleInCooldown = true;
        await Wait.Seconds(CoolDown, ct);
        _vehicleInCooldown = false;
    }

    /// <summary>
    /// Without any car, one request fills only the next slot; LookForTheEnd then asks again, and
    /// the second request moves that car up.
    /// </summary>
    private void GetNextVehicle(CancellationToken ct)
    {
        // The cars change places before the colours are counted, so that the old car no longer
        // claims three of its colour.
        var (old, current) = (_currentVehicle, _nextVehicle);
        (_currentVehicle, _nextVehicle) = (current, null);
        if (current != null) current.Object.SetParent(_currentVehicleSlot.Object);
        if (ColorsWithRequiredBlocks().Count > 0)
        {
            _nextVehicle = OrderVehicle(_nextVehicleSlot, GetRandomValidBlockType());
            _nextVehicle.Transform.Position -= new Vector3(Arrival, 0, 0);
            Slide(_nextVehicle.Transform, BeforeArriving, Ease.OutQuad, ct).Forget();
        }

        if (old != null) SendOff(old, ct).Forget();
        if (current != null) Follow(current, ct).Forget();
    }

    private static async Task SendOff(Vehicle vehicle, CancellationToken ct)
    {
        vehicle.DriveOff();
        await Wait.Seconds(BeforeLeaving, ct);
        await vehicle.Transform.TweenMoveX(vehicle.Transform.Position.X + Leaving, DriveSeconds).Ease(Ease.InQuad).Finished(ct);
        await vehicle.Transform.TweenScale(0, Shrinking).Finished(ct);
        vehicle.Object.Destroy();
    }

    private async Task Follow(Vehicle vehicle, CancellationToken ct)
    {
        await Slide(vehicle.Transform, BeforeFollowing, Ease.InOutQuad, ct);
        // Those in the tray are asked only now, whereas a walker who reaches the exit earlier may
        // board while the car is still sliding.
        TryFillVehicleWithTrayBlocks();
    }

    private static async Task Slide(Transform vehicle, float delay, Ease ease, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        await vehicle.TweenLocalMove(Vector3.Zero, DriveSeconds).Ease(ease).Finished(ct);
    }

    private static void LookAt(Block block, Vector3 place, float seconds)
    {
        // Almost on the spot there is no direction to turn to. The height is the block's own, so
        // that it doesn't tilt.
        if (Vector3.DistanceSquared(place, block.Transform.Position) > .001f)
            block.Transform.TweenLookAt(place with { Y = block.Transform.Position.Y }, seconds);
    }
}
