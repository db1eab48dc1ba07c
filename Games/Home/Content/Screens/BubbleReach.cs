namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Keeps a bubble whole in the picture, clear of the keys at the sides and of the bar above, wherever that is what it tells of: it may hold the
/// only key that the player can press.
/// </summary>
internal sealed class BubbleReach : Component
{
    /// <summary>What the display over the home takes of the view, with the bubble's own closing key.</summary>
    private const float Sides = 214, Top = 196, Bottom = 150;

    /// <summary>How near to a corner its tail may be.</summary>
    private const float TailInset = 66;

    private Vector2 rest, highlightRest;

    /// <summary>Hangs over the place in the world.</summary>
    public required RectTransform Place { get; init; }
    public required BubbleFace Face { get; init; }

    /// <summary>Stands beside the bubble and goes with it.</summary>
    public required RectTransform Highlight { get; init; }

    private RectTransform Bubble => (RectTransform)Transform;

    protected override void OnCreated() => (rest, highlightRest) = (Bubble.AnchoredPosition, Highlight.AnchoredPosition);

    protected override void OnLateUpdate()
    {
        var (view, place) = (GameView.Size / GameView.ScaleFactor, new Vector2(Place.Position.X, Place.Position.Y) / GameView.ScaleFactor);
        float half = Bubble.Width / 2, most = half - TailInset, room = MathF.Max(0, view.X / 2 - Sides - half);
        float aside = Math.Clamp(place.X, view.X / 2 - room, view.X / 2 + room) - place.X, foot = place.Y + rest.Y;
        var way = new Vector2(aside, Math.Clamp(foot, Bottom, view.Y - Top - Bubble.Height) - foot);
        (Bubble.AnchoredPosition, Highlight.AnchoredPosition) = (rest + way, highlightRest + way);
        Face.Tail = Math.Clamp(-aside, -most, most) / Bubble.Width;
    }
}
