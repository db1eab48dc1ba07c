/*
 * Mirrors a live collection of active targets as markers on the screen. Init takes the collection
 * from the handle, builds markers for what is already in it, then follows additions, removals and
 * resets until the root is destroyed. The dictionary ties a target to its marker, so that a
 * removal destroys the right object. Once set up, a marker places itself by the camera controller
 * it was given.
 */
namespace Quandrel.Shared.WaypointGuide;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Keeps one marker for each active target.</summary>
public class WaypointGuideCompassUIRoot<THandle> : UIRoot<THandle> where THandle : WaypointGuideCompassUIHandle
{
    public required Template<WaypointGuideCompassUITarget> _targetTemplate;
    public required RectTransform _targetContainer;
    public required RectTransform _targetMinLocation, _targetMaxLocation;
    public required RectTransform _fadeMinLocation, _fadeMaxLocation;

    private readonly Dictionary<IWaypointGuideTarget, WaypointGuideCompassUITarget> _targetInstances = [];

    protected override void Init()
    {
        if (!UIHandle.ActiveTargets.HasValue) Log.Warning("No active targets setup for WaypointGuideCompassUIRoot");
        // Runs once when the targets are set and not at all when they are absent, which leaves the
        // screen without markers.
        foreach (var targets in UIHandle.ActiveTargets)
        {
            // Targets that became active before the screen opened get their markers here.
            foreach (var target in targets) AddTarget(target);
            targets.ObserveAdd().Subscribe(entry => AddTarget(entry.Value)).RegisterTo(DestroyToken);
            targets.ObserveRemove().Subscribe(entry => RemoveTarget(entry.Value)).RegisterTo(DestroyToken);
            targets.ObserveReset().Subscribe(_ => RemoveAll()).RegisterTo(DestroyToken);
        }
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void AddTarget(IWaypointGuideTarget target)
    {
        // A target that is reported twice keeps its first marker; without this check Add would
        // throw on the existing key.
        if (_targetInstances.ContainsKey(target)) return;
        var marker = _targetTemplate.Create(_targetContainer.Object);
        _targetInstances.Add(target, marker);
        marker.Setup(target, _targetMinLocation, _targetMaxLocation, _fadeMinLocation, _fadeMaxLocation, UIHandle.CameraController);
    }

    private void RemoveTarget(IWaypointGuideTarget target)
    {
        if (_targetInstances.Remove(target, out var marker)) marker.Object.Destroy();
    }

    private void RemoveAll()
    {
        foreach (var marker in _targetInstances.Values) marker.Object.Destroy();
        _targetInstances.Clear();
    }
}
