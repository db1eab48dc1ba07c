/*
 * Runs one employee as an endless loop that starts with Setup and ends when the component is
 * destroyed. Each round picks a provider, walks to it, collects, and delivers before the next
 * search begins, so an employee does one job at a time. What is carried is read from CarriedItems
 * and CarriedItemType, which providers and sinks are expected to change when they are called with
 * this worker. Every walk goes through MoveTo, which is bounded in scaled time.
 */
namespace Quandrel.GrillRush.Workers;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using R3;

/// <summary>
/// One of the staff: looks for something to carry, brings it where it is wanted, and looks again. Boxes come first, then trash, then burgers.
/// Doors know employees by this.
/// </summary>
public sealed partial class WorkerBehaviour : Component, IWorker
{
    private const string ANIM_BOOL_IS_MOVING = "isMoving";
    private const int SearchingPriority = 50, FetchingPriority = 10, WorthTheWay = 3;
    private const float BoxesReach = 0.3f, PilesReach = 1.2f, BoxSinkReach = 1.5f, TrashSinkReach = 1.3f, BurgerSinkReach = 1, LongestWalk = 20,
        LongestRest = 10;
    private const float StraightSpeed = 2, StraightTurn = 300, Tolerance = 0.1f, Breath = 1;

    /// <summary>So often a full place is asked again before what nobody wants is thrown away.</summary>
    private const int Attempts = 4;

    public required Animator _animator;
    public required WalkAgent _agent;

    private WorkerEngine _engine = null!;
    private int _index;
    private ReadOnlyReactiveProperty<float> _timescale = null!;

    /// <summary>
    /// Set while walking to a provider and collecting from it, null otherwise, delivery included.
    /// </summary>
    public ItemProvider? TargetProvider { get; private set; }

    /// <summary>
    /// Call once, before anything else uses the engine or time scale: it also starts the main loop,
    /// and a second call would start another.
    /// </summary>
    public void Setup(WorkerEngine engine, int index, ReadOnlyReactiveProperty<float> timeScale, Observable<float> speed)
    {
        (_engine, _index, _timescale) = (engine, index, timeScale);
        speed.Subscribe(value => _agent.Speed = value).RegisterTo(DestroyToken);
        MainLoop(DestroyToken).Forget();
    }

