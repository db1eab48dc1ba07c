namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

// Which piece it aims at. A piece that one cannon has claimed is left to it, but for those that have nothing of their own in range.
public sealed partial class Cannon
{
    /// <summary>Of the way to its target, so much it turns in each frame.</summary>
    private const float TURN_SHARE = 0.1f;

    private readonly record struct CurrentTarget(ICannonTargetable Target, bool IsInReach);

    /// <summary>Pieces of other rafts in its range, in the order in which they came.</summary>
    private readonly List<ICannonTargetable> _potentialTargets = [];

    private Option<CurrentTarget> _currentTarget;

    /// <summary>Absent also while it aims at what only another cannon of its raft can see.</summary>
    public Option<ICannonTargetable> CurrentTargetInReach
    {
        get
        {
            foreach (var (target, isInReach) in _currentTarget)
                if (isInReach && !target.IsDestroyed) return target.ToOption();
            return default;
        }
    }

    public Option<Vector3> CurrentTargetVector
    {
        get
        {
            foreach (var (target, _) in _currentTarget)
                if (!target.IsDestroyed) return new(target.Position - Transform.Position);
            return default;
        }
    }

    private ICannonTargetable? Target
    {
        get
        {
            foreach (var (target, _) in _currentTarget) return target;
            return null;
        }
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<ICannonTargetable>() is not { } target || _raft.Is(target.Raft) || _potentialTargets.Contains(target)) return;
        _potentialTargets.Add(target);
        Retarget();
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Get<ICannonTargetable>() is not { } target) return;
        _potentialTargets.Remove(target);
        if (_currentTarget.Exists(current => ReferenceEquals(current.Target, target))) Retarget();
    }

    public void CheckForSecondaryTarget()
    {
        if (!_currentTarget.HasValue) Retarget();
    }

    private void Retarget()
    {
        ClearCurrentTarget();
        _potentialTargets.RemoveAll(static target => target.IsDestroyed);
        var chosen = FindNearest(_potentialTargets.Where(IsFree));
        bool isInReach = chosen.HasValue;
        if (!isInReach)
            foreach (var raft in _raft) chosen = FindNearest(raft.CurrentPrimaryTargetsOfAllCannons);
        foreach (var target in chosen)
        {
            _currentTarget = new(new(target, isInReach));
            target.SetTargeted();
            if (!isInReach) return;
            foreach (var raft in _raft) raft.NotifyCannonsToCheckForSecondaryTarget();
        }
    }

    private bool IsFree(ICannonTargetable target) => !target.HasBeenTargeted && CanTargetRaft(_raft, target.Raft.ToOption());

    private Option<ICannonTargetable> FindNearest(IEnumerable<ICannonTargetable> targets)
    {
        var place = Transform.Position;
        return targets.MinBy(target => Vector3.DistanceSquared(target.Position, place)).ToOption();
    }

    private void ValidateCurrentTarget()
    {
        if (_currentTarget.Exists(static current => current.Target.IsDestroyed || !current.Target.HasBeenTargeted)) ClearCurrentTarget();
    }

    private void ClearCurrentTarget()
    {
        foreach (var (target, _) in _currentTarget) target.UnsetTargeted();
        _currentTarget = default;
    }

    private void Aim()
    {
        foreach (var (target, _) in _currentTarget)
        {
            var wanted = Angles3.Look(target.Position - Transform.Position);
            _rotatingContainer.Rotation = Quaternion.Lerp(_rotatingContainer.Rotation, wanted, TURN_SHARE);
        }
    }
}
