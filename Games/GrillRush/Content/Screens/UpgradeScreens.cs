/*
 * Builds the two upgrade screens as trees of scene objects, one for the player's speed, load and
 * earnings, one for the number, speed and load of the staff. Player and Staff each call
 * BuildChoice for three columns and BuildBanner for the offer of all three, then fill the fields
 * of a root component with the keys, labels and glows it works on. Office puts the same parts on a
 * card and wraps the card in a screen with that root. Nothing here sets a price or carries out a
 * purchase.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// What the two offices sell, on a low card under the restaurant: the player can still walk, and so leave, while they are open.
/// </summary>
internal static class UpgradeScreens
{
    /// <summary>
    /// Three columns share what two edges and two gaps leave: (1000 - 52 - 28) / 3 is about 306.7,
    /// so the third ends at 974, one Edge before the right side. The keys take their width from
    /// ChoiceWide, so they change with any of these numbers.
    /// </summary>
    private const float Wide = 1000, Edge = 26, Gap = 14, ChoiceWide = (Wide - 2 * Edge - 2 * Gap) / 3, ChoiceHigh = 306;

    /// <summary>What the ribbon covers of the card, and takes above it.</summary>
    private const float RibbonHigh = 96, UnderRibbon = 56, OverRibbon = 54;

    private const float BannerHigh = 116, FromBottom = 24;
    /// <summary>
    /// Has to agree with Upgrades, where each upgrade has six lines, the first for level 0: that
    /// makes five steps up and five marks.
    /// </summary>
    private const int Levels = 5;

    /// <summary>All elements of one upgrade.</summary>
    private readonly record struct Choice(
        SceneObject Object, UpdateIndicatorsOnGivenReactiveProperty Level, Button Cash, Button Ad, Button Premium, Label CashPrice,
        Label PremiumPrice, Label AdText,
        Image CashGlow, Image PremiumGlow, Image AdGlow);

    public static SceneObject Player()
    {
        Choice speed = BuildChoice(0, "Walk faster", "Bolt", Theme.Way), capacity = BuildChoice(1, "Carry more", "Box", Theme.Treat),
            earnings = BuildChoice(2, "Earn more", "Bill", Theme.Go);
        // Upgrades gives the first step of the capacity away for 0. The playthrough finds this key
        // by its name, so the two must change together.
        capacity.Cash.Object.Named("FreeUpgradeButtonPlayer").Add(new ReadsLesson());
        // Both are needed twice, as objects on the card and as the components that the root refers
        // to, so they are built before either.
        var (banner, close) = (BuildBanner(), Widgets.CloseKey().Closing());
        // Every field must get the part of its own column. A mix-up still compiles, because the
        // three columns have parts of the same types.
        return Office("GrillRushPlayerUpgradeUI", "Upgrades", Theme.Way, banner, close, speed, capacity, earnings, new GrillRushPlayerUpgradeUIRoot
        {
            _movementLevelIndicator = speed.Level, _upgradeMovementSpeed = speed.Cash, _upgradeMovementSpeedWithAd = speed.Ad,
            _upgradeMovementSpeedWithPremiumCurrency = speed.Premium,
            _movementCost = speed.CashPrice, _movementPremiumCurrencyCost = speed.PremiumPrice, _movementSpeedText = speed.AdText,
            _movementSpeedButtonImage = speed.CashGlow, _movementSpeedPremiumCurrencyVisual = speed.PremiumGlow,
            _movementSpeedAdVisual = speed.AdGlow,
            _carryingCapacityLevelIndicator = capacity.Level, _upgradeCarryingCapacity = capacity.Cash, _upgradeCarryingCapacityWithAd = capacity.Ad,
            _upgradeCarryingCapacityWithPremiumCurrency = capacity.Premium, _carryCost = capacity.CashPrice,
            _carryPremiumCurrencyCost = capacity.PremiumPrice, _carryingCapacityText = capacity.AdText, _capacityButtonImage = capacity.CashGlow,
            _carryingCapacityPremiumCurrencyVisual = capacity.PremiumGlow, _carryingCapacityAdVisual = capacity.AdGlow,
            _earningMultiLevelIndicator = earnings.Level, _upgradeEarningMultiplier = earnings.Cash, _upgradeEarningMultiplierWithAd = earnings.Ad,
            _upgradeEarningMultiplierWithPremiumCurrency = earnings.Premium, _earningCost = earnings.CashPrice,
            _earningPremiumCurrencyCost = earnings.PremiumPrice, _earningsMultiplierText = earnings.AdText, _earningsButtonImage = earnings.CashGlow,
            _earningsMultiplierPremiumCurrencyVisual = earnings.PremiumGlow, _earningsMultiplierAdVisual = earnings.AdGlow,
            _closeButton = close.Require<Button>(), _buttonActiveColorGreen = Theme.Go.Top,
            _tripleUpgradeOfferBanner = banner.Require<TripleUpgradeOfferBannerBehaviour>(),
        });
    }

    /// <summary>
    /// Built like Player, with the number of staff in the first column and no earnings. The root is
    /// another type with other field names, so the list of fields cannot be shared.
    /// </summary>
    public static SceneObject Staff()
    {
        Choice amount = BuildChoice(0, "Hire staff", "Worker", Theme.Video), speed = BuildChoice(1, "Walk faster", "Bolt", Theme.Way),
            capacity = BuildChoice(2, "Carry more", "Box", Theme.Treat);
        // The first employee costs 0 in Upgrades; the playthrough waits for this name and presses
        // it.
        amount.Cash.Object.Named("FreeUpgradeButton").Add(new ReadsLesson());
        var (banner, close) = (BuildBanner(), Widgets.CloseKey().Closing());
        return Office("GrillRushStaffUpgradeUI", "Your staff", Theme.Video, banner, close, amount, speed, capacity, new GrillRushStaffUpgradeUIRoot
        {
            _employeeMovementLevelIndicator = speed.Level, _upgradeMovementSpeed = speed.Cash, _upgradeMovementSpeedWithAd = speed.Ad,
            _upgradeMovementSpeedWithPremiumCurrency = speed.Premium,
            _movementCost = speed.CashPrice, _movementPremiumCurrencyCost = speed.PremiumPrice, _movementSpeedAdText = speed.AdText,
            _movementSpeedButtonImage = speed.CashGlow, _movementSpeedPremiumCurrencyVisual = speed.PremiumGlow,
            _movementSpeedAdVisual = speed.AdGlow, _employeeCarryingCapacityLevelIndicator = capacity.Level, _upgradeCarryingCapacity = capacity.Cash,
            _upgradeCarryingCapacityWithAd = capacity.Ad,
            _upgradeCarryingCapacityWithPremiumCurrency = capacity.Premium, _carryCost = capacity.CashPrice,
            _carryPremiumCurrencyCost = capacity.PremiumPrice, _carryingCapacityAdText = capacity.AdText, _capacityButtonImage = capacity.CashGlow,
            _carryingCapacityPremiumCurrencyVisual = capacity.PremiumGlow, _carryingCapacityAdVisual = capacity.AdGlow,
            _employeeAmountLevelIndicator = amount.Level, _upgradeEmployeeAmount = amount.Cash, _upgradeEmployeeAmountWithAd = amount.Ad,
            _upgradeEmployeeAmountWithPremiumCurrency = amount.Premium, _employeeAmountCost = amount.CashPrice,
            _employeeAmountPremiumCurrencyCost = amount.PremiumPrice,
            _employeeAmountAdText = amount.AdText, _employeeAmountButtonImage = amount.CashGlow,
            _employeeAmountPremiumCurrencyVisual = amount.PremiumGlow, _employeeAmountAdVisual = amount.AdGlow,
            _closeButton = close.Require<Button>(), _buttonActiveColorGreen = Theme.Go.Top,
            _tripleUpgradeOfferBanner = banner.Require<TripleUpgradeOfferBannerBehaviour>(),
        });
    }

    /// <summary>
    /// Lays out what both screens have in common. The root must come with its fields filled, as it
    /// is only handed on here. The choices already carry their places, so the order of the
    /// arguments does not move them.
    /// </summary>
    private static SceneObject Office(
        string name, string title, in Tone tone, SceneObject banner, SceneObject close, in Choice first, in Choice second, in Choice third,
        Component root)
    {
        // The height is 56 + 306 + 26 = 388: the room under the ribbon, the choices and the edge
        // below them. The ribbon is centred on the top edge and reaches 96 / 2 = 48 down, 8 short
        // of the choices.
        var card = new SceneObject("Card", RectTransform.At(Anchor.Bottom, 0, FromBottom, Wide, UnderRibbon + ChoiceHigh + Edge))
        {
            Looks.Card(60, 14), new InvisibleGraphic(), new Appearing(), first.Object, second.Object, third.Object, banner,
            Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, 0, 520, RibbonHigh), title, tone), close,
        };
        var screen = ScreenParts.Screen(name, root, null, card);
        screen.Add(new MakesRoom());
        return screen;
    }

    /// <summary>
    /// Builds one column and returns the parts that a root needs. The index, 0 to 2, sets the place
    /// from the left: index 1 begins at 26 + 306.7 + 14, about 346.7.
    /// </summary>
    private static Choice BuildChoice(int index, string title, string icon, in Tone tone)
    {
        // Reckoned from the foot of the column: the lower key takes 14 to 106, the upper one 114
        // to 206, which leaves 100 of the 306 for tile, title and steps.
        const float keyHigh = 92, low = 14, high = low + keyHigh + 8, tile = 76, beside = tile + 20, stepWide = 40, stepHigh = 24;
        var (cashGlow, premiumGlow, adGlow) = (Glow(), Glow(), Glow());
        // The gem key and the video key share the lower place, so only one of them can be seen
        // properly at a time; the cash key has the upper place to itself.
        SceneObject cash = PriceKey(high, Theme.Go), premium = PriceKey(low, Theme.Video),
            ad = Widgets.Key(Place(low, 0), "Free", Theme.Way, size: 44, icon: "Video").PaidByVideo();
        var marks = new SceneObject[Levels];
        var steps = new SceneObject("Level", RectTransform.At(Anchor.TopLeft, beside, -60, Levels * stepWide, stepHigh));
        // Only the lit faces go into marks, while the dark well around each stays, so a face that
        // is switched off leaves an empty step. The step at i = 2 begins at 2 * 40 + 3 = 83 and is
        // 34 wide, which keeps 6 between neighbours.
        for (int i = 0; i < Levels; i++)
        {
            marks[i] = new("Lit", RectTransform.Fill(4, 4, 4, 4)) { new Image { Colour = tone.Top, Bottom = tone.Bottom, Radius = 10 } };
            steps.Add(
                new SceneObject("Step", RectTransform.At(Anchor.Left, i * stepWide + 3, 0, stepWide - 6, stepHigh))
                {
                    new Image { Colour = Theme.WellDeep, Radius = stepHigh / 2 }, marks[i],
                });
        }

        // Reads the marks at each call, not once: a video is wanted until the fifth mark is
        // active, so no longer at the highest level.
        ad.Require<VideoRest>().IsWanted = () => !marks[^1].ActiveSelf;
        var level = new UpdateIndicatorsOnGivenReactiveProperty { _levelIndicators = marks };
        var choice = new SceneObject(
            title, RectTransform.At(Anchor.BottomLeft, Edge + index * (ChoiceWide + Gap), Edge, ChoiceWide, ChoiceHigh))
        {
            Looks.Well(44), level,
            new SceneObject("Tile", RectTransform.At(Anchor.TopLeft, 12, -12, tile, tile))
            {
                Looks.Tile(tone, tile), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 62, 62), icon),
            },
            Widgets.Text(RectTransform.At(Anchor.TopLeft, beside, -10, ChoiceWide - beside - 8, 46), title, Theme.Plain(38)), steps,
            new SceneObject("Cash Glow", Place(high, 8)) { cashGlow }, cash,
            new SceneObject("Gem Glow", Place(low, 8)) { premiumGlow }, new SceneObject("Video Glow", Place(low, 8)) { adGlow }, premium, ad,
        };
        // The labels are looked up inside the finished keys, so a second label in a key could be
        // taken for its price.
        return new(
            choice, level, cash.Require<Button>(), ad.Require<Button>(), premium.Require<Button>(), cash.GetInChildren<Label>(true)!,
            premium.GetInChildren<Label>(true)!,
            ad.GetInChildren<Label>(true)!, cashGlow, premiumGlow, adGlow);

        // The margin grows the place evenly around the key: with 8, the lower one begins at 6
        // instead of 14 and is 108 high instead of 92. The glows use this to stand out as a rim.
        static RectTransform Place(float y, float margin) =>
            RectTransform.At(Anchor.Bottom, 0, y - margin, ChoiceWide - 36 + 2 * margin, keyHigh + 2 * margin);
        static SceneObject PriceKey(float y, in Tone tone) => Widgets.Key(Place(y, 0), "0", tone, size: 48).Tappable();
        static Image Glow() => new() { Colour = Rgba.White, Radius = 42 };
    }

    private static SceneObject BuildBanner()
    {
        // Takes 18 + 270 = 288 from the right side; the text below leaves 310 free there, so the
        // two do not touch.
        var buy = Widgets.Key(RectTransform.At(Anchor.Right, -18, 0, 270, 92), "0", Theme.Go, size: 52, main: true).Tappable();
        // The offset of 54 + 116 = 170 leaves the foot of the banner 54 above the card, clear of
        // the ribbon, which rises 48.
        return new("All Three", RectTransform.Across(1, OverRibbon + BannerHigh, BannerHigh, Edge, Edge))
        {
            new PanelFace
            {
                Skin = new Skin { Top = Theme.Treat.Top, Bottom = Theme.Treat.Bottom, Edge = 0xFFFFFF, Radius = 44, Border = 6 }, ShadowSoftness = 10,
                ShadowDrop = 8,
            },
            new TripleUpgradeOfferBannerBehaviour { _purchaseButton = buy.Require<Button>(), _priceLabel = buy.GetInChildren<Label>(true)! },
            Widgets.Text(RectTransform.Fill(40, 20, 310, 20), "All three at once!", Theme.OnColour(54, Theme.Treat, TextAlign.Left)), buy,
        };
    }
}
