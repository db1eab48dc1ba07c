namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Tells the player what to do now, where every game tells it: in one line at the foot of the picture, in one colour. Of several that are due
/// the first one stays until it is done, and while a lesson speaks, none does. May stand among the roots of a scene or on a canvas.
/// </summary>
public sealed class HintLine : Component
{
    private const float Size = 64, Popping = .25f;

    /// <summary>Clear of what tells how far it is until a game is the player's own.</summary>
    private const float FromBottom = MilestoneBarContent.Foot + 44;

    private float shown;

    /// <summary>What is to be said at this moment; empty for nothing.</summary>
    public required Func<string> Text { get; init; }

    private CanvasGroup Face { get; init; } = null!;
    private Label Words { get; init; } = null!;

    private static Turns<HintLine> Queue => World.Current.Get<Turns<HintLine>>();

    /// <param name="text">What is to be said at this moment; empty for nothing.</param>
    public static SceneObject While(Func<string> text)
    {
        Label words = new("", Theme.Floating(Size, Theme.Treat));
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        return new SceneObject("Hint", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
            new SceneObject("Line", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, FromBottom, 1000, 104))
            {
                face, new HintLine { Text = text, Face = face, Words = words }, new SceneObject("Hint Text", RectTransform.Fill()) { words },
            },
        }.HiddenInTheDark();
    }

    /// <summary>For one thing that the player has to learn: once done, it is never said again.</summary>
    /// <param name="taps">Shows a finger that taps, too.</param>
    public static SceneObject Until(Func<bool> isDone, string text, bool taps = false)
    {
        bool wasDone = false;
        var hint = While(() => (wasDone |= isDone()) ? "" : text);
        if (taps)
            hint.Add(new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, -330, 330, 200, 200))
            {
                new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(), new UntilDone { IsDone = isDone },
            });
        return hint;
    }

    /// <summary>On another canvas it covers that one, whatever the shape of the view: its foot is the foot of the picture.</summary>
    protected override void OnCreated()
    {
        if (Object.Parent!.Transform is not RectTransform { Parent: RectTransform } own) return;
        (own.AnchorMin, own.AnchorMax, own.SizeDelta, own.AnchoredPosition) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
    }

    protected override void OnDisabled() => Queue.Leave(this);

    protected override void OnUpdate()
    {
        string due = World.Current.Get<Cover>().IsThere || World.Current.Get<Interlude>().IsOn ? "" : Text();
        bool isSaid = due.Length > 0 && Queue.Wait(this);
        if (isSaid && due != Words.Text) (Words.Text, shown) = (due, 0);
        shown = shown.Blinking(isSaid);
        Face.Alpha = shown > 0 ? 1 : 0;
        if (due.Length == 0 && shown == 0) Queue.Leave(this);      // until it has faded, the next one would lie on it
        Transform.LocalScale = new(1 - Popping * (1 - shown) * (1 - shown));
    }
}
