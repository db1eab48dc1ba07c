/*
 * Builds the three displays that lie over the tower during play: the start hint, the boost meters
 * with their calls, and the bar that shows the depth. Each method first makes the labels, images
 * and groups that will change, hands them to a root component, and then places the same objects in
 * the tree, so that the root changes what is seen. Texts, fill amounts and opacity therefore
 * mostly start empty or at zero. The helpers below supply the rings, the timer's colours, the
 * shout's animation and the words of the lesson.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What is shown over the tower: how to play, and the boost.</summary>
public static class PlayScreens
{
    private const float Meter = 316, MeterRing = 32, TrackRing = 48, Edge = 260;

    /// <summary>
    /// Ordered by At, from 0 to 1. TimerColour counts on exactly three entries.
    /// </summary>
    private static readonly (float At, Rgba Colour)[] TimerColours = [(0, Theme.Stop.Bottom), (0.45f, Theme.Treat.Bottom), (1, Theme.Go.Bottom)];

    public static SceneObject Start()
    {
        // The condition is never true, so the hint does not end by itself; it goes with the
        // screen.
        var hint = HintLine.Until(static () => false, "Hold: your ball falls!", taps: true);
        var level = new Label("", Theme.Title(104, Theme.Video));
        return ScreenParts.Display("StartUI", new StartUIRoot { _hint = hint, _levelText = level }, CanvasBand.Hud,
            hint, new SceneObject("Level", RectTransform.At(Anchor.Bottom, 0, 70, 900, 170)) { level, new Appearing() });
    }

    public static SceneObject Game()
    {
        // Half of what the track is wider than the meter: (48 - 32) / 2 = 8. Inset by this much,
        // the thinner ring runs along the middle of the track.
        const float rim = (TrackRing - MeterRing) / 2;
        var filling = Ring(Theme.Treat.Top, Theme.Treat.Lip);
        var running = Ring(Rgba.White, null);
        var meters = new CanvasGroup { Alpha = 0, Interactable = false };
        var call = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -270, 1000, 260), "Let go!", Theme.Title(220, Theme.Stop), "Call");
        var flash = new CanvasGroup { Alpha = 0, Interactable = false };
        var shout = Widgets.Text(RectTransform.At(Anchor.Centre, 0, 190, 990, 240), "On fire!", Theme.Title(170, Theme.Video), "Shout");
        // Scale zero hides the shout until the "Activate" clip makes it grow.
        shout.Transform.LocalScale = default;
        var warning = new SceneObject("Warning", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 0, 300, 74))
        {
            Looks.Tag(Theme.Stop, 37), Breathing.InHaste(), Widgets.Text(RectTransform.Fill(10, 8, 10, 6), "Going out!", Theme.OnColour(50, Theme.Stop)),
        };
        var animator = new Animator(Shouting);
        // The sound generator is made here, inside the root, and joins the screen only further
        // below; without that step it would be in no scene object.
        var root = new GameUIRoot
        {
            _boostActivationFillImage = filling, _boostTimerFillImage = running, _boostWarningIndicator = warning, _boostGradient = TimerColour,
            _vignette = flash, _animator = animator, _soundGenerator = new SoundGeneratorBehaviour(), _rageModeClip = SoundBook.LevelUp,
        };
        var screen = ScreenParts.Display("GameUI", root, CanvasBand.Hud,
            Vignette(flash),
            new SceneObject("Boost", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, Meter, Meter))
            {
                new AroundBall { Filling = filling, Running = running, Meters = meters, Call = call.Transform },
                new SceneObject("Meters", Beside())
                {
                    meters, new SceneObject("Track", RectTransform.Fill()) { Ring(Palette.VioletDeep, null, TrackRing, amount: 1) },
                    new SceneObject("Filling", RectTransform.Fill(rim, rim, rim, rim)) { filling },
                    new SceneObject("Running", RectTransform.Fill(rim, rim, rim, rim), active: false) { running, warning },
                },
                call,
            },
            shout, HintLine.While(Lesson()));
        screen.Add(animator);
        screen.Add(root._soundGenerator);
        return screen;
    }

    /// <summary>
    /// Said in the first two towers: how to land, then what fire is good for, before spikes teach it. In all of them: what saved him from spikes.
    /// </summary>
    private static Func<string> Lesson()
    {
        const float saved = 2.2f;
        bool hasFallen = false, hasLanded = false, hasBurnt = false;
        int rescues = 0;
        // So far in the past that adding 2.2 changes nothing: no rescue is reported before there
        // has been one.
        float savedAt = float.MinValue;
        // The flags and the count live on in the closure from call to call. The order of the tests
        // is the order of importance: a rescue first, then fire, then the advice on falling.
        return () =>
        {
            if (Scenes.Find<PileDelveEngine>() is not { _ball: var ball } engine) return "";
            // Compared before the count is taken over, so only a rise since the last call starts
            // the message. A count that starts again at a lower number is simply adopted.
            if (engine.Dive.Rescues > rescues) savedAt = Clock.Time;
            rescues = engine.Dive.Rescues;
            if (ball.IsCaught) savedAt = float.MinValue;      // the next danger is there
            if (Clock.Time < savedAt + saved) return "Spikes! You let go in time.";
            if (engine.LevelIndex >= 2) return "";
            hasFallen |= ball.IsFalling;
            // A ball at rest counts as landed only after it has fallen; otherwise the start of the
            // level would pass for a landing.
            hasLanded |= hasFallen && !ball.IsFalling;
            bool burns = engine.IsBoostActive.CurrentValue;
            hasBurnt |= burns;
            if (burns) return "Fire breaks the spikes!";
            // Nothing is said before the first fall, and nothing more once he has burnt. In
            // between, level 0 shows \"Let go to land!\" until the first landing, then \"Fall far
            // to catch fire!\"; level 1 shows only the latter.
            if (!hasFallen || hasBurnt) return "";
            return hasLanded ? "Fall far to catch fire!" : engine.LevelIndex == 0 ? "Let go to land!" : "";
        };
    }

    /// <summary>From this level at the top down to the next one, along the left edge; the ball shows how deep it is.</summary>
    public static SceneObject LevelProgressBar()
    {
        const float box = 84, shaft = 640, width = 34, rim = 7, ball = 62;
        // Half of the inner width, (34 - 14) / 2 = 10, so the ends of the filling are round like
        // the shaft.
        var fill = new Image { Radius = (width - 2 * rim) / 2, Fill = ImageFill.FromTop, FillAmount = 0 };
        var slider = new SliderBar { Interactable = false, CatchesTouches = false };
        Label now = new("", Theme.OnColour(44, Theme.Way)), next = new("", Theme.Plain(44)),
            cleared = new("", Theme.Floating(44, Theme.Way, TextAlign.Left));
        Image nowBox = new() { Radius = 20 }, nextBox = new() { Radius = 20 };
        var boost = new SceneObject("Boost", RectTransform.At(Anchor.Centre, -2, 2, 76, 76),
            active: false) { new Image { Sprite = "Fire" }, Breathing.InHaste() };
        // One transform for two uses: the gauge gets it as Ball, and the object \"Ball\" below is
        // built on it. Whatever moves it takes the flame and the count of rings along.
        var marker = RectTransform.At(Anchor.Top, Anchor.Centre, 0, 0, ball, ball);
        var root = new LevelProgressBarUIRoot
        {
            _levelProgressSlider = slider, _currentLevelText = now, _nextLevelText = next, _ringsClearedText = cleared,
            _currentLevelBackgroundBox = nowBox, _nextLevelBackgroundBox = nextBox, _barFillImage = fill, _boostEffect = boost,
            _barColors = [Palette.Pink, Palette.Orange, Palette.MintDark, Palette.Blue, Palette.Violet],
        };
        // The whole is 640 + 2 * 84 = 808 high, which leaves room for a level box above and below
        // the shaft. \"Fall\" is drawn in by a box and half a ball at each end, so the ball at
        // either end touches the box and does not cover it.
        return ScreenParts.Display("LevelProgressBarUI", root, CanvasBand.Hud,
            new SceneObject("Depth", RectTransform.At(Anchor.TopLeft, 34, -330, box, shaft + 2 * box))
        {
            new SceneObject("Shaft", RectTransform.At(Anchor.Centre, 0, 0, width, shaft))
            {
                new PanelFace
                {
                    Skin = new Skin { Top = Theme.WellDeep, Bottom = Theme.Well, Edge = 0xFFFFFF, Border = rim, Radius = width / 2 },
                    ShadowSoftness = 8, ShadowDrop = 5,
                },
                new SceneObject("Way", RectTransform.Fill(rim, rim, rim, rim)) { fill },
            },
            Box("Now", Anchor.Top, nowBox, now), Box("Next", Anchor.Bottom, nextBox, next),
            new SceneObject("Fall", RectTransform.Fill(0, box + ball / 2, 0, box + ball / 2))
            {
                slider, new DepthGauge { Slider = slider, Fill = fill, Ball = marker },
                new SceneObject("Ball", marker)
                {
                    new PanelFace
                    {
                        Skin = new Skin { Top = Palette.VioletLight, Bottom = Palette.VioletDeep, Edge = 0xFFFFFF, Border = 6, Radius = ball / 2 },
                        ShadowSoftness = 8, ShadowDrop = 5,
                    },
                    boost,
                    new SceneObject("Cleared", RectTransform.At(Anchor.Right, Anchor.Left, 10, 0, 120, 60)) { cleared },
                },
            },
        });

        static SceneObject Box(string name, System.Numerics.Vector2 end, Image back, Label text) => new(name, RectTransform.At(end, 0, 0, box, box))
        {
            new PanelFace { Skin = new Skin { Top = 0xFFFFFF, Bottom = 0xF4F2FF, Edge = 0xFFFFFF, Radius = 26 }, ShadowSoftness = 8, ShadowDrop = 5 },
            new SceneObject("Back", RectTransform.Fill(6, 6, 6, 6)) { back }, new SceneObject("Text", RectTransform.Fill()) { text },
        };
    }

    /// <summary>
    /// \"Shout\" must be the name of the object in Game, since the clip finds it by that. The scale
    /// begins and ends at zero, so nothing is left to see when the table returns to \"Quiet\".
    /// </summary>
    private static readonly StateTable Shouting = new StateTable().Add("Quiet").AddTriggered("Activate", new Clip("Activate", 0.8f)
        .Scale("Shout", [(0, 0), (0.14f, 1.2f), (0.24f, 1), (0.72f, 1.04f), (0.9f, 0), (1, 0)])
        .Turn("Shout", [(0, new(0, 0, -14)), (0.2f, new(0, 0, 3)), (0.3f, new(0, 0, -2)), (1, new(0, 0, -2))]), next: "Quiet");

    /// <summary>Around the ball they would lie on who rides it.</summary>
    private static RectTransform Beside()
    {
        // To the right by 259 and up by 38, at .6 of the size: a meter of 316 then takes up some
        // 190.
        var place = RectTransform.At(Anchor.Centre, Meter * .82f, Meter * .12f, Meter, Meter);
        place.LocalScale = new(.6f);
        return place;
    }

    /// <summary>
    /// An amount of zero is an empty ring that waits to be filled; the track passes 1 and is a
    /// closed circle.
    /// </summary>
    private static Image Ring(Rgba top, Rgba? bottom, float width = MeterRing, float amount = 0) =>
        new() { Fill = ImageFill.Radial, RingWidth = width, Colour = top, Bottom = bottom, FillAmount = amount };

    /// <summary>
    /// Finds the two stops around the share and mixes them. A share of .18 lies .4 of the way from
    /// the first to the second; .8 lies .64 of the way from the second to the third. Exactly .45 is
    /// the second colour itself.
    /// </summary>
    private static Rgba TimerColour(float share)
    {
        int i = share < TimerColours[1].At ? 1 : 2;
        var (from, to) = (TimerColours[i - 1], TimerColours[i]);
        return Rgba.Lerp(from.Colour, to.Colour, (share - from.At) / (to.At - from.At));
    }

    /// <summary>Light that comes in from all four edges.</summary>
    private static SceneObject Vignette(CanvasGroup group)
    {
        // Two bands are built, at the top and at the bottom, each 260 deep and fading inwards to
        // the same hue at no opacity. The group starts at zero in Game and governs both.
        Rgba bright = Theme.Treat.Top, none = bright.Fade(0);
        return new("Vignette", RectTransform.Fill())
        {
            group,
            new SceneObject("Top", RectTransform.Across(1, 0, Edge)) { new Image { Colour = bright, Bottom = none } },
            new SceneObject("Bottom", RectTransform.Across(0, 0, Edge)) { new Image { Colour = bright, Top = none } },
        };
    }
}
