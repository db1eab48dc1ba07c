/*
 * Builds two pieces of interface as object trees: the layer for the room bubbles, and the strip in
 * which a game is chosen. Each gives its root component the very objects that also stand in the
 * tree, along with a template that builds bubbles or cards on demand. Picker puts the strip
 * together first, because the cards made by Card refer to it. No games are filled in here; the
 * root gets the empty grid and the note for when there are none.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>The bubbles over the rooms, and the shelf of games to put into them.</summary>
public static class RoomScreens
{
    /// <summary>
    /// Four cards need 4 * 226 + 3 * 14 = 946, and the strip leaves 1000 - 2 * 24 = 952 between its
    /// sides. Widening a card or a gap by even 2 breaks the row of four set in Picker.
    /// </summary>
    private const float Wide = 1000, Highest = 650, CardWide = 226, CardHigh = 250, Gap = 14, Side = 24, Head = 56, Foot = 14;

    public static SceneObject Tooltips()
    {
        // One object in two roles: the root receives it as the place for its bubbles, and Display
        // puts it on the screen.
        var container = new SceneObject("Tooltips", RectTransform.Fill());
        return ScreenParts.Display(
            "GameRoomTooltipOverlayUI", new GameRoomTooltipOverlayUIRoot { _tooltipTemplate = new(RoomBubble.Build), _tooltipContainer = container },
            CanvasBand.Labels, container);
    }

    /// <summary>A strip along the lower edge: the room for which a game is chosen stays in sight.</summary>
    public static SceneObject Picker()
    {
        SceneObject close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -76, -8, 104, 104), "Cross", Theme.Stop).Closing(),
            showMe = Widgets.Key(RectTransform.At(Anchor.Top, Anchor.Centre, 206, -8, 296, 104), "More games?", Theme.Way, size: 44).Tappable(),
            ribbon = Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, -222, -4, 400, 104), "Choose a game", Theme.Video);
        var nothing = new SceneObject("No Games", RectTransform.At(Anchor.Top, 0, 0, 820, 130))
        {
            Looks.Well(40),
            Widgets.Text(
                RectTransform.Fill(30, 14, 30, 10), "All your games have a room.\nFriends may have others!", Theme.Plain(42) with { Wrap = true }),
        };
        var list = Widgets.List(RectTransform.Fill(Side, Foot, Side, Head), out var rows);
        var games = new SceneObject("Games", RectTransform.Across(1, 0, 100))
        {
            new GridLayout { CellSize = new(CardWide, CardHigh), Spacing = new(Gap, Gap), Columns = 4, RowAlign = .5f, FitHeight = true },
        };
        // Note and grid are rows of the same list, and neither is hidden here; the root gets both.
        rows.Add(nothing);
        rows.Add(games);
        var strip = new SceneObject("Strip", RectTransform.At(Anchor.Bottom, 0, 24, Wide, Highest))
        {
            Looks.Card(60, 14), new InvisibleGraphic(), new Appearing(), new OverHouse(),
            new FitsItsList { _content = (RectTransform)rows.Transform, _frame = Head + Foot }, list, ribbon, showMe, close,
        };
        // The title is looked up by the name "Text" inside the ribbon, so renaming that child
        // breaks the screen as it is built. Both keys must likewise carry a Button.
        var screen = ScreenParts.Display("GameSelectionUI", new GameSelectionUIRoot
        {
            _itemTemplate = new(() => Card((RectTransform)strip.Transform)), _itemContainer = games,
            _closeButton = close.Require<Button>(), _showMeButton = showMe.Require<Button>(),
            _versionWithoutGames = nothing, _title = ribbon.Find("Text")!.Require<Label>(),
        }, CanvasBand.Screen, new SceneObject("House", RectTransform.Fill()) { new InvisibleGraphic() }, strip);
        screen.Add(new UIShowingAndHidingSoundBehaviour());
        return screen;
    }

    private static SceneObject Card(RectTransform strip)
    {
        // The parts are made one by one beforehand, since each goes both into the card's tree and
        // to the behaviour that changes it later. A second instance in either place would leave
        // the visible one untouched.
        var group = new CanvasGroup();
        var name = new Label("", Theme.Plain(36) with { Wrap = true });
        var banner = new Image { Sprite = "GameHub" };
        var sounds = new SoundGeneratorBehaviour();
        var title = new SceneObject("Title", RectTransform.Across(0, 8, 66, 10, 10)) { new SceneObject("Text", RectTransform.Fill()) { name } };
        // The radius of 27 is half the height of 54, which makes the ends fully round; change them
        // together.
        var placed = new SceneObject("Placed", RectTransform.Across(0, 16, 54, 14, 14))
        {
            new Image { Colour = Theme.Video.Bottom, Radius = 27 },
            Widgets.Text(RectTransform.Fill(8, 6, 8, 4), "In a room", Theme.OnColour(34, Theme.Video)),
        };
        var later = Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 4, 6, 120, 54), "Later", Theme.Treat);
        // Off from the start, so a new card doesn't show the tag unless something turns it on.
        later.SetActive(false);
        var rect = RectTransform.At(Anchor.Centre, 0, 0, CardWide, CardHigh);
        var card = new SceneObject("Game", rect)
        {
            new Button(), Looks.Card(40, 10), sounds,
            // What has a room fades behind its game only, which stays as bright as the others.
            new SceneObject("Landscape", RectTransform.At(Anchor.Top, 0, -10, CardWide - 20, 166)) { group, new DioramaFace() },
            new SceneObject("Banner", RectTransform.At(Anchor.Top, 0, -14, 156, 156)) { banner },
            title, placed, later,
        };
        // Comes after the card is built, because Require looks for the Button that the card
        // already has to hold.
        card.Add(new GameSelectionUIItemBehaviour
        {
            _selectionButton = card.Require<Button>(), _displayName = name, _banner = banner, _highlightRect = rect, _canvasGroup = group,
            _alreadyPlacedMessage = placed, _laterMessage = later, _titleBG = title, _soundGenerator = sounds, _insertGameClip = SoundBook.PutDown,
        });
        return card.Because("First this one, later any!", strip);
    }
}
