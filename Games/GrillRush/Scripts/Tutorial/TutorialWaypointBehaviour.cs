/*
 * Lets the tutorial read the id, price and place of one thing for sale through a single component.
 * OnCreated has to run before UnlockId, Cost or WaypointGuideTarget are read, since it fills the
 * two fields they rely on.
 */
namespace Quandrel.GrillRush.Tutorial;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>Ties the name of what is sold on its object to the waypoint there.</summary>
public sealed class TutorialWaypointBehaviour : Component, ITutorialWaypointBehaviour
{
    private UnlockeableItemBehaviour? _unlockBehaviour;
    private WaypointGuideTarget? _waypointTarget;

    public string UnlockId => _unlockBehaviour!.UnlockName;

    /// <summary>
    /// Reads 0 when there is no next cost.
    /// </summary>
    public int Cost => _unlockBehaviour!.NextCost.GetOrElse(0);

    public IWaypointGuideTarget WaypointGuideTarget => _waypointTarget!;

    /// <summary>
    /// A destroyed object answers zero here and null below, so its Transform isn't touched any
    /// more.
    /// </summary>
    public Vector3 Position => IsDestroyed ? Vector3.Zero : Transform.Position;

    Transform? ITutorialWaypointBehaviour.Transform => IsDestroyed ? null : Transform;

    protected override void OnCreated()
    {
        _unlockBehaviour = Object.Require<UnlockeableItemBehaviour>();
        _waypointTarget = Object.Require<WaypointGuideTarget>();
    }
}
