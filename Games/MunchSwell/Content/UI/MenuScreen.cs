namespace Quandrel.MunchSwell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static MunchSwellStatic;

/// <summary>Before an attempt: the way through the levels above, all keys in one low row at the foot, and the whole table in between.</summary>
internal static class MenuScreen
{
    private const float KeyGap = 26, KeysUp = 30, Unpaid = .74f;

    /// <summary>The eater is the picture, the keys are its frame.</summary>
    private const float Compactly = .68f, RowHigh = 270;

    /// <summary>Boosts and skins stand in two lines on either side of the upgrades. Places count from the middle of the screen.</summary>
    private const float Small = 86, LineGap = 120, LinesFrom = 48, VideoAt = -479, TokenAt = -385, RightAt = 432, NameWide = 210;

    public static SceneObject Build()
    {
        MunchSwellUpgradeButtonVisual[] upgrades =
        [
            Upgrade(UpgradeType.Size, "Size", "Muncher", -1, Theme.Go), Upgrade(UpgradeType.Time, "Time", "Clock", 0, Theme.Way),
            Upgrade(UpgradeType.Exp, "Hunger", "Star", 1, Theme.Treat),
        ];
        var keys = new SceneObject("Upgrades", RectTransform.At(Anchor.Bottom, 0, KeysUp, UpgradeKeys.Wide * 3 + KeyGap * 2, UpgradeKeys.High));
        var glow = new SceneObject("Highlight", RectTransform.Fill(-16, -16, -16, -26), active: false)
        {
            new PanelFace
            {
                Skin = new Skin
                {
                    Top = new(255, 240, 150, 150), Bottom = new(255, 215, 80, 190), Edge = 0xFFFFFF, Radius = 64, Border = 6
                }, ShadowSoftness = 0
            }, new Breathing { Amount = .018f },
        };
        keys.Transform.LocalScale = new(Compactly);
        keys.Add(glow);
        foreach (var key in upgrades) keys.Add(key.Object);
        AdBoostMenuButton[] forVideos = [ForVideo(MenuBoostType.Size, "Muncher", VideoAt, 1), ForVideo(MenuBoostType.Speed, "Bolt", VideoAt, 0),
            ForVideo(MenuBoostType.Coins, "Bill", RightAt, 1)];
        BoostTokenBoostMenuButton[] forTokens = [ForToken(MenuBoostType.Size, "Muncher", 1), ForToken(MenuBoostType.Speed, "Bolt", 0)];
        var start = new Button { IsMain = true };
        var call = new CanvasGroup();
        var levels = new SceneObject("Levels", RectTransform.At(Anchor.Top, 0, -424, 900, 76)) { new Row { Align = Anchor.Centre, Spacing = 20 } };
        var note = Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, RowHigh + 44, 800, 60),
            "New table, new appetite!", Theme.Floating(44, Theme.Way), "Fresh Start");
        var root = new MunchSwellMenuUiRoot
        {
            _upgradeButtons = [.. upgrades], _boostMenuButtons = [.. forVideos], _boostTokenMenuButtons = [.. forTokens],
            _levelIndicatorTemplate = LevelMark, _levelIndicatorParent = levels,
            _completedColor = 0x54C94A, _completedTextColor = 0xFFFFFF, _currentColor = 0xFFD23C, _nonCompleteColor = 0xFFFFFF,
            _nonCompleteBonusColor = 0xD9B8FF,
            _upgradeButtonParent = keys, _upgradeButtonsHilight = glow, _freshStartNote = note, _tapToStartButton = start, _tapToStartText = call,
        };
        var skins = SideKey("Skins", "Bag", RightAt, 0, Theme.Way);
        skins.Require<Button>().Clicked += root.SkinButtonClicked;
        var menu = ScreenParts.Display("Menu", root, CanvasBand.Hud,
            new SceneObject("Start", RectTransform.Fill(top: 300)) { new InvisibleGraphic(), start },
            Miss(), levels,
            new SceneObject("Call", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, RowHigh + 122, 640, 130))
            {
                call, new SceneObject("Beat", RectTransform.Fill())
                {
                    new Breathing { Amount = .05f }, Widgets.Text(RectTransform.Fill(), "Tap to start", Theme.Floating(84, Theme.Video))
                },
            }, keys, note, skins);
        foreach (var key in forVideos) menu.Add(key.Object);
        foreach (var key in forTokens) menu.Add(key.Object);
        return menu;
    }

    /// <summary>Whoever misses a key between others does not begin the level.</summary>
    private static SceneObject Miss() => new("Between Keys", RectTransform.At(Anchor.Bottom, 0, 0, 1080, RowHigh)) { new InvisibleGraphic() };

    /// <summary>A dot with its number: tinted whole, as the level stands.</summary>
    private static Template LevelMark => new(static () => new("Level", RectTransform.At(Anchor.Centre, 0, 0, 58, 58))
    {
        new Image { Sprite = "Dot", Shadow = .3f }, Widgets.Text(RectTransform.Fill(0, 0, 0, 3), "", Theme.Plain(34)),
    });

    private static MunchSwellUpgradeButtonVisual Upgrade(UpgradeType type, string name, string icon, int column, Tone tone)
    {
        var key = UpgradeKeys.Build(name, icon, Anchor.Centre, column * (UpgradeKeys.Wide + KeyGap), 0, tone);
        var visual = new MunchSwellUpgradeButtonVisual { _upgradeType = type, _key = key };
        key.Object.Named($"MQ{type}UpgradeButton").Add(visual);
        key.Object.Add(new Fading { IsAway = () => !visual.Button.Interactable, Least = Unpaid });
        return visual;
    }

    private static AdBoostMenuButton ForVideo(MenuBoostType type, string icon, float x, int line)
    {
        var mark = new Image { Sprite = "Video", Shadow = .3f };
        var (wait, done) = (new Label("", Theme.OnColour(30, Theme.Off) with { Tabular = true }), Mark("Tick"));
        var loading = new SceneObject("Loading", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -18, 100, 44), active: false)
        {
            Looks.Tag(Theme.Off), wait, new VideoClock { Text = wait }
        };
        var key = SideKey(NameOf(type), icon, x, line, Theme.Video, type == MenuBoostType.Coins ? 0 : (TokenAt - VideoAt) / 2);
        key.Add(new SceneObject("Video", MarkPlace) { mark });
        key.Add(loading);
        key.Add(done);
        var boost = new AdBoostMenuButton
        {
            _boostType = type, _adIcon = mark, _adLoading = loading, _completedIcon = done, _button = key.Require<Button>()
        };
        key.Add(new Fading { IsAway = () => !boost.Button.Interactable });
        key.Add(boost);
        return boost;
    }

    /// <summary>The other way to pay for the boost beside it; when there is no video, the only one.</summary>
    private static BoostTokenBoostMenuButton ForToken(MenuBoostType type, string icon, int line)
    {
        var key = Widgets.IconKey(PlaceAt(TokenAt, line), icon, Theme.Stop).Tappable().Named($"MQ{type}BoostButton");
        SceneObject token = Widgets.Icon(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -6, 44, 44), "BoostToken"),
            done = Widgets.Icon(RectTransform.Fill(18, 22, 18, 14), "Tick");
        key.Add(token);
        key.Add(done);
        key.Add(new Fading { IsAway = () => done.IsActive });
        var boost = new BoostTokenBoostMenuButton
        {
            _boostType = type, _boostTokenIcon = token, _completedIcon = done, _button = key.Require<Button>()
        };
        key.Add(boost);
        return boost;
    }

    /// <summary>Folds away what can't be had now: paid already, or no video is there to pay for it.</summary>
    private sealed class Fading : Component
    {
        private const float PerSecond = 9;

        private float size = 1;

        public required Func<bool> IsAway { get; init; }

        /// <summary>What is left of it then.</summary>
        public float Least { get; init; }

        protected override void OnLateUpdate()
        {
            float wanted = IsAway() ? Least : 1;
            if (MathF.Abs(size - wanted) > .001f) Transform.LocalScale = new(size = size.Nearing(wanted, PerSecond));
        }
    }

    /// <summary>What it does for one round, so that nobody takes it for the upgrade below.</summary>
    private static string NameOf(MenuBoostType type) => type switch
    {
        MenuBoostType.Size => "Start big",
        MenuBoostType.Speed => "Run fast",
        _ => "Coins",
    };

    private static RectTransform MarkPlace => RectTransform.At(Anchor.TopRight, Anchor.Centre, -8, -8, 46, 46);

    private static SceneObject Mark(string icon) => new(icon, MarkPlace, active: false) { new Image { Sprite = icon, Shadow = .3f } };

    /// <param name="line">Counted from below.</param>
    private static RectTransform PlaceAt(float x, int line) => RectTransform.At(Anchor.Bottom, x, LinesFrom + line * LineGap, Small, Small);

    /// <param name="nameAt">How far beside it its name stands: between two keys where a second one does the same for a token.</param>
    private static SceneObject SideKey(string name, string icon, float x, int line, Tone tone, float nameAt = 0)
    {
        var key = Widgets.IconKey(PlaceAt(x, line), icon, tone).Tappable();
        key.Name = name;
        key.Add(Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, nameAt, -17, NameWide, 34), name, Theme.Floating(28, tone), "Name"));
        return key;
    }
}
