/*
 * Builds the display for the chest stands: a root that is given a template for overlays, and a
 * line of hints. Overlay makes the tree for one stand, with a small timer and a bubble, and hands
 * the parts that change to ChestSlotItemOverlay. Timer and Progress return their inner parts
 * beside the objects, so that Overlay can wire them without searching. Nothing here decides which
 * row or key is seen; the code here sets only how they start. BubbleReach later moves the bubble
 * and its highlight together.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.ChestSlotItems.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Over every chest stand: a small clock while its chest ripens, and a bubble with all that can be done about it.</summary>
internal static class ChestSlotItemsScreen
{
    /// <summary>
    /// Above lifts timer, bubble and highlight alike over the stand. Most widths in the bubble are
    /// worked out from Wide, so it can be changed in one place.
    /// </summary>
    private const float Above = 36, Wide = 560, High = 356, Key = 132, VideoKey = 170, Reading = 6;

    /// <summary>
    /// "Complete" pops up a little too large, settles, holds while it rises from 40 to 120, and
    /// shrinks to 0. That is the scale of "Gone", which follows by itself, so nothing jumps. The 40
    /// is also where the notice is placed in Overlay.
    /// </summary>
    private static readonly StateTable Notice = new StateTable().Add("Gone", new Clip("Gone", .1f).Scale("", [(0, 0f)]))
        .AddTriggered("Complete", new Clip("Complete", 1.6f).Scale("", [(0, 0f), (.15f, 1.15f), (.22f, 1f), (.85f, 1f), (1, 0f)])
            .Move("", [(0, new(0, 40, 0)), (1, new(0, 120, 0))]), next: "Gone");

    public static SceneObject Build()
    {
        // Lives as long as this display, since Call captures it: the reading time is shared by all
        // waiting chests and doesn't start anew for the next one.
        float told = 0;
        var group = new CanvasGroup();
        var place = RectTransform.Fill();
        // Overlay is handed over as a method, not called here: every overlay needs objects of its
        // own.
        var root = new ChestSlotItemsUIRoot
        {
            _itemOverlayContainer = place, _itemOverlayCanvasGroup = group, _itemOverlayTemplate = new(Overlay), _itemHeight = ChestStandParts.Height,
        };
        return ScreenParts.Display("ChestSlotItemsUI", root, CanvasBand.Labels,
            new SceneObject("Overlays", place) { group }, HintLine.While(Call));

        // Gives the hint for this moment, or an empty text for none. It adds a frame's time with
        // each call that shows the waiting chest, so it counts on being asked once a frame.
        string Call()
        {
            // Comes first and has no time limit: it is said for as long as it is true, even after
            // the other hint has used up its time.
            if (root.IsFirstChestMissed) return "Your chest needs land!";
            if (!root.WaitingChest.HasValue || told > Reading) return "";
            told += Clock.Delta;
            return "Your chest waits!";
        }
    }

    private static SceneObject Overlay()
    {
        var place = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10);
        var timer = Timer(out var timerGroup, out var timerPlace, out var timerText, out var clock);
        var bubblePlace = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, Above, Wide, High);
        var (plain, plainText, plainBar) = Progress("Progress", Wide - 80);
        // The row is 560 - 80 = 480 wide. The key takes 170 and text and bar 290, which leaves 20
        // between them.
        var (withAd, adText, adBar) = Progress("Progress With Ad", Wide - 100 - VideoKey);
        string gain = $"-{ChestConfigContent.MinutesPerVideo}m";
        var videoPlace = RectTransform.At(Anchor.Right, Anchor.Right, 0, 0, VideoKey, 112);
        var ad = Widgets.Key(videoPlace, gain, Theme.Treat, size: 40, icon: "Video").PaidByVideo(gain);
        withAd.Add(ad);
        var start = Widgets.Key(RectTransform.At(Anchor.Right, 0, 0, 216, 112), "Start", Theme.Way, size: 48).Tappable();
        Label total = new("", Theme.Plain(46)), price = new("", Theme.OnColour(48, Theme.Go));
        // Start key and busy text share the right side of the row, so only one of the two areas
        // can be shown at a time. Each has its own container for that.
        SceneObject startArea = new("Start", RectTransform.Fill()) { start };
        var busy = new SceneObject("Busy", RectTransform.Fill(230, 0, 0, 0))
        {
            new Label("One chest at a time", Theme.Soft(34) with { Wrap = true })
        };
        var starting = new SceneObject("Not Started", Row())
        {
            Widgets.Icon(RectTransform.At(Anchor.Left, Anchor.Left, 0, 0, 88, 88), "Clock"),
            new SceneObject("Total", RectTransform.At(Anchor.Left, Anchor.Left, 92, 0, 160, 70)) { total }, startArea, busy,
        };
        var openNow = new SceneObject("Open Now",
            RectTransform.At(Anchor.Left, Anchor.Left, 34, 8, 230, 70)) { new Label("Open now", Theme.OnColour(44, Theme.Go)) };
        var cost = GemPrice.Build(RectTransform.At(Anchor.Right, Anchor.Right, -26, 8, 190, 84), price);
        var openFree = new SceneObject("Open", RectTransform.Fill(20, 24, 20, 12),
            active: false) { new Label("Open!", Theme.OnColour(56, Theme.Go)) };
        // One key with two faces: "Open now" with its price, or "Open!" alone. The second starts
        // inactive because it fills the same space.
        var open = new SceneObject("Open Key", RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 34, Wide - 72, Key)) { new Button(),
            new KeyFace { Tone = Theme.Go, Sweeps = true }, openNow, cost, openFree }.Tappable();
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -16, -12, 88, 88), "Cross", Theme.Stop).Closing();
        // Has to cover the open key exactly, though it hangs beside the bubble and not in it: the
        // bubble starts at 36 and the key 34 above that, so 70 here, with the same size. Whoever
        // moves the key moves this too.
        var highlight = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, Above + 34, Wide - 72, Key);
        var noticeMoves = new Animator(Notice);
        var notice = new SceneObject("Sooner", RectTransform.At(Anchor.Top, Anchor.Centre, 0, 40, 300, 80), active: false) { noticeMoves,
            new Label("Sooner!", Theme.Floating(54, Theme.Go)) };
        // Kept in a variable because BubbleReach sets its tail. It catches touches, so that a tap
        // between the keys doesn't reach what lies behind the bubble.
        var face = new BubbleFace { CatchesTouches = true };
        return new SceneObject("Overlay", place)
        {
            new ChestSlotItemOverlay
            {
                // These have to be the very objects that are put into the tree below: a label made
                // anew here would be changed and never seen.
                _rectTransform = place, _timerTransitionContainer = timerGroup, _timerRectTransform = timerPlace, _timerText = timerText,
                _timerFillImage = clock,
                _bubbleRectTransform = bubblePlace, _progressTransform = plain, _progressText = plainText, _progressSlider = plainBar,
                _progressTransformWithAdButton = withAd, _progressTextWithAdButton = adText, _progressSliderWithAdButton = adBar,
                _watchAdButton = ad.Require<Button>(),
                _openNowButton = open.Require<Button>(), _openNowText = openNow, _openNowCurrencyContainer = cost, _openNowCurrencyText = price,
                _openText = openFree, _openButtonHighlightRect = highlight,
                _startTimerButtonsContainer = starting, _startOpenContainer = startArea, _blockedOpenContainer = busy,
                _startOpenButton = start.Require<Button>(), _totalTimerAmount = total,
                _closeButton = close.Require<Button>(), _adWatchedNotice = notice, _adWatchedNoticeAnimator = noticeMoves,
            },
            timer, new SceneObject("Highlight", highlight).Because("See what is inside!"),
            new SceneObject("Bubble", bubblePlace)
            {
                face, new BubbleReach { Place = place, Face = face, Highlight = highlight }, starting, plain, withAd, open, close, notice,
            },
        };
    }

    /// <summary>
    /// Gives back four parts that Overlay passes on: the group to fade, the place, the time and the
    /// ring. The group sits on the outer object, so it takes in bubble, ring, icon and text
    /// together.
    /// </summary>
    private static SceneObject Timer(out CanvasGroup group, out RectTransform place, out Label text, out Image clock)
    {
        // The icon is 22 smaller than the ring and starts 11 further in, at 19 instead of 8: both
        // have their middle at 46. The time starts at 88, just past the ring's end at 84.
        const float side = 76, wide = 236, high = 88;
        group = new CanvasGroup();
        place = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, Above, wide, high);
        text = new Label("", Theme.Plain(38));
        clock = new Image { Fill = ImageFill.Radial, RingWidth = 12, FillAmount = 1, Colour = Theme.Way.Top };
        return new SceneObject("Timer", RectTransform.At(Anchor.Centre, 0, 0, 10, 10))
        {
            group,
            new SceneObject("Small Bubble", place)
            {
                new BubbleFace { Radius = 32 }, new SceneObject("Ring", RectTransform.At(Anchor.Left, Anchor.Left, 8, 4, side, side)) { clock },
                Widgets.Icon(RectTransform.At(Anchor.Left, Anchor.Left, 19, 4, side - 22, side - 22), "Clock", shadow: 0),
                new SceneObject("Time", RectTransform.Fill(side + 12, 14, 14, 8)) { text },
            },
        };
    }

    /// <summary>
    /// Used twice, as the row beside a video key has to be narrower. Text (72) and bar (30) fit
    /// into the row's 112 with 10 between them; the bar starts empty.
    /// </summary>
    private static (SceneObject Row, Label Text, SliderBar Bar) Progress(string name, float width)
    {
        var text = new Label("", Theme.Plain(46));
        var bar = Widgets.Bar(RectTransform.At(Anchor.BottomLeft, Anchor.BottomLeft, 0, 0, width, 30), 0, Theme.Way);
        return (new SceneObject(name, Row())
        {
            new SceneObject("Text", RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 0, 0, width, 72)) { text }, bar
        },
            text, bar.Require<SliderBar>());
    }

    /// <summary>
    /// A new one for each call, since each row needs its own. The starting row and both progress
    /// rows get the same place in the bubble, so they are alternatives: two shown at once would lie
    /// on each other.
    /// </summary>
    private static RectTransform Row() => RectTransform.Across(1, -40, 112, 40, 40);
}
