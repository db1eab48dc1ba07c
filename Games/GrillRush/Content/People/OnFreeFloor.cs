namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Lets the guiding arrow lie in the picture where nobody stands before it, as it is drawn over everything. It never slides over a face: it goes,
/// and comes up at the next free place. Near a goal that one sees it would lie on it, and isn't needed.
/// </summary>
internal sealed class OnFreeFloor : Component
{
    private const float PerSecond = 14, Aside = .95f, Above = 2.3f, Below = -.6f, Gone = .05f;

    /// <summary>How near a goal is, how high the sign over it, and how far the arrow's tip from its middle.</summary>
    private const float Near = 4.4f, Sign = 2, Tip = .35f;

    private static readonly float[] Places = [2.9f, 2.3f, 3.5f, 1.8f, 4.2f, 1.3f];

    private float size, full, at = Places[0];

    public required WaypointGuideCompass Compass { get; init; }

    protected override void OnStarted() => size = full = Transform.LocalScale.X;

    protected override void OnLateUpdate()
    {
        bool isFree = IsFree(at);
        if (!isFree && size < Gone * full) isFree = FindPlace();
        size = size.Nearing(isFree && !IsThere() ? full : 0, PerSecond);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = new(0, 0, at);
    }

    private bool IsThere() =>
        Compass.Goal is { } goal && Vector3.Distance(Transform.Parent!.Position, goal) < Near && WayOut.IsSeen(goal)
        && WayOut.IsSeen(goal + Vector3.UnitY * Sign);

    private bool FindPlace()
    {
        foreach (float place in Places)
        {
            if (!IsFree(place)) continue;
            at = place;
            return true;
        }

        return false;
    }

    private bool IsFree(float ahead)
    {
        if (!WayOut.IsSeen(Transform.Parent!.ToWorld(new(0, 0, ahead + Tip)))) return false;
        var place = Transform.Parent.ToWorld(new(0, 0, ahead));
        var (right, deep) = GivesView.Picture;
        if (Hides(Transform.Parent.Position)) return false;
        foreach (var somebody in Bystander.Everybody)
            if (Hides(somebody.Transform.Position)) return false;
        return true;

        bool Hides(Vector3 feet)
        {
            var way = place - feet;
            return MathF.Abs(Vector3.Dot(way, right)) < Aside && Vector3.Dot(way, deep) is > Below and < Above;
        }
    }
}
