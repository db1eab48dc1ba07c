namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>The bubbles over the rooms, and the shelf of games to put into them.</summary>
public static class RoomScreens
{
    private const float CardWide = 420, CardHigh = 430;

    public static SceneObject Tooltips()
    {
        var container = new SceneObject("Tooltips", RectTransform.Fill());
        return ScreenParts.Display(
            "GameRoomTooltipOverlayUI", new GameRoomTooltipOverlayUIRoot { _tooltipTemplate = new(RoomBubble.Build), _tooltipContainer = container },
            CanvasBand.Labels, container);
    }

    public static SceneObject Picker()
    {
        SceneObject close = Widgets.CloseKey().Closing(),
            showMe = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 40, 620, 130), "More games?", Theme.Way, size: 54).Tappable();
        var nothing = new SceneObject("No Games", RectTransform.At(Anchor.Top, 0, -150, 820, 170))
        {
            Looks.Well(40),
            Widgets.Text(
                RectTransform.Fill(30, 20, 30, 16), "All your games have a room.\nFriends may have others!", Theme.Plain(46) with { Wrap = true }),
        };
        var list = Widgets.List(RectTransform.Fill(40, 190, 40, 130), out var rows);
        var games = new SceneObject("Games", RectTransform.Across(1, 0, 100))
        {
            new GridLayout
            {
                CellSize = new(CardWide, CardHigh), Spacing = new(28, 28), Columns = 2, RowAlign = .5f, FitHeight = true, Padding = new(0, 20),
            },
        };
        rows.Add(nothing);
        rows.Add(games);
        var popup = Widgets.Popup("Choose a game", 980, 1240, Theme.Video, null, list, showMe, close);
        popup.Add(new FitsItsList { _content = (RectTransform)rows.Transform, _frame = 190 + 130 });
        return ScreenParts.Screen("GameSelectionUI", new GameSelectionUIRoot
        {
            _itemTemplate = new(Card), _itemContainer = games, _closeButton = close.Require<Button>(), _showMeButton = showMe.Require<Button>(),
            _versionWithoutGames = nothing, _title = popup.Find("Ribbon/Text")!.Require<Label>(),
        }, Widgets.Dimmer(), popup);
    }

    private static SceneObject Card()
    {
        var group = new CanvasGroup();
        var name = new Label("", Theme.Plain(46) with { Wrap = true });
        var banner = new Image { Sprite = "GameHub" };
        var sounds = new SoundGeneratorBehaviour();
        var title = new SceneObject("Title", RectTransform.Across(0, 0, 100, 18, 18)) { new SceneObject("Text", RectTransform.Fill()) { name } };
        var placed = new SceneObject("Placed", RectTransform.Across(0, 18, 76, 30, 30))
        {
            new Image { Colour = Theme.InkSoft, Radius = 38 },
            Widgets.Text(RectTransform.Fill(10, 8, 10, 6), "In a room", Theme.OnColour(42, Theme.Video)),
        };
        var later = Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 10, 10, 150, 60), "Later", Theme.Treat);
        later.SetActive(false);
        var rect = RectTransform.At(Anchor.Centre, 0, 0, CardWide, CardHigh);
        var card = new SceneObject("Game", rect)
        {
            group, new Button(), Looks.Card(48, 10), sounds, new SceneObject("Banner", RectTransform.At(Anchor.Top, 0, -24, 300, 300)) { banner },
            title, placed, later,
        };
        card.Add(new GameSelectionUIItemBehaviour
        {
            _selectionButton = card.Require<Button>(), _displayName = name, _banner = banner, _highlightRect = rect, _canvasGroup = group,
            _alreadyPlacedMessage = placed, _laterMessage = later, _titleBG = title, _soundGenerator = sounds, _insertGameClip = SoundBook.PutDown,
        });
        return card.Because("First this one, later any!");
    }
}
