/*
 * Builds the display over the home: level dial, counters, gear and the keys at both sides. Build
 * makes the widgets first and gives their buttons, labels and marks to MainButtonsUIRoot.
 * LandFirst, EmptyPurse and WayAhead come after it, since they need the finished root. SideKey
 * places one key of a side column, and Sparks wraps a face in a small object so that it can hang
 * on a widget. The order of the children matters, because later ones lie over earlier ones.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The display over the home, laid out like the bar over the games: the level, coins and gems above, the buttons at the sides.</summary>
public static class MainButtonsScreen
{
    /// <summary>
    /// The counters' 232 and 222, the plus key's 84 and two gaps of 14 take 566 of the 640 that
    /// their row is given below. Widening them by more than 74 in all needs a wider row.
    /// </summary>
    private const float Key = 104, Side = 138, FirstRow = -92, SideTop = -290, SideStep = 164, CoinsWidth = 232, GemsWidth = 222, Plus = 84;

    public static SceneObject Build()
    {
        var dial = LevelDial.Build(RectTransform.At(Anchor.TopLeft, Anchor.Centre, Theme.Margin + LevelDial.Size / 2, FirstRow, Key, Key));
        dial.Object.Add(new Button());
        dial.Object.Tappable();
        var icon = RectTransform.At(Anchor.BottomRight, Anchor.Centre, -8, 12, 56, 56);
        dial.Object.Add(new SceneObject("Experience", icon) { new Image { Sprite = "Star", Shadow = 0.3f }, new CanvasGroup() });
        var coins = Widgets.Counter(RectTransform.At(Anchor.Centre, 0, 0, CoinsWidth, 92), "Coin", "0");
        var gems = Widgets.Counter(RectTransform.At(Anchor.Centre, 0, 0, GemsWidth, 92), "PC", "0");
        var plus = Widgets.IconKey(RectTransform.At(Anchor.Centre, 0, 0, Plus, Plus), "Plus", Theme.Go).Tappable();
        var gear = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -Theme.Margin - Key / 2, FirstRow, Key, Key), "Gear", Theme.Way)
            .Tappable();

        var hats = SideKey("Hat", Theme.Way, 0, isLeft: true, out var newHats);
        var pets = SideKey("Paw", Theme.Way, 1, isLeft: true, out var newPets);
        pets.Add(new BeatsWhileNew { Mark = newPets });
        var gate = SideKey("Door", Theme.Way, 0, isLeft: false, out _);
        var games = SideKey("Games", Theme.Go, 1, isLeft: false, out _);
        var shop = SideKey("Shop", Theme.Treat, 2, isLeft: false, out _);
        gate.Name = "Gate";
        SparksFace coinSparks = new(), levelSparks = new() { Speed = 900 }, experienceSparks = new() { Speed = 500, Size = 20 };
        var bar = new CanvasGroup();
        // Fetching the labels has to come before the hint is added to coins: the hint holds a
        // Label as well, and until then the search can meet only the counter's own. A widget
        // without the button or label asked for fails here, not at the first tap.
        var root = new MainButtonsUIRoot
        {
            _characterCustomizationButton = hats.Require<Button>(), _characterCustomizationNotification = newHats,
            _petSelectionButton = pets.Require<Button>(), _newPetsNotification = newPets,
            _shopButton = shop.Require<Button>(), _backToGameButton = games.Require<Button>(), _gateButton = gate.Require<Button>(),
            _softCurrencyAmountText = coins.GetInChildren<Label>(true)!, _premiumCurrencyAmountText = gems.GetInChildren<Label>(true)!,
            _softCurrencyContainer = coins.Transform, _playerInfoPopupButton = dial.Object.Require<Button>(),
            _settingsButton = gear.Require<Button>(), _buyPremiumCurrencyButton = plus.Require<Button>(), _softCurrencyStartParticles = coinSparks,
            _leftButtons = [(RectTransform)hats.Transform, (RectTransform)pets.Transform],
            _rightButtons = [(RectTransform)gate.Transform, (RectTransform)games.Transform, (RectTransform)shop.Transform],
            _topBarCanvasGroup = bar,
            _experienceFill = dial.Fill, _levelText = dial.Level, _experienceIcon = icon,
            _levelIndicatorReceivingParticles = levelSparks, _experienceIconStartParticles = experienceSparks,
        };
        // LandFirst puts its tag on the object it sits on, here the gate, and keeps asking the
        // root whether to show it.
        gate.Add(new LandFirst { Display = root });
        coins.Add(Sparks(coinSparks));
        // Repeats the dial's place from above, so that the sparks start from its centre. Move both
        // together.
        var dialSparks = new SceneObject("Sparks", RectTransform.At(Anchor.TopLeft, Anchor.Centre, Theme.Margin + LevelDial.Size / 2, FirstRow, Key, Key))
        {
            Sparks(levelSparks), Sparks(experienceSparks),
        };
        // One bubble, used twice: it hangs below the coins, and EmptyPurse on the bar switches it
        // on and off. EmptyPurse sits apart from it, as the bubble itself starts inactive.
        var hint = EmptyPurse.Build().HiddenInTheDark();
        coins.Add(hint);
        // In Ways, games comes before gate, so the hand points at the gate only while the games
        // key is inactive. EmptyPurse hangs a hand on both keys, which is why they are the last
        // children, with the gate after the games key below it.
        var screen = ScreenParts.Display("MainButtonsUI", root, CanvasBand.Hud,
            new SceneObject("Bar", RectTransform.Fill())
            {
                bar, new EmptyPurse { Purse = root, Bubble = hint, Ways = [games, gate] },
                dialSparks, dial.Object, gear,      // they fly out from behind it, and the level can be read
                new SceneObject("Counters", RectTransform.At(Anchor.TopRight, Anchor.Right, -Theme.Margin - Key - 18, FirstRow, 640, 92))
                {
                    new Row { Align = Anchor.Right, Spacing = 14 }, coins, gems, plus,
                },
            },
            new SceneObject("Ahead", RectTransform.Fill()) { WayAhead.Build(root) }.HiddenInTheDark(),
            hats, pets, shop, games, gate);        // the hand on one lies over the key below it
        screen.Require<Canvas>().IsWide = true;
        return screen;
    }

    /// <summary>
    /// The badge starts hidden and goes out through mark, so that the caller can hand it to the
    /// root, as is done for hats and pets.
    /// </summary>
    private static SceneObject SideKey(string icon, in Tone tone, int number, bool isLeft, out SceneObject mark)
    {
        // Keys count down from 0: their centres lie at -290, -454 and -618, which leaves 26
        // between keys of 138. The right column uses the same x with its sign turned, as it is
        // measured from the other edge.
        float x = Theme.Margin + Side / 2, y = SideTop - number * SideStep;
        var key = Widgets.IconKey(
            RectTransform.At(isLeft ? Anchor.TopLeft : Anchor.TopRight, Anchor.Centre, isLeft ? x : -x, y, Side, Side), icon, tone)
            .Tappable();
        mark = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -10, -10, 56, 56), "!");
        mark.SetActive(false);
        key.Add(mark);
        key.Add(new CanvasGroup());
        return key;
    }

    private static SceneObject Sparks(SparksFace face) => new("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { face };
}
