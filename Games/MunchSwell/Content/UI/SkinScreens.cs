/*
 * Builds the wardrobe's screens: the grid of skins, the page of one skin with its price and level,
 * and the offer to keep a borrowed one. Each builder gives its parts to a UI root and places the
 * same parts in the tree, while Card is handed to the grid's root as a template. Steps returns its
 * stars in pairs which the callers must split: the hollow ones go into the layout, the full ones
 * to whatever shows the level. Uncovering works while the gift is offered and puts the level's
 * counters away for that time.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Content;

/// <summary>The wardrobe: all skins, one of them, and one that was borrowed.</summary>
internal static class SkinScreens
{
    /// <summary>
    /// Three cards in a row need 3 * 318 + 2 * 20 = 994. The grid in All is (318 + 20) * 3 = 1014
    /// wide, which leaves 20 over.
    /// </summary>
    private const float CardWide = 318, CardHigh = 420, Gap = 20;
    /// <summary>
    /// How many stars a level can have. On the page five of 92 with gaps of 10 take 500 of 560, on
    /// a card five of 46 with gaps of 4 take 246 of 278; a higher number has to fit both.
    /// </summary>
    private const int Most = 5;

    public static SceneObject All()
    {
        var (coins, gems) = Purse();
        var count = new Label("", Theme.Floating(64, Theme.Video));
        var back = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 70, 560, 140), "Back", Theme.Way, size: 62).Closing();
        var list = Widgets.List(RectTransform.Fill(30, 240, 30, 350), out var cards, 0);
        // Starts with no height and no cards; FitHeight lets it follow the number of rows inside
        // the list.
        var grid = new SceneObject("Cards", RectTransform.At(Anchor.Top, 0, -24, (CardWide + Gap) * 3, 0))
        {
            new GridLayout { CellSize = new(CardWide, CardHigh), Spacing = new(Gap), Columns = 3, FitHeight = true }
        };
        cards.Add(grid);
        // The template gets the method Card and not a finished card, so a new one can be made for
        // each skin, with the grid as its parent.
        return ScreenParts.Screen("Skins", new MunchSwellSkinsUiRoot
        {
            _skinCountText = count, _gameCurrencyText = coins.GetInChildren<Label>(true)!, _premiumCurrencyText = gems.GetInChildren<Label>(true)!,
            _backButton = back.Require<Button>(),
            _skinButtonTemplate = new(Card), _skinButtonParent = grid,
        }, Widgets.Backdrop(Theme.ShopTop, Theme.ShopBottom), coins, gems,
            Widgets.Text(RectTransform.At(Anchor.Top, -90, -170, 500, 140), "Munchers", Theme.Title(110, Theme.Video)),
            new SceneObject("Count", RectTransform.At(Anchor.Top, 290, -180, 220, 110)) { count }, list, back);
    }

    public static SceneObject One()
    {
        var (coins, gems) = Purse();
        Label title = new("", Theme.Title(130, Theme.Video)), seconds = new("", Theme.OnColour(64, Theme.Way)),
            verb = new("", Theme.OnColour(68, Theme.Go)), price = new("", Theme.OnColour(56, Theme.Go, TextAlign.Left)),
            inGems = new("", Theme.OnColour(56, Theme.Go, TextAlign.Left));
        // More than a picture: its sprite tells what the price is paid in. It starts as Bill, and
        // the root holds this image together with both sprites it may show.
        var icon = new Image { Sprite = "Bill", Shadow = .3f };
        // Has no caption of its own. The verb stands above its middle and the costs below, with
        // coins or video in one group and gems in another, so that each can be shown apart.
        var pay = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 222, 820, 200), "", Theme.Go, main: true).Tappable();
        pay.Name = "Pay";
        var costs = new SceneObject("Price", RectTransform.At(Anchor.Centre, 0, -46, 260, 80))
        {
            new SceneObject("Icon", RectTransform.At(Anchor.Left, 10, 0, 76, 76)) { icon },
            new SceneObject("Text", RectTransform.Fill(94, 0, 0, 0)) { price }
        };
        var premium = new SceneObject("Gems", RectTransform.At(Anchor.Centre, 0, -46, 220, 80))
        {
            Widgets.Icon(RectTransform.At(Anchor.Left, 10, 0, 76, 76), "PC"), new SceneObject("Text", RectTransform.Fill(94, 0, 0, 0)) { inGems }
        };
        pay.Add(new SceneObject("Verb", RectTransform.At(Anchor.Centre, 0, 46, 600, 84)) { verb });
        pay.Add(new SceneObject("Costs", RectTransform.At(Anchor.Centre, 0, -36, 700, 84))
        {
            new Row { Align = Anchor.Centre, Spacing = 20 }, costs, premium
        });
        VideoRest.AddTo(pay, gain: "Free");
        // Reads the icon whenever it is asked, so the answer follows the price as it is shown and
        // not as it was when the key was built. The name must stay the same as that of _adIcon
        // below, or the key would not be known as one for a video.
        pay.Require<VideoRest>().IsWanted = () => icon.Sprite == "Video";       // elsewhere coins or gems are its price
        var select = Widgets.Key(RectTransform.At(Anchor.Bottom, 210, 60, 400, 130), "Wear it", Theme.Treat, size: 60).Tappable();
        var back = Widgets.Key(RectTransform.At(Anchor.Bottom, -210, 60, 400, 130), "Back", Theme.Way, size: 60).Closing();
        var steps = Steps(92);
        var stats = new SceneObject("Stats", RectTransform.At(Anchor.Bottom, 280, 452, 240, 96))
        {
            Looks.Tag(Theme.Way, 46), Widgets.Icon(RectTransform.At(Anchor.Left, -20, 0, 110, 110), "Clock"),
            new SceneObject("Text", RectTransform.Fill(80, 0, 0, 0)) { seconds },
        };
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 110, 600, 600), out var models);
        // Must exist before the clicks are joined to it below. Its level indicator gets the full
        // stars only; the hollow ones go into the tree further down.
        var root = new MunchSwellUpgradeSkinUiRoot
        {
            _levelIndicator = new() { _levelIndicators = [.. steps.Select(static step => step.Full)] },
            _gameCurrencyAvailable = coins.GetInChildren<Label>(true)!,
            _premiumCurrencyAvailable = gems.GetInChildren<Label>(true)!, _titleText = title, _costButtonText = verb, _timerUpgradeText = seconds,
            _costText = price, _premiumCurrencyCostText = inGems,
            _upgradeStatsParent = stats, _costParent = costs, _premiumCurrencyParent = premium, _upgradeAndUnlockButton = pay, _costButtonIcon = icon,
            _modelParent = models.Object, _selectButton = select,
            _coinIcon = new("Bill"), _adIcon = new("Video"),
        };
        // The root gets select and pay as whole objects, not as Button, and has no field set for
        // back, so the three clicks are connected here. Back also keeps what Closing gives it.
        select.Require<Button>().Clicked += root.SelectButtonClicked;
        pay.Require<Button>().Clicked += root.UpgradeButtonClicked;
        back.Require<Button>().Clicked += root.BackButtonClicked;
        // The indicator made for the root is a component of this object too: one instance in both
        // places, not two.
        var level = new SceneObject("Level", RectTransform.At(Anchor.Bottom, -120, 450, 560, 100))
        {
            new Row { Align = Anchor.Centre, Spacing = 10 }, root._levelIndicator
        };
        // Adding the hollow star brings the full one along, since that is its child.
        foreach (var (empty, _) in steps) level.Add(empty);
        return ScreenParts.Screen("Skin", root, Widgets.Backdrop(Theme.ShopTop, Theme.ShopBottom),
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 130, 1500, 1500)) { new RaysFace() },
            coins, gems, new SceneObject("Title", RectTransform.At(Anchor.Top, 0, -170, 960, 160)) { title }, stand, level, stats, select, pay, back);
    }

    /// <summary>The eater wears it still, and shows it at his table. The key has a picture of what one keeps.</summary>
    public static SceneObject Gift()
    {
        var watch = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 760, 170), "Keep it", Theme.Video, size: 74, icon: "Video", main: true)
            .PaidByVideo();
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 54, 480, 126), "No, thanks", Theme.Way, size: 56).Tappable();
        // The model is a child of the key, so it keeps its place at the key's right edge wherever
        // the key goes.
        watch.Add(ModelStand.Create(RectTransform.At(Anchor.Right, Anchor.Centre, -70, 20, 230, 230), out var models));
        // The object Manners has nothing to show; it only carries Uncovering, whose effect lasts
        // until the screen is disabled.
        return ScreenParts.Screen("Gift", new MunchSwellGiftSkinUnlockUiRoot
        {
            _modelParent = models.Object, _timeAdvertisementButton = watch.Require<Button>(), _continueButton = proceed.Require<Button>(),
        }, Ends.Shade(Theme.ShopBottom.Fade(.1f)), new SceneObject("Manners") { new Uncovering() },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -310, 1000, 260), "It suits you!", Theme.Title(150, Theme.Video)), watch, proceed);
    }

    /// <summary>Takes everything that counts his meal away from before him.</summary>
    private sealed class Uncovering : Component
    {
        /// <summary>
        /// Kept from OnStarted, so that OnDisabled gives back the same canvas without a second
        /// search. Null when no level was found.
        /// </summary>
        private Canvas? counters;

        /// <summary>
        /// Either search may find nothing, and then its step is skipped. Only the Canvas component
        /// is switched off and not its object, so the level's root is not disabled with it.
        /// </summary>
        protected override void OnStarted()
        {
            Scenes.Find<MunchSwellPlayerEngine>()?.HideUi();
            counters = Scenes.Find<MunchSwellLevelUiRoot>()?.Object.Get<Canvas>();
            if (counters != null) counters.Enabled = false;
        }

        /// <summary>
        /// Without this the counters would stay hidden when play goes on after the offer.
        /// </summary>
        protected override void OnDisabled()
        {
            if (counters != null) counters.Enabled = true;
        }
    }

    /// <summary>
    /// Makes one card with its texts still empty. Locked and owned lie on the same strip at the
    /// foot, prices in the one and stars in the other, so only one of them should be seen at a
    /// time; SkinButtonVisual gets both for that.
    /// </summary>
    private static SceneObject Card()
    {
        Label title = new("", Theme.Plain(46)), price = Price(), gems = Price(), videos = Price();
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 20, 240, 240), out var models);
        var steps = Steps(46);
        SceneObject inCoins = Sum("Bill", price), inGems = Sum("PC", gems), forVideos = Sum("Video", videos);
        // The strip is 318 - 40 = 278 wide, so two sums fit side by side: 126 + 10 + 126 = 262.
        var locked = new SceneObject("Locked", RectTransform.At(Anchor.Bottom, 0, 20, CardWide - 40, 84))
        {
            Looks.Tag(Theme.Video, 34), new SceneObject("Prices", RectTransform.Fill())
            {
                new Row { Align = Anchor.Centre, Spacing = 10 }, inCoins, inGems, forVideos
            }
        };
        var owned = new SceneObject("Owned",
            RectTransform.At(Anchor.Bottom, 0, 24, CardWide - 40, 70)) { new Row { Align = Anchor.Centre, Spacing = 4 } };
        foreach (var (empty, _) in steps) owned.Add(empty);
        // Reaches 12 beyond the card on each side and comes before the paper among the children,
        // so it shows as a rim around it.
        var glow = new SceneObject("Glow", RectTransform.Fill(-12, -12, -12, -12))
        {
            new PanelFace { Skin = new Skin { Top = Theme.Treat.Top, Bottom = Theme.Treat.Bottom, Radius = 66 }, ShadowSoftness = 0 }
        };
        var tick = new SceneObject("Worn", RectTransform.At(Anchor.TopRight, Anchor.Centre, -16, -14, 84, 84))
        {
            Looks.Badge(Theme.Go, 84), new SceneObject("Tick", RectTransform.Fill(18, 18, 18, 18)) { new Image { Sprite = "Tick" } }
        };
        var button = new Button();
        // Gets each sum as an outer object and its label apart, so a price can be hidden whole or
        // only have its amount changed.
        var card = new SkinButtonVisual
        {
            _unlockedVisuals = owned, _adUnlockVisuals = forVideos, _lockedVisuals = locked, _selectedGlow = glow, _selectedCheckmark = tick,
            _modelParent = models.Object, _priceParent = inCoins, _premiumPriceParent = inGems,
            _titleText = title, _priceText = price, _premiumCurrencyText = gems, _adsWatchedText = videos,
            _levelIndicatorObjects = [.. steps.Select(static step => step.Full)], _button = button,
        };
        return new SceneObject("Skin", RectTransform.At(Anchor.Centre, 0, 0, CardWide, CardHigh))
        {
            card, button, glow, new SceneObject("Paper", RectTransform.Fill()) { Looks.Card(56) },
            new SceneObject("Title", RectTransform.At(Anchor.Top, 0, -18, CardWide - 60, 76)) { title }, stand, owned, locked, tick,
        }.Tappable();
    }

    private static Label Price() => new("", Theme.OnColour(42, Theme.Video, TextAlign.Left));

    /// <summary>
    /// The picture takes 54 and the amount begins at 58, which leaves it 126 - 58 = 68. The label
    /// stays in the caller's hands, and the object returned holds both.
    /// </summary>
    private static SceneObject Sum(string icon, Label amount) => new(icon, RectTransform.At(Anchor.Centre, 0, 0, 126, 60))
    {
        Widgets.Icon(RectTransform.At(Anchor.Left, 0, 0, 54, 54), icon), new SceneObject("Amount", RectTransform.Fill(58, 0, 0, 0)) { amount }
    };

    /// <summary>Stars that are hollow until the level is reached.</summary>
    private static (SceneObject Empty, SceneObject Full)[] Steps(float size)
    {
        var steps = new (SceneObject, SceneObject)[Most];
        for (int i = 0; i < Most; i++)
        {
            var full = Widgets.Icon(RectTransform.Fill(), "Star", 0);
            // The full star fills its hollow parent and covers it. Hiding it uncovers the hollow
            // one, and the row does not close up, because the layout holds only the parents.
            steps[i] = (new SceneObject("Step", RectTransform.At(Anchor.Centre, 0, 0, size, size))
            {
                Widgets.Icon(RectTransform.Fill(), "StarEmpty", 0), full
            }, full);
        }

        return steps;
    }

    /// <summary>
    /// Coins at the left and gems at the right, at one height. The callers take the Label out of
    /// each, so a counter has to contain one.
    /// </summary>
    private static (SceneObject Coins, SceneObject Gems) Purse() =>
        (Widgets.Counter(RectTransform.At(Anchor.TopLeft, Theme.Margin, -46, 260, 0), "Bill", "0"),
            Widgets.Counter(RectTransform.At(Anchor.TopRight, -Theme.Margin, -46, 260, 0), "PC", "0"));
}
