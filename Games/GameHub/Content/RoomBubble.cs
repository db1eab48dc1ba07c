namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>
/// What a room tells: a small sign over it from afar, and from within a slim card of keys along the lower edge of the view, where it covers nobody.
/// Both come in one version for each state of the room.
/// </summary>
internal sealed class RoomBubble
{
    private const float Wide = 800, High = 148, KeyHigh = 108, Head = 108, Side = 18, Gap = 12, First = Side + Head + Gap, Rest = Wide - First - Side;

    /// <summary>Over the room, where the sign hangs.</summary>
    private const float SignWide = 480, SignHigh = 412;

    // No game yet
    private readonly SceneObject assign = Low("Add a game").Because("Now it needs a game!");

    // A game of the player's own
    private readonly Image icon = new(), banner = new();
    private readonly Label name = new("", Theme.OnColour(44, Theme.Video));
    private readonly SceneObject play = Low("Play!", 0, 270).Because("Try it out!"),
        change = Widgets.Key(RectTransform.At(Anchor.Left, First + 270 + Gap, 4, 254, KeyHigh), "Change game", Theme.Way, size: 38)
            .Tappable().HiddenInTheDark(),
        remove = Widgets.IconKey(RectTransform.At(Anchor.Right, -Side, 4, 96, KeyHigh), "Trash", Theme.Stop).Tappable().HiddenInTheDark();

