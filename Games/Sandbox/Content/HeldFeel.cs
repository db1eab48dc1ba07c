/*
 * Shows a flat glass plate below the dragged item, and lets the item's model trail behind it and
 * tilt with the lag, both placed anew in each late update while something is dragged.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The block in the player's hand hovers and sways over the place where it will land.</summary>
public sealed class HeldFeel : Component
{
    private const float Thick = .14f, Hover = 1.05f, Sway = 9, Rate = 14;

    private SceneObject? ghost;
    private Vector3 seen;

    public required GridManager Grid { get; init; }

    protected override void OnStarted()
    {
        Object.Add(ghost = new SceneObject("Landing", default(Vector3), default, active: false) { SandBlocks.Glass(0x7FF0F4) });
        ghost.Transform.LocalScale = new(.97f, Thick, .97f);
    }

    protected override void OnLateUpdate()
    {
        var item = Grid.draggedItem;
        ghost!.SetActive(item != null);
        if (item == null) return;
        var place = item.Transform.Position;
        // No outline yet means newly picked up: seen starts at its place, or the model would sweep
        // over from where the last one was.
        bool isNew = item.rends[0].OutlineWidth == 0;
        if (isNew) (item.rends[0].OutlineWidth, seen) = (5, place);
        // Must come before seen moves on, since it measures the lag; the lower bound prevents
        // division by a zero frame time.
        var way = (place - seen) / MathF.Max(Clock.Delta, .001f);
        seen = Vector3.Lerp(seen, place, Clock.Share(Rate));
        ghost.Transform.Position = place - new Vector3(0, .48f, 0);
        var look = item.Object.Find("Model")!.Transform;
        look.Position = seen + new Vector3(0, Hover - .5f + MathF.Sin(Clock.Time * 4) * .07f, 0);
        // The tilt stops at 9 degrees, reached when way is 22.5.
        look.LocalAngles = new(Math.Clamp(way.Z * .4f, -Sway, Sway), 0, Math.Clamp(-way.X * .4f, -Sway, Sway));
    }
}
