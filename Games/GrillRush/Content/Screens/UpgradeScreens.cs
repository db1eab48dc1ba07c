namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>What the two offices sell. The player can still walk, and so leave, while they are open.</summary>
internal static class UpgradeScreens
{
    private const float Wide = 960, RowHigh = 236, RowStep = RowHigh + 18, BannerHigh = 150;
    private const int Levels = 5;

    /// <summary>All elements of one upgrade.</summary>
    private readonly record struct Row(
        SceneObject Object, UpdateIndicatorsOnGivenReactiveProperty Level, Button Cash, Button Ad, Button Premium, Label CashPrice,
        Label PremiumPrice, Label AdText,
        Image CashGlow, Image PremiumGlow, Image AdGlow);

    public static SceneObject Player()
    {
        Row speed = BuildRow(0, "Walk faster", "Bolt", Theme.Way), capacity = BuildRow(1, "Carry more", "Box", Theme.Treat),
            earnings = BuildRow(2, "Earn more", "Bill", Theme.Go);
        capacity.Cash.Object.Named("FreeUpgradeButtonPlayer");
        var (banner, close) = (BuildBanner(), Widgets.CloseKey().Closing());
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

    public static SceneObject Staff()
    {
        Row amount = BuildRow(0, "Hire staff", "Worker", Theme.Video), speed = BuildRow(1, "Walk faster", "Bolt", Theme.Way),
            capacity = BuildRow(2, "Carry more", "Box", Theme.Treat);
        amount.Cash.Object.Named("FreeUpgradeButton");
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

    private static SceneObject Office(
        string name, string title, in Tone tone, SceneObject banner, SceneObject close, in Row first, in Row second, in Row third, Component root)
    {
        var screen = ScreenParts.Screen(
            name, root, null,
            Widgets.Popup(title, Wide, 96 + 3 * RowStep + BannerHigh + 40, tone, null, first.Object, second.Object, third.Object, banner, close));
        screen.Add(new MakesRoom());
        return screen;
    }

    private static Row BuildRow(int index, string title, string icon, in Tone tone)
    {
        const float keyWide = 270, keyHigh = 98, high = 55, low = -53;
        var (cashGlow, premiumGlow, adGlow) = (Glow(), Glow(), Glow());
        SceneObject cash = PriceKey(high, Theme.Go), premium = PriceKey(low, Theme.Video),
            ad = Widgets.Key(Place(low, 0), "Free", Theme.Way, size: 44, icon: "Video").PaidByVideo();
        var marks = new SceneObject[Levels];
        var steps = new SceneObject("Level", RectTransform.At(Anchor.Left, 186, -40, 400, 34));
        for (int i = 0; i < Levels; i++)
        {
            marks[i] = new("Lit", RectTransform.Fill(5, 5, 5, 5)) { new Image { Colour = tone.Top, Bottom = tone.Bottom, Radius = 12 } };
            steps.Add(
                new SceneObject("Step", RectTransform.At(Anchor.Left, i * 72, 0, 64, 34))
                {
                    new Image { Colour = Theme.WellDeep, Radius = 17 }, marks[i],
                });
        }

        var level = new UpdateIndicatorsOnGivenReactiveProperty { _levelIndicators = marks };
        var row = new SceneObject(title, RectTransform.Across(1, -96 - index * RowStep, RowHigh, 34, 34))
        {
            Looks.Well(44), level,
            new SceneObject("Tile", RectTransform.At(Anchor.Left, 22, 0, 146, 146))
            {
                Looks.Tile(tone, 146), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 112, 112), icon),
            },
            Widgets.Text(RectTransform.At(Anchor.Left, 186, 28, 380, 64), title, Theme.Plain(48, TextAlign.Left)), steps,
            new SceneObject("Cash Glow", Place(high, 8)) { cashGlow }, cash,
            new SceneObject("Gem Glow", Place(low, 8)) { premiumGlow }, new SceneObject("Video Glow", Place(low, 8)) { adGlow }, premium, ad,
        };
        return new(
            row, level, cash.Require<Button>(), ad.Require<Button>(), premium.Require<Button>(), cash.GetInChildren<Label>(true)!,
            premium.GetInChildren<Label>(true)!,
            ad.GetInChildren<Label>(true)!, cashGlow, premiumGlow, adGlow);

        static RectTransform Place(float y, float margin) =>
            RectTransform.At(Anchor.Right, Anchor.Centre, -28 - keyWide / 2, y, keyWide + 2 * margin, keyHigh + 2 * margin);
        static SceneObject PriceKey(float y, in Tone tone) => Widgets.Key(Place(y, 0), "0", tone, size: 48).Tappable();
        static Image Glow() => new() { Colour = Rgba.White, Radius = 42 };
    }

    private static SceneObject BuildBanner()
    {
        var buy = Widgets.Key(RectTransform.At(Anchor.Right, -26, 0, 270, 108), "0", Theme.Go, size: 52, main: true).Tappable();
        return new("All Three", RectTransform.Across(0, 30, BannerHigh, 34, 34))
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
