/*
 * Moves cars along a fixed row of places, reserving a place before the car sets off towards it so
 * that two do not head for the same one. SpawnCar sends a new car to the last place; on arrival
 * GoOn rolls it one place further, lets it wait, or reports it at the window. ServeCustomer frees
 * the window and pulls the waiting cars up. Car and IsReserved on each place are the shared record
 * of who holds it.
 */
namespace Quandrel.GrillRush.DriveThru;

using System.Numerics;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Lets cars roll from place to place up to the window, and away from it.</summary>
public sealed class DriveThruEngine : Component, IDriveThruEngine
{
    private const float StepSeconds = 1, ExitSeconds = 2;

    public required Template<CarBehaviour>[] _possibleCars;

    /// <summary>The window first, the entry last.</summary>
    public required QueuePosition[] _queuePositions;

    public required Transform _spawnPoint, _exitPoint, _parent;

    private readonly List<CarBehaviour> _cars = [];
    private ReadOnlyReactiveProperty<float>? _timeScale;

    public event CarCustomerEvent? CarReachedFrontOfLine;

    public bool IsQueueFull => _queuePositions[^1].IsReserved;

    public Option<ICarCustomer> CustomerAtFrontOfLine
    {
        get
        {
            var car = _queuePositions[0].Car;
            // A freed place keeps its Car, and a new one is set while still rolling up, so the
            // state decides: only AtCounter counts.
            return car != null && car.State == CarState.AtCounter ? new(car) : default;
        }
    }

    /// <summary>Cars keep rolling while the restaurant rests; only their coming follows its clock.</summary>
    public void RegisterTimeScale(ReadOnlyReactiveProperty<float> timeScale) => _timeScale = timeScale;

    public void SpawnCar(ICustomerData customer)
    {
        if (IsQueueFull) return;
        var car = _possibleCars[Dice.Next(_possibleCars.Length)].Create(_spawnPoint.Position, _spawnPoint.Rotation, _parent.Object);
        _cars.Add(car);
        car.Setup(customer);
        // The entry is reserved at once, so IsQueueFull is true until this car moves on.
        MoveToPosition(car, _queuePositions[^1]);
    }

    public void ServeCustomer()
    {
        var window = _queuePositions[0];
        var car = window.Car;
        if (!window.IsReserved || car == null) return;
        _cars.Remove(car);
        window.IsReserved = false;
        car.Transform.KillTweens();
        car.Transform.TweenMove(_exitPoint.Position, ExitSeconds).Ease(Ease.InQuad).OnComplete(car.Object.Destroy);
        // Front to back, so each car moves into a place already free: with 0, 1 and 3 taken, 1
        // goes to 0 and 3 to 2.
        for (int i = 1; i < _queuePositions.Length; i++)
        {
            if (!_queuePositions[i].IsReserved) continue;
            _queuePositions[i].IsReserved = false;
            MoveToPosition(_queuePositions[i].Car!, _queuePositions[i - 1]);
        }
    }

    private void MoveToPosition(CarBehaviour car, QueuePosition position)
    {
        ReservePosition(position, car);
        car.CurrentQueuePosition = position;
        // A car may be sent on while still rolling; the old tween would pull against the new.
        car.Transform.KillTweens();
        car.Transform.TweenMove(position.Transform.Position, StepSeconds).Ease(Ease.Linear).OnComplete(() => GoOn(car, position));
        car.Transform.TweenRotate(position.Transform.Rotation, StepSeconds).Ease(position.IsCorner ? Ease.InQuad : Ease.OutQuad);
    }

    private static void ReservePosition(QueuePosition position, CarBehaviour car) => (position.Car, position.IsReserved) = (car, true);

    private void GoOn(CarBehaviour car, QueuePosition position)
    {
        // A car that finds the next place taken stays put until ServeCustomer moves it on.
        int index = Array.IndexOf(_queuePositions, position);
        if (index <= 0)
        {
            CarReachedFrontOfLine?.Invoke(car);
        }
        else if (!_queuePositions[index - 1].IsReserved)
        {
            position.IsReserved = false;
            MoveToPosition(car, _queuePositions[index - 1]);
        }
    }
}
