/*
 * Assembles the object tree of the bar and registers its builder under a name. Build first makes
 * the visible parts, then adds captions, buttons and touch areas, then hands their components to
 * one MilestoneBarUIRoot, and last arranges everything in drawing order. The order matters: the
 * root requires components that its parts must already have, and the cover of the home key in turn
 * asks the root. The home banner, the explanation of the task and the unlock hint begin switched
 * off.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Highlight;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;

/// <summary>
/// The bar over every game, in two rows: the way home, the level, coins, gems and the gear; below them the game's own currency,
/// the task and the boost tokens.
/// </summary>
public sealed class MilestoneBarContent : Content
{
    /// <summary>
    /// The rows give the centres of their parts, MenuTop an upper edge: -256 - 104 / 2 - 16 = -324,
    /// which leaves the boost tokens free when the menu is open. Coins, gems and the spacing of 14
    /// between them take 528 and must fit the 560 of the Counters row.
    /// </summary>
    private const float Key = 104, FirstRow = -92, SecondRow = -256, MenuTop = SecondRow - Key / 2 - 16, CoinsWidth = 232, GemsWidth = 282,
        TokensWidth = 226, CurrencyWidth = 214, Island = 60, StarSize = 84;

    /// <summary>
    /// So much of the picture's lower edge belongs to the bar: there it tells how far the player is from owning the game. Whatever a game has down
    /// there begins above it.
    /// </summary>
    public const float Foot = 84;

    public override void Register() => Assets.Register("MilestoneBarUI", Build);

    private static SceneObject Build()
    {
        var home = Widgets.IconKey(Place(Anchor.TopLeft, Theme.Margin + Key / 2, FirstRow, Key), "Home", Theme.Way).Tappable()
            .Named("Return Home Button");
        // Neither becomes a child of the home key, so the key has to be told which captions are
        // its own.
        SceneObject banner = HomeBanner(), call = HomePostcard.Build();
        home.Add(new HighlightCaption { _captions = [(RectTransform)banner.Transform, (RectTransform)call.Transform] });
        var dial = LevelDial.Build(Place(Anchor.TopLeft, 222, FirstRow, LevelDial.Size));
        var coins = FlyingCounter.Build(static () => Widgets.Counter(RectTransform.At(Anchor.Centre, 0, 0, CoinsWidth, 92), "Coin", "0"));
        // Built plainly: unlike coins, currency and tokens, gems have no target for flying icons,
        // and the root is given none.
        var gems = Widgets.Counter(RectTransform.At(Anchor.Centre, 0, 0, GemsWidth, 92), "PC", "0", Nothing).Tappable();
        var gear = Widgets.IconKey(Place(Anchor.TopRight, -Theme.Margin - Key / 2, FirstRow, Key), "Gear", Theme.Way);
        gear.Add(new ButtonAnimation());
        var menu = SettingsMenu.Build(Place(Anchor.TopRight, -Theme.Margin - Key / 2, MenuTop, Key));
        var currency = FlyingCounter.Build(
            static () => Widgets.Counter(Place(Anchor.TopLeft, Theme.Margin + CurrencyWidth / 2, SecondRow, CurrencyWidth), "Bill", "0"));
        var tokens = FlyingCounter.Build(static () =>
            Widgets.Counter(Place(Anchor.TopRight, -Theme.Margin - TokensWidth / 2, SecondRow, TokensWidth), "BoostToken", "0", Nothing)).Tappable();
        FirstSight.Name(coins, "For your home");
        gems.Add(FirstSight.Below("For chests"));
        FirstSight.Name(currency, "For this game");
        SceneObject aboutTokens = FirstSight.Below("Boost tokens"), areForOthers = FirstSight.Below("For other games", aside: -20);
        tokens.Add(aboutTokens);
        tokens.Add(areForOthers);
        // The hint holds several labels, so the inner ones come back directly instead of by a
        // search. They also lie outside its rect, which is why each needs a touch area of its own.
        var hint = UnlockHint(out var levelOfGame, out var levelOfPlayer);
        var aboutTask = AboutTask();
        // no touch of the bar is meant for the game below
        foreach (var part in (ReadOnlySpan<SceneObject>)[hint, levelOfGame.Object, levelOfPlayer]) part.Add(new InvisibleGraphic());
        // Must come before the root is made, which requires this button of the dial.
        dial.Object.Add(new Button());
        foreach (var key in (ReadOnlySpan<SceneObject>)[gear, gems, tokens]) key.Add(new Covered { Button = key.Require<Button>() });
        // Both groups are shared: each is put on an object in the tree below and named to the
        // root, which so controls that very part.
        var (whole, taskGroup) = (new CanvasGroup(), new CanvasGroup());
        var taskContainer = RectTransform.At(Anchor.Top, Anchor.Centre, 0, SecondRow, TaskWidget.Width, TaskWidget.Height);
        var start = RectTransform.At(Anchor.TopLeft, Anchor.Centre, 170, -540, 10, 10);       // what flies passes beside the hero's face
        var renderer = new TweenedIconsUIRenderer();
        // Parts are fetched by component or by child path. The paths "Reason", "Picture/Waiting"
        // and "Star/Level" are plain strings, so the compiler does not notice when such a child is
        // renamed. The experience target is asked of the star, where it sits, not of the whole
        // dial. The task card goes in as a template, not as a finished card.
        var root = new MilestoneBarUIRoot
        {
            _wholeUICanvasGroup = whole,
            _returnHomeButton = home.Require<Button>(),
            _returnHomeSign = home.GetInChildren<Image>()!, _signOfHome = "Home", _signOfGames = "Door",
            _callHome = call, _callHomeText = call.Find("Reason")!.Require<Label>(), _callHomePicture = call.Find("Picture/Waiting")!.Require<Image>(),
            _notificationBannerText = banner.Require<Label>(),
            _notificationSceneObject = banner,
            _customCurrencySpriteAndText = new()
            {
                Parent = currency, Sprite = FlyingCounter.IconOf(currency), Text = FlyingCounter.AmountOf(currency),
            },
            _gameCurrencyIcon = FlyingCounter.IconOf(currency),
            _softCurrency = FlyingCounter.AmountOf(coins),
            _premiumCurrency = FlyingCounter.AmountOf(gems),
            _boostTokens = FlyingCounter.AmountOf(tokens),
            _softCurrencyParent = coins,
            _softCurrencyTarget = coins.Require<TweenedIconsUITarget>(),
            _premiumCurrencyParent = gems,
            _premiumCurrencyButton = gems.Require<Button>(),
            _aboutBoostTokens = aboutTokens, _boostTokensAreForOthers = areForOthers,
            _boostTokensButton = tokens.Require<Button>(),
            _tweenedIconsStartLocation = start,
            _tweenedIconsUIRenderer = renderer,
            _gameCurrencyTarget = currency.Require<TweenedIconsUITarget>(),
            _boostTokensTarget = tokens.Require<TweenedIconsUITarget>(),
            _requiredMilestoneLevelContainer = hint,
            _requiredMilestoneLevelText = hint.Require<Label>(), _levelOfGameText = levelOfGame,
            _playerLevelForUnlock = levelOfPlayer, _playerLevelForUnlockText = levelOfPlayer.Find("Star/Level")!.Require<Label>(),
            _aboutTask = aboutTask.Require<Label>(),
            _experiencePointTarget = dial.Star.Require<TweenedIconsUITarget>(),
            _experienceFill = dial.Fill,
            _experienceDialKnob = dial.Knob,
            _playerLevelUpGlow = dial.Glow,
            _playerLevel = dial.Level, _playerLevelButton = dial.Object.Require<Button>(),
            _progressIncreaseClip = SoundBook.Tick,
            _settingsButton = gear.Require<Button>(),
            _settingsMenu = menu.Object,
            _settingsMenuButtons = [(RectTransform)menu.Sounds.Transform, (RectTransform)menu.Haptics.Transform],
            _hapticsButton = menu.Haptics.Require<Button>(),
            _hapticsDisabledIcon = menu.HapticsOff,
            _soundsButton = menu.Sounds.Require<Button>(),
            _soundsDisabledIcon = menu.SoundsOff,
            _buttonTapSound = SoundBook.Open,
            _buttonCloseSound = SoundBook.Close,
            _gameTaskBehaviourTemplate = new Template<GameTaskBehaviour>(TaskWidget.Build),
            _gameTaskContainer = taskContainer,
            _gameTaskGroup = taskGroup,
        };
        // Stands after the root because its condition reads it; being a function, it gives the
        // state at the time of asking, not that at building.
        home.Add(new Covered { Button = home.Require<Button>(), IsOffered = () => root.IsWayOutOpen });
        // Each group is shared by an object and the component that sets its alpha. The task's
        // explanation counts time only while home can be tapped, and leaves once 8 such seconds
        // have added up; the banner has full alpha while home can be tapped and .4 otherwise.
        CanvasGroup known = new(), waiting = new();
        aboutTask.Add(known);
        aboutTask.Add(new WhileOpen { WayOut = home.Require<Button>(), Face = known });
        banner.Add(waiting);
        banner.Add(new PaleWithKey { Key = home.Require<Button>(), Face = waiting });
        // Later children lie over earlier ones. The flying icons come last, above the whole bar,
        // and must let touches through, or their full-size layer would catch taps meant for the
        // keys.
        return ScreenParts.Display("MilestoneBarUI", root, CanvasBand.Hud,
            new SceneObject("Bar", RectTransform.Fill())
            {
                whole,
                new SceneObject("Task", taskContainer) { taskGroup, aboutTask },
                currency, tokens, hint, dial.Object, home, banner, call,
                new SceneObject("Counters", RectTransform.At(Anchor.TopRight, Anchor.Right, -Theme.Margin - Key - 18, FirstRow, 560, 92))
                {
                    new Row { Align = Anchor.Right, Spacing = 14 }, coins, gems,
                },
                menu.Object, gear,      // the gear lies over the keys that fall out of it: a double tap must not hit them
            },
            new SceneObject("Icons Start", start),
            new SceneObject("Flying Icons", RectTransform.Fill()) { renderer, new CanvasGroup { BlocksTouches = false } });
    }

    /// <summary>Hangs below the home key and says what waits there; the level's ring above it and the counter below it stay free.</summary>
    private static SceneObject HomeBanner()
    {
        // The home key ends at -92 - 104 / 2 = -144, so the banner hangs 12 below it. Its upper
        // left corner is fixed, so a longer text makes it grow to the right. The island is ignored
        // by the layout, or it would widen the tag.
        var banner = new SceneObject("Home Banner", RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 20, -156, 200, 50), active: false)
        {
            Looks.Tag(Theme.Stop, 24), new Label("", Theme.OnColour(32, Theme.Stop)), new FittedSize { Padding = new(20, 6) },
            new Button(),
            new SceneObject("There", RectTransform.At(Anchor.Right, Anchor.Left, -16, 2, Island, Island))
            {
                new Image { Sprite = "HomeIsland", Shadow = .3f }, new LayoutItem { Ignored = true },
            },
        };
        banner.Add(new PeriodicalPunchScaleUITween());
        return banner;
    }

    /// <summary>
    /// Held at its upper middle, 8 below the task card, so a longer text widens it to both sides
    /// and keeps off the card.
    /// </summary>
    private static SceneObject AboutTask() => new("About Task", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -8, 400, 50), active: false)
    {
        Looks.Tag(Theme.Way, 24), new Label("", Theme.OnColour(34, Theme.Way)), new FittedSize { Padding = new(24, 9) },
    };

    /// <summary>At the lower edge: below the bar, most games have a sign of their own.</summary>
    private static SceneObject UnlockHint(out Label levelOfGame, out SceneObject levelOfPlayer)
    {
        levelOfGame = new("", Theme.OnColour(35, Theme.Way));
        // The names "Star" and "Level" inside form the path by which Build finds the label for the
        // player's level.
        levelOfPlayer = new("Level of Player", RectTransform.At(Anchor.Right, Anchor.Left, 6, 0, 76, 60))
        {
            Looks.Tag(Theme.Video, 30), Widgets.Text(RectTransform.Fill(14, 8, 14, 8), "or", Theme.OnColour(35, Theme.Video)),
            new LayoutItem { Ignored = true },
            new SceneObject("Star", RectTransform.At(Anchor.Right, Anchor.Left, -10, 2, StarSize, StarSize))       // as beside the way out
            {
                new Image { Sprite = "LevelStar", Shadow = .3f },
                Widgets.Text(RectTransform.Fill(0, 0, 0, 4), "", Theme.OnColour(34, Theme.Way), "Level"),
            },
        };
        // Only the middle text sets the width. The level of the game hangs 6 to its left and that
        // of the player 6 to its right; both are ignored by the layout and move outwards as the
        // text grows.
        return new("Unlock Hint", RectTransform.At(Anchor.Bottom, Anchor.Bottom, 76, 6, 600, 60), active: false)
        {
            Looks.Tag(Theme.Video, 30), new Label("", Theme.OnColour(35, Theme.Video)), new FittedSize { Padding = new(30, 12) },
            new SceneObject("Level of Game", RectTransform.At(Anchor.Left, Anchor.Right, -6, 0, 150, 60))
            {
                Looks.Tag(Theme.Way, 30), levelOfGame, new FittedSize { Padding = new(24, 12) }, new LayoutItem { Ignored = true },
            },
            levelOfPlayer,
        };
    }

    /// <summary>
    /// The position is that of the centre, so callers add half the width to line up an edge: the
    /// currency, 214 wide, stands at the margin + 107 and begins exactly at the margin. From a
    /// right corner x is negative.
    /// </summary>
    private static RectTransform Place(System.Numerics.Vector2 corner, float x, float y, float width) =>
        RectTransform.At(corner, Anchor.Centre, x, y, width, Key);

    /// <summary>A counter has its plus only when it can be tapped; the screen listens to its button.</summary>
    private static void Nothing() { }
}
