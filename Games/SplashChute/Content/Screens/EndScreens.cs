/*
 * Builds the two screens that can end a race, GameOver and Results. Each makes its widgets first,
 * then uses the same instances twice: in the fields of a root component, which drives them, and in
 * the tree, which shows them. An instance put in only one of the two places would be driven unseen
 * or shown unchanged. Parts that need the finished screen are added to it last. Results also hands
 * over two templates, from which Row makes the lines of the table.
 */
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
    /// <summary>Two stand side by side.</summary>
    private const float RowWide = 470, RowHigh = 66, RowsApart = 44, RowsHigh = 320;

    /// <summary>
    /// The only flag in the list of the player's row; the other rows get a numbered list.
    /// </summary>
    private const string OwnFlag = "Flag1";

    /// <summary>The place of the crash goes on to be seen, and nothing dims the pool.</summary>
    private static readonly Rgba LostBottom = new(30, 24, 110, 120);

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = 1.1f, Speed = 11, SpeedSpread = .6f, Spread = 180, Gravity = 9, Life = 1.2f, Radius = .5f, Spin = 300,
        Glow = .4f,
        Colours = [Palette.YellowLight, Palette.Yellow, Palette.White, Palette.Pink],
    };

    /// <summary>
    /// The group starts at alpha 0 and sits in "Lost" with title, hint and key. The shade is passed
    /// beside it, so the group's alpha does not reach the shade.
    /// </summary>
    public static SceneObject GameOver()
    {
        var group = new CanvasGroup { Alpha = 0 };
        var again = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 96, 820, 176), "Try again", Theme.Go, size: 78, main: true).Tappable();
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
                RectTransform.At(Anchor.Centre, 0, -282, 1000, 180), "Stay between the rims!\nOnce you fly, look for the arrow.",
                Theme.Floating(60, Theme.Video) with { Wrap = true },
                "Hint"),
            again,
        });
        screen.Add(sounds);
        screen.Add(new Shock());
        // The player is looked up by a function, so he need not exist while the screen is being
        // built. Without one the list is empty.
        return screen.About(static () => Scenes.FindAll<Slider>().FindAll(static slider => slider.IsPlayer)
            .Select(static slider => slider._cv.Object), below: .035f);
    }

    /// <summary>Nobody smiles at this. The next race brings everybody anew.</summary>
    private sealed class Shock : Component
    {
        /// <summary>
        /// Waits for the start because the player has to be in the scene by then. The face belongs
        /// to the parent of "Rig"; if player, rig or parent is missing, nothing happens.
        /// </summary>
        protected override void OnStarted()
        {
            var player = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer);
            if (player != null && player._cv.Object.FindDeep("Rig") is { Parent: { } figure }) Faces.Frighten(figure, 0, .01f);
        }
    }

    public static SceneObject Results()
    {
        // The continue button gets a group of its own, so that it can fade apart from the other
        // keys, which share the group on the keys object.
        var keys = OfferKeys.Build();
        var offer = keys.Require<DoublingOffer>();
        CanvasGroup whole = new() { Alpha = 0 }, proceed = new();
        offer.Continue.Object.Add(proceed);
        Label title = new("", Theme.Title(124, Theme.Way)), score = new("0", Theme.OnColour(76, Theme.Treat));
        // Wide enough for two columns: 2 * 470 + 44 = 984. Four lines need 4 * 66 + 3 * 12 = 300
        // of the 320 in height, which makes room for eight racers; a fifth line would need 378.
        var rows = new SceneObject("Rows", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, 0, 2 * RowWide + RowsApart, RowsHigh))
        {
            new GridLayout { CellSize = new(RowWide, RowHigh), Spacing = new(RowsApart, 12), Columns = 2 },
        };
        Image current = new() { Shadow = .3f }, next = new() { Shadow = .3f };
        var bar = Widgets.Bar(RectTransform.At(Anchor.Centre, 0, 0, 370, 52), 0, Theme.Treat);
        var news = new Label("", Theme.OnColour(34, Theme.Treat));
        var stars = new Particles { Style = Stars };
        var doubled = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -8, 100, 100), "×2", Theme.Stop);
        doubled.SetActive(false);
        var heading = new SceneObject("Title", RectTransform.At(Anchor.Top, 0, -316, 1040, 140)) { title };
        // Both halves are placed from the centre of a strip 1000 wide: "World" reaches from -475
        // to 125 and "Reward" from 180 to 470. Whoever widens one has to shift the other, as only
        // 55 lie between them, and the coin sticks out 16 into that.
        var progress = new SceneObject("Progress", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 0, 1000, 112))
        {
            new SceneObject("World", RectTransform.At(Anchor.Centre, -175, 0, 600, 104))
            {
                // The news has the width of the bar and comes after it, so that its text lies on
                // top.
                bar, new SceneObject("News", RectTransform.At(Anchor.Centre, 0, 2, 370, 52)) { news },
                new SceneObject("Now", RectTransform.At(Anchor.Left, 0, 0, 112, 112)) { current },
                new SceneObject("Next", RectTransform.At(Anchor.Right, 0, 0, 112, 112))
                {
                    next, new SceneObject("Stars", scale: 100, layer: ModelView.UiLayer) { stars },
                },
            },
            new SceneObject("Reward", RectTransform.At(Anchor.Centre, 325, 0, 290, 96))
            {
                Looks.Card(44, 9), Widgets.Icon(RectTransform.At(Anchor.Left, -16, 5, 116, 116), "Coin"),
                new SceneObject("Amount", RectTransform.Fill(96, 8, 16, 4)) { score }, doubled,
            },
        };
        HapticsGeneratorBehaviour haptics = new();
        SoundGeneratorBehaviour sounds = new();
        // The templates hold functions, so no row is built yet. "Touches" fills the screen and
        // comes before "Won", so that the keys lie above it and can still be pressed.
        var screen = ScreenParts.Screen("ResultsUI", new ResultsUIRoot
        {
            _resultTemplate = new(static () => Row(isPlayer: false)), _resultPlayerTemplate = new(static () => Row(isPlayer: true)),
            _resultsParent = rows,
            _offer = offer, _bottomButtonsCanvasGroup = keys.Require<CanvasGroup>(), _continueButtonWithAdsCanvasGroup = proceed,
            _canvasGroup = whole,
            _titleText = title, _scoreText = score, _title = RaceNews.Title(), _typeSpeed = 22, _worldIcons = Worlds.Icons,
            _currentWorldIcon = current, _nextWorldIcon = next, _worldSlider = bar.Require<SliderBar>(), _nextWorldParticles = stars,
            _doubleRewardsIcon = doubled,
            _hapticsGeneratorBehaviour = haptics, _soundGenerator = sounds, _victorySound = SoundBook.Victory, _resultAppearSound = SoundBook.Pop,
            _newWorldAchievedClip = SoundBook.Unlock,
        }, new SceneObject("Touches", RectTransform.Fill()) { new InvisibleGraphic() }, new SceneObject("Won", RectTransform.Fill())
        {
            whole, heading, rows, progress, keys,
            new ResultsLayout { Title = heading, Rows = rows, Progress = progress, Keys = keys.Require<CanvasGroup>() },
        });
        // Needs the ResultsUIRoot, which can be fetched only once the screen exists. It is also
        // given the label that lies over the bar.
        screen.Add(new RaceNews { Screen = screen.Require<ResultsUIRoot>(), NextWorld = news });
        screen.Add(haptics);
        screen.Add(sounds);
        return screen;
    }

    /// <summary>
    /// One line of the table, inactive and at alpha 0 until it is wanted. Its four badges lie on
    /// the same spot and all start switched off, so no more than one may be on at a time; "Other"
    /// has a label for places without a medal.
    /// </summary>
    private static SceneObject Row(bool isPlayer)
    {
        Image flag = new() { Shadow = .2f }, face = new() { Shadow = .2f };
        Label name = new("", Theme.Plain(40, TextAlign.Left)), kills = new("", Theme.Plain(38, TextAlign.Left)),
            place = new("", Theme.OnColour(34, Theme.Way));
        var group = new CanvasGroup { Alpha = 0 };
        SceneObject first = Medal("1st", Theme.Treat), second = Medal("2nd", Theme.Off),
            third = Medal("3rd", new(0xFFB98A, 0xE07A3C, 0xB85A24, 0x6E2F0C)),
            other = new("Other", Seat(), active: false)
            {
                Looks.Tag(Theme.Way, 23), new SceneObject("Text", RectTransform.Fill(4, 6, 4, 4)) { place },
            };
        return new("Row", RectTransform.At(Anchor.Centre, 0, 0, RowWide, RowHigh), active: false)
        {
            new ResultBehavior
            {
                // The player's lists hold one sprite each, so 0 is their only valid index; the
                // other rows have one for each number up to RacerCount.
                _flags = isPlayer ? [OwnFlag] : Numbered("Flag"), _characterIcons = isPlayer ? [PlayerSkin.Current.Name] : Numbered("Racer"),
                _flagImage = flag, _characterImage = face, _racerName = name,
                _killCount = kills,
                _placementText = place, _canvasGroup = group, _firstPlace = first, _secondPlace = second, _thirdPlace = third, _otherPlace = other,
            },
            group, new SceneObject("Look", RectTransform.Fill())
            {
                isPlayer ? Looks.Tile(Theme.Treat, 206) : Looks.Card(RowHigh / 2.2f, 5), first, second, third, other,
                new SceneObject("Flag", RectTransform.At(Anchor.Left, 114, 1, 50, 50)) { flag },
                new SceneObject("Face", RectTransform.At(Anchor.Left, 142, 2, 62, 62)) { face },
                new SceneObject("Name", RectTransform.Fill(210, 4, 106, 2)) { name },
                Widgets.Text(RectTransform.At(Anchor.Right, -106, 1, 96, 40), isPlayer ? "Bumps" : "", Theme.Plain(30)),
                Widgets.Icon(RectTransform.At(Anchor.Right, -54, 1, 46, 46), "Fist"),
                new SceneObject("Kills", RectTransform.At(Anchor.Right, -10, 1, 42, 48)) { kills },
            },
        };
    }

    /// <summary>
    /// Makes a new transform for each badge. From the left a row holds the badge from 10 to 110,
    /// the flag from 114 to 164 and the face from 142 to 204, which so covers 22 of the flag.
    /// </summary>
    private static RectTransform Seat() => RectTransform.At(Anchor.Left, 10, 1, 100, 50);

    /// <summary>
    /// The text is also the object's name.
    /// </summary>
    private static SceneObject Medal(string text, Tone tone) => new(text, Seat(), active: false)
    {
        Looks.Tag(tone, 23), Widgets.Text(RectTransform.Fill(4, 6, 4, 4), text, Theme.OnColour(36, tone)),
    };

    /// <summary>
    /// Names count from 1 but the array from 0, so "Racer1" is at index 0. The names must match
    /// those of the pictures, as with the guests in RacerParts.
    /// </summary>
    private static Sprite[] Numbered(string name) => [.. Enumerable.Range(1, Icons.RacerCount).Select(number => new Sprite(name + number))];
}
