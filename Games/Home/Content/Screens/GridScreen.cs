/*
 * Builds the layer over the home that takes touches and shows the carrying ring, the refusal tags
 * and the bubble of a tapped thing. Build wires one scroll view, the two touch handlers and the
 * ring into GridUIRoot, then hangs the same instances in the tree. BuilderKeys and EdgeGlide are
 * added last, because they work on that view and ring too. Bubble makes the card with its keys and
 * returns the behaviour through its out parameter, for the root and BuilderKeys to share.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>The glass over the home: nothing to see but a ring under the finger, and the bubble over a tapped thing.</summary>
public static class GridScreen
{
    private const float Ring = 190, RingWidth = 16, BubbleWidth = 620, BubbleHeight = 300, Turn = 116;

    public static SceneObject Build()
    {
        var pointer = new GridUIPointerHandler();
        var drag = new GridUIDragHandler();
        var content = RectTransform.Fill();
        var view = new ScrollView { Horizontal = true, Elastic = false, Content = content };
        var ring = new Image { Fill = ImageFill.Radial, RingWidth = RingWidth, FillAmount = 1 };
        var ringPlace = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, Ring, Ring);
        var bubble = Bubble(out var behaviour);
        var noRoom = Widgets.Tag(RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -14, 330, 72), "No room here!", Theme.Stop, degrees: 0);
        var refusal = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 350, 72);
        var root = new GridUIRoot
        {
            _infoBubble = behaviour, _pointerHandler = pointer, _dragHandler = drag, _scrollRect = view, _scrollRectContent = content,
            _gridItemFeedbackIndicator = ring, _gridItemFeedbackIndicatorTransform = ringPlace, _noRoom = noRoom, _refusal = refusal,
            canPlaceItemColor = Theme.Go.Top, cannotPlaceItemColor = Theme.Stop.Bottom,
        };
        // The ring's active state doubles as a signal: EdgeGlide takes it to mean that something
        // is being carried. It therefore starts inactive. The tag noRoom is its child and comes,
        // goes and moves with it, while refusal hangs on the screen itself and can be placed
        // without a ring.
        var mark = new SceneObject("Ring", ringPlace, active: false) { ring, noRoom };
        var screen = ScreenParts.Display("GridUI", root, CanvasBand.Input,
            new SceneObject("View", RectTransform.Fill())
            {
                view, new SceneObject("Content", content)
                {
                    new SceneObject("Surface", RectTransform.Fill()) { new InvisibleGraphic(), pointer, drag }
                },
            },
            mark,
            Widgets.Tag(refusal, "No room there!", Theme.Stop, degrees: 0),
            bubble);
        screen.Add(new BuilderKeys { View = view, Bubble = behaviour, Ring = mark });
        screen.Add(new EdgeGlide { View = view, Ring = mark });
        return screen;
    }

    private static SceneObject Bubble(out GridItemInfoBubbleBehaviour behaviour)
    {
        Label title = new("", Theme.Plain(50)), text = new("", Theme.Soft(35) with { Wrap = true });
        var left = Widgets.IconKey(RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 84, 22, Turn, Turn), "Again", Theme.Way).Tappable();
        var right = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, Anchor.Centre, -84, 22, Turn, Turn), "Again", Theme.Way).Tappable();
        // Mirrors the picture alone, so that one icon serves both directions and the key around it
        // keeps its shape. The child must be called "Icon", or this line throws.
        left.Find("Icon")!.Transform.LocalScale = new(-1, 1, 1);
        var use = Widgets.Key(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 22, 250, Turn), "Use", Theme.Go).Tappable();
        var place = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10);
        // The card stands with its lower edge on the small place that marks the spot, and so
        // extends upwards from it. The keys are centred 22 above that edge and 116 high, so they
        // reach from -36 to 80. The text ends 102 above the edge, which leaves 22 between them; a
        // longer text box or higher keys use that up.
        var container = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 0, BubbleWidth, BubbleHeight);
        var prompt = new SceneObject("Prompt", RectTransform.Fill());
        // Prompt and Games fill the same card, so only one of them starts active.
        var games = new SceneObject("Games", RectTransform.Fill(), active: false);
        var face = new BubbleFace { CatchesTouches = true };
        var stick = new StickTo();
        behaviour = new GridItemInfoBubbleBehaviour
        {
            _place = stick, _container = container, _face = face, _titleText = title, _descriptionText = text, _movePromptBox = prompt,
            _gameBox = games,
            _rotateLeftButton = left.Require<Button>(), _rotateRightButton = right.Require<Button>(), _interactionButton = use.Require<Button>(),
        };
        return new SceneObject("Bubble", place)
        {
            behaviour, stick,
            new SceneObject("Card", container)
            {
                face,
                new SceneObject("Title", RectTransform.Across(1, -26, 64, 40, 40)) { title },
                new SceneObject("Text", RectTransform.Across(1, -94, 104, 44, 44)) { text },
                prompt, games, left, right, use,
            },
        };
    }
}
