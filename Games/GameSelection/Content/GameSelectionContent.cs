/*
 * Builds the selection screen as a tree of scene objects and registers the method that makes it.
 * Screen assembles a scrolling list of rows from smaller builders and then hands the parts that
 * change at run time to GameSelectionUiRoot. PlaceCard adds each big button it makes to a shared
 * list, and Home and Friends pass the player's and the pet's places back through out parameters.
 * The two card grids start without game cards, since the root gets a template that calls Card for
 * each one needed.
 */
namespace Quandrel.GameSelection.Content;

using Quandrel.Application.Content;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>
/// The screen that every visit begins with: the home with the player before its door, the two other places, the games that are his, and
/// those that he may try before a level gives them to him.
/// </summary>
public sealed class GameSelectionContent : Content
{
    private const float Width = 1000, HomeHeight = 430, PlaceHeight = 360, Caption = 118, CardHeight = 344, Gap = 20, Frame = 14, GearSize = 104;
    private const int Columns = 3;
    /// <summary>
    /// Three cards with two gaps, or two places with one gap, fill Width exactly: (1000 - 40) / 3 =
    /// 320 and (1000 - 20) / 2 = 490.
    /// </summary>
    private const float CardWidth = (Width - Gap * (Columns - 1)) / Columns, PlaceWidth = (Width - Gap) / 2;

    /// <summary>
    /// Card picks a sky here and a ground below with the same running number, each modulo its own
    /// length. Both hold five entries, so card 5 repeats the pair of card 0; with unequal lengths
    /// the pairs would drift apart.
    /// </summary>
    private static readonly Tone[] Skies = [Theme.Treat, Theme.Way, Theme.Go, Theme.Stop, Theme.Video];
    private static readonly Rgba[] Grounds = [0xFFB867, 0x7DD65A, 0x4FD1B0, 0xFF8BB0, 0xB79BFF];

    /// <summary>
    /// The method itself is handed over, not a finished screen, so nothing is built at this point.
    /// </summary>
    public override void Register() => Assets.Register("GameSelectionUiRoot", Screen);

