/*
 * Builds two popups, each in the same order: first the keys and labels, then a root that holds
 * them in its fields, then the screen with root, dimmer and popup. What is pressed or rewritten
 * later is reached through the root, so a part that is exchanged has to be exchanged in both
 * places. Texts left empty here are filled from there.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Content;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.TriggerZones.UI;

/// <summary>Popups that want an answer: the way home, and bills for gems.</summary>
public static class QuestionScreens
{
    public static SceneObject GoHome()
    {
        // Leave and Stay are 400 wide and 440 apart from middle to middle, which leaves 40 between
        // them.
        var leave = Widgets.Key(RectTransform.At(Anchor.Bottom, -220, 50, 400, 156), "Leave", Theme.Way, size: 62).Tappable().Named("Go home");
        var stay = Widgets.Key(RectTransform.At(Anchor.Bottom, 220, 50, 400, 156), "Stay", Theme.Go, size: 62, main: true).Closing();
        var root = new GoHomeConfirmationUIRoot { _goHomeButton = leave.Require<Button>(), _closeButton = stay.Require<Button>() };
        // Null instead of a listener means no cross in the corner; Stay is the key that closes.
        return ScreenParts.Screen("GoHomeConfirmationUI", root, Widgets.Dimmer(), Widgets.Popup("Leave?", 920, 560, Theme.Way, null,
            Widgets.Icon(RectTransform.At(Anchor.Top, 0, -80, 170, 170), "Door"),
            Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 232, 800, 76), "The wood waits for you as it is.", Theme.Plain(46)), leave, stay));
    }

    public static SceneObject Offer()
    {
        Label timer = new("", Theme.OnColour(46, Theme.Stop)), amount = new("", Theme.OnColour(150, Theme.Treat));
        Label off = new("", Theme.OnColour(40, Theme.Stop) with { Wrap = true, Leading = 0.8f });
        // The key has no words of its own: its label is handed to the root below as the text for
        // the cost.
        var buy = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 60, 620, 176), "", Theme.Go, size: 84, main: true).Tappable();
        buy.Name = "Buy bills";
        var clock = new SceneObject("Timer", RectTransform.At(Anchor.Top, 0, -84, 340, 74)) 
        {
            Looks.Tag(Theme.Stop, 36), new SceneObject("Text", RectTransform.Fill(20, 8, 20, 6)) { timer },
        };
        // Lies where the clock lies, and is wider. It begins inactive; only one of the two may be
        // on at a time.
        var last = new SceneObject("Last Chance", RectTransform.At(Anchor.Top, 0, -84, 420, 74), active: false)
        {
            Looks.Tag(Theme.Stop, 36), Widgets.Text(RectTransform.Fill(20, 8, 20, 6), "Last Chance!", Theme.OnColour(46, Theme.Stop)),
        };
        var discount = new SceneObject("Discount", RectTransform.At(Anchor.TopLeft, Anchor.Centre, 90, -250, 230, 230))
        {
            new SealFace { Tone = Theme.Stop }, new SceneObject("Text", RectTransform.At(Anchor.Centre, 0, 0, 170, 150)) { off },
        };
        // One rectangle for two uses: it places the picture of the bills and is handed to the root
        // as the start location, so both stay together when it is moved.
        var start = RectTransform.At(Anchor.Centre, 0, 90, 330, 330);
        var icons = new TweenedIconsUIRenderer();
        // Passing a listener, even one that does nothing, is what gives the popup its "Cross". The
        // root looks for it by that name, and with null here the search would find nothing and
        // building would fail.
        var popup = Widgets.Popup("Big bundle", 920, 900, Theme.Treat, Nothing,
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 90, 620, 620)) { new RaysFace { Near = new(255, 214, 90, 150) } },
            new SceneObject("Bills", start) { new Image { Sprite = "Bill", Shadow = 0.3f } },
            new SceneObject("Amount", RectTransform.At(Anchor.Centre, 0, -110, 700, 170)) { amount }, clock, last, discount, buy);
        var root = new PremiumCurrencyToCoinsOfferPopupUIRoot
        {
            _closeButton = popup.Find("Cross")!.Closing().Require<Button>(), _purchaseButton = buy.Require<Button>(), _timerText = timer,
            _timerObject = clock, _lastChanceObject = last,
            _amountText = amount, _costText = buy.GetInChildren<Label>(true)!, _discountObject = discount, _valueText = off, _startLocation = start,
            _tweenedIconsRenderer = icons,
            _tweenedCoinStartSound = SoundBook.Coins, _tweenedCoinEndSound = SoundBook.Coin,
        };
        var screen = ScreenParts.Screen("PremiumCurrencyToCoinsOfferPopupUI", root, Widgets.Dimmer(), popup);
        // Hangs on the screen and not in the popup, so that the icons have the whole picture to
        // fly through. As it covers all keys, it must not block touches.
        screen.Add(new SceneObject("Flying Icons", RectTransform.Fill()) { icons, new CanvasGroup { BlocksTouches = false } });
        return screen;
    }

    /// <summary>The popup has its closing key only when somebody listens; the screen does.</summary>
    private static void Nothing() { }
}
