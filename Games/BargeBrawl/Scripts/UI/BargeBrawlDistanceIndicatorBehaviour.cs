namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>Writes on a marker how far away its target is from what the player looks at.</summary>
public sealed class BargeBrawlDistanceIndicatorBehaviour : Component
{
    public required Label _distanceLabel;

    protected override void OnCreated() => Object.Require<WaypointGuideCompassUITarget>().Update += OnUpdate;

    /// <summary>Where the middle of the picture meets the water.</summary>
    private static Vector3 GetViewCentreOnGround(OutputCamera camera)
    {
        var ray = camera.ViewportToRay(new(0.5f));
        return ray.Direction.Y == 0 ? ray.Origin : ray.Origin - ray.Origin.Y / ray.Direction.Y * ray.Direction;
    }

    private void OnUpdate(WaypointGuideCompassUITarget.UpdateEventData seen)
    {
        float distance = Vector3.Distance(GetViewCentreOnGround(seen.WorldCamera), seen.Target.Position);
        _distanceLabel.Text = ((int)MathF.Ceiling(distance)).ToInvariantString() + "m";
    }
}
