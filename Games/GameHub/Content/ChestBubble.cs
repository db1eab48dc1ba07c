/*
 * Builds the box over a chest from code: the small clock, and the bubble with the ways to start,
 * hurry and open it. Build makes one ChestBubble for each box; its fields hold the parts that are
 * needed twice, once as objects in the tree and once as references for ChestSlotOverlayBehaviour.
 * Assemble joins both, with Timer, Waiting and Progress building the groups. What is shown when is
 * left to the behaviour.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;

/// <summary>Over a chest: a small clock from afar; and for whoever stands at it, its time and the ways to open it.</summary>
internal sealed class ChestBubble
{
    private const float Wide = 500, High = 400;

    /// <summary>
    /// Written on the video key and also handed to PaidByVideo, so that both name the same gain.
    /// </summary>
    private static readonly string Gain = $"-{ChestConfigContent.MinutesPerVideo}m";

    /// <summary>
    /// A trigger plays Complete once, and then it falls back to Quiet. The text pops up a little
    /// too large, settles, and ends at scale 0 while it rises by 60, so nothing of it is left to be
    /// seen.
    /// </summary>
    private static readonly StateTable Cheering = new StateTable().Add("Quiet").AddTriggered("Complete", new Clip("Complete", 1.6f)
        .Scale("", [(0, 0), (.12f, 1.2f), (.2f, 1), (.85f, 1), (1, 0)]).Move("", [(0, default), (1, new(0, 60, 0))]), next: "Quiet");

    // The clock
    private readonly Label time = Clock(42);
    private readonly Image ring = new() { Fill = ImageFill.Radial, RingWidth = 9, Colour = Theme.Treat.Bottom };
    /// <summary>
    /// Kept as a field because the timer object and the behaviour must share this one instance:
    /// what the behaviour changes on it moves the timer.
    /// </summary>
    private readonly RectTransform timerPlace = RectTransform.At(Anchor.Bottom, 0, 110, 230, 84);

    // Before it is started, which only one can be at a time
    private readonly Label total = Clock(50);
    /// <summary>
    /// Two answers for the same place: the key if this chest may be started, the text if another
    /// one is running.
    /// </summary>
    private readonly SceneObject
        start = Widgets.Key(RectTransform.At(Anchor.Top, 0, -98, Wide - 50, 112), "Start timer", Theme.Way, size: 50, icon: "Clock").Tappable(),
        busy = Widgets.Text(RectTransform.At(Anchor.Top, 0, -104, Wide - 60, 100), "Another chest is opening", Theme.Soft(42) with { Wrap = true });

    // While it runs, with a video to hurry it if there is one
    private readonly (SceneObject Object, Label Text, SliderBar Bar) alone = Progress("Progress", Wide - 70),
        withVideo = Progress("Progress With Video", Wide - 250);
    /// <summary>
    /// Its 170 and the margin of 24 begin at 306 of the 500, just right of the shorter bar, which
    /// ends at 30 + 250 = 280. Without a video the bar runs on to 460.
    /// </summary>
    private readonly SceneObject video =
        Widgets.Key(RectTransform.At(Anchor.TopRight, -24, -26, 170, 112), Gain, Theme.Way, size: 40, icon: "Video").PaidByVideo(Gain);
    private readonly Animator cheer = new(Cheering);

    // The key that opens it, for gems or when it is due
    private readonly RectTransform openPlace = RectTransform.At(Anchor.Bottom, 0, 56, Wide - 50, 118);
    private readonly Label price = new("", Theme.OnColour(50, Theme.Go));
    /// <summary>
    /// The 190 kept free on the right are the 172 of the price and its margin of 18. A chest that
    /// is due costs nothing, so its text takes the full width.
    /// </summary>
    private readonly SceneObject openNow = Widgets.Text(RectTransform.Fill(18, 24, 190, 12), "Open now", Theme.OnColour(44, Theme.Go)),
        openDue = Widgets.Text(RectTransform.Fill(18, 24, 18, 12), "Open!", Theme.OnColour(62, Theme.Go));

    /// <summary>
    /// A new instance each time, since the parts in its fields can hang in only one box.
    /// </summary>
    public static SceneObject Build() => new ChestBubble().Assemble();

    private SceneObject Assemble()
    {
        var clock = new CanvasGroup();
        // Both fill the same area, so only one of them should be active at a time.
        SceneObject free = new("Free", RectTransform.Fill()) { start }, blocked = new("Busy", RectTransform.Fill()) { busy },
            waiting = Waiting(free, blocked);
        // Hung below the progress group, the key comes and goes with it and needs no switching of
        // its own.
        withVideo.Object.Add(video);
        // Starts inactive and carries the animator, which the behaviour also receives to set off
        // the cheer.
        var notice = new SceneObject("Notice", RectTransform.At(Anchor.Top, 0, 70, 400, 90), active: false)
        {
            new SceneObject("Text", RectTransform.Fill()) { new Label("Faster!", Theme.Floating(64, Theme.Go)) }, cheer,
        };
        var cost = GemPrice.Build(RectTransform.At(Anchor.Right, -18, 6, 172, 84), price);
        // Holds both texts and the price in one key, so that paying and opening for free go
        // through the same button.
        var open = new SceneObject("Open", openPlace)
        {
            new Button(), new KeyFace { Tone = Theme.Go, Sweeps = true }, openNow, cost, openDue,
        }.Tappable().Because("Here is the chest you won!");
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -12, -8, 80, 80), "Cross", Theme.Stop).Closing();
        RectTransform place = RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, Wide, 120),
            bubblePlace = RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 130, Wide, High);
        // Each part named in the behaviour must be the very one that hangs in the tree below. A
        // second copy would be changed without anybody seeing it.
        return new SceneObject("Chest Box", place)
        {
            new ChestSlotOverlayBehaviour
            {
                _rectTransform = place, _bubbleRectTransform = bubblePlace, _closeButton = close.Require<Button>(),
                _timerTransitionContainer = clock, _timerRectTransform = timerPlace, _timerText = time, _timerFillImage = ring,
                _startTimerButtonsContainer = waiting, _totalTimerAmount = total, _startOpenContainer = free,
                _startOpenButton = start.Require<Button>(), _blockedOpenContainer = blocked,
                _progressTransform = alone.Object, _progressText = alone.Text, _progressSlider = alone.Bar,
                _progressTransformWithAdButton = withVideo.Object, _progressTextWithAdButton = withVideo.Text,
                _progressSliderWithAdButton = withVideo.Bar, _watchAdButton = video.Require<Button>(),
                _adWatchedNotice = notice, _adWatchedNoticeAnimator = cheer,
                _openNowButton = open.Require<Button>(), _openButtonHighlightRect = openPlace, _openNowText = openNow,
                _openNowCurrencyContainer = cost, _openNowCurrencyText = price, _openText = openDue,
            },
            new SceneObject("Small", RectTransform.Fill()) { clock, Timer() },
            new SceneObject("Bubble", bubblePlace) { new BubbleFace { Radius = 56 }, waiting, alone.Object, withVideo.Object, notice, open, close },
        };
    }

    /// <summary>
    /// The ring takes the left side from 10 to 64, which is where the text begins.
    /// </summary>
    private SceneObject Timer() => new("Timer", timerPlace)
    {
        new BubbleFace { Radius = 36 }, new SceneObject("Ring", RectTransform.At(Anchor.Left, 10, 4, 54, 54)) { ring },
        new SceneObject("Time", RectTransform.Fill(64, 12, 10, 8)) { time },
    };

    private SceneObject Waiting(SceneObject free, SceneObject blocked) => new("Start", RectTransform.Fill())
    {
        new SceneObject("Total", RectTransform.At(Anchor.Top, 0, -22, 320, 70))
        {
            Widgets.Icon(RectTransform.At(Anchor.Left, 10, 0, 66, 66), "Clock"),
            new SceneObject("Time", RectTransform.Fill(80, 6, 0, 4)) { total },
        },
        free, blocked,
    };

    /// <summary>
    /// Static because field initialisers call it, and they cannot use the instance. It returns the
    /// text and the bar beside their object, so that nobody has to search the tree for them.
    /// </summary>
    private static (SceneObject Object, Label Text, SliderBar Bar) Progress(string name, float wide)
    {
        var text = Clock(52);
        var bar = Widgets.Bar(RectTransform.At(Anchor.TopLeft, 30, -112, wide, 52), 0, Theme.Treat);
        return (
            new SceneObject(name, RectTransform.Fill())
            {
                new SceneObject("Text", RectTransform.At(Anchor.TopLeft, 30, -34, wide, 66)) { text }, bar,
            },
            text, bar.Require<SliderBar>());
    }

    /// <summary>
    /// Digits of equal width keep a running time from jittering as it counts.
    /// </summary>
    private static Label Clock(float size) => new("", Theme.Plain(size) with { Tabular = true });
}
