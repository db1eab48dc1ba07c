/*
 * Turns large food to glass while it hides the eater from the camera. About ten times a second
 * Look marks in faded which parts cross the line between them; in each frame OnLateUpdate moves
 * their opacity toward glass or back to 1, and drops a part once it is clear again.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;

/// <summary>Belongs on the eater: what is larger than he and stands between him and us becomes glass for as long.</summary>
internal sealed class Uncovered : Component
{
    private const float Every = .1f, Glass = .3f, PerSecond = 9, Large = .8f, Middle = .5f;

    private readonly List<MeshRenderer> parts = [];
    /// <summary>
    /// True for a part that hides him now, false for one on its way back to solid.
    /// </summary>
    private readonly Dictionary<MeshRenderer, bool> faded = [];
    private readonly List<MeshRenderer> clear = [];
    private float next;

    public required MunchSwellLevelEngine Level { get; init; }

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next) Look();
        // Keeps the fade equal at any frame rate: a tenth of a second covers 1 - e^-.9, about 59
        // percent of what is left, in however many frames.
        float pace = 1 - MathF.Exp(-PerSecond * Clock.Delta);
        foreach (var (part, hides) in faded)
        {
            part.Opacity = float.Lerp(part.Opacity, hides ? Glass : 1, pace);
            if (!hides && part.Opacity > .99f) clear.Add(part);
        }

        // Sets the full 1, which the easing above only approaches.
        foreach (var part in clear)
        {
            part.Opacity = 1;
            faded.Remove(part);
        }

        clear.Clear();
    }

    private void Look()
    {
        next = Clock.Time + Every;
        // Those still in the way are set to true again below. Only existing keys are written here;
        // adding one inside this loop would throw.
        foreach (var part in faded.Keys) faded[part] = false;
        float size = Transform.LocalScale.X;
        Vector3 from = Transform.Position + new Vector3(0, size * Middle, 0), way = Stage.Current.Camera.Position - from;
        foreach (var thing in Level.Food)
        {
            // What he can eat stays solid. At a scale of 5, things count from size 4 on.
            if (thing == null || thing.DestroyedByPlayer || thing.IsEdible || thing.Size < size * Large) continue;
            parts.Clear();
            thing.Object.GetAllInChildren(parts);
            foreach (var part in parts)
                if (Crosses(part.Bounds, from, way)) faded[part] = true;
        }
    }

    private static bool Crosses(in Bounds box, Vector3 from, Vector3 way)
    {
        // Since way is not normalised, 0 is the eater and 1 the camera. Each axis gives the span
        // in which the line is between the box's faces; it crosses when the latest entry comes
        // before the earliest exit, within 0 to 1.
        Vector3 a = (box.Min - from) / way, b = (box.Max - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        return MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) < MathF.Min(1, MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
    }
}
