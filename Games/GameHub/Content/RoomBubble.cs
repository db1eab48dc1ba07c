/*
 * Builds the bubble over one room and hands the parts that change to a GameRoomTooltipBehaviour.
 * The fields hold elements that are needed twice, as children in the tree and as references in
 * that behaviour. Build makes one instance and calls Assemble once; a second call would put the
 * same elements into another tree. There are three signs but four pages, as a friend's game has a
 * page of its own and no sign of its own. The pages fill one and the same rectangle, so just one
 * is to be on at a time.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>
/// The bubble over a room: a small sign from afar and a page with buttons from within, both in one version for each state of the room.
/// </summary>
internal sealed class RoomBubble
{
    /// <summary>
    /// Measured so that a page fits: the picture ends 16 + 108 = 124 from the top, which leaves 192
    /// of 316, and a key reaches from 56 to 176 above the lower edge, so 16 stay free between them.
    /// KeyWide leaves 30 on each side.
    /// </summary>
    private const float Wide = 480, High = 316, Head = 108, KeyWide = Wide - 60, KeyHigh = 120, AboveTail = 56, Small = 88, Gap = 12;

    /// <summary>
    /// Goes both on the key and into PaidByVideo, so that the two cannot differ.
    /// </summary>
    private const string Gain = "-30m";

    // No game yet
    private readonly SceneObject assign = Low("Add a game").Because("Now it needs a game!");

    // A game of the player's own
    private readonly Image icon = new(), banner = new();
    private readonly Label name = new("", Theme.Plain(46));
    /// <summary>
    /// The two share one row: "Play!" is 420 - 100 = 320 wide and shifted left by 50, so it ends
    /// 110 right of the middle; the bin is centred on 166 and begins at 122, 12 further on.
    /// </summary>
    private readonly SceneObject play = Low("Play!", Small + Gap).Because("Try it out!"),
        remove = Widgets.IconKey(
            RectTransform.At(Anchor.Bottom, (KeyWide - Small) / 2, AboveTail, Small, KeyHigh), "Trash", Theme.Stop).Tappable();

    // A friend's game
    private readonly Image friendsBanner = new();
    private readonly Label friendsName = new("", Theme.Plain(46));
    /// <summary>
    /// The last two sit at the same corner of the page and would cover each other, so one at most
    /// should be on. HudScreens looks at newOnSign as well, to choose the hint for a visitor.
    /// </summary>
    private readonly SceneObject playFriends = Low("Play!").Because("Try your friend's game!"),
        newOnSign = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -6, 46, 46), "!"),
        newOnPage = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -14, -6, 120, 120), "New", Theme.Stop),
        owned = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -60, 4, 160, 70), "Yours", Theme.Way);

    // While it is built
    private readonly Image signRing = Ring(10), pageRing = Ring(12);
    private readonly Label signTime = Clock(40), pageTime = Clock(52), price = new("", Theme.OnColour(50, Theme.Go));
    private readonly SceneObject skip, build = Low("Build!"),
        video = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 208, 108), Gain, Theme.Way, size: 44, icon: "Video").PaidByVideo(Gain);
    /// <summary>
    /// Kept in a field because it is used twice: as the place of the row with skip and video, and
    /// as the rectangle to highlight, which so spans both keys (208 + 14 + 208 = 430 of 450).
    /// </summary>
    private readonly RectTransform hurry = RectTransform.At(Anchor.Bottom, 0, 50, Wide - 30, 126);

    /// <summary>
    /// Set here and not at the field, since it contains price, and a field initialiser may not use
    /// another field of the instance.
    /// </summary>
    private RoomBubble() => skip = new SceneObject("Skip", RectTransform.At(Anchor.Centre, 0, 0, 208, 108))
    {
        new Button(), new KeyFace { Tone = Theme.Go }, GemPrice.Build(RectTransform.At(Anchor.Centre, 0, 6, 180, 88), price),
    }.Tappable();

    public static SceneObject Build() => new RoomBubble().Assemble();

    private SceneObject Assemble()
    {
        // The first belongs to FadeUnderKeys, the second to the behaviour. They sit on nested
        // objects, so neither overwrites what the other has set.
        CanvasGroup inSight = new(), signs = new(), pages = new();
        var signPlace = RectTransform.At(Anchor.Bottom, 0, 0, 200, 124);
        SceneObject emptySign = Sign("Empty", Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 84, 84), "Plus")),
            gameSign = GameSign(), buildingSign = BuildingSign();
        SceneObject emptyPage = Page("Empty", Widgets.Icon(RectTransform.At(Anchor.Top, 0, -14, Head, Head), "Games"), assign),
            gamePage = Page("Own Game", Picture(banner), Title(name), play, remove),
            friendsPage = Page("Friend's Game", Picture(friendsBanner), Title(friendsName), playFriends, newOnPage, owned),
            buildingPage = BuildingPage();
        var sounds = new SoundGeneratorBehaviour();
        return new SceneObject("Tooltip", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, Wide, High))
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
                _playGameButtonHighlightRect = Rect(play), _removeGameButton = remove.Require<Button>(),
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

    /// <summary>
    /// The row reaches from 50 to 176 and "Build!" from 56 to 176 above the lower edge: they share
    /// the place, so whoever shows one has to hide the other.
    /// </summary>
    private SceneObject BuildingPage() => Page("Building",
        new SceneObject("Ring", RectTransform.At(Anchor.Top, -130, -16, Head, Head))
        {
            new SceneObject("Back", RectTransform.Fill()) { new Image { Colour = Theme.Well, Radius = Head / 2 } },
            new SceneObject("Fill", RectTransform.Fill()) { pageRing }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 70, 70), "Hammer"),
        },
        new SceneObject("Time", RectTransform.At(Anchor.Top, 60, -38, 260, 62)) { pageTime },
        new SceneObject("Hurry", hurry) { new Row { Align = Anchor.Centre, Spacing = 14 }, skip, video }.Because("Build your room!"), build);

    private static SceneObject Sign(string name, params ReadOnlySpan<SceneObject> parts) => Bubble(name, 44, parts);

    private static SceneObject Page(string name, params ReadOnlySpan<SceneObject> parts) => Bubble(name, 56, parts);

    private static SceneObject Bubble(string name, float radius, ReadOnlySpan<SceneObject> parts)
    {
        var bubble = new SceneObject(name, RectTransform.Fill()) { new BubbleFace { Radius = radius } };
        foreach (var part in parts) bubble.Add(part);
        return bubble;
    }

    /// <summary>The one thing to do, at the lower edge of a page.</summary>
    /// <param name="beside">So much room is left on its right.</param>
    private static SceneObject Low(string text, float beside = 0) =>
        Widgets.Key(RectTransform.At(Anchor.Bottom, -beside / 2, AboveTail, KeyWide - beside, KeyHigh), text, Theme.Go, size: 50).Tappable();

    private static SceneObject Picture(Image image) => new("Banner", RectTransform.At(Anchor.TopLeft, 26, -16, Head, Head)) { image };

    /// <summary>
    /// Begins at 142, 8 to the right of the picture, and ends 22 before the right edge.
    /// </summary>
    private static SceneObject Title(Label label) => new("Name", RectTransform.At(Anchor.TopLeft, Head + 34, -40, Wide - Head - 56, 60)) { label };

    private static Image Ring(float width) => new() { Fill = ImageFill.Radial, RingWidth = width, Colour = Theme.Treat.Bottom };

    /// <summary>
    /// Digits of equal width, or the time would jitter as it counts.
    /// </summary>
    private static Label Clock(float size) => new("", Theme.Plain(size) with { Tabular = true });

    private static RectTransform Rect(SceneObject element) => (RectTransform)element.Transform;
}
