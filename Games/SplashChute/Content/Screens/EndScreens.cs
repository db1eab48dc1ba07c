namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;
using Quandrel.SplashChute.UI;

/// <summary>What follows a race: the order in which all came in, or another try.</summary>
internal static class EndScreens
{
    private const float RowWide = 820, RowHigh = 86, BoardHigh = 1430, BelowBoard = 490;

    private const string OwnFlag = "Flag1";

    /// <summary>The pool, or the place of the crash, goes on to be seen.</summary>
    private static readonly Rgba WonTop = new(60, 150, 240, 18), WonBottom = new(20, 50, 140, 80), LostBottom = new(30, 24, 110, 120);

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = 1.1f, Speed = 11, SpeedSpread = .6f, Spread = 180, Gravity = 9, Life = 1.2f, Radius = .5f, Spin = 300,
        Glow = .4f,
        Colours = [Palette.YellowLight, Palette.Yellow, Palette.White, Palette.Pink],
    };

    public static SceneObject GameOver()
    {
        var group = new CanvasGroup { Alpha = 0 };
        var again = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 170, 820, 176), "Try again", Theme.Go, size: 78, main: true).Tappable();
        var title = Widgets.Text(RectTransform.At(Anchor.Top, 0, -380, 1040, 240), "Wipeout!", Theme.Title(190, Theme.Stop), "Title");
        var sounds = new SoundGeneratorBehaviour();
        var screen = ScreenParts.Screen("GameOverUI", new GameOverUIRoot
        {
            _continueButton = again.Require<Button>(), _canvasGroup = group, _titleTransform = title.Transform, _soundGenerator = sounds,
            _failSound = SoundBook.GameOver,
        }, Ends.Shade(LostBottom), new SceneObject("Lost", RectTransform.Fill())
        {
            group, title,
            Widgets.Text(
                RectTransform.At(Anchor.Bottom, 0, 410, 1000, 180), "In the air, follow the arrow:\nit leads back to the chute!",
                Theme.Floating(60, Theme.Video) with { Wrap = true },
                "Hint"),
            again,
        });
        screen.Add(sounds);
        return screen.About(static () => Scenes.FindAll<Slider>().FindAll(static slider => slider.IsPlayer)
            .Select(static slider => slider._cv.Object));
    }

    public static SceneObject Results()
    {
        var keys = OfferKeys.Build();
        var offer = keys.Require<DoublingOffer>();
        CanvasGroup whole = new() { Alpha = 0 }, proceed = new();
        offer.Continue.Object.Add(proceed);
        Label title = new("", Theme.Title(150, Theme.Way)), score = new("0", Theme.OnColour(92, Theme.Treat));
        var rows = new SceneObject("Rows", RectTransform.At(Anchor.Top, 0, -385, RowWide * 1.1f, 800))
        {
            new Column { Align = Anchor.Top, Spacing = 9 },
        };
        Image current = new() { Shadow = .3f }, next = new() { Shadow = .3f };
        var bar = Widgets.Bar(RectTransform.At(Anchor.Centre, 0, 0, 560, 56), 0, Theme.Treat);
        var news = new Label("", Theme.OnColour(38, Theme.Treat));
        var stars = new Particles { Style = Stars };
        var doubled = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -10, -14, 120, 120), "×2", Theme.Stop);
        doubled.SetActive(false);
        HapticsGeneratorBehaviour haptics = new();
        SoundGeneratorBehaviour sounds = new();
        var screen = ScreenParts.Screen("ResultsUI", new ResultsUIRoot
        {
            _resultTemplate = new(static () => Row(isPlayer: false)), _resultPlayerTemplate = new(static () => Row(isPlayer: true)),
            _resultsParent = rows,
            _offer = offer, _bottomButtonsCanvasGroup = keys.Require<CanvasGroup>(), _continueButtonWithAdsCanvasGroup = proceed,
            _canvasGroup = whole,
            _titleText = title, _scoreText = score, _title = "Made it!", _typeSpeed = 22, _worldIcons = Worlds.Icons, _currentWorldIcon = current,
            _nextWorldIcon = next, _worldSlider = bar.Require<SliderBar>(), _nextWorldParticles = stars, _doubleRewardsIcon = doubled,
            _hapticsGeneratorBehaviour = haptics, _soundGenerator = sounds, _victorySound = SoundBook.Victory, _resultAppearSound = SoundBook.Pop,
            _newWorldAchievedClip = SoundBook.Unlock,
        }, Veil(WonTop, WonBottom), new SceneObject("Won", RectTransform.Fill())
        {
            whole, new SceneObject("Room", RectTransform.Fill(0, BelowBoard, 0, 0))
            {
                new SceneObject("Board", RectTransform.At(Anchor.Centre, 0, 0, 1080, BoardHigh))
                {
                    new ShrinkToFit(), new SceneObject("Title", RectTransform.At(Anchor.Top, 0, -200, 1040, 180)) { title }, rows,
                    new SceneObject("World", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -1232, 860, 120))
                    {
                        bar, new SceneObject("News", RectTransform.At(Anchor.Centre, 0, 2, 560, 56)) { news },
                        new SceneObject("Now", RectTransform.At(Anchor.Left, 0, 0, 130, 130)) { current },
                        new SceneObject("Next", RectTransform.At(Anchor.Right, 0, 0, 130, 130))
                        {
                            next, new SceneObject("Stars", scale: 100, layer: ModelView.UiLayer) { stars },
                        },
                    },
                    new SceneObject("Reward", RectTransform.At(Anchor.Bottom, 0, 10, 420, 112))
                    {
                        Looks.Card(50, 10), Widgets.Icon(RectTransform.At(Anchor.Left, -16, 6, 138, 138), "Coin"),
                        new SceneObject("Amount", RectTransform.Fill(110, 8, 20, 4)) { score }, doubled,
                    },
                },
            },
            keys,
        });
        screen.Add(new RaceNews { Screen = screen.Require<ResultsUIRoot>(), NextWorld = news });
        screen.Add(haptics);
        screen.Add(sounds);
        return screen;
    }

    private static SceneObject Row(bool isPlayer)
    {
        Image flag = new() { Shadow = .2f }, face = new() { Shadow = .2f };
        Label name = new("", Theme.Plain(46, TextAlign.Left)), kills = new("", Theme.Plain(42, TextAlign.Left)),
            place = new("", Theme.OnColour(38, Theme.Way));
        var group = new CanvasGroup { Alpha = 0 };
        SceneObject first = Medal("1st", Theme.Treat), second = Medal("2nd", Theme.Off),
            third = Medal("3rd", new(0xFFB98A, 0xE07A3C, 0xB85A24, 0x6E2F0C)),
            other = new("Other", Seat(), active: false)
            {
                Looks.Tag(Theme.Way, 34), new SceneObject("Text", RectTransform.Fill(4, 10, 4, 8)) { place },
            };
        float low = isPlayer ? -10 : 2;       // below the word that tells what it counts
        return new("Row", RectTransform.At(Anchor.Centre, 0, 0, RowWide, RowHigh), active: false)
        {
            new ResultBehavior
            {
                _flags = isPlayer ? [OwnFlag] : Numbered("Flag"), _characterIcons = isPlayer ? [PlayerSkin.Current.Name] : Numbered("Racer"),
                _flagImage = flag, _characterImage = face, _racerName = name,
                _killCount = kills,
                _placementText = place, _canvasGroup = group, _firstPlace = first, _secondPlace = second, _thirdPlace = third, _otherPlace = other,
            },
            group, isPlayer ? Looks.Tile(Theme.Treat, 260) : Looks.Card(RowHigh / 2.2f, 7), first, second, third, other,
            new SceneObject("Flag", RectTransform.At(Anchor.Left, 148, 2, 72, 72)) { flag },
            new SceneObject("Face", RectTransform.At(Anchor.Left, 226, 3, 82, 82)) { face },
            new SceneObject("Name", RectTransform.Fill(326, 8, 170, 4)) { name },
            Widgets.Text(RectTransform.At(Anchor.TopRight, -14, -8, 156, 30), isPlayer ? "My hits" : "", Theme.Plain(24)),
            Widgets.Icon(RectTransform.At(Anchor.Right, -88, low, 56, 56), "Fist"),
            new SceneObject("Kills", RectTransform.At(Anchor.Right, -22, low, 56, 60)) { kills },
        };
    }

    private static RectTransform Seat() => RectTransform.At(Anchor.Left, 16, 2, 120, 70);

    private static SceneObject Medal(string text, Tone tone) => new(text, Seat(), active: false)
    {
        Looks.Tag(tone, 34), Widgets.Text(RectTransform.Fill(4, 10, 4, 8), text, Theme.OnColour(44, tone)),
    };

    private static Sprite[] Numbered(string name) => [.. Enumerable.Range(1, Icons.RacerCount).Select(number => new Sprite(name + number))];

    private static SceneObject Veil(Rgba top, Rgba bottom) =>
        new("Veil", RectTransform.Fill()) { new Image { Top = top, Bottom = bottom, CatchesTouches = true } };
}
