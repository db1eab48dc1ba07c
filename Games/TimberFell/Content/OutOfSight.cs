/*
 * Scales its object down to nothing while any active waypoint target is in the picture, and back
 * up when none is. The targets are gathered once at the start, so one added later is not noticed.
 * IsSeen keeps no state and can be asked from elsewhere.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>Shows the way only as long as the place is not in the picture.</summary>
internal sealed class OutOfSight : Component
{
    private const float PerSecond = 12, Beside = .08f, Below = .1f, Above = .7f;

    private readonly List<WaypointGuideTarget> targets = [];
    private float size, shown = 1;

    protected override void OnStarted()
    {
        // The scale set beforehand counts as full size.
        size = Transform.LocalScale.X;
        targets.AddRange(Scenes.FindAll<WaypointGuideTarget>());
    }

    protected override void OnUpdate()
    {
        shown = shown.Nearing(targets.Exists(IsSeen) ? 0 : 1, PerSecond);
        Transform.LocalScale = new(shown * size);
    }

    public static bool IsSeen(WaypointGuideTarget target)
    {
        var camera = OutputCamera.Main;
        if (camera == null || target == null || !target.Object.IsActive || !target.IsActive.CurrentValue) return false;
        var place = WaypointGuideCompassUITarget.Seen(camera, target.Position);
        // Across, the picture is widened by GameView.Beside at both ends, so X of -GameView.Beside
        // gives 0.
        float x = (place.X + GameView.Beside) / (GameView.Width + 2 * GameView.Beside), y = place.Y / GameView.Height;
        return x is > Beside and < 1 - Beside && y is > Below and < Above;
    }
}
