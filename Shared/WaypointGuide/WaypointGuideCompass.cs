/*
 * Turns a needle towards the first active target and scales it by distance. SetActiveTargets
 * copies the collection and keeps the copy in step through its events; OnUpdate then reads the
 * goal from that copy each time. The hidden flag makes a resize start only when the state changes.
 */
namespace Quandrel.Shared.WaypointGuide;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>A needle in the world, carried by the player's character. It shrinks away near the place that it points at.</summary>
public sealed class WaypointGuideCompass : Component, IWaypointGuideCompass
{
    private const float HideSeconds = 0.4f, ShowSeconds = 1;

    public required Transform _compassNeedle;
    public float _hideDistance = 2.5f;
    public float _showDistance = 3;

    private readonly List<IWaypointGuideTarget> _targets = [];
    private bool _hidden;

    /// <summary>Where it points; none without a target.</summary>
    public Vector3? Goal => _targets.Count > 0 && !_targets[0].IsDestroyed ? _targets[0].Position : null;

    public void SetActiveTargets(IReadOnlyReactiveCollection<IWaypointGuideTarget> targets)
    {
        _targets.Clear();
        _targets.AddRange(targets);
        targets.ObserveAdd().Subscribe(entry => _targets.Add(entry.Value)).RegisterTo(DestroyToken);
        // Order is kept, so when the first target goes, the next in the list becomes the goal.
        targets.ObserveRemove().Subscribe(entry => _targets.Remove(entry.Value)).RegisterTo(DestroyToken);
        targets.ObserveReset().Subscribe(_ => _targets.Clear()).RegisterTo(DestroyToken);
    }

    protected override void OnUpdate()
    {
        var needle = _compassNeedle.Object;
        if (needle == null) return;
        var goal = Goal;
        needle.SetActive(goal.HasValue);
        if (goal is not { } place) return;

        _compassNeedle.LookAt(place);
        float distance = Vector3.Distance(_compassNeedle.Position, place);
        // The gap between the two distances stops flicker at the edge: by default it shrinks at
        // 2.4, stays as it was at 2.8 and grows back at 3.1.
        if (!_hidden && distance < _hideDistance) Resize(hidden: true, 0, HideSeconds);
        else if (_hidden && distance > _showDistance) Resize(hidden: false, 1, ShowSeconds);
    }

    private void Resize(bool hidden, float scale, float seconds)
    {
        _hidden = hidden;
        // Ends a resize still under way, which would otherwise pull the scale the other way.
        _compassNeedle.KillTweens();
        _compassNeedle.TweenScale(scale, seconds);
    }
}
