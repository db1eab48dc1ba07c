/*
 * Makes the two pieces of screen that follow a tapped item: the bubble that describes it and the
 * keys that turn it. Each hangs on a small root with a StickTo, and its contents are placed
 * relative to that root. The methods only build and wire; the InfoBubble and RotateButtons they
 * hand out hold the labels, boxes and groups to work on, and HomeScreens passes both to the
 * UIManager.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>What is shown of the item that was tapped.</summary>
internal static class ItemScreens
{
    private const float Width = 420, Above = 252, FromEdge = 240, NearSide = 150, FarSide = 190, TurnSize = 108, Beneath = -150, BesideKeys = 190;

    public static SceneObject Bubble(out InfoBubble info)
    {
        var title = new Label("", Theme.Plain(44));
        var description = new Label("", Theme.Soft(30) with { Wrap = true });
        var from = new Label("", Theme.Plain(38, TextAlign.Left));
        var use = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 230, 92), "Try it", Theme.Treat, size: 42).Clicking();
        var go = Widgets.IconKey(RectTransform.At(Anchor.Right, -6, 0, 110, 110), "Play", Theme.Go).Clicking();
        // The text leaves 130 free on the right for the play key, which is 110 wide and stands 6
        // from the edge.
        var game = new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 0, Width - 60, 120))
        {
            Looks.Well(30), new SceneObject("From", RectTransform.Fill(28, 10, 130, 10)) { from }, go,
        };
        var move = new SceneObject("Move", RectTransform.At(Anchor.Centre, 0, 0, Width - 60, 44))
        {
            Widgets.Text(RectTransform.Fill(), "Drag to move it", Theme.Soft(28)),
        };
        var stick = new StickTo { KeptFromEdge = FromEdge };
        var face = new BubbleFace { CatchesTouches = true };
        info = new()
        {
            titleText = title, descriptionText = description, gameText = from, movePromptBox = move, gameBox = game, parent = stick,
            _interactButtonSceneObject = use, _interactButton = use.Require<Button>(),
        };
        go.Require<Button>().Clicked += info.GoToGameButton;
        // With its pivot at the lower edge, the bubble stays 252 above the root and grows upwards
        // when Column fits its height to the rows.
        return new SceneObject("About", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10))
        {
            stick,
            new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, Above, Width, 200))
            {
                info, face, new BelowPurse { Above = Above }, new BesideOwner { Face = face },
                new Column { FitHeight = true, Padding = new(24, 18), Spacing = 4, Align = Anchor.Top },
                new SceneObject("Title", RectTransform.At(Anchor.Centre, 0, 0, Width - 60, 54)) { title },
                new SceneObject("Text", RectTransform.At(Anchor.Centre, 0, 0, Width - 60, 76)) { description },
                use, game, move,
            },
        };
    }

    public static SceneObject Turning(out RotateButtons turns)
    {
        CanvasGroup near = new(), far = new();
        var buttons = turns = new() { buttonsNear = near, buttonsFar = far };
        // KeptFromEdge is 190 + 54 + 190 = 434: out to the far key, half its size, then room for
        // the keys at the side of the screen.
        return new SceneObject("Turning", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10), active: false)
        {
            turns, new StickTo { Offset = new(0, .4f, 0), KeptFromEdge = FarSide + TurnSize / 2 + BesideKeys }, Pair("Near", near, NearSide, buttons),
            Pair("Far", far, FarSide, buttons),
        };
    }

    /// <summary>
    /// Both pairs share one middle and the same handlers and differ in their distance from it; each
    /// has its own CanvasGroup, so that RotateButtons can treat them apart.
    /// </summary>
    private static SceneObject Pair(string name, CanvasGroup group, float side, RotateButtons buttons) =>
        new(name, RectTransform.At(Anchor.Centre, 0, 0, 10, 10))
    {
        group, Turn("Turn Left", -side, buttons.ButtonRotateLeft), Turn("Turn Right", side, buttons.ButtonRotateRight),
    };

    private static SceneObject Turn(string name, float x, Action turned)
    {
        var key = Widgets.IconKey(RectTransform.At(Anchor.Centre, x, Beneath, TurnSize, TurnSize), "Turn", Theme.Way, turned).Clicking();
        key.Name = name;
        // One icon serves both ways: left of the middle, a negative x scale mirrors it. This
        // relies on the key having a child named Icon.
        if (x < 0) key.Find("Icon")!.Transform.LocalScale = new(-1, 1, 1);
        return key;
    }
}
