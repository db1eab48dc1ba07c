/*
 * Builds the two screens that may follow a level, lost or won. As in the play screens, the
 * changing parts are made first, given to a root component, and then placed in the tree. Each
 * screen is also told which scene objects it is about, through a function that finds them in the
 * scene: the friend, the ball and any pets, and after a victory the spectators too. That function
 * gives nothing until the friend has come down to the ball.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;

/// <summary>What follows a level. The scene goes on to be seen: the friend who lies there, or the one who cheers.</summary>
public static class ResultScreens
{
    /// <summary>No higher than the shoulders of those who cheer above it.</summary>
    private static readonly ParticleStyle CoinRain = new()
    {
        Mesh = Treasure.Coin, Size = 1.7f, Speed = 6.5f, SpeedSpread = 0.3f, Spread = 55, Gravity = 16, Life = 1.1f, Radius = 0.6f,
        Spin = 400, Glow = 0.25f,
    };

    public static SceneObject GameOver()
    {
        // The same group goes to the root and onto \"Buttons\", so what the root does to it
        // applies to the key there.
        var group = new CanvasGroup();
        Label title = new("", Theme.Title(190, Theme.Stop)), distance = new("", Theme.Floating(92, Theme.Stop)),
            hint = new("", Theme.Floating(60, Theme.Video) with { Wrap = true });
        var restart = Widgets.Key(RectTransform.Fill(), "Try again", Theme.Go, size: 78, main: true).Tappable();
        var sounds = new SoundGeneratorBehaviour();
        var root = new GameOverUIRoot
        {
            _restartButton = restart.Require<Button>(), _buttonCanvasGroup = group, _titleText = title, _distanceText = distance,
            _hintText = hint, _soundGenerator = sounds, _failSound = SoundBook.GameOver,
        };
        var screen = ScreenParts.Screen("GameOverUI", root, background: null,
            new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -300, 1000, 230))
            {
                new Compact { Least = 0.75f }, new SceneObject("Title", RectTransform.Fill()) { title },
            },
            new SceneObject("Distance", RectTransform.At(Anchor.Bottom, 0, 540, 1000, 110)) { distance },
            new SceneObject("Hint", RectTransform.At(Anchor.Bottom, 0, 360, 1000, 170)) { hint },
            new SceneObject("Buttons", RectTransform.At(Anchor.Bottom, 0, 140, 820, 176)) { group, new Appearing(), restart });
        // The root only holds a reference to the generator; this puts it into the scene as a
        // component of the screen.
        screen.Add(sounds);
        // A function and not a finished list, as the answer changes with time. With the ball at
        // height -40 and the friend at -12 it gives nothing; once he is below -39 it gives those
        // who came down. Without an engine IsDown is true, but then there is no friend or ball to
        // give.
        return screen.About(() => IsDown ? Delvers() : [], beside: .8f);
    }

    public static SceneObject Victory()
    {
        var amount = Widgets.Text(RectTransform.At(Anchor.Right, -26, 3, 300, 120), "0", Theme.OnColour(100, Theme.Treat), "Amount");
        var keys = OfferKeys.Build();
        // The keys are built first because the offer sits on them; its Continue button in turn
        // yields the label that the root writes to.
        var offer = keys.Require<DoublingOffer>();
        var doubled = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -12, 130, 130), "×2", Theme.Stop);
        // The seal lies on the reward from the start but inactive, and is handed to the root as
        // the icon for doubled rewards.
        doubled.SetActive(false);
        var coins = new Particles { Style = CoinRain };
        // CoinRain is measured in the units of the scene. The scale of 100 brings it to those of
        // the canvas, where a coin of 1.7 becomes 170, and the layer lets it be drawn with the
        // screen.
        var fountain = new SceneObject("Fountain", RectTransform.At(Anchor.Left, 95, 60, 10, 10))
        {
            new SceneObject("Coins", scale: 100, layer: ModelView.UiLayer) { coins },
        };
        var sounds = new SoundGeneratorBehaviour();
        var praise = new Label("", Theme.OnColour(54, Theme.Video));
        var perfect = new SceneObject("Perfect", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -100, 10, 10))
        {
            new SparksFace { Burst = 150, Speed = 2200, Size = 34 },
        };
        var root = new VictoryUIRoot
        {
            _offer = offer, _softCurrencyRewardText = amount.Require<Label>(),
            _continueButtonText = offer.Continue.Object.GetInChildren<Label>(true)!,
            _praiseText = praise, _perfectEffect = perfect,
            _doubleRewardsIcon = doubled, _softCurrencyParticles = coins, _soundGenerator = sounds, _victoryClip = SoundBook.Victory,
        };
        // Reward and praise are placed from OfferKeys.High upwards, so they stay clear of the keys
        // if those grow taller. The \"Glass\" behind them has only an invisible graphic, so the
        // tower can still be seen.
        var screen = ScreenParts.Screen("VictoryUI", root, new("Glass", RectTransform.Fill()) { new InvisibleGraphic() },
            new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -312, 1040, 200))
            {
                new Compact { Least = 0.55f },
                new SceneObject("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -100, 1500, 1500)) { new RaysFace { Near = new(255, 255, 255, 44) } },
                perfect,
                Widgets.Text(RectTransform.At(Anchor.Top, 0, 0, 1040, 200), "Victory!", Theme.Title(136, Theme.Way) with { Arch = 7 }, "Title"),
            },
            new SceneObject("Reward", RectTransform.At(Anchor.Bottom, -180, OfferKeys.High + 28, 450, 140))
            {
                Looks.Card(60, 12), new Appearing { Turn = 5 },
                new SceneObject("Coin", RectTransform.At(Anchor.Left, -24, 10, 184, 184)) { new Image { Sprite = "Coin", Shadow = 0.3f } },
                amount, doubled, fountain,
            },
            new SceneObject("Praise", RectTransform.At(Anchor.Bottom, Anchor.Centre, 250, OfferKeys.High + 98, 400, 84))
            {
                Looks.Tag(Theme.Video, 40), praise, new FittedSize { FitHeight = false, Padding = new(44, 0) }, new Appearing { Turn = 4 },
            },
            keys);
        screen.Add(sounds);
        return screen.About(() => IsDown ? Party() : []);
    }

    /// <summary>After a long fall the friend follows the ball from far above. Until he is there the picture stays where it ended.</summary>
    private static bool IsDown => Scenes.Find<PileDelveEngine>() is not { } engine || engine._player.Position.Y < engine._ball._ball.Position.Y + 1;

    /// <summary>Who has come down with the ball.</summary>
    private static IEnumerable<SceneObject> Delvers()
    {
        // Runs anew whenever it is gone through, so it gives what is in the scene at that time;
        // without an engine only pets remain.
        foreach (var engine in Scenes.FindAll<PileDelveEngine>())
        {
            yield return engine._player.Object;
            // Only the child \"Look\" stands for the ball, not the object that moves it. If there
            // is none, the ball is left out.
            if (engine._ball._ball.Object.Find("Look") is { } ball) yield return ball;
        }

        foreach (var pet in Scenes.FindAll<Companion>()) yield return pet.Object;
    }

    /// <summary>They and all who have waited for them at the goal.</summary>
    private static IEnumerable<SceneObject> Party()
    {
        foreach (var delver in Delvers()) yield return delver;
        foreach (var guest in Scenes.FindAll<Spectator>()) yield return guest.Object;
    }
}
