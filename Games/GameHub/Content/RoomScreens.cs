namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>The bubbles over the rooms, and the shelf of games to put into them.</summary>
public static class RoomScreens
{
    private const float Wide = 480, High = 460, CardWide = 420, CardHigh = 430;

    public static SceneObject Tooltips()
    {
        var container = new SceneObject("Tooltips", RectTransform.Fill());
        return ScreenParts.Display(
            "GameRoomTooltipOverlayUI", new GameRoomTooltipOverlayUIRoot { _tooltipTemplate = new(Tooltip), _tooltipContainer = container },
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
            _versionWithoutGames = nothing,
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
        var rect = RectTransform.At(Anchor.Centre, 0, 0, CardWide, CardHigh);
        var card = new SceneObject("Game", rect)
        {
            group, new Button(), Looks.Card(48, 10), sounds, new SceneObject("Banner", RectTransform.At(Anchor.Top, 0, -24, 300, 300)) { banner },
            title, placed,
        };
        card.Add(new GameSelectionUIItemBehaviour
        {
            _selectionButton = card.Require<Button>(), _displayName = name, _banner = banner, _highlightRect = rect, _canvasGroup = group,
            _alreadyPlacedMessage = placed, _titleBG = title, _soundGenerator = sounds, _insertGameClip = SoundBook.PutDown,
        });
        return card;
    }

    private static SceneObject Tooltip()
    {
        CanvasGroup large = new(), small = new();
        Label name = new("", Theme.Plain(46)), friendsName = new("", Theme.Plain(46)), time = Clock(52), shortTime = Clock(40),
            price = new("", Theme.OnColour(50, Theme.Video));
        Image banner = new(), friendsBanner = new(), icon = new(), ring = Ring(16), smallRing = Ring(10);
        SceneObject assign = Low("Choose a game", Theme.Go), play = Low("Play!", Theme.Go), playFriends = Low("Play!", Theme.Go),
            build = Low("Build!", Theme.Go);
        var remove = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -20, -20, 84, 84), "Cross", Theme.Stop).Closing();
        var skip = new SceneObject("Skip", RectTransform.At(Anchor.Centre, 0, 0, 208, 108))
        {
            new Button(), new KeyFace { Tone = Theme.Video }, GemPrice.Build(RectTransform.At(Anchor.Centre, 0, 6, 180, 88), price),
        }.Tappable();
        var video = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 208, 108), "-30m", Theme.Way, size: 44, icon: "Video").Tappable();
        var hurry = RectTransform.At(Anchor.Bottom, 0, 50, Wide - 30, 126);
        var sounds = new SoundGeneratorBehaviour();

        var emptyLarge = Page("Empty", Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 70, 190, 190), "Games"), assign);
        var gameLarge = Page("Own Game", Picture(banner), Title(name), play, remove);
        var friendsNew = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -34, -30, 130, 130), "New", Theme.Stop);
        var friendsOwned = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -50, -30, 170, 76), "Yours", Theme.Way);
        var friendsLarge = Page("Friend's Game", Picture(friendsBanner), Title(friendsName), playFriends, friendsNew, friendsOwned);
        var buildingLarge = Page("Building",
            new SceneObject("Ring", RectTransform.At(Anchor.Top, 0, -20, 172, 172))
            {
                new SceneObject("Back", RectTransform.Fill()) { new Image { Colour = Theme.Well, Radius = 86 } },
                new SceneObject("Fill", RectTransform.Fill()) { ring }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 110, 110), "Hammer"),
            },
            new SceneObject("Time", RectTransform.At(Anchor.Top, 0, -196, 360, 62)) { time },
            new SceneObject("Hurry", hurry) { new Row { Align = Anchor.Centre, Spacing = 14 }, skip, video }, build);

        var newSmall = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -6, 46, 46), "!");
        var emptySmall = Small("Empty", Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 84, 84), "Plus"));
        // The furniture tells what is played there; a large sign would only hide it.
        var gameSmall = new SceneObject("Game", RectTransform.At(Anchor.Bottom, 0, 0, 92, 92))
        {
            Looks.Card(46, 6), new SceneObject("Icon", RectTransform.Fill(10, 12, 10, 8)) { icon }, newSmall,
        };
        var buildingSmall = Small(
            "Building", new SceneObject("Ring", RectTransform.At(Anchor.Left, 12, 6, 56, 56)) { smallRing },
            new SceneObject("Time", RectTransform.Fill(70, 16, 12, 8)) { shortTime });

        var tooltip = new SceneObject("Tooltip", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, Wide, High))
        {
            sounds,
            new SceneObject("Small", RectTransform.At(Anchor.Bottom, 0, 0, 200, 124)) { small, emptySmall, gameSmall, buildingSmall },
            new SceneObject("Large", RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 0, Wide, High))
            {
                large, emptyLarge, gameLarge, friendsLarge, buildingLarge,
            },
        };
        tooltip.Add(new GameRoomTooltipBehaviour
        {
            _assignGameButton = assign.Require<Button>(), _playGameButton = play.Require<Button>(),
            _playGameVisitingButton = playFriends.Require<Button>(), _removeGameButton = remove.Require<Button>(),
            _buildButton = build.Require<Button>(), _skipTimerButton = skip.Require<Button>(), _watchAdButton = video.Require<Button>(),
            _assignGameButtonHighlightRect = Rect(assign), _playGameButtonHighlightRect = Rect(play),
            _playGameVisitingButtonHighlightRect = Rect(playFriends), _buildButtonHighlightRect = hurry,
            _displayNameLabel = name, _displayNameVisitingLabel = friendsName, _maximizedTimerText = time, _minimizedTimerText = shortTime,
            _skipPriceLabel = price, _gameBanner = banner, _gameBannerVisiting = friendsBanner, _gameIcon = icon, _maximizedTimerFillImage = ring,
            _minimizedTimerFillImage = smallRing, _maximizedGroup = large, _minimizedGroup = small,
            _noGameAssignedMinimized = emptySmall, _gameAssignedMinimized = gameSmall, _noGameAssignedMaximized = emptyLarge,
            _gameAssignedMaximized = gameLarge,
            _gameAssignedVisitingMaximized = friendsLarge, _gameAssignedNewBadgeMinimized = newSmall, _gameAssignedNewBadgeMaximized = friendsNew,
            _gameAssignedOwnedBadgeMaximized = friendsOwned, _roomUnlockingMinimized = buildingSmall, _roomUnlockingMaximized = buildingLarge,
            _soundGenerator = sounds, _finishBuildingClip = SoundBook.Build, _removeGameClip = SoundBook.Vanish,
        });
        return tooltip;

        static SceneObject Low(string text, in Tone tone) =>
            Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 56, Wide - 60, 120), text, tone, size: 50).Tappable();
        static SceneObject Small(string name, params ReadOnlySpan<SceneObject> parts) => Bubble(name, 44, parts);
        static SceneObject Page(string name, params ReadOnlySpan<SceneObject> parts) => Bubble(name, 56, parts);
        static SceneObject Bubble(string name, float radius, ReadOnlySpan<SceneObject> parts)
        {
            var page = new SceneObject(name, RectTransform.Fill()) { new BubbleFace { Radius = radius } };
            foreach (var part in parts) page.Add(part);
            return page;
        }

        static SceneObject Picture(Image image) => new("Banner", RectTransform.At(Anchor.Top, 0, -18, 190, 190)) { image };
        static SceneObject Title(Label label) => new("Name", RectTransform.At(Anchor.Top, 0, -208, Wide - 40, 60)) { label };
        static Image Ring(float width) => new() { Fill = ImageFill.Radial, RingWidth = width, Colour = Theme.Treat.Bottom };
        static Label Clock(float size) => new("", Theme.Plain(size) with { Tabular = true });
        static RectTransform Rect(SceneObject element) => (RectTransform)element.Transform;
    }
}
