/*
 * Builds the map screen as a tree of scene objects. Build puts the title, the scrolling list and
 * the close key on a PortalItemUIRoot and gives it a template, whose factory calls Card whenever
 * another card is made. Card lays out one card and hands its parts to a GameSelectionItemBehavior,
 * leaving title, level and banner empty. The play key answers to the card's button through an
 * OpenMark.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Home.PortalItems;
using Quandrel.Runtime;

/// <summary>The map behind the portal: one wide card for each game, high above the clouds.</summary>
public static class MapScreen
{
    /// <summary>
    /// The picture starts Frame from the left edge, so its middle lies at 16 + 400 / 2 = 216; the
    /// star and the "Fun, no coins" tag are centred there and move along if either number changes.
    /// </summary>
    private const float Width = 1000, Height = 300, Frame = 16, Picture = 400;

    /// <summary>
    /// Taken in turn by the number of the card: card 5 begins again with Theme.Video.
    /// </summary>
    private static readonly Tone[] Skies = [Theme.Video, Theme.Go, Theme.Treat, Theme.Way, Theme.Stop];

    public static SceneObject Build()
    {
        // Captured by the template's factory, so it goes on counting after Build has returned. A
        // sky therefore follows the order in which cards are made, not the game shown, and a new
        // screen starts at 0 again.
        int made = 0;
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -104, -104, 116, 116), "Cross", Theme.Stop).Closing();
        var list = Widgets.List(RectTransform.Fill(Theme.Margin, 0, Theme.Margin, 216), out var rows);
        var root = new PortalItemUIRoot
        {
            _closeButton = close.Require<Button>(), _scrollRect = list.Require<ScrollView>(), _gamesContainer = (RectTransform)rows.Transform,
            _gameSelectionItemTemplate = new Template<GameSelectionItemBehavior>(() => Card(made++)),
        };
        return ScreenParts.Screen("PortalItemUI", root, Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom),
            Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Centre, -40, -104, 760, 130), "Where to?", Theme.Title(96, Theme.Way), "Title"),
            list, close);
    }

    /// <summary>
    /// The number picks the sky and nothing else.
    /// </summary>
    private static SceneObject Card(int number)
    {
        var button = new Button();
        Label title = new("", Theme.Plain(58, TextAlign.Left)), level = new("", Theme.OnColour(58, Theme.Way)),
            hint = new("Soon to come", Theme.Soft(38, TextAlign.Left));
        var banner = new Image { Shadow = 0.25f };
        // Negative insets let the rim stand out 9 units on every side of the card: 1018 by 318
        // around 1000 by 300.
        var rim = new SceneObject("Rim", RectTransform.Fill(-9, -9, -9, -9)) { new Image { Colour = Theme.Treat.Bottom, Radius = 60 } };
        var mark = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -96, -14, 150, 64), "New!", Theme.Stop);
        var fun = Widgets.Tag(RectTransform.At(Anchor.BottomLeft, Anchor.Centre, Frame + Picture / 2, 52, 270, 56), "Fun, no coins", Theme.Way);
        var beat = new PeriodicalPunchScaleUITween { _strength = 0.04f };
        var locked = new SceneObject("Locked", RectTransform.Fill())
        {
            new SceneObject("Hint", RectTransform.At(Anchor.BottomRight, -30, 76, 500, 64)) { hint },
            Widgets.Text(RectTransform.At(Anchor.BottomRight, -30, 24, 500, 52), "Try it in “Choose a game”!", Theme.Soft(34, TextAlign.Left)),
            new SceneObject("Star", RectTransform.At(Anchor.Left, Anchor.Centre, Frame + Picture / 2, 4, 150, 150))
            {
                new Image { Sprite = "LevelStar" }, new SceneObject("Level", RectTransform.Fill(0, 0, 0, 8)) { level },
            },
        };
        // Kept in a variable because the same rect both places the card and is listed in
        // _highlightRects.
        var place = RectTransform.At(Anchor.Top, 0, 0, Width, Height);
        // OpenMark reads the button's Interactable a single time, in OnStarted, so whether this
        // key shows depends on what was set by then.
        var play = new SceneObject("Play", RectTransform.At(Anchor.BottomRight, -32, 40, 128, 128))
        {
            new KeyFace { Tone = Theme.Go, Lip = 12, Radius = 40, Shines = false },
            new SceneObject("Sign", RectTransform.At(Anchor.Centre, 4, 6, 84, 84)) { new Image { Sprite = "Play", SignLine = Theme.Go.Line } },
        };
        // The title spans 460 to 970 across the card, 510 wide and 30 from the right edge, and so
        // keeps clear of the picture, which ends at 416.
        return new SceneObject("Game", place)
        {
            button, beat, new OpenMark { Card = button, Mark = play },
            new GameSelectionItemBehavior
            {
                _newMarker = mark, _newRim = rim, _funMarker = fun, _bannerImage = banner, _levelUnlockContent = locked, _unlockLevel = level,
                _unlockText = hint, _gameTitle = title, _button = button, _highlightRects = [place], _scaleTweenComponent = beat,
            },
            rim,
            new SceneObject("Card", RectTransform.Fill()) { Looks.Card() },
            new SceneObject("Picture", RectTransform.At(Anchor.Left, Frame, 5, Picture, Height - 2 * Frame - 10))
            {
                new DioramaFace { Tone = Skies[number % Skies.Length] },
                new SceneObject("Banner", RectTransform.At(Anchor.Centre, 0, 0, 226, 226)) { banner },
            },
            new SceneObject("Title", RectTransform.At(Anchor.Right, -30, 36, 510, 90)) { title },
            play, locked, mark, fun,
        }.Tappable();
    }
}