    private async Task MainLoop(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            // At time scale 0 no new job is begun; the loop just idles from frame to frame.
            if (_timescale.CurrentValue > 0)
            {
                if (CarriedItems >= 1) await DeliverItems(ct);
                // Priority returns to the searching value only here, so the one set in FetchItems
                // lasts through the delivery. Index 2 gives 52 while searching and 12 on a job.
                _agent.Priority = _index + SearchingPriority;
                if (!await CheckAndFetchBurgerBoxes(ct) && !await CheckAndFetchTrashes(ct)) await CheckAndFetchGrillBurgers(ct);
            }

            await Wait.NextFrame(ct);
        }
    }

    private async Task<bool> CheckAndFetchBurgerBoxes(CancellationToken ct)
    {
        var pile = _engine.BurgerBoxPile;
        if (pile == null || pile.Amount < 1 || !_engine.IsWanted(CarryableItemType.BurgerBox) || !_engine.NoWorkerHasProvider(pile)) return false;
        await FetchItems(pile, _engine.BurgerBoxPickupPoint.Position, BoxesReach, ct);
        return true;
    }

    private Task<bool> CheckAndFetchTrashes(CancellationToken ct) => CheckAndFetch(_engine.TrashPiles, 1, ct);

    private async Task CheckAndFetchGrillBurgers(CancellationToken ct)
    {
        // WorthTheWay makes a grill with 2 burgers be passed over, while trash is fetched from 1
        // piece on.
        if (_engine.IsWanted(CarryableItemType.Burger)) await CheckAndFetch(_engine.Grills, WorthTheWay, ct);
    }

    private async Task<bool> CheckAndFetch(List<ItemProvider> piles, int least, CancellationToken ct)
    {
        foreach (var pile in piles)
        {
            // The first pile in list order that qualifies is taken, not the nearest one.
            if (pile == null || pile.Amount < least || !_engine.NoWorkerHasProvider(pile)) continue;
            await FetchItems(pile, pile.Transform.Position, PilesReach, ct);
            return true;
        }

        return false;
    }

    private async Task FetchItems(ItemProvider provider, Vector3 place, float near, CancellationToken ct)
    {
        TargetProvider = provider;
        try
        {
            _agent.Priority = _index + FetchingPriority;
            await MoveTo(place, near, ct);
            provider.CollectItems(this);
            await Wait.Seconds(Breath, ct);
        }
        finally { TargetProvider = null; }

        await DeliverItems(ct);
    }

    /// <summary>Goes on until the hands are empty: to another place if the first is full, and to the trash can if there is none.</summary>
    private async Task DeliverItems(CancellationToken ct)
    {
        for (int attempt = 0; CarriedItems > 0; attempt++)
        {
            // The sink is chosen anew each round. Rounds 0 to 3 use the usual one; from attempt 4
            // on the trash sink is used. Rounds without a sink or with a partial delivery count
            // too.
            var (sink, near) = FindSink(attempt >= Attempts);
            if (sink != null)
            {
                await MoveTo(sink.Transform.Position, near, ct);
                sink.DepositItemsFromWorker(this);
                await UntilNothingLeavesTheHands(ct);
            }

            await Wait.Seconds(Breath, ct);
        }
    }

    private async Task UntilNothingLeavesTheHands(CancellationToken ct)
    {
        int before = CarriedItems;
        for (float idle = 0; CarriedItems > 0 && idle < Breath; idle += Clock.Delta)
        {
            await Wait.NextFrame(ct);
            // Each item that leaves restarts the patience of one second, so a slow sink is waited
            // for and a full one is given up.
            if (CarriedItems < before) (before, idle) = (CarriedItems, 0);
        }
    }

    /// <summary>
    /// The order of the arms matters: the unwanted case stands before boxes and burgers and so
    /// overrides their own sinks.
    /// </summary>
    private (ItemSink? Sink, float Near) FindSink(bool isUnwanted) => CarriedItemType switch
    {
        CarryableItemType.Trash => (_engine.TrashSink, TrashSinkReach),
        _ when isUnwanted => (_engine.TrashSink, TrashSinkReach),
        CarryableItemType.BurgerBox => (_engine.BurgerBoxSink, BoxSinkReach),
        CarryableItemType.Burger => (_engine.GetBestBurgerSink(), BurgerSinkReach),
        _ => (null, 0),
    };

    /// <summary>Walks there; whoever does not arrive in time goes the rest in a straight line.</summary>
    private async Task MoveTo(Vector3 place, float near, CancellationToken ct)
    {
        _animator.Transform.LocalPosition = Vector3.Zero;
        _animator.Transform.LocalRotation = Quaternion.Identity;
        _agent.Destination = place;
        _animator.Set(ANIM_BOOL_IS_MOVING, true);
        // Both limits shrink with scaled time, so a pause does not use them up. The method returns
        // even if the place was not reached, and callers carry on regardless.
        for (float timeout = LongestWalk; Distance() > near && timeout > 0; await Wait.NextFrame(ct))
            timeout -= Clock.Delta * _timescale.CurrentValue;
        // The agent loses its destination before the position is written directly in the straight
        // walk.
        _agent.Destination = null;
        // The extra tolerance keeps someone who stopped just outside the reach from being moved
        // again.
        for (float timeout = LongestRest; Distance() > near + Tolerance && timeout > 0; await Wait.NextFrame(ct))
        {
            float time = Clock.Delta * _timescale.CurrentValue;
            timeout -= time;
            GoStraight(place, time);
        }

        _animator.Set(ANIM_BOOL_IS_MOVING, false);

        float Distance() => Vector3.Distance(Transform.Position, place);
    }

    private void GoStraight(Vector3 place, float time)
    {
        var way = place - Transform.Position;
        // Capped at the remaining distance so that the place is not overshot. A zero step returns
        // early, since normalizing a zero vector gives no usable direction.
        float step = MathF.Min(StraightSpeed * time, way.Length());
        if (step <= 0) return;
        Transform.Position += Vector3.Normalize(way) * step;
        var goal = Angles3.Look(way with { Y = 0 });
        // Angle between the rotations in degrees. Abs treats a quaternion and its negative as the
        // same rotation, and the clamp keeps rounding errors out of Acos.
        float angle = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(Transform.Rotation, goal)), 0, 1)) * (180 / MathF.PI);
        // Turns at most 300 degrees per second: with 90 degrees left and 0.02 seconds, the
        // fraction is 6/90. Tiny angles snap, avoiding division by almost zero.
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, goal, angle < 0.01f ? 1 : MathF.Min(StraightTurn * time / angle, 1));
    }
}
