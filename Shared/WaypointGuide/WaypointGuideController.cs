/*
 * Turns the IsActive state of registered targets into membership of one shared list. AddWaypoint
 * subscribes to a target and keeps the subscription under it as key; the callback then appends or
 * removes the target as its state changes. A compass receives that same live collection, so it can
 * follow later changes by itself.
 */
namespace Quandrel.Shared.WaypointGuide;

using Quandrel.Runtime;
using R3;

/// <summary>Keeps the active targets in the order in which they became active: the first one has waited longest.</summary>
public sealed class WaypointGuideController : IWaypointGuideController, IDisposable
{
    private readonly Dictionary<IWaypointGuideTarget, IDisposable> _targets = [];
    private readonly ReactiveCollection<IWaypointGuideTarget> _activeTargets = [];

    public void SetupWaypointCompass(IWaypointGuideCompass compass) => compass.SetActiveTargets(_activeTargets);

    public void AddWaypoint(IWaypointGuideTarget target)
    {
        if (_targets.ContainsKey(target))
        {
            Log.Warning("Target had already been added to dictionary");
            return;
        }

        // Subscribing delivers the current value at once, so a target that is already active
        // enters the list within this call.
        _targets.Add(target, target.IsActive.Subscribe(isActive =>
        {
            if (isActive) _activeTargets.Add(target);
            else _activeTargets.Remove(target);
        }));
    }

    public void RemoveWaypoint(IWaypointGuideTarget target)
    {
        if (!_targets.Remove(target, out var subscription)) return;
        // Ended before the target leaves the list, so that no later change of IsActive can put it
        // back.
        subscription.Dispose();
        _activeTargets.Remove(target);
    }

    public void Dispose()
    {
        foreach (var subscription in _targets.Values) subscription.Dispose();
        _targets.Clear();
    }
}