    // A friend's game
    private readonly Image friendsBanner = new();
    private readonly Label friendsName = new("", Theme.OnColour(44, Theme.Video));
    private readonly SceneObject playFriends = Low("Play!").Because("Try your friend's game!"),
        newOnSign = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -6, 46, 46), "!"),
        newOnPage = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -14, -6, 120, 120), "New", Theme.Stop),
        owned = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -60, 4, 160, 70), "Yours", Theme.Way);

    // While it is built
    private readonly Image signRing = Ring(10), pageRing = Ring(12);
    private readonly Label signTime = Clock(40), pageTime = Clock(52), price = new("", Theme.OnColour(50, Theme.Go));
    private readonly SceneObject skip, build = Low("Build!", 220, Rest - 220),
        video = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 208, 108), "-30m", Theme.Way, size: 44, icon: "Video").PaidByVideo();
    private readonly RectTransform hurry = RectTransform.At(Anchor.Right, -Side, 4, 440, KeyHigh);

    private RoomBubble() => skip = new SceneObject("Skip", RectTransform.At(Anchor.Centre, 0, 0, 208, 108))
    {
        new Button(), new KeyFace { Tone = Theme.Go }, GemPrice.Build(RectTransform.At(Anchor.Centre, 0, 6, 180, 88), price),
    }.Tappable();

    public static SceneObject Build() => new RoomBubble().Assemble();

    private SceneObject Assemble()
    {
        CanvasGroup inSight = new(), signs = new(), pages = new();
        var signPlace = RectTransform.At(Anchor.Bottom, 0, 0, 200, 124);
        SceneObject emptySign = Sign("Empty", Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 84, 84), "Plus")),
            gameSign = GameSign(), buildingSign = BuildingSign();
        SceneObject emptyPage = Page("Empty", Widgets.Icon(RectTransform.At(Anchor.Left, Side, 4, Head, Head), "Games"), assign),
            gamePage = Page("Own Game", Picture(banner), Title(name), play, change, remove),
            friendsPage = Page("Friend's Game", Picture(friendsBanner), Title(friendsName), playFriends, newOnPage, owned),
            buildingPage = BuildingPage();
        var sounds = new SoundGeneratorBehaviour();
        return new SceneObject("Tooltip", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, SignWide, SignHigh))
        {
            sounds,
            new GameRoomTooltipBehaviour
            {
                _minimizedGroup = signs, _noGameAssignedMinimized = emptySign, _gameAssignedMinimized = gameSign,
                _roomUnlockingMinimized = buildingSign,
                _maximizedGroup = pages, _noGameAssignedMaximized = emptyPage, _gameAssignedMaximized = gamePage,
                _gameAssignedVisitingMaximized = friendsPage, _roomUnlockingMaximized = buildingPage,
                _assignGameButton = assign.Require<Button>(), _assignGameButtonHighlightRect = Rect(assign),
                _gameIcon = icon, _gameBanner = banner, _displayNameLabel = name, _playGameButton = play.Require<Button>(),
                _playGameButtonHighlightRect = Rect(play), _changeGameButton = change.Require<Button>(),
                _removeGameButton = remove.Require<Button>(),
                _gameBannerVisiting = friendsBanner, _displayNameVisitingLabel = friendsName, _playGameVisitingButton = playFriends.Require<Button>(),
                _playGameVisitingButtonHighlightRect = Rect(playFriends), _gameAssignedNewBadgeMinimized = newOnSign,
                _gameAssignedNewBadgeMaximized = newOnPage, _gameAssignedOwnedBadgeMaximized = owned,
                _minimizedTimerFillImage = signRing, _minimizedTimerText = signTime, _maximizedTimerFillImage = pageRing,
                _maximizedTimerText = pageTime,
                _skipTimerButton = skip.Require<Button>(), _skipPriceLabel = price, _watchAdButton = video.Require<Button>(),
                _buildButton = build.Require<Button>(), _buildButtonHighlightRect = hurry,
                _soundGenerator = sounds, _finishBuildingClip = SoundBook.Build, _removeGameClip = SoundBook.Vanish,
            },
            new SceneObject("Signs", RectTransform.Fill())
            {
                inSight, new FadeUnderKeys { Group = inSight, Sign = signPlace },
                new SceneObject("Small", signPlace) { signs, emptySign, gameSign, buildingSign },
            },
            new SceneObject("Large", RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, 0, Wide, High))
            {
                pages, emptyPage, gamePage, friendsPage, buildingPage,
            },
        };
    }

    /// <summary>The furniture tells what is played there; a large sign would only hide it.</summary>
    private SceneObject GameSign() => new("Game", RectTransform.At(Anchor.Bottom, 0, 0, 92, 92))
    {
        Looks.Card(46, 6), new SceneObject("Icon", RectTransform.Fill(10, 12, 10, 8)) { icon }, newOnSign,
    };

    private SceneObject BuildingSign() => Sign("Building",
        new SceneObject("Ring", RectTransform.At(Anchor.Left, 12, 6, 56, 56)) { signRing },
        new SceneObject("Time", RectTransform.Fill(70, 16, 12, 8)) { signTime });

    private SceneObject BuildingPage() => Page("Building",
        new SceneObject("Ring", RectTransform.At(Anchor.Left, Side, 4, Head, Head))
        {
            new SceneObject("Back", RectTransform.Fill()) { new Image { Colour = Theme.Well, Radius = Head / 2 } },
            new SceneObject("Fill", RectTransform.Fill()) { pageRing }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 70, 70), "Hammer"),
        },
        new SceneObject("Time", RectTransform.At(Anchor.Left, First, 4, 200, 62)) { pageTime },
        new SceneObject("Hurry", hurry) { new Row { Align = Anchor.Centre, Spacing = 14 }, skip, video }.Because("Build your room!"), build);

    private static SceneObject Sign(string name, params ReadOnlySpan<SceneObject> parts) => Bubble(name, 44, RectTransform.Fill(), parts);

    private static SceneObject Page(string name, params ReadOnlySpan<SceneObject> parts) =>
        Fill(new(name, RectTransform.Fill()) { Looks.Card(56) }, parts);

    private static SceneObject Bubble(string name, float radius, RectTransform place, ReadOnlySpan<SceneObject> parts) =>
        Fill(new(name, place) { new BubbleFace { Radius = radius } }, parts);

    private static SceneObject Fill(SceneObject page, ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts) page.Add(part);
        return page;
    }

    /// <summary>The one thing to do.</summary>
    private static SceneObject Low(string text, float from = 0, float wide = Rest) =>
        Widgets.Key(RectTransform.At(Anchor.Left, First + from, 4, wide, KeyHigh), text, Theme.Go, size: 50).Tappable();

    private static SceneObject Picture(Image image) => new("Banner", RectTransform.At(Anchor.Left, Side, 4, Head, Head)) { image };

    private static SceneObject Title(Label label) => new("Name", RectTransform.At(Anchor.Top, Anchor.Bottom, 0, -12, 440, 76))
    {
        new RibbonFace { Tone = Theme.Video }, new SceneObject("Text", RectTransform.Fill(20, 10, 20, 6)) { label },
    };

    private static Image Ring(float width) => new() { Fill = ImageFill.Radial, RingWidth = width, Colour = Theme.Treat.Bottom };

    private static Label Clock(float size) => new("", Theme.Plain(size) with { Tabular = true });

    private static RectTransform Rect(SceneObject element) => (RectTransform)element.Transform;
}
