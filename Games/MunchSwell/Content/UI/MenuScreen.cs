/*
 * Builds the menu as one tree of objects and hands the parts that change to a
 * MunchSwellMenuUiRoot. Build first makes the keys, then the root that refers to them, and last
 * the layers on which they lie. Upgrade, ForVideo and ForToken each join a key to the component
 * that runs it; Labelled and Pile stack the small ones. Folding shrinks a key, and the name below
 * it, while it has nothing to offer.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static MunchSwellStatic;

/// <summary>Before an attempt: the way through the levels above, all keys on one low strip at the foot, and the whole table in between.</summary>
internal static class MenuScreen
{
    private const float KeyGap = 26;

    /// <summary>The eater is the picture, the keys are its frame.</summary>
    private const float Compactly = .7f;

    /// <summary>
    /// The strip's upper edge, measured from the foot of the screen. The note, the call to start
    /// and the area that catches missed taps are all placed by it, so they follow when the strip
    /// changes.
    /// </summary>
    private const float StripUp = MilestoneBarContent.Foot, StripHigh = 250, RowHigh = StripUp + StripHigh;

    /// <summary>Boosts and skins stand on either side of the upgrades, two above each other with their names below them.</summary>
    private const float Small = 80, SmallGap = 8, NameHigh = 28, NameWide = 136;

    public static SceneObject Build()
    {
        MunchSwellUpgradeButtonVisual[] upgrades =
        [
            Upgrade(UpgradeType.Size, "Size", "Muncher", -1, Theme.Go), Upgrade(UpgradeType.Time, "Time", "Clock", 0, Theme.Way),
            Upgrade(UpgradeType.Exp, "Growth", "Star", 1, Theme.Treat),
        ];
        // Three keys and the two gaps between them. It has to agree with the columns in Upgrade:
        // the outer edge of column 1 lies at one and a half keys and one gap from the centre,
        // which is half of this.
        float wide = UpgradeKeys.Wide * 3 + KeyGap * 2;
        var cards = new SceneObject("Cards", RectTransform.At(Anchor.Centre, 0, 0, wide, UpgradeKeys.High));
        // The cards are laid out in full size and only then scaled, so a gap of 26 shows as 18.2.
        // Their parent takes the same factor into its width and height, so that the strip's row
        // reckons with what one sees.
        cards.Transform.LocalScale = new(Compactly);
        var keys = new SceneObject("Upgrades", RectTransform.At(Anchor.Centre, 0, 0, wide * Compactly, UpgradeKeys.High * Compactly)) { cards };
        var glow = new SceneObject("Highlight", RectTransform.Fill(-16, -16, -16, -26), active: false)
        {
            new PanelFace
            {
                Skin = new Skin
                {
                    Top = new(255, 240, 150, 70), Bottom = new(255, 215, 80, 90), Edge = 0xFFFFFF, Radius = 64, Border = 6
                }, ShadowSoftness = 0
            }, new Breathing { Amount = .018f },
        };
        // Added before the keys, so that it lies behind them. It reaches 16 beyond the cards on
        // three sides and 26 on the fourth, and stays inactive until the root, which gets it
        // below, has a use for it.
        cards.Add(glow);
        foreach (var key in upgrades) cards.Add(key.Object);
        // The strip picks these by their index: 0 is size, 1 speed, 2 coins. Whoever changes the
        // order here must change it there too, or a key stands above the wrong name.
        AdBoostMenuButton[] forVideos = [ForVideo(MenuBoostType.Size, "Muncher"), ForVideo(MenuBoostType.Speed, "Bolt"),
            ForVideo(MenuBoostType.Coins, "Bill")];
        // In the same order as the videos, so that equal indices make a pair. Coins have no token
        // key, and their column holds a single one.
        BoostTokenBoostMenuButton[] forTokens = [ForToken(MenuBoostType.Size, "Muncher"), ForToken(MenuBoostType.Speed, "Bolt")];
        var start = new Button { IsMain = true };
        var call = new CanvasGroup();
        // Empty here. The root receives it together with LevelMark, the template for what goes
        // into it.
        var levels = new SceneObject("Levels", RectTransform.At(Anchor.Top, -180, PlayScreens.StageRow - 104, 460, 76))
        {
            new Row { Align = Anchor.Centre, Spacing = 16 }
        };
        var note = Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, RowHigh + 170, 800, 50),
            "New table, new appetite!", Theme.Floating(44, Theme.Way), "Fresh Start");
        var root = new MunchSwellMenuUiRoot
        {
            _upgradeButtons = [.. upgrades], _boostMenuButtons = [.. forVideos], _boostTokenMenuButtons = [.. forTokens],
            _levelIndicatorTemplate = LevelMark, _levelIndicatorParent = levels,
            _completedColor = 0x54C94A, _completedTextColor = 0xFFFFFF, _currentColor = 0xFFD23C, _nonCompleteColor = 0xFFFFFF,
            _nonCompleteBonusColor = 0xD9B8FF,
            _upgradeButtonParent = keys, _upgradeButtonsHilight = glow, _freshStartNote = note, _tapToStartButton = start, _tapToStartText = call,
        };
        var skins = SmallKey("Bag", Theme.Way).Named("Skins");
        // The root must exist by now, as its own method is what the click calls. The other keys
        // reach it through its fields instead.
        skins.Require<Button>().Clicked += root.SkinButtonClicked;
        var strip = new SceneObject("Strip", RectTransform.At(Anchor.Bottom, 0, StripUp, 0, StripHigh))
        {
            Looks.Card(52), new Row { Align = Anchor.Centre, Spacing = 18, Padding = new(20, 0), FitWidth = true },
            Pile(Labelled("Start big", forVideos[0].Object, forTokens[0].Object), Labelled("Run fast", forVideos[1].Object, forTokens[1].Object)),
            keys, Pile(Labelled("Coins", forVideos[2].Object), Labelled("Skins", skins)),
        };
        // The order is that of the layers. Start covers all but the top 300 and would take each
        // tap, so Miss lies over its lower part, and the strip with the real keys comes last,
        // above both.
        return ScreenParts.Display("Menu", root, CanvasBand.Hud,
            new SceneObject("Start", RectTransform.Fill(top: 300)) { new InvisibleGraphic(), start },
            Miss(), levels,
            new SceneObject("Call", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, RowHigh + 80, 560, 124))
            {
                call, new SceneObject("Beat", RectTransform.Fill())
                {
                    new Breathing { Amount = .04f }, Looks.Tag(Theme.Video, 56),
                    Widgets.Text(RectTransform.Fill(), "Tap to start", Theme.OnColour(76, Theme.Video))
                },
            }, note, strip);
    }

    /// <summary>Whoever misses a key between others does not begin the level.</summary>
    private static SceneObject Miss() => new("Between Keys", RectTransform.At(Anchor.Bottom, 0, 0, 1080, RowHigh)) { new InvisibleGraphic() };

    /// <summary>A dot with its number: tinted whole, as the level stands.</summary>
    private static Template LevelMark => new(static () => new("Level", RectTransform.At(Anchor.Centre, 0, 0, 58, 58))
    {
        new Image { Sprite = "Dot", Shadow = .3f }, Widgets.Text(RectTransform.Fill(0, 0, 0, 3), "", Theme.Plain(34)),
    });

    /// <summary>
    /// The column counts from the centre: -1, 0 and 1 give left, middle and right. The object's
    /// name is made from the type, such as MQSizeUpgradeButton, so renaming a member of the enum
    /// renames the key as well.
    /// </summary>
    private static MunchSwellUpgradeButtonVisual Upgrade(UpgradeType type, string name, string icon, int column, Tone tone)
    {
        var key = UpgradeKeys.Build(name, icon, Anchor.Centre, column * (UpgradeKeys.Wide + KeyGap), 0, tone);
        var visual = new MunchSwellUpgradeButtonVisual { _upgradeType = type, _key = key };
        key.Object.Named($"MQ{type}UpgradeButton").Add(visual);
        return visual;
    }

    private static AdBoostMenuButton ForVideo(MenuBoostType type, string icon)
    {
        // Mark, clock and tick are separate objects on the same key. The boost gets all three and
        // the button, while the clock and the tick start inactive.
        var mark = new Image { Sprite = "Video", Shadow = .3f };
        var (wait, done) = (new Label("", Theme.OnColour(30, Theme.Off) with { Tabular = true }), Done(icon));
        var loading = new SceneObject("Loading", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -18, 100, 44), active: false)
        {
            Looks.Tag(Theme.Off), wait, new VideoClock { Text = wait }
        };
        var key = SmallKey(icon, Theme.Video);
        key.Add(new SceneObject("Video", MarkPlace) { mark });
        key.Add(loading);
        key.Add(done);
        var boost = new AdBoostMenuButton
        {
            _boostType = type, _adIcon = mark, _adLoading = loading, _completedIcon = done, _button = key.Require<Button>()
        };
        // A key that cannot be pressed folds away, except when its tick is showing: then it is off
        // because it has been paid, and has to stay. This is asked anew at each late update, so
        // the key comes back once its button can be pressed.
        key.Add(new Folding { IsAway = () => !boost.Button.Interactable && !done.ActiveSelf });
        key.Add(boost);
        return boost;
    }

    /// <summary>The other way to pay for the boost beside it; when there is no video, the only one.</summary>
    private static BoostTokenBoostMenuButton ForToken(MenuBoostType type, string icon)
    {
        // This key gets no Folding, unlike the one for a video, and so it keeps its place whether
        // or not there is a video.
        var key = SmallKey(icon, Theme.Stop).Named($"MQ{type}BoostButton");
        SceneObject token = Widgets.Icon(MarkPlace, "BoostToken"),
            done = Done(icon);
        key.Add(token);
        key.Add(done);
        var boost = new BoostTokenBoostMenuButton
        {
            _boostType = type, _boostTokenIcon = token, _completedIcon = done, _button = key.Require<Button>()
        };
        key.Add(boost);
        return boost;
    }

    /// <summary>Keys that do the same, and what they do below them. It is away when all of them are.</summary>
    private static SceneObject Labelled(string name, params SceneObject[] keys)
    {
        var row = new SceneObject("Keys", RectTransform.At(Anchor.Centre, 0, 0, 0, Small))
        {
            new Row { Spacing = SmallGap, FitWidth = true }, keys
        };
        // A key without a Folding counts as present. "Start big" and "Run fast" therefore keep
        // their names, as each has a token key, and so does "Skins"; only "Coins", with its single
        // video key, can vanish whole.
        return new(name, RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
        {
            new Column { Align = Anchor.Centre, FitWidth = true, FitHeight = true },
            new Folding { IsAway = () => Array.TrueForAll(keys, static key => key.Get<Folding>() is { IsFolded: true }) },
            row, Widgets.Text(RectTransform.At(Anchor.Centre, 0, 0, NameWide, NameHigh), name, Theme.Plain(28), "Name"),
        };
    }

    private static SceneObject Pile(SceneObject above, SceneObject below) => new("Pile", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
    {
        new Column { Align = Anchor.Centre, Spacing = SmallGap, FitWidth = true, FitHeight = true }, above, below
    };

    /// <summary>
    /// Folds away what no video is there to pay for. The others stay where they are, and what has been paid does, with a tick: no key moves away
    /// from under a finger.
    /// </summary>
    private sealed class Folding : Component
    {
        private const float PerSecond = 9;

        /// <summary>
        /// Begins at full size: a key that is away from the start is seen to shrink.
        /// </summary>
        private float size = 1;

        public required Func<bool> IsAway { get; init; }
        /// <summary>
        /// Turns true as soon as the shrinking begins, not when it is over, so the name below goes
        /// together with its keys.
        /// </summary>
        public bool IsFolded { get; private set; }

        protected override void OnLateUpdate()
        {
            IsFolded = IsAway();
            float wanted = IsFolded ? 0 : 1;
            // Only the scale changes and the object stays active, so the question goes on being
            // asked and the key can return. Within .001 of its goal the transform is left alone.
            if (MathF.Abs(size - wanted) > .001f) Transform.LocalScale = new(size = size.Nearing(wanted, PerSecond));
        }
    }

    /// <summary>
    /// Makes a new one at each call, for each object that needs its own. The tick uses the same
    /// place as the video and token marks and is added after them, so it covers them.
    /// </summary>
    private static RectTransform MarkPlace => RectTransform.At(Anchor.TopRight, Anchor.Centre, -10, -10, 40, 40);

    /// <summary>Covers the key of a boost that has been paid: it is on, not off.</summary>
    private static SceneObject Done(string icon) => new("Done", RectTransform.Fill(), active: false)
    {
        Looks.Tag(Theme.Go, 26), Widgets.Icon(RectTransform.Fill(12, 12, 12, 12), icon), Widgets.Icon(MarkPlace, "Tick"),
    };

    /// <summary>
    /// ForVideo, ForToken and the skins key all require a Button on what this returns, so it must
    /// carry one.
    /// </summary>
    private static SceneObject SmallKey(string icon, in Tone tone) =>
        Widgets.IconKey(RectTransform.At(Anchor.Centre, 0, 0, Small, Small), icon, tone).Tappable();
}