    private static SceneObject Screen()
    {
        // Captured by the template's lambda below, so it outlives this method and counts cards
        // across both grids. It only chooses colours.
        int made = 0;
        // Filled as a side effect of Home and Place, in the order home, Game House, Arcade. The
        // root receives this same list.
        var places = new List<BigGameButton>();
        var list = Widgets.List(RectTransform.Fill(Theme.Margin, 0, Theme.Margin, 212), out var rows);
        var callOfHome = Call();
        var home = Home(places, callOfHome, out var player, out var pet);
        // Starts inactive, as do the advice and the pet's holder; the root gets the reference with
        // which it can be switched on.
        var wayHome = new SceneObject("Way Home", RectTransform.At(Anchor.TopLeft, 210, -150, 0, 0), active: false) { TappingHand.Create() };
        home.Add(wayHome);
        SceneObject own = Cards("Own"), trials = Cards("Trials"), advice = Advice();
        // The advice is a child of the grid but takes no cell, because its LayoutItem is ignored.
        // EvenRows doesn't count it as a card either, as it has no GameCard.
        own.Add(advice);
        var trialsText = new Label("", Theme.Floating(46, Theme.Way));
        var toTry = new SceneObject("To Try", RectTransform.At(Anchor.Top, 0, 0, Width, 0))
        {
            new Column { FitHeight = true, Spacing = 18, Align = Anchor.Top },
            new SceneObject("To Try Text", RectTransform.At(Anchor.Top, 0, 0, Width, 70)) { trialsText }, trials,
        };
        var house = Place(places, CommonGameIds.GAME_HUB, "Game House", "Guests pay to play here", "GameHub", Theme.Treat, 0xFFB867,
            Anchor.Left);
        var wayBack = Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 14, 20, 370, 72), "Back to your guests!", Theme.Go);
        wayBack.Add(new PeriodicalPunchScaleUITween());
        house.Add(wayBack);
        // The rows enter the list in the order of this array: home, the pair of places, the
        // player's own games, those to try, and an empty row of 60 as room at the end.
        foreach (var row in (SceneObject[])[home, new("Places", RectTransform.At(Anchor.Top, 0, 0, Width, PlaceHeight))
        {
            house,
            Place(places, new("Arcade"), "Arcade", "A tree of games, for fun", "Arcade", Theme.Video, 0xB79BFF, Anchor.Right),
        }, own, toTry, new("End", RectTransform.At(Anchor.Top, 0, 0, Width, 60))])
            rows.Add(row);

        var gear = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -60, GearSize, GearSize), "Gear", Theme.Way).Tappable();
        // The lookups by type and by name here rely on the builders: "Here" must stay the name of
        // the hand inside Advice, and the advice is inactive by now, so its label is only found
        // with includeInactive.
        var root = new GameSelectionUiRoot
        {
            _settingsButton = gear.Require<Button>(), _player = player, _pet = pet, _callOfHome = callOfHome.Require<Label>(),
            _wayBackToHouse = wayBack,
            _bigGameButtons = places,
            _gameCardParent = own, _trialCardParent = trials, _trials = toTry, _trialsText = trialsText,
            _advice = advice.GetInChildren<Label>(includeInactive: true)!, _adviceHand = advice.Find("Here")!, _wayHome = wayHome,
            _list = list.Require<ScrollView>(),
            _gameCardTemplate = new Template<GameCard>(() => Card(made++)),
        };
        var backdrop = Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom, 0);
        backdrop.Add(new SceneObject("Meadow", RectTransform.Fill()) { new HillsFace { Height = 520 } });
        var screen = ScreenParts.Screen("GameSelection", root, backdrop,
            Widgets.Text(RectTransform.Across(1, -48, 150), "Choose a game", Theme.Title(96, Theme.Way), "Title"), list, gear);
        // Gets the same ScrollView as the root, so both act on one list.
        screen.Add(new CardKeys { List = list.Require<ScrollView>() });
        return screen;
    }

    /// <summary>
    /// The height of 0 is only a start, as FitHeight lets the grid fit its content. EvenRows later
    /// replaces the columns and the cell width: two or four cards stand in two columns of 490,
    /// other counts in three columns of 320.
    /// </summary>
    private static SceneObject Cards(string name) => new(name, RectTransform.At(Anchor.Top, 0, 0, Width, 0))
    {
        new GridLayout { CellSize = new(CardWidth, CardHeight), Spacing = new(Gap, Gap), Columns = Columns, FitHeight = true },
        new EvenRows { Narrow = CardWidth, Wide = PlaceWidth },
    };

    /// <summary>Fills the row of who has only one game.</summary>
    private static SceneObject Advice() => new("Advice", RectTransform.At(Anchor.TopRight, 0, 0, CardWidth * 2 + Gap, CardHeight), active: false)
    {
        new LayoutItem { Ignored = true }, new SceneObject("Here", RectTransform.At(Anchor.Left, -76, 30, 0, 0)) { TappingHand.Create() },
        Widgets.Text(RectTransform.Fill(170, 40, 0, 40), "", Theme.Floating(54, Theme.Way, TextAlign.Left) with { Wrap = true }),
    };

    /// <summary>The player waves before the island, beside the pet that he has chosen.</summary>
    private static SceneObject Home(List<BigGameButton> places, SceneObject callOfHome, out Transform figurePlace, out ModelView petPlace)
    {
        // The empty icon leaves the picture without a sprite, so that the island and the friends
        // can be put into it instead.
        var (card, picture) = PlaceCard(places, CommonGameIds.HOME, "Home", "You live here", "", Theme.Way, 0x7DD65A,
            RectTransform.At(Anchor.Top, 0, 0, Width, HomeHeight));
        picture.Add(new SceneObject("Island",
            RectTransform.At(Anchor.Left, Anchor.Centre, 200, 4, 290, 290)) { new Image { Sprite = "HomeIsland", Shadow = .25f } });
        picture.Add(Friends(out figurePlace, out petPlace));
        card.Add(callOfHome);
        return card;
    }

    /// <summary>
    /// Only the card is passed on, since these places add nothing to their picture once it is made.
    /// </summary>
    private static SceneObject Place(List<BigGameButton> places, GameId game, string title, string about, string icon, in Tone sky, Rgba ground,
        System.Numerics.Vector2 side) =>
        PlaceCard(places, game, title, about, icon, sky, ground, RectTransform.At(side, 0, 0, PlaceWidth, PlaceHeight)).Card;

    /// <summary>
    /// Returns the picture beside the card, so that Home can fill it afterwards. Each call also
    /// adds one button to places, so calling it twice for a game would list that game twice.
    /// </summary>
    private static (SceneObject Card, SceneObject Picture) PlaceCard(
        List<BigGameButton> places, GameId game, string title, string about, string icon, in Tone sky, Rgba ground, RectTransform place)
    {
        // One Button serves as the card's component and as the reference inside BigGameButton; two
        // separate instances would leave BigGameButton holding one that isn't on the card.
        var button = new Button();
        var big = new BigGameButton { _button = button, _gameContext = game };
        places.Add(big);
        var face = new DioramaFace { Tone = sky, Ground = ground };
        if (icon.Length > 0) face.Sprite = new(icon);
        // Caption keeps 118 free below the picture. The title starts at 54 and is 62 high, so it
        // ends at 116, just under the edge.
        var picture = new SceneObject("Picture", RectTransform.Fill(Frame, Caption, Frame, Frame)) { face };
        return (new SceneObject(title, place)
        {
            Looks.Card(), button, big, picture,
            Widgets.Text(RectTransform.At(Anchor.BottomLeft, 34, 54, 330, 62), title, Theme.Plain(54, TextAlign.Left), "Title"),
            Widgets.Text(RectTransform.At(Anchor.BottomLeft, 34, 18, 330, 40), about, Theme.Plain(32, TextAlign.Left), "About"),
            PlayKey(112, -24, 22),
        }.Tappable(), picture);
    }

    /// <summary>Sticks to the corner of the home's card, and beats.</summary>
    private static SceneObject Call() => new("Call of Home", RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 30, -28, 300, 66))
    {
        Looks.Tag(Theme.Stop, 26), new Label("", Theme.OnColour(40, Theme.Stop)), new FittedSize { Padding = new(26, 12) },
        new PeriodicalPunchScaleUITween(),
    };

    /// <summary>
    /// Makes a blank card: the title, level and icon are empty and reach GameCard as references to
    /// be filled in. The number only selects the colours.
    /// </summary>
    private static SceneObject Card(int number)
    {
        var button = new Button();
        Label title = new("", Theme.Plain(38)), level = new("", Theme.OnColour(40, Theme.Way));
        var icon = new Image { Shadow = 0.25f };
        // "New!" and "Next" share one spot and size, so one would cover the other if both were
        // shown. The star has the opposite corner to itself.
        SceneObject mark = Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 4, 12, 124, 56), "New!", Theme.Stop),
            next = Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 4, 12, 124, 56), "Next", Theme.Treat),
            fun = Widgets.Tag(RectTransform.At(Anchor.Bottom, 0, 72, 220, 46), "Fun, no coins", Theme.Way);
        mark.Add(new PeriodicalPunchScaleUITween());
        var star = new SceneObject("Level Marker", RectTransform.At(Anchor.TopRight, Anchor.Centre, -44, -42, 96, 96))
        {
            new Image { Sprite = "LevelStar", Shadow = .3f }, new SceneObject("Level", RectTransform.Fill(0, 0, 0, 6)) { level },
        };
        return new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 0, CardWidth, CardHeight))
        {
            Looks.Card(38), button,
            new GameCard
            {
                _button = button, _gameTitleText = title, _gameIconImage = icon, _newMarker = mark, _levelMarker = star,
                _nextMarker = next, _levelText = level, _funMarker = fun,
            },
            new SceneObject("Picture", RectTransform.Fill(Frame, 82, Frame, Frame))
            {
                new DioramaFace { Tone = Skies[number % Skies.Length], Ground = Grounds[number % Grounds.Length], Radius = 26 },
                new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, 0, 214, 214)) { icon },
            },
            new SceneObject("Title", RectTransform.At(Anchor.Bottom, 0, 20, CardWidth - 16, 56)) { title }, star, mark, next, fun,
        }.Tappable();
    }

    /// <summary>
    /// The corner radius and the sign grow with the size: a key of 112 gets a radius of about 36
    /// and a sign of about 75.
    /// </summary>
    private static SceneObject PlayKey(float size, float x, float y) => new("Play", RectTransform.At(Anchor.BottomRight, x, y, size, size))
    {
        new KeyFace { Tone = Theme.Go, Lip = 10, Radius = size * .32f, Shines = false },
        new SceneObject("Sign", RectTransform.At(Anchor.Centre, 3, 5, size * .67f,
            size * .67f)) { new Image { Sprite = "Play", SignLine = Theme.Go.Line } },
    };

    /// <summary>
    /// The two out values differ in kind: figurePlace is the finished player figure, which can be
    /// dressed, while petPlace is a still empty view. The pet's view must remain a direct child of
    /// "Friend", because BringPet activates the view's parent to reveal the pet and its shadow
    /// together.
    /// </summary>
    private static SceneObject Friends(out Transform figurePlace, out ModelView petPlace)
    {
        // The angles lie on either side of 180, 15 less for the player and 25 more for the pet, so
        // the two are turned different ways.
        var (player, pet) = (new ModelView { Scale = 168, Angles = new(-8, 165, 0) }, new ModelView { Scale = 168, Angles = new(-8, 205, 0) });
        var friends = new SceneObject("Friends", RectTransform.Fill())
        {
            Shadow(80, 150),
            new SceneObject("Player", RectTransform.At(Anchor.Bottom, 80, 22, 10, 10)) { player },
            new SceneObject("Friend", RectTransform.Fill(), active: false)
            {
                Shadow(280, 130, -10), new SceneObject("Pet", RectTransform.At(Anchor.Bottom, 280, 12, 10, 10)) { pet },
            },
        };
        var figure = Figure.Create(Outfit.Player);
        // Waver looks for an Animator on its own object, so both have to sit on the figure;
        // without the animator it would do nothing.
        figure.Add(FigureMoves.Animator());
        figure.Add(new Waver());
        figurePlace = figure.Transform;
        player.Show(figure);
        petPlace = pet;
        return friends;
    }

    /// <summary>Where a figure touches the grass.</summary>
    private static SceneObject Shadow(float x, float width, float y = 0)
    {
        // A width of 150 gives a height of 33 and a radius of 16.5; half the height as radius
        // makes the ends fully round.
        float height = width * 0.22f;
        return new("Shadow", RectTransform.At(Anchor.Bottom, Anchor.Centre, x, y + 26, width, height))
        {
            new PanelFace { Skin = new Skin { Radius = height / 2 }, ShadowSoftness = 12, ShadowDrop = 0 },
        };
    }
}
