/*
 * Drives one villager. Setup hands him the engine and keeps his walk agent off while the engine
 * moves him out of the house; StartCraracter then turns it on and starts Wander. Wander strolls or
 * leaps to land until the engine grants a farm, sets him to work there and ends; LeaveFarm clears
 * the farm and starts it again. OnUpdate runs beside it, keeping the walking animation in step and
 * paying a coin while _idle is set.
 */
namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody who lives in the village: strolls, pays a coin now and then, and looks for land to farm.</summary>
public sealed class HamletCraftCharacter : Component
{
    public const string MOVING = "moving", HARVESTING = "harvesting";

    private const float LandTop = .5f, FirstRest = .5f, Pause = 2, Settling = 1, Approach = 1, Turning = .2f, JumpHeight = 2, JumpSeconds = .7f;
    private const float WaterLevel = -.3f, SinkSeconds = .5f, Stands = .01f, Snap = 1;
    private const int Tries = 30;

    public required WalkAgent _agent;
    public required Animator _animator;

    /// <summary>How far a stroll leads.</summary>
    public float _range = 5;

    private Routine? _life;
    private HamletCraftEngine _engine = null!;
    private Farm? _myFarm;
    private bool _idle, _moving;
    private float _idleTime;

    private Routine Life => _life ??= new(this);

    public void Setup(HamletCraftEngine engine)
    {
        _engine = engine;
        _agent.Enabled = false;
    }

    public void StartCraracter()
    {
        _agent.Enabled = true;
        StartWandering();
    }

    public void StartWandering() => Life.Start(Wander);

    public void StartHarvestAnimation() => _animator.Set(HARVESTING, true);

    public void StopHarvestAnimation() => _animator.Set(HARVESTING, false);

    public void StayOnSpot(Vector3 spot)
    {
        // Wander has to stop first, or its next round would send him off again while the tween
        // moves him.
        Life.Stop();
        _agent.Destination = null;
        Transform.TweenMove(spot, Settling);
    }

    public void GoToRandomPoint()
    {
        // Without ground or a point found, the old destination stays.
        if (_agent.IsOnGround && RandomPoint(Transform.Position, _range, out var result)) _agent.Destination = result;
    }

    /// <summary>Some place within a distance where one can stand.</summary>
    public bool RandomPoint(Vector3 center, float range, out Vector3 result)
    {
        for (int i = 0; i < Tries; i++)
            if (_engine._navMesh.FindNearest(center + Dice.InSphere() * range, Snap, out result)) return true;
        // After thirty misses the result is the zero vector, so callers must look at the return
        // value.
        result = default;
        return false;
    }

    public void LeaveFarm()
    {
        _myFarm = null;
        StartWandering();
    }

    /// <summary>His house is gone, and so is he.</summary>
    public void RemoveCharacter()
    {
        if (_myFarm != null) _myFarm.RemoveCharacter(this);
        Object.Destroy();
    }

    protected override void OnUpdate()
    {
        // The squared speed is compared: .01 means that he counts as walking above .1 units a
        // second.
        bool moves = _agent.Enabled && _agent.Velocity.LengthSquared() > Stands;
        if (moves != _moving) _animator.Set(MOVING, _moving = moves);
        // The clock runs only while he is idle, and time gathered before a farm still counts after
        // it.
        if (!_idle || (_idleTime += Clock.Delta) < _engine.Settings.VillagerIdleRewardTime) return;
        _idleTime = 0;
        _engine.AddCoinFromIdleVillager(Transform.Position);
    }

    private async Task Wander(CancellationToken ct)
    {
        _idle = true;
        StopHarvestAnimation();
        await Wait.Seconds(FirstRest, ct);
        while (_myFarm == null)
        {
            _agent.Warp(Transform.Position);
            if (_agent.IsOnGround) LookForLand();
            else ReachLand();
            await Wait.Seconds(Pause, ct);
            // The farm is asked for where he stands now, not where he was heading; null means
            // another round.
            _myFarm = _engine.RequestFarm(Transform.Position);
        }

        // Cleared before the work begins, so that a farmer earns no idle coins.
        _idle = false;
        _agent.Destination = _myFarm.GetModelPosition();
        StartHarvestAnimation();
        _myFarm.StartHarvesting(this);
        await Wait.Seconds(Approach, ct);
        _agent.Destination = null;
        // His own height replaces that of the farm, so that he turns without tilting.
        Transform.TweenLookAt(_myFarm.Transform.Position with { Y = Transform.Position.Y }, Turning);
    }

    private void LookForLand()
    {
        var land = _engine.GetClosestFarmableBlock(Transform.Position);
        if (land == null)
        {
            GoToRandomPoint();
            return;
        }

        Log.Info($"Going to farmable block at {land.Coordinates}");
        _agent.Destination = land.Transform.Position + new Vector3(0, LandTop, 0);
    }

    /// <summary>The ground below has gone: a leap to the nearest land, or into the water to the knees.</summary>
    private void ReachLand()
    {
        var land = _engine.GetClosestWalkableBlock(Transform.Position);
        if (land == null)
        {
            Transform.TweenMoveY(WaterLevel, SinkSeconds);
            return;
        }

        var shore = land.Transform.Position + new Vector3(0, LandTop, 0);
        // The jump moves only the transform, so the agent is set down on the shore afterwards. At
        // .7 seconds it is over before the two-second pause in Wander ends.
        Transform.TweenJump(shore, JumpHeight, JumpSeconds).OnComplete(() => _agent.Warp(shore));
    }
}
