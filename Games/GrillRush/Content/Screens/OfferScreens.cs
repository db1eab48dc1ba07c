/*
 * Puts together two popups: one sells banknotes for gems, the other gives a boost for a video.
 * Each method first makes the labels, pictures and keys that have to be reached later, then sets
 * them into a card, and last hands the same objects to a root component through its fields. The
 * labels made empty here get no words in this class; they are there for the root. Nothing is kept
 * between calls, so each call gives a new screen with parts of its own.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Content;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.GrillRush.PremiumCurrencyConversion.UI;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>Offers that the player may take or leave.</summary>
internal static class OfferScreens
{
    public static SceneObject MoneyForGems()
    {
        // These are held in locals because each is needed twice: once as a child in the card and
        // once in a field of the root. Digits of the clock are tabular, so that the text does not
        // shift sideways as it counts.
        Label time = new("", Theme.Plain(46) with { Tabular = true }), amount = new("", Theme.Floating(120, Theme.Go)),
            usual = new("", Theme.Soft(46)),
            discount = new("", Theme.OnColour(40, Theme.Stop));
        var flight = new TweenedIconsUIRenderer();
        var money = Widgets.Icon(RectTransform.At(Anchor.Top, 0, -120, 320, 320), "Bill");
        // The "0" only holds the place of the price: the label inside this key is looked up below
        // and becomes the root's cost text, so the key has to keep a label.
        SceneObject close = Widgets.CloseKey().Closing(),
            buy = Widgets.Key(RectTransform.Across(0, 50, 160, 60, 60), "0", Theme.Go, size: 72, main: true).Tappable(),
            clock = new("Time Left", RectTransform.At(Anchor.Top, 0, -590, 360, 70))
            {
                new Image { Colour = Theme.Well, Radius = 35 }, Widgets.Icon(RectTransform.At(Anchor.Left, 14, 0, 54, 54), "Clock"),
                new SceneObject("Text", RectTransform.Fill(76, 6, 20, 4)) { time },
            },
            last = new("Last Chance", RectTransform.At(Anchor.Top, 0, -590, 420, 76))
            {
                Looks.Tag(Theme.Stop), Widgets.Text(RectTransform.Fill(10, 6, 10, 6), "Last chance!", Theme.OnColour(46, Theme.Stop)),
            };
        // Placed by its middle, 170 in from the card's left side and 210 down, so at a size of 210
        // it reaches from 65 to 275 across.
        var seal = new SceneObject("Discount", RectTransform.At(Anchor.TopLeft, Anchor.Centre, 170, -210, 210, 210))
        {
            new SealFace { Tone = Theme.Stop }, new SceneObject("Text", RectTransform.Fill(16, 16, 16, 16)) { discount },
        };
        var card = Widgets.Popup("Quick money!", 860, 990, Theme.Go, null,
            new SceneObject("Rays", RectTransform.At(Anchor.Top, 0, -20, 560, 560)) { new RaysFace { Near = Theme.Treat.Top.Fade(0.6f) } }, money,
            new SceneObject("Amount", RectTransform.At(Anchor.Top, 0, -440, 760, 140)) { amount },
            clock, last, seal,
            new SceneObject("Usual Price", RectTransform.Across(0, 220, 64, 60, 60))
            {
                usual,
                new SceneObject("Struck Out", RectTransform.At(Anchor.Centre, 0, 0, 170, 8)) { new Image { Colour = Theme.Stop.Bottom, Radius = 4 } },
            },
            buy, close);
        // The flight of icons fills the whole screen instead of the card, and starts from the big
        // picture of money, whose transform is passed on for that.
        return ScreenParts.Screen("PremiumToGameCurrencyOfferPopupUI", new PremiumToGameCurrencyOfferPopupUIRoot
        {
            _closeButton = close.Require<Button>(), _purchaseButton = buy.Require<Button>(), _timerText = time, _amountText = amount,
            _costText = buy.GetInChildren<Label>(true)!,
            _normalPriceText = usual, _discountBannerText = discount, _timerGO = clock, _lastChanceGO = last,
            _startLocation = (RectTransform)money.Transform,
            _tweenedIconsRenderer = flight, _tweenedCoinStartSound = SoundBook.Whoosh, _tweenedCoinEndSound = SoundBook.Coin,
        }, Widgets.Dimmer(), card, new SceneObject("Flight", RectTransform.Fill()) { flight });
    }

    /// <summary>
    /// Heights in the card follow on each other from its foot: the key takes 50 to 210, the time
    /// 226 to 296, the amount 300 to 430. The picture ends 620 below the top, which in a card of
    /// 1080 is 460 from the foot. A taller part needs the others moved.
    /// </summary>
    public static SceneObject BoostForVideo()
    {
        Image speed = Picture("Bolt"), capacity = Picture("Box"), money = Picture("Bill"), staff = Picture("Worker");
        Label title = new("", Theme.Title(96, Theme.Video)), subTitle = new("", Theme.Soft(46)), amount = new("", Theme.Floating(100, Theme.Go));
        SceneObject close = Widgets.CloseKey().Closing(),
        watch = Widgets.Key(RectTransform.Across(0, 50, 160, 60, 60), "Free", Theme.Video, size: 72, icon: "Video", main: true).PaidByVideo(),
            time = new("Time", RectTransform.Across(0, 226, 70, 160, 160))
            {
                Widgets.Text(RectTransform.Fill(), "<sprite name=\"Clock\"> 1 minute", Theme.Plain(48)),
            };
        watch.Name = "Take Boost";
        var card = Widgets.Popup("For you!", 860, 1080, Theme.Video, null,
            new SceneObject("Title", RectTransform.Across(1, -84, 120, 40, 40)) { title },
            new SceneObject("Subtitle", RectTransform.Across(1, -204, 60, 40, 40)) { subTitle },
            Shown(speed), Shown(capacity), Shown(money), Shown(staff),
            new SceneObject("Amount", RectTransform.Across(0, 300, 130, 40, 40)) { amount }, time, watch, close);
        return ScreenParts.Screen("RewardedAdBoosterUI", new RewardedAdBoosterUIRoot
        {
            _closeButton = close.Require<Button>(), _adButton = watch.Require<Button>(), _timeContainer = time, _movementSpeedImage = speed,
            _capacityImage = capacity,
            _moneyImage = money, _superEmployeeImage = staff, _titleText = title, _subTitleText = subTitle, _amountText = amount,
        }, Widgets.Dimmer(), card);

        static Image Picture(string icon) => new() { Sprite = icon, Shadow = 0.3f };
        // All four pictures get this one place and so lie on top of each other; the root holds
        // each by its own field, to show the one that fits the boost.
        static SceneObject Shown(Image picture) => new("Picture", RectTransform.At(Anchor.Top, 0, -290, 330, 330)) { picture };
    }
}
