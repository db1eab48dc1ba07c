namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Keeps a bubble whole in the picture, clear of the keys at the sides, of the bar above and of the player, wherever that is what it tells of: it
/// may hold the only key that he can press.
/// </summary>
internal sealed class BubbleReach : Component
{
    /// <summary>What the display over the home takes of the view, with the bubble's own closing key.</summary>
    private const float Sides = 214, Top = 196, Bottom = 150;

    /// <summary>How near to a corner its tail may be.</summary>
    private const float TailInset = 66;

    /// <summary>What the player takes of the view: half his width, and how high over his feet his hat ends, in the scene.</summary>
    private const float Shoulders = 60, Hat = 1.9f, PerSecond = 9;

    private Vector2 rest, highlightRest;
    private PlayerCharacterVisuals? player;
    private float lift;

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
        float wanted = Math.Clamp(foot, Bottom, view.Y - Top - Bubble.Height);
        lift = lift.Nearing(PastPlayer(place.X + aside, wanted) - wanted, PerSecond);
        var way = new Vector2(aside, MathF.Min(wanted + lift, view.Y - Top - Bubble.Height) - foot);
        (Bubble.AnchoredPosition, Highlight.AnchoredPosition) = (rest + way, highlightRest + way);
        Face.Tail = Math.Clamp(-aside, -most, most) / Bubble.Width;
    }

    /// <summary>The lower edge of the bubble, over his hat if it would lie on him.</summary>
    private float PastPlayer(float middle, float foot)
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>();
        if (player == null) return foot;
        Vector3 feet = Seen(0), hat = Seen(Hat);
        bool isBeside = MathF.Abs(feet.X - middle) > Bubble.Width / 2 + Shoulders || foot > hat.Y || foot + Bubble.Height < feet.Y;
        return isBeside ? foot : hat.Y;

        Vector3 Seen(float above) => Stage.Current.CurvedScreenPoint(player.Transform.Position + new Vector3(0, above, 0)) / GameView.ScaleFactor;
    }
}
