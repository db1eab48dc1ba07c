namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;

/// <summary>The bubbles over the chests of the house.</summary>
public static class ChestScreens
{
    private const float Wide = 500, High = 400;

    private static readonly StateTable Cheering = new StateTable().Add("Quiet").AddTriggered("Complete", new Clip("Complete", 1.6f)
        .Scale("", [(0, 0), (.12f, 1.2f), (.2f, 1), (.85f, 1), (1, 0)]).Move("", [(0, default), (1, new(0, 60, 0))]), next: "Quiet");

    public static SceneObject Overlay()
    {
        var group = new CanvasGroup();
        var container = new SceneObject("Boxes", RectTransform.Fill()) { group };
        return ScreenParts.Display(
            "ChestSlotOverlayUI",
            new ChestSlotOverlayUIRoot { _overlayContainer = container, _overlayCanvasGroup = group, _overlayTemplate = new(Box) }, CanvasBand.Labels,
            container);
    }

    private static SceneObject Box()
    {
        var transition = new CanvasGroup();
        Label time = new("", Theme.Plain(42) with { Tabular = true }), total = new("", Theme.Plain(50) with { Tabular = true }),
            price = new("", Theme.OnColour(50, Theme.Go));
        var ring = new Image { Fill = ImageFill.Radial, RingWidth = 9, Colour = Theme.Treat.Bottom };
        var timerRect = RectTransform.At(Anchor.Bottom, 0, 20, 230, 84);
        var timer = new SceneObject("Timer", timerRect)
        {
            new BubbleFace { Radius = 36 }, new SceneObject("Ring", RectTransform.At(Anchor.Left, 10, 4, 54, 54)) { ring },
            new SceneObject("Time", RectTransform.Fill(64, 12, 10, 8)) { time },
        };

        var (plain, plainText, plainBar) = Progress("Progress", Wide - 70);
        var (withAd, withAdText, withAdBar) = Progress("Progress With Video", Wide - 250);
        var video = Widgets.Key(RectTransform.At(Anchor.TopRight, -24, -26, 170, 112), "Hurry", Theme.Way, size: 36, icon: "Video").Tappable();
        withAd.Add(video);
        var cheer = new Animator(Cheering);
        var notice = new SceneObject("Notice", RectTransform.At(Anchor.Top, 0, 70, 400, 90), active: false)
        {
            new SceneObject("Text", RectTransform.Fill()) { new Label("Faster!", Theme.Floating(64, Theme.Go)) }, cheer,
        };

        SceneObject openNowText = Widgets.Text(RectTransform.Fill(18, 24, 190, 12), "Open now", Theme.OnColour(44, Theme.Go)),
            openText = Widgets.Text(RectTransform.Fill(18, 24, 18, 12), "Open!", Theme.OnColour(62, Theme.Go));
        var cost = GemPrice.Build(RectTransform.At(Anchor.Right, -18, 6, 172, 84), price);
        var openRect = RectTransform.At(Anchor.Bottom, 0, 56, Wide - 50, 118);
        var open = new SceneObject("Open", openRect)
        {
            new Button(), new KeyFace { Tone = Theme.Go, Sweeps = true }, openNowText, cost, openText,
        }.Tappable();

        var start = Widgets.Key(RectTransform.At(Anchor.Top, 0, -98, Wide - 50, 112), "Start timer", Theme.Way, size: 50, icon: "Clock").Tappable();
        var startOpen = new SceneObject("Free", RectTransform.Fill()) { start };
        var blocked = new SceneObject("Busy", RectTransform.Fill())
        {
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -104, Wide - 60, 100), "Another chest is opening", Theme.Soft(42) with { Wrap = true }),
        };
        var startRow = new SceneObject("Start", RectTransform.Fill())
        {
            new SceneObject("Total", RectTransform.At(Anchor.Top, 0, -22, 320, 70))
            {
                Widgets.Icon(RectTransform.At(Anchor.Left, 10, 0, 66, 66), "Clock"),
                new SceneObject("Time", RectTransform.Fill(80, 6, 0, 4)) { total },
            },
            startOpen, blocked,
        };
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -12, -8, 80, 80), "Cross", Theme.Stop).Closing();
        var bubbleRect = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 30, Wide, High);
        var bubble = new SceneObject("Bubble", bubbleRect) { new BubbleFace { Radius = 56 }, startRow, plain, withAd, notice, open, close };
        var rect = RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, Wide, 120);
        var box = new SceneObject("Chest Box", rect) { new SceneObject("Small", RectTransform.Fill()) { transition, timer }, bubble };
        box.Add(new ChestSlotOverlayBehaviour
        {
            _rectTransform = rect, _timerRectTransform = timerRect, _bubbleRectTransform = bubbleRect, _openButtonHighlightRect = openRect,
            _timerText = time, _progressText = plainText, _progressTextWithAdButton = withAdText, _openNowCurrencyText = price,
            _totalTimerAmount = total, _timerFillImage = ring,
            _timerTransitionContainer = transition, _progressTransform = plain, _progressTransformWithAdButton = withAd, _adWatchedNotice = notice,
            _openNowText = openNowText,
            _openNowCurrencyContainer = cost, _openText = openText, _startTimerButtonsContainer = startRow, _startOpenContainer = startOpen,
            _blockedOpenContainer = blocked, _progressSlider = plainBar, _progressSliderWithAdButton = withAdBar, _adWatchedNoticeAnimator = cheer,
            _watchAdButton = video.Require<Button>(),
            _openNowButton = open.Require<Button>(), _startOpenButton = start.Require<Button>(), _closeButton = close.Require<Button>(),
        });
        return box;
    }

    private static (SceneObject Object, Label Text, SliderBar Bar) Progress(string name, float wide)
    {
        var text = new Label("", Theme.Plain(52) with { Tabular = true });
        var bar = Widgets.Bar(RectTransform.At(Anchor.TopLeft, 30, -112, wide, 52), 0, Theme.Treat);
        return (
            new SceneObject(name, RectTransform.Fill())
            {
                new SceneObject("Text", RectTransform.At(Anchor.TopLeft, 30, -34, wide, 66)) { text }, bar,
            },
            text, bar.Require<SliderBar>());
    }
}
