namespace Quandrel.TitanDash.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>What is seen before a run: the glass to steer on, the upgrades, and the offer of rage.</summary>
internal static class MenuScreens
{
    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Treasure.StarShape, Size = .9f, Speed = 7, Spread = 100, Gravity = 9, Life = .8f, Radius = .8f, Glow = .3f,
    };

    private const float KeyWide = 300, KeyHigh = 290, KeysUp = 60;

    public static SceneObject MovementInput()
    {
        var root = new TitanDashMovementInputUiRoot();
        return ScreenParts.Display("MovementInput", root, CanvasBand.Input, new SceneObject("Glass", RectTransform.Fill())
        {
            new InvisibleGraphic(), new SteeringGlass { Root = root },
        });
    }

    public static SceneObject Menu()
    {
        var level = Widgets.Text(RectTransform.At(Anchor.Top, 0, -530, 900, 150), "", Theme.Title(120, Theme.Way), "Level");
        var coins = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Theme.Margin, -330, 240, 0), "Bill", "0");
        var rage = Widgets.Key(RectTransform.At(Anchor.TopRight, -Theme.Margin, -330, 250, 116), "Rage", Theme.Video, size: 52, icon: "Fire").Tappable();
        var root = new TitanDashMenuUiRoot
        {
            _levelText = level.Require<Label>(), _coinsInBankText = coins.GetInChildren<Label>(true)!, _preGameRageAdButton = rage.Require<Button>(),
            _kickLevelKey = Upgrade("Kick", "Fist", -1, out var kick), _wallDistanceLevelKey = Upgrade("Distance", "Trophy", 1, out var distance),
        };
        return ScreenParts.Display("Menu", root, CanvasBand.Hud, level, coins, rage, kick, distance,
            Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 392, 900, 110), "Drag to run!", Theme.Floating(84, Theme.Video), "Drag"),
            new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 250, 180, 180))
            {
                new Image { Sprite = "Hand", Shadow = .35f }, new SlidingHand(),
            });
    }

    public static SceneObject RageOffer()
    {
        var watch = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 60, 640, 150), "Start in rage", Theme.Video, size: 60, icon: "Video", main: true).Tappable();
        var popup = Widgets.Popup("Rage!", 820, 800, Theme.Video, static () => { },
            Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 130, 340, 340), "Fire"),
            Widgets.Text(
                RectTransform.At(Anchor.Centre, 0, -120, 700, 150), "Every colour counts,\nnothing stops you!", Theme.Plain(50) with { Wrap = true }),
            watch);
        var close = popup.Find("Cross")!.Closing();
        return ScreenParts.Screen("RageOffer",
            new TitanDashRageAdvertisementPopupUiRoot { _adButton = watch.Require<Button>(), _closeButton = close.Require<Button>() }, Widgets.Dimmer(), popup);
    }

    /// <param name="side">-1 for the left lower corner, 1 for the right one.</param>
    private static UpgradeKey Upgrade(string name, string icon, int side, out SceneObject place)
    {
        var corner = side < 0 ? Anchor.BottomLeft : Anchor.BottomRight;
        Label level = new("", Theme.OnColour(50, Theme.Go)), cost = new("", Theme.Plain(48));
        var button = new Button();
        var free = Mark("Free", new Image { Sprite = "Video" }, 72);
        var loading = Mark("Loading", new Image { Sprite = "Clock" }, 72);
        var pointer = new SceneObject("Pointer", RectTransform.At(Anchor.Bottom, Anchor.Centre, 84, 44, 130, 130), active: false)
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(),
        };
        var label = Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, 0, 34, 220, 70), "Level up!", Theme.Stop);
        label.SetActive(false);
        var sparks = new Particles { Style = Sparks };
        var key = new UpgradeKey
        {
            _button = button, _levelText = level, _levelCostText = cost, _levelUpFree = free, _levelUpAdLoading = loading, _levelUpPointer = pointer,
            _levelUpLabel = label, _levelUpParticles = sparks,
        };
        place = new SceneObject(name, RectTransform.At(corner, -side * Theme.Margin, KeysUp, KeyWide, KeyHigh))
        {
            key, button, new KeyFace { Tone = Theme.Go, Radius = 48 },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -12, KeyWide - 20, 56), name, Theme.OnColour(46, Theme.Go), "Name"),
            Widgets.Icon(RectTransform.At(Anchor.Left, 14, 14, 120, 120), icon),
            new SceneObject("Level", RectTransform.At(Anchor.Right, -16, 16, 150, 80)) { level },
            new SceneObject("Price", RectTransform.At(Anchor.Bottom, 0, 26, KeyWide - 40, 70))
            {
                Looks.Well(32), new SceneObject("Text", RectTransform.Fill()) { cost },
            },
            free, loading, label, pointer,
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10))
            {
                new SceneObject("Stars", scale: 100, layer: ModelView.UiLayer) { sparks },
            },
        };
        _ = place.Tappable();
        return key;
    }

    private static SceneObject Mark(string name, Image look, float size) =>
        new(name, RectTransform.At(Anchor.BottomLeft, 30, 26, size, size), active: false) { look };
}
