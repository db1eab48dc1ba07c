namespace Quandrel.Shared.WaypointGuide;

/// <summary>Knows the places that the player may be guided to, and tells the compasses which of them are active.</summary>
public interface IWaypointGuideController
{
    void SetupWaypointCompass(IWaypointGuideCompass compass);

    /// <summary>From now on the target is shown whenever it is active.</summary>
    void AddWaypoint(IWaypointGuideTarget target);

    void RemoveWaypoint(IWaypointGuideTarget target);
}
