namespace Quandrel.GameSelection.Content;

using Quandrel.Application.Content;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>The screen that every visit begins with: the player's own figure on a meadow, and all games to tap.</summary>
public sealed class GameSelectionContent : Content
{
    private const float Width = 1000, WideHeight = 380, CardWidth = 488, CardHeight = 470, Frame = 16, GearSize = 104;

    /// <summary>The games with a place of their own, and what their card promises.</summary>
    private static readonly (GameId Game, string Title, string Icon, Tone Sky, Rgba Ground, string Call)[] Big =
    [
        (CommonGameIds.HOME, "Home", "HomeIsland", Theme.Way, 0x7DD65A, "Enter"),
        (CommonGameIds.GAME_HUB, "Game House", "GameHub", Theme.Treat, 0xFFB867, "Enter"),
        (new("PileDelve"), "Pile Delve", "PileDelve", Theme.Video, 0xB79BFF, "Play"),
    ];

    private static readonly Tone[] Skies = [Theme.Treat, Theme.Way, Theme.Go, Theme.Stop, Theme.Video];
    private static readonly Rgba[] Grounds = [0xFFB867, 0x7DD65A, 0x4FD1B0, 0xFF8BB0, 0xB79BFF];

    public override void Register() => Assets.Register("GameSelectionUiRoot", Screen);

    private static SceneObject Screen()
    {
        int made = 0;
        var bigButtons = new List<BigGameButton>();
        var list = Widgets.List(RectTransform.Fill(Theme.Margin, 0, Theme.Margin, 236), out var rows);
        foreach (var (game, title, icon, sky, ground, call) in Big) rows.Add(BigCard(bigButtons, game, title, icon, sky, ground, call));
        var callOfHome = Call();
        bigButtons[0].Object.Add(callOfHome);
        var cards = new SceneObject("Cards", RectTransform.At(Anchor.Top, 0, 0, Width, 0))
        {
            new GridLayout { CellSize = new(CardWidth, CardHeight), Spacing = new(Theme.Gutter, Theme.Gutter), Columns = 2, FitHeight = true },
        };
        rows.Add(cards);
        rows.Add(new SceneObject("End", RectTransform.At(Anchor.Top, 0, 0, Width, 60)));
        var gear = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -72, GearSize, GearSize), "Gear", Theme.Way).Tappable();
        var welcome = Welcome(out var player);
        var root = new GameSelectionUiRoot
        {
            _settingsButton = gear.Require<Button>(), _player = player, _callOfHome = callOfHome.Require<Label>(), _bigGameButtons = bigButtons,
            _gameCardParent = cards, _gameCardTemplate = new Template<GameCard>(() => Card(made++)),
        };
        var backdrop = Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom, 0);
        backdrop.Add(new SceneObject("Meadow", RectTransform.Fill()) { new HillsFace { Height = 520 } });
        backdrop.Add(welcome);
        list.Add(new MeadowWatch { Meadow = welcome });
        var screen = ScreenParts.Screen("GameSelection", root, backdrop,
            Widgets.Text(RectTransform.Across(1, -60, 150), "Choose a game", Theme.Title(96, Theme.Way), "Title"), list, gear);
        screen.Add(new CardKeys { List = list.Require<ScrollView>() });
        return screen;
    }

    private static SceneObject BigCard(List<BigGameButton> bigButtons, GameId game, string title, string icon, Tone sky, Rgba ground, string call)
    {
        var button = new Button();
        var big = new BigGameButton { _button = button, _gameContext = game };
        bigButtons.Add(big);
        float picture = WideHeight - 2 * Frame - 10;
        return new SceneObject(title, RectTransform.At(Anchor.Top, 0, 0, Width, WideHeight))
        {
            Looks.Card(), button, big,
            new SceneObject("Picture", RectTransform.At(Anchor.Left, Frame, 5, 430, picture))
            {
                new DioramaFace { Sprite = icon, Tone = sky, Ground = ground },
            },
            Widgets.Text(RectTransform.At(Anchor.TopRight, -36, -46, 480, 96), title, Theme.Plain(70), "Title"),
            new SceneObject("Call", RectTransform.At(Anchor.BottomRight, -40, 52, 470, 156))
            {
                new KeyFace { Tone = Theme.Go, Sweeps = true },
                Widgets.Text(RectTransform.Fill(14, 24, 14, 10), $"<size=120%><sprite name=\"Play\"></size> {call}", Theme.OnColour(74, Theme.Go)),
            },
        }.Tappable();
    }

    /// <summary>Sticks to the corner of the home's card, and beats.</summary>
    private static SceneObject Call() => new("Call of Home", RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 34, -30, 300, 66))
    {
        Looks.Tag(Theme.Stop, 26), new Label("", Theme.OnColour(40, Theme.Stop)), new FittedSize { Padding = new(26, 12) },
        new PeriodicalPunchScaleUITween(),
    };

    private static SceneObject Card(int number)
    {
        var button = new Button();
        var title = new Label("", Theme.Plain(46, TextAlign.Left));
        var icon = new Image { Shadow = 0.25f };
        return new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 0, CardWidth, CardHeight))
        {
            Looks.Card(), button, new GameCard { _button = button, _gameTitleText = title, _gameIconImage = icon }, new Appearing { Turn = number },
            new SceneObject("Picture", RectTransform.Across(1, -Frame, 318, Frame, Frame))
            {
                new DioramaFace { Tone = Skies[number % Skies.Length], Ground = Grounds[number % Grounds.Length] },
                new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, 0, 270, 270)) { icon },
            },
            new SceneObject("Title", RectTransform.At(Anchor.BottomLeft, 34, 34, 310, 84)) { title },
            new SceneObject("Play", RectTransform.At(Anchor.BottomRight, -26, 26, 104, 104))
            {
                new KeyFace { Tone = Theme.Go, Lip = 10, Radius = 33, Shines = false },
                new SceneObject("Sign", RectTransform.At(Anchor.Centre, 3, 5, 70, 70)) { new Image { Sprite = "Play", SignLine = Theme.Go.Line } },
            },
        }.Tappable();
    }

    /// <summary>The player and a friend, waving from the meadow below the cards.</summary>
    private static SceneObject Welcome(out Transform figurePlace)
    {
        var (player, dog) = (new ModelView { Scale = 250, Angles = new(-8, 158, 0) }, new ModelView { Scale = 250, Angles = new(-8, 205, 0) });
        var welcome = new SceneObject("Welcome", RectTransform.Across(0, 110, 400))
        {
            Shadow(-110, 220), Shadow(170, 180, -30),
            new SceneObject("Player", RectTransform.At(Anchor.Bottom, -110, 0, 10, 10)) { player },
            new SceneObject("Dog", RectTransform.At(Anchor.Bottom, 170, -30, 10, 10)) { dog },
        };
        var figure = Figure.Create(Outfit.Player);
        figure.Add(FigureMoves.Animator());
        figure.Add(new Waver());
        figurePlace = figure.Transform;
        player.Show(figure);
        var pet = Pet.Create(Pets.Dog);
        pet.Add(new Animator(PetClips.Moves));
        dog.Show(pet);
        return welcome;
    }

    /// <summary>Where a figure touches the grass.</summary>
    private static SceneObject Shadow(float x, float width, float y = 0)
    {
        float height = width * 0.22f;
        return new("Shadow", RectTransform.At(Anchor.Bottom, Anchor.Centre, x, y + 12, width, height))
        {
            new PanelFace { Skin = new Skin { Radius = height / 2 }, ShadowSoftness = 12, ShadowDrop = 0 },
        };
    }
}
