/*
 * Builds what lies over the running game: the keys at the edges, the line of the lesson, the
 * notice of full hands and two cards about videos. Each public method makes its parts, joins them
 * to a root component through its fields and returns a finished screen. Boost and Badge make the
 * larger keys for Overlay, and Highlighting is the table for the animator of the lesson. Keys at
 * the foot get an OverCard, which lifts them while a card with MakesRoom is open; the lesson has
 * StepsBack for the same end.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Highlight;
using Quandrel.Art;
using Quandrel.GrillRush.PremiumCurrencyConversion.UI;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What is shown over the restaurant while one works in it.</summary>
internal static class PlayScreens
{
    /// <summary>
    /// Step is a key and the gap of 26 after it, 134 in all: the first key in the corner begins at
    /// 34, the second at 168. The badge uses the same step upwards and so stands 26 above the shop
    /// key.
    /// </summary>
    private const float Side = 108, Left = 34, Below = -346, Step = Side + 26;

    /// <summary>Over the line of the lesson: higher up they would lie on the kitchen.</summary>
    private const float AtFoot = 150;

    public static SceneObject Overlay()
    {
        SceneObject shop = Corner("Shop", 0), map = Corner("Map", 1);
        var (speed, speedKey) = Boost("Bolt", 0, "Speed");
        var (capacity, _) = Boost("Box", 1, "Carry");
        // Only the key is renamed; its parent was named inside Boost and stays "Speed Boost".
        // ReadsLesson goes on this key alone, to keep the lesson's card bright along with it.
        speedKey.Named("GrillRushBoostButtonMV");
        speedKey.Add(new ReadsLesson());
        var badge = Badge();
        var screen = ScreenParts.Display("OverlayUI", new GrillRushOverlayUIRoot
        {
            _shopButton = shop.Require<Button>(), _shopParent = shop, _mapButton = map.Require<Button>(), _mapParent = map,
            _capacityBooster = capacity, _movementSpeedBooster = speed,
            _premiumToGameCurrencyOfferBadge = badge.Require<PremiumToGameCurrencyOfferBadgeBehaviour>(),
        }, CanvasBand.Hud, shop, map, badge, speed.BoostParent, capacity.BoostParent);
        // The boosts hang from the top right and need no lift. OverCard takes the height it finds
        // at creation as the usual one, so whatever else sets that height later is overwritten
        // each frame.
        foreach (var key in (SceneObject[])[shop, map, badge]) key.Add(new OverCard());
        screen.Require<Canvas>().IsWide = true;
        return screen;

        static SceneObject Corner(string icon, int index) =>
            Widgets.IconKey(RectTransform.At(Anchor.BottomLeft, Left + index * Step, AtFoot, Side, Side), icon, Theme.Way).Tappable();
    }

    /// <summary>The lesson speaks where all hints do, and waits for its turn as they do.</summary>
    public static SceneObject Lesson()
    {
        // This label is not put into the scene. It holds the words that the root sets, while the
        // hint line reads them from it and shows them in a label of its own.
        var text = new Label("", Theme.Plain(50));
        // Declared ahead of its value because the function below reads it. The function must not
        // be called before the display is put together, or root is still null.
        GrillRushtTutorialTextUIRoot root = null!;
        var hint = HintLine.While(() => text.Text + root.Price);
        hint.Require<GoneInTheDark>().Enabled = false;      // the lesson says what the only bright key is for
        var line = hint.Find("Line")!;
        var words = line.Find("Hint Text")!;
        // The words move from the line into a box of their own, so that StepsBack can scale them
        // without touching the scale of the line. The plate is what ClearOfLesson looks for to
        // keep signs off the text.
        var size = new SceneObject("Size", RectTransform.Fill()) { new WordsPlate { Words = words.Require<Label>() }, words };
        line.Add(size);
        line.Add(new StepsBack { Words = text, Size = size.Transform });
        var animator = new Animator(Highlighting);
        var screen = ScreenParts.Display(
            "GrillRushtTutorialTextUI", root = new() { _textField = text, _hideArea = line, _animator = animator },
            CanvasBand.Hud, hint);
        screen.Add(animator);
        return screen;
    }

    public static SceneObject FullHands()
    {
        // The outer place and the inner notice are handed over separately: one can be moved about
        // the screen while the other is switched on and off. Its pivot is at the foot, so the
        // bubble stands above the point it is set to, which the offset raises by 2.6.
        var place = RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, 240, 100);
        var notice = new SceneObject("Full", RectTransform.Fill())
        {
            new UnderCounters(), new BubbleFace { Tone = Theme.Stop, Radius = 40 },
            Widgets.Text(RectTransform.Fill(10, 8, 10, 12), "Full!", Theme.OnColour(56, Theme.Stop)),
        };
        var screen = ScreenParts.Display(
            "PlayerMaxCapacityUI",
            new PlayerMaxCapacityUIRoot { _maxCarryingCapacityText = notice, _rectTransform = place, _offset = new(0, 2.6f, 0) }, CanvasBand.Labels,
            new SceneObject("Notice", place) { notice });
        return screen;
    }

    /// <summary>
    /// In the card of 220 the time takes 16 to 80 from the top, the reward 80 to 136 and the bar
    /// 150 to 190. Both texts begin at 160, clear of the icon, which ends at 140.
    /// </summary>
    public static SceneObject VideoComing()
    {
        Label time = new("", Theme.Plain(52) with { Tabular = true }), reward = new("", Theme.Plain(44));
        var bar = Widgets.Bar(RectTransform.Across(0, 30, 40, 40, 40), 1, Theme.Video);
        return ScreenParts.Display("InterstitialAdCountdownUI",
            new InterstitialAdCountdownUIRoot { _slider = bar.Require<SliderBar>(), _text = time, _rewardText = reward }, CanvasBand.Hud,
            new SceneObject("Card", RectTransform.At(Anchor.Top, 0, -520, 640, 220))
            {
                Looks.Card(48), Widgets.Icon(RectTransform.At(Anchor.TopLeft, 40, -24, 100, 100), "Video"),
                new SceneObject("Time", RectTransform.Across(1, -16, 64, 160, 40)) { time },
                new SceneObject("Reward", RectTransform.Across(1, -80, 56, 160, 40)) { reward }, bar,
            });
    }

    /// <summary>
    /// Has neither a dark ground nor a key to close it, and its root is given no parts. The words
    /// come from VideoClock, which gets the label and what to put before the time.
    /// </summary>
    public static SceneObject NoVideo()
    {
        var text = new Label("", Theme.Plain(54) with { Tabular = true });
        return ScreenParts.Screen("GrillRushNoAdsToastUI", new GrillRushNoAdsToastUIRoot(), null,
            new SceneObject("Toast", RectTransform.At(Anchor.Centre, 0, 120, 760, 150))
            {
                Looks.Card(56), Widgets.Icon(RectTransform.At(Anchor.Left, 30, 2, 96, 96), "Video"),
                new SceneObject("Text", RectTransform.Fill(140, 16, 40, 20)) { text }, new VideoClock { Text = text, Before = "Free in " },
            });
    }

    /// <summary>
    /// The clip finds its target by the name "Hint Text", so renaming that object would leave the
    /// highlight without effect. It begins and ends at scale 1, so going back to Quiet makes no
    /// jump.
    /// </summary>
    private static readonly StateTable Highlighting = new StateTable().Add("Quiet").AddTriggered("Highlight", new Clip("Highlight", 0.5f)
        .Scale("Hint Text", [(0, 1), (0.25f, 1.04f), (0.6f, 0.98f), (1, 1)]), next: "Quiet");

    /// <summary>
    /// Makes one boost key with its dial and the two tags under it, and returns the handle for the
    /// root together with the key itself, which Overlay needs for the lesson. A higher index hangs
    /// lower: 0 lies at -346, 1 at -524.
    /// </summary>
    private static (BoosterButton Booster, SceneObject Key) Boost(string icon, int index, string name)
    {
        const float wide = 124, high = 156;
        var place = RectTransform.At(Anchor.TopRight, -Left, Below - index * (high + 22), wide, high);
        var key = new SceneObject(name, RectTransform.At(Anchor.Top, 0, 0, wide, wide))
        {
            new Button(), new KeyFace { Tone = Theme.Video, Radius = 48 }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 84, 84), icon),
        }.Tappable();
        // The ring is 16 wider than the key and sits 8 higher, so it stands out by 8 on both sides
        // and at the top.
        var dial = new Image { Fill = ImageFill.Radial, RingWidth = 16, Colour = Theme.Treat.Top, Bottom = Theme.Treat.Bottom };
        var time = new Label("", Theme.Floating(44, Theme.Video) with { Tabular = true });
        // The price and the running time share the foot of the key; the handle names one as the
        // panel for an inactive boost and the other for an active one, so only one should be seen
        // at a time.
        SceneObject price = new("Price", RectTransform.At(Anchor.Bottom, 0, -4, 120, 62))
        {
            Looks.Tag(Theme.Video, 28),
            Widgets.Text(RectTransform.Fill(6, 4, 6, 4), "<sprite name=\"BoostToken\">1", Theme.OnColour(40, Theme.Video)),
        },
            running = new("Running", RectTransform.At(Anchor.Bottom, 0, -4, 180, 62)) { time },
            dialBox = new("Dial", RectTransform.At(Anchor.Top, 0, 8, wide + 16, wide + 16)) { dial };
        var parent = new SceneObject(name + " Boost", place) { key, dialBox, price, running };
        return (new()
        {
            BoostButton = key.Require<Button>(), BoostParent = parent, BoosterDialContainer = dialBox, BoostActivePanel = running,
            BoostInactivePanel = price, BoosterFillImage = dial, BoosterText = time,
        }, key);
    }

    private static SceneObject Badge()
    {
        var time = new Label("", Theme.OnColour(38, Theme.Stop) with { Tabular = true });
        var container = RectTransform.Fill();
        // Scale zero hides the whole badge at first. The behaviour sits on the object outside and
        // gets this container, so the badge appears only once its scale is raised.
        container.LocalScale = default;
        var key = new SceneObject("Offer", RectTransform.At(Anchor.Top, 0, 0, 150, 150))
        {
            new Button(), new KeyFace { Tone = Theme.Treat, Radius = 48 }, Widgets.Icon(RectTransform.At(Anchor.Centre, -6, 12, 108, 108), "Bill"),
            Widgets.Icon(RectTransform.At(Anchor.Centre, 40, -16, 68, 68), "PC"),
        }.Tappable();
        return new("Money for Gems", RectTransform.At(Anchor.BottomLeft, Left - 9, AtFoot + Step, 150, 190))
        {
            new PremiumToGameCurrencyOfferBadgeBehaviour { _container = container, _badgeButton = key.Require<Button>(), _timerLabel = time },
            new SceneObject("Container", container)
            {
                key,
                new SceneObject("Time", RectTransform.At(Anchor.Bottom, 0, -6, 190, 60))
                {
                    Looks.Tag(Theme.Stop, 28), new SceneObject("Text", RectTransform.Fill(8, 4, 8, 4)) { time },
                },
                FirstSight.Of("Money for gems", RectTransform.At(Anchor.Right, Anchor.Left, 12, 20, 380, 60), TextAlign.Left),
            },
        };
    }
}
