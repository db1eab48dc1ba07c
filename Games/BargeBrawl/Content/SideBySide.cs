namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Keeps the markers at the edge of the picture apart, whatever they point at: each moves along its edge, towards the middle, until it has
/// room beside those that matter more. Where an edge is full, it stays where it is.
/// </summary>
public sealed class SideBySide : Component
{
    /// <summary>A marker with its distance below takes so much room.</summary>
    private static readonly Vector2 Room = new(84, 100);

    private const float Pace = 9, Shown = .5f, AtEdge = 2, Close = 1;

    /// <summary>Markers of a lower rank keep their places.</summary>
    public required int Rank { get; init; }

    /// <summary>The corners between which markers stand.</summary>
    public required RectTransform Lowest { get; init; }

    /// <inheritdoc cref="Lowest"/>
    public required RectTransform Highest { get; init; }

    private static List<Taken> All => World.Current.Get<TakenPlaces>().All;

    protected override void OnUpdate()
    {
        All.RemoveAll(place => place.By == this);
        foreach (var marker in Object.Children)
            if (marker.Get<WaypointGuideCompassUITarget>() is { } target && marker.Transform.LocalScale.X > Shown && target._fadeGroup.Alpha > Shown)
                Place(marker);
    }

    protected override void OnDestroyed() => All.RemoveAll(place => place.By == this);

    private void Place(SceneObject marker)
    {
        var look = marker.Children[0];
        var at = Flat(marker.Transform);
        var shift = Free(at) - at;
        var rect = (RectTransform)look.Transform;
        All.Add(new(this, at + shift));
        rect.AnchoredPosition = rect.AnchoredPosition.Nearing(shift, Pace);
    }

    private Vector2 Free(Vector2 wanted)
    {
        var at = wanted;
        Vector2 low = Flat(Lowest), high = Flat(Highest), middle = (low + high) / 2;
        bool isAtSide = at.X - low.X < AtEdge || high.X - at.X < AtEdge;
        var step = isAtSide ? new Vector2(0, at.Y < middle.Y ? 1 : -1) : new(at.X < middle.X ? 1 : -1, 0);
        for (int i = 0; i < All.Count; i++)
        {
            var (by, other) = All[i];
            if (by.Rank > Rank || MathF.Abs(at.X - other.X) >= Room.X - Close || MathF.Abs(at.Y - other.Y) >= Room.Y - Close) continue;
            at = isAtSide ? at with { Y = other.Y + step.Y * Room.Y } : at with { X = other.X + step.X * Room.X };
            if (at.X < low.X - AtEdge || at.X > high.X + AtEdge || at.Y < low.Y - AtEdge || at.Y > high.Y + AtEdge) return wanted;
            i = -1;     // there may be somebody else
        }

        return at;
    }

    private static Vector2 Flat(Transform transform) => new(transform.LocalPosition.X, transform.LocalPosition.Y);

    private readonly record struct Taken(SideBySide By, Vector2 At);

    private sealed class TakenPlaces
    {
        public List<Taken> All { get; } = [];
    }
}
