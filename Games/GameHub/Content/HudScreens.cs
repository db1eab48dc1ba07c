/*
 * Builds the displays of the hub as trees of scene objects. Each public method makes its widgets,
 * puts those that change at run time into the fields of a UI root, and passes root and widgets to
 * ScreenParts. Callout, TutorialMessage and Visiting share Banner, which returns the object for
 * the tree along with the group and the label for the root. Visiting also has a hint line that
 * looks at the scene itself, through HasNewGame and IsInRoom.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House.Visitors;
using Quandrel.GameHub.Social;
using Quandrel.GameHub.Tutorial;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What stays on the screen while the player walks about: his purse, the way out, and what is said to him.</summary>
public static class HudScreens
{
    /// <summary>
    /// Side of the square corner keys. The places in Hud count on it: the shop key begins 40 from
    /// the right edge and the gear key at 40 + 116 + 20 = 176, so a larger key needs new offsets
    /// there.
    /// </summary>
    private const float KeySize = 116;

    public static SceneObject Hud()
    {
        var dial = new Image { Fill = ImageFill.Radial, RingWidth = 14, Colour = Theme.Way.Bottom, FillAmount = 0 };
        // The dial fills an equal rectangle, inset by 6. The small knob hangs with its centre 7
        // below the top edge, the middle of the 14 wide ring, so turning this rectangle carries it
        // round along the ring.
        var knob = RectTransform.Fill(6, 6, 6, 6);
        var level = new Label("1", Theme.OnColour(44, Theme.Way));
        var levelButton = new Button();
        var levelKey = new SceneObject("Level", RectTransform.At(Anchor.TopLeft, 30, -30, 128, 128))
        {
            levelButton, Looks.Card(64, 6),
            new SceneObject("Fill", RectTransform.Fill(6, 6, 6, 6)) { dial },
            new SceneObject("Turn", knob)
            {
                new SceneObject("Knob", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -7, 24, 24)) { Looks.Card(12, 3) },
            },
            Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, 98, 98), "LevelStar"),
            new SceneObject("Number", RectTransform.At(Anchor.Centre, 0, -2, 70, 50)) { level },
        };
        // The counters are laid end to end with 26 between them: 186 + 280 + 26 = 492 and 492 +
        // 270 + 26 = 788. Whoever widens one has to move those to its right.
        var coins = Widgets.Counter(RectTransform.At(Anchor.TopLeft, 186, -42, 280, 0), "Coin", "0");
        // The empty action does nothing by itself; the root gets the counter's Button below, and
        // Require needs one to be there. Coins have no action and hand over only their label.
        var gems = Widgets.Counter(RectTransform.At(Anchor.TopLeft, 492, -42, 270, 0), "Gem", "0", static () => { }).Tappable();
        var tokens = Widgets.Counter(RectTransform.At(Anchor.TopLeft, 788, -42, 252, 0), "BoostToken", "0", static () => { }).Tappable();
        SceneObject shop = Key(-40, "Shop", Theme.Treat), settings = Key(-176, "Gear", Theme.Way);
        var hats = Widgets.IconKey(RectTransform.At(Anchor.TopLeft, 36, -184, KeySize, KeySize), "Hat", Theme.Video).Tappable();
        var news = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -8, -8, 52, 52), "!");
        hats.Add(news);
        var screen = ScreenParts.Display("GameHubUI", new GameHubUIRoot
        {
            _playerLevelButton = levelButton, _playerLevelLabel = level, _playerLevelFillImage = dial, _experienceDialKnob = knob,
            _softCurrencyAmountLabel = Amount(coins), _premiumCurrencyAmountLabel = Amount(gems), _boostTokensAmountLabel = Amount(tokens),
            _premiumCurrencyButton = gems.Require<Button>(), _boostTokensButton = tokens.Require<Button>(),
            _settingsButton = settings.Require<Button>(),
            _shopButton = shop.Require<Button>(), _characterCustomizationButton = hats.Require<Button>(), _characterCustomizationNotification = news,
        }, CanvasBand.Hud, levelKey.Tappable(), coins, gems, tokens, shop, settings, hats);
        screen.Require<Canvas>().IsWide = true;
        return screen;

        static SceneObject Key(float x, string icon, in Tone tone) =>
            Widgets.IconKey(RectTransform.At(Anchor.TopRight, x, -184, KeySize, KeySize), icon, tone).Tappable();

        // Relies on Widgets.Counter calling the object with its label "Amount"; under another name
        // Find yields nothing and building the screen fails.
        static Label Amount(SceneObject counter) => counter.Find("Amount")!.Require<Label>();
    }

    /// <summary>A small door in the corner, always in the same place.</summary>
    public static SceneObject Leave()
    {
        var key = Widgets.IconKey(RectTransform.At(Anchor.BottomLeft, 40, 44, KeySize, KeySize), "Back", Theme.Way).Closing();
        var screen = ScreenParts.Display("LeaveHubUI", new LeaveHubUIRoot { _leaveButton = key.Require<Button>() }, CanvasBand.Hud, key,
            ShowsTheWayToCoins.Build(key));
        screen.Require<Canvas>().IsWide = true;
        return screen;
    }

    public static SceneObject Callout()
    {
        var (banner, group, text) = Banner(36, RectTransform.At(Anchor.Top, -76, -84, 556, 116));
        return ScreenParts.Display(
            "VisitorCalloutUI", new VisitorCalloutUIRoot { _messageContainer = group, _messageLabel = text }, CanvasBand.Hud, banner);
    }

    /// <summary>Between the keys, where no price and no name is.</summary>
    public static SceneObject TutorialMessage()
    {
        // Its top edge is 184 down, level with the hat, gear and shop keys of Hud, so if those
        // move, this has to move with them.
        var (banner, group, text) = Banner(43, RectTransform.At(Anchor.Top, -70, -184, 612, 118));
        return ScreenParts.Display(
            "TutorialMessageOverlayUI", new TutorialMessageOverlayUIRoot { _messageLabel = text, _messageFadeGroup = group }, CanvasBand.Hud, banner);
    }

    public static SceneObject TutorialComplete()
    {
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 56, 560, 150), "Let's play!", Theme.Go, size: 66, main: true).Tappable();
        var card = Widgets.Popup("Your house!", 900, 880, Theme.Way, null,
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 90, 620, 620))
            {
                new RaysFace { Near = new(255, 222, 110, 190), TurnsPerSecond = .03f },
            },
            Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 110, 380, 380), "GameHub"),
            Widgets.Text(
                RectTransform.At(Anchor.Bottom, 0, 220, 780, 150), "Two rooms, two games: now it is open!\nHere come your guests, and they pay.",
                Theme.Plain(50) with { Wrap = true }),
            proceed);
        return ScreenParts.Screen(
            "TutorialCompleteMessageUI", new TutorialCompleteMessageUIRoot { _continueButton = proceed.Require<Button>() }, Widgets.Dimmer(), card);
    }

    public static SceneObject Visiting()
    {
        // The ribbon with the name reaches from 40 to 40 + 130 = 170 below the top, so the banner
        // at 230 leaves 60 free beneath it.
        var (banner, group, text) = Banner(52, RectTransform.At(Anchor.Top, 0, -230, 940, 110));
        var name = new Label("", Theme.OnColour(66, Theme.Way));
        var like = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, -60, 60, 190, 190), "Heart", Theme.Stop).Tappable();
        return ScreenParts.Display("VisitingSocialPlayerUI", new VisitingSocialPlayerUIRoot
        {
            _playerName = name, _messageLabel = text, _messageContainer = group, _likebutton = like.Require<Button>(),
        }, CanvasBand.Hud, new SceneObject("Name", RectTransform.At(Anchor.Top, 0, -40, 640, 130))
        {
            new RibbonFace { Tone = Theme.Way }, new SceneObject("Text", RectTransform.Fill(40, 16, 40, 10)) { name },
        }, banner, like, WhatFor());
    }

    /// <summary>Games that the player has as well are no reason to play here: he would only wonder who gains by it.</summary>
    private static SceneObject WhatFor()
    {
        // Captured by the function below and so kept as long as the hint lives. There |= can only
        // turn it on: after the first step into a room the hint stays empty, also when the player
        // comes out again. A new call starts afresh.
        bool wasInRoom = false;
        return HintLine.While(() => (wasInRoom |= IsInRoom()) ? "" : HasNewGame() ? "Try a new game!" : "Just look around!");
    }

    /// <summary>
    /// Asks the signs over the rooms, not the games: a room counts as new while the badge on its
    /// small sign is switched on.
    /// </summary>
    private static bool HasNewGame() =>
        Scenes.FindAll<GameRoomTooltipBehaviour>().Exists(static room => room._gameAssignedNewBadgeMinimized.ActiveSelf);

    /// <summary>
    /// A room lies behind z = 0 and farther from the middle than half the hallway, on either side.
    /// Standing in the hallway or before the house is not enough, and without a player in the scene
    /// the answer is no.
    /// </summary>
    private static bool IsInRoom() =>
        Scenes.FindTagged("Player") is { Transform.Position: var place } && place.Z > 0 && MathF.Abs(place.X) > DollHouse.HallWide / 2;

    private static (SceneObject Banner, CanvasGroup Group, Label Text) Banner(float size, RectTransform place)
    {
        var group = new CanvasGroup();
        var text = new Label("", Theme.OnColour(size, Theme.Video) with { Wrap = true });
        return (new SceneObject("Banner", place)
        {
            group, Looks.Tag(Theme.Video, 50), new SceneObject("Text", RectTransform.Fill(36, 12, 36, 10)) { text },
        }, group, text);
    }
}
