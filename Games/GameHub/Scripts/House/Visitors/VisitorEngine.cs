/*
 * Puts visitors into the scene and walks them to the desk, to a seat and out. _spawnedVisitors
 * ties each visitor to his figure, and _queue holds the line, with the front at index 0. The calls
 * for one visitor come in the order spawn, queue, seat, exit. Whoever reaches the front stays in
 * _queue until MoveVisitorToSeat takes him out, and that is what holds the others back. Calls
 * about coins are passed on to the currency stack.
 */
namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IVisitorEngine"/>
public sealed class VisitorEngine : Component, IVisitorEngine
{
    private const float TimeBetweenLooks = .1f;

    public required VisitorDeskBehaviour _desk;
    public required HouseBehaviour _house;
    public required Template<VisitorBehaviour> _visitorTemplate;
    public required Transform _visitorSpawnPoint, _visitorExitPoint;
    public required VisitorCurrencyBankStack _currencyStack;

    private readonly Dictionary<IVisitorState, VisitorBehaviour> _spawnedVisitors = [];
    private readonly List<IVisitorState> _queue = [];

    public ReadOnlyReactiveProperty<bool> IsPlayerInCurrencyStackRange => _currencyStack.IsPlayerInTrigger;

    public void SetupInitialCurrencyStack(int initialAmount) => _currencyStack.Setup(initialAmount);

    public void SpawnVisitorAtEntrance(IVisitorState visitor, Option<IHatConfig> hat)
    {
        var figure = _visitorTemplate.Create(_visitorSpawnPoint.Position, _visitorSpawnPoint.Rotation, Object);
        figure.SetHat(hat);
        _spawnedVisitors.Add(visitor, figure);
    }

    /// <summary>Whoever gives up leaves the line, or nobody behind him would ever be served.</summary>
    public async Task QueueUpVisitorAtDeskUntilReadyForRoomAssignment(IVisitorState visitor, CancellationToken ct)
    {
        // Without a figure he never joins the line, where he could only block it.
        if (FindFigure(visitor) is not { } figure) return;
        _queue.Add(visitor);
        bool isFirst = false;
        try
        {
            await MoveToQueuePlace(visitor, figure, ct);
            // The line may shrink at any time, so his place is looked up anew on each round and he
            // moves up accordingly.
            while (_queue[0] != visitor)
            {
                await MoveToQueuePlace(visitor, figure, ct);
                await Wait.Seconds(TimeBetweenLooks, ct);
            }

            // The front may come free during the pause, while he still stands in second place;
            // this walks him the last step.
            await MoveToQueuePlace(visitor, figure, ct);
            isFirst = true;
        }
        finally
        {
            if (!isFirst) _queue.Remove(visitor);
        }
    }

    /// <summary>
    /// Does nothing unless he is first in line and has a figure, so nobody else loses his place. He
    /// leaves the line before he walks, so that the next visitor can move up meanwhile.
    /// </summary>
    public async Task MoveVisitorToSeat(IVisitorState visitor, IVisitorSeat seat, CancellationToken ct)
    {
        if (_queue.Count == 0 || _queue[0] != visitor || FindFigure(visitor) is not { } figure) return;
        _queue.RemoveAt(0);
        await seat.MoveAndSeatVisitor(figure, ct);
    }

    public async Task MoveVisitorToExitAndDeSpawn(IVisitorState visitor, CancellationToken ct)
    {
        // Has no effect if he already left the line for a seat. His figure stays registered until
        // it has reached the exit.
        _queue.Remove(visitor);
        if (FindFigure(visitor) is not { } figure) return;
        await figure.MoveTo(_visitorExitPoint.Position, ct);
        _spawnedVisitors.Remove(visitor);
        figure.Object.Destroy();
    }

    public Option<IVisitorSeat> GetFreeSeatInRoom(IRoomState room) => _house.GetAvailableVisitorSeatInRoom(room);

    public void AddCurrencyToVisitorBank(VisitorState visitor, int amount)
    {
        if (FindFigure(visitor) is { } figure) _currencyStack.AddCurrency(figure.Transform.Position, amount);
    }

    public void CollectCurrencyFromVisitorBank(Transform player, IHapticsController hapticsController) =>
        _currencyStack.CollectCurrency(player, hapticsController);

    private Task MoveToQueuePlace(IVisitorState visitor, VisitorBehaviour figure, CancellationToken ct)
    {
        // Someone no longer in line gets -1; he stays where he is instead of walking to a spot
        // ahead of the first place.
        int place = _queue.IndexOf(visitor);
        return place < 0 ? Task.CompletedTask : figure.MoveTo(_desk.GetQueuePosition(place), ct);
    }

    /// <summary>
    /// Gives null for an unknown visitor and for a figure that compares equal to null alike, so
    /// callers need a single check.
    /// </summary>
    private VisitorBehaviour? FindFigure(IVisitorState visitor) =>
        _spawnedVisitors.TryGetValue(visitor, out var figure) && figure != null ? figure : null;
}
