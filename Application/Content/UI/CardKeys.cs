namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets the arrow keys wander over the cards of a list, or over all keys below it; a hand shows where they are. Enter or Space choose that card, or
/// the first one.
/// </summary>
public sealed class CardKeys : Component
{
    private const float HandSize = 150, SideWeight = 2.5f, Bob = 12, BobsPerSecond = 1.6f;

    private readonly List<Button> cards = [];
    private RectTransform? hand;

    /// <summary>Where the arrow keys have come to.</summary>
    public Button? Chosen { get; private set; }

    /// <summary>Shows the chosen card; none where all of them are seen.</summary>
    public ScrollView? List { get; init; }

    private SceneObject Cards => List == null ? Object : List.Content.Object;

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.Enter) || Input.IsPressed(Key.Space))
        {
            var card = Chosen != null ? Chosen : Cards.GetInChildren<Button>();
            if (card != null && card.CanInteract && Input.Reaches(card.Object, card.Rect.ScreenRect.Centre)) card.Click();
            return;
        }

        var way = new Vector2(
            (Input.IsPressed(Key.Right) || Input.IsPressed(Key.D) ? 1 : 0) - (Input.IsPressed(Key.Left) || Input.IsPressed(Key.A) ? 1 : 0),
            (Input.IsPressed(Key.Up) || Input.IsPressed(Key.W) ? 1 : 0) - (Input.IsPressed(Key.Down) || Input.IsPressed(Key.S) ? 1 : 0));
        if (way != Vector2.Zero) Go(way);
        else if (Input.Pointer.IsHeld) Choose(null);
    }

    protected override void OnLateUpdate()
    {
        if (hand == null || Chosen == null) return;
        var card = Chosen.Rect.ScreenRect;
        float bob = MathF.Abs(MathF.Sin(Clock.RealTime * MathF.PI * BobsPerSecond)) * Bob;
        hand.Position = new(card.Right - (HandSize * 0.4f - bob) * GameView.ScaleFactor, card.Y + (HandSize * 0.3f - bob) * GameView.ScaleFactor, 0);
    }

    /// <summary>To the nearest card that way; straight ahead counts more than aside.</summary>
    private void Go(Vector2 way)
    {
        cards.Clear();
        Cards.GetAllInChildren(cards);
        if (cards.Count == 0) return;
        if (Chosen == null)
        {
            Choose(cards[0]);
            return;
        }

        var from = Chosen.Rect.ScreenRect.Centre;
        Button? best = null;
        float nearest = float.MaxValue;
        foreach (var card in cards)
        {
            var to = card.Rect.ScreenRect.Centre - from;
            float ahead = Vector2.Dot(to, way), aside = MathF.Abs(to.X * way.Y - to.Y * way.X), distance = ahead + aside * SideWeight;
            if (ahead < 1 || distance >= nearest) continue;
            (best, nearest) = (card, distance);
        }

        if (best != null) Choose(best);
    }

    private void Choose(Button? card)
    {
        Chosen = card;
        if (hand == null)
        {
            if (card == null) return;
            hand = RectTransform.At(Anchor.Centre, 0, 0, HandSize, HandSize);
            Object.Add(new SceneObject("Hand", hand) { new Image { Sprite = "Hand", Shadow = 0.35f } });
        }

        hand.Object.SetActive(card != null);
        if (card != null && List != null) List.ScrollTo(card.Rect);
    }
}
