namespace Quandrel.PileDelve.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;

/// <summary>What follows a level.</summary>
public static class ResultScreens
{
    /// <summary>The scene goes on to be seen: the friend who lies there, or the one who cheers.</summary>
    private static readonly Rgba
        LostTop = new(70, 50, 170, 60), LostBottom = new(40, 30, 120, 240), WonTop = new(69, 180, 247, 0), WonBottom = new(69, 150, 240, 235);

    private const string Hint = "Dark wedges are hard.\nLet go before you hit them!";

    private static readonly ParticleStyle CoinRain = new()
    {
        Mesh = Treasure.Coin, Size = 1.7f, Speed = 10, SpeedSpread = 0.5f, Spread = 55, Gravity = 16, Life = 1.1f, Radius = 0.6f, Spin = 400, Glow = 0.25f,
    };

    public static SceneObject GameOver()
    {
        var group = new CanvasGroup();
        var restart = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 170, 820, 176), "Try again", Theme.Go, size: 78, main: true).Tappable();
        var sounds = new SoundGeneratorBehaviour();
        var root = new GameOverUIRoot
        {
            _restartButton = restart.Require<Button>(), _buttonCanvasGroup = group, _soundGenerator = sounds, _failSound = SoundBook.GameOver,
        };
        var screen = ScreenParts.Screen("GameOverUI", root, Veil(LostTop, LostBottom),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -350, 1000, 230), "Oh no!", Theme.Title(190, Theme.Stop), "Title"),
            Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 440, 1000, 170), Hint, Theme.Floating(58, Theme.Video) with { Wrap = true }, "Hint"),
            new SceneObject("Buttons", RectTransform.Fill()) { group, restart });
        screen.Add(sounds);
        return screen;
    }

    public static SceneObject Victory()
    {
        var group = new CanvasGroup();
        var amount = Widgets.Text(RectTransform.At(Anchor.Right, -30, 4, 330, 150), "0", Theme.OnColour(120, Theme.Treat), "Amount");
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 120, 900, 176), "Continue", Theme.Go, size: 70, main: true).Tappable();
        var twice = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 330, 900, 152), "Double reward", Theme.Video, size: 66, icon: "Video").Tappable();
        twice.Add(Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -30, -14, 130, 130), "×2", Theme.Stop));
        var withAds = new SceneObject("With offer", RectTransform.Fill()) { twice };
        var withoutAds = new SceneObject("Without offer", RectTransform.Fill())
        {
            Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 350, 900, 90), "What a dive!", Theme.Floating(62, Theme.Way)),
        };
        var doubled = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -20, -26, 150, 150), "×2", Theme.Stop);
        doubled.SetActive(false);
        var coins = new Particles { Style = CoinRain };
        var fountain = new SceneObject("Fountain", RectTransform.At(Anchor.Left, 95, 60, 10, 10))
        {
            new SceneObject("Coins", scale: 100, layer: ModelView.UiLayer) { coins },
        };
        var sounds = new SoundGeneratorBehaviour();
        var root = new VictoryUIRoot
        {
            _continueButtonWithAds = proceed.Require<Button>(), _continueButtonWithoutAds = proceed.Require<Button>(),
            _doubleRewardsButton = twice.Require<Button>(),
            _softCurrencyRewardText = amount.Require<Label>(), _continueButtonText = proceed.GetInChildren<Label>(true)!,
            _bottomButtonsWithAds = withAds, _bottomButtonsWithoutAds = withoutAds, _bottomButtonsCanvasGroup = group,
            _doubleRewardsIcon = doubled, _softCurrencyParticles = coins, _soundGenerator = sounds, _victoryClip = SoundBook.Victory,
        };
        var screen = ScreenParts.Screen("VictoryUI", root, Veil(WonTop, WonBottom),
            new SceneObject("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -640, 2000, 2000)) { new RaysFace() },
            Star(-290, -640, 190, -14, 2), Star(290, -640, 190, 14, 3), Star(0, -660, 240, 0, 1),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -330, 1040, 250), "Victory!", Theme.Title(200, Theme.Way) with { Arch = 7 }, "Title"),
            new SceneObject("Reward", RectTransform.At(Anchor.Bottom, 0, 540, 560, 210))
            {
                Looks.Card(70, 12), new Appearing { Turn = 5 },
                new SceneObject("Coin", RectTransform.At(Anchor.Left, -20, 14, 230, 230)) { new Image { Sprite = "Coin", Shadow = 0.3f } },
                amount, doubled, fountain,
            },
            new SceneObject("Buttons", RectTransform.Fill()) { group, withAds, withoutAds, proceed });
        screen.Add(sounds);
        return screen;
    }

    private static SceneObject Veil(Rgba top, Rgba bottom) =>
        new("Veil", RectTransform.Fill()) { new Image { Colour = top, Bottom = bottom, CatchesTouches = true } };

    private static SceneObject Star(float x, float y, float size, float lean, int turn)
    {
        var place = RectTransform.At(Anchor.Top, Anchor.Centre, x, y, size, size);
        place.LocalAngles = new(0, 0, -lean);
        return new("Star", place) { new Image { Sprite = "Star", Shadow = 0.3f }, new Appearing { Turn = turn } };
    }
}
