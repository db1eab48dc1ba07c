/*
 * Builds the workbench card and wires its parts into UpgradeUIRoot. BuildColumn makes the strength
 * and the load column alike and returns the pieces that the root needs, while BuildOffer makes the
 * key that trades gems for bills. Build adds what only the load has, a maximum, and then stacks
 * the outside button, the card and the layer of flying icons into one screen. Labels for amounts
 * start empty and are reached through the references handed over here.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Content;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.TriggerZones.UI;

/// <summary>A card at the lower edge, so that the lumberjack stays in sight. Between its keys, too, a finger leads him away.</summary>
public static class UpgradeScreen
{
    private const float Height = 350, Column = 462, KeyHeight = 118, KeyBottom = 18, UnderRibbon = 74;

    public static SceneObject Build()
    {
        var strength = BuildColumn("Strength", "Fist", -1);
        var capacity = BuildColumn("Load", "Bag", 1);
        // Lies almost where the column has its values, at 66, 142 against 66, 138 and both 300
        // wide, so the two must not show together. The root gets both for that reason.
        var atMaximum = Widgets.Text(RectTransform.At(Anchor.Bottom, 66, 142, 300, 60), "All you can carry!", Theme.Soft(34), "Maximum");
        var maximumKey = new SceneObject("Maximum Key", RectTransform.Fill())
        {
            new KeyFace { Tone = Theme.Off }, Widgets.Text(RectTransform.Fill(14, 26, 14, 14), "MAX", Theme.OnColour(64, Theme.Off)),
        };
        atMaximum.SetActive(false);
        maximumKey.SetActive(false);
        // The text belongs to the column, but the key goes inside the button's object, which it
        // fills, so it covers the price and moves with the button.
        capacity.Object.Add(atMaximum);
        capacity.Button.Object.Add(maximumKey);

        var close = Widgets.CloseKey().Closing();
        // The root knows it as the full-screen close button, yet its anchors span only 62 to 82
        // percent of the height. Touches beside the keys on the card do not land on it.
        var outside = new Button();
        // Two handles on one key: the object, from whose place the flying icons start, and the
        // behaviour, which the root takes as its conversion button.
        var offer = BuildOffer(out var offerButton);
        var icons = new TweenedIconsUIRenderer();
        var root = new UpgradeUIRoot
        {
            _strengthButtonGC = strength.Button, _strengthButtonAd = strength.ByAd, _currentStrengthLevel = strength.Now,
            _newStrengthLevel = strength.Next,
            _strengthCostGC = strength.Cost, _strengthDisabledSceneObjectGC = strength.Disabled, _strengthCostDisabledGC = strength.DisabledCost,
            _capacityButtonGC = capacity.Button, _capacityButtonAd = capacity.ByAd, _capacityValuesSceneObject = capacity.Values,
            _currentCapacityLevel = capacity.Now, _newCapacityLevel = capacity.Next, _capacityCostGC = capacity.Cost,
            _capacityDisabledSceneObjectGC = capacity.Disabled, _capacityCostDisabledGC = capacity.DisabledCost, _maxCapacityText = atMaximum,
            _maxCapacityButtonGC = maximumKey, _closeButton = close.Require<Button>(), _fullScreenCloseButton = outside,
            _strengthButtonParticles = strength.Sparks, _capacityButtonParticles = capacity.Sparks, _premiumCurrencyConversionButton = offerButton,
            _tweenedIconsStartLocation = (RectTransform)offer.Transform, _tweenedIconsUIRenderer = icons, _tweenedCoinStartSound = SoundBook.Coins,
            _tweenedCoinEndSound = SoundBook.Coin,
        };
        // The flying icons come last and fill the screen, so their group must not block touches,
        // or the keys below would get none.
        var screen = ScreenParts.Screen("UpgradeUI", root, null,
            new SceneObject("Outside", new RectTransform { AnchorMin = new(0, 0.62f), AnchorMax = new(1, 0.82f), SizeDelta = default }) { outside },
            new SceneObject("Card", RectTransform.At(Anchor.Bottom, 0, 36, 1000, Height))
            {
                Looks.Card(60, 14), strength.Object, capacity.Object,
                Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -4, 420, 108), "Workbench", Theme.Way), offer, close,
            },
            new SceneObject("Flying Icons", RectTransform.Fill()) { icons, new CanvasGroup { BlocksTouches = false } });
        screen.Add(new CanvasGroup());
        return screen;
    }

    private static (SceneObject Object, Button Button, SceneObject ByAd, Label Now, Label Next, SceneObject Values, Label Cost, SceneObject Disabled,
        Label DisabledCost, SparksFace Sparks)
        BuildColumn(string title, string icon, int side)
    {
        // The disabled state has a price label of its own, because its face fills the key and
        // covers the usual one.
        Label now = new("", Theme.Plain(50)), next = new("", Theme.OnColour(64, Theme.Go)), disabledCost = new("", Theme.OnColour(64, Theme.Off));
        var key = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, KeyBottom, Column - 40, KeyHeight), "", Theme.Go, size: 64).Tappable();
        key.Name = title;
        // The key was made with an empty text, and that label becomes the price. It is looked up
        // before the disabled and video faces are added, as these bring labels of their own that
        // the search could find instead.
        var cost = key.GetInChildren<Label>(true)!;
        var disabled = new SceneObject("Disabled", RectTransform.Fill(), active: false)
        {
            new KeyFace { Tone = Theme.Off }, new SceneObject("Cost", RectTransform.Fill(14, 26, 14, 14)) { disabledCost },
        };
        // Has the size of the key, 422 by 118, to cover it whole, and starts inactive like the
        // disabled face.
        var byAd = new SceneObject("By Video", RectTransform.At(Anchor.Centre, 0, 0, Column - 40, KeyHeight), active: false)
        {
            new KeyFace { Tone = Theme.Video },
            Widgets.Text(RectTransform.Fill(14, 26, 14, 14), "<size=130%><sprite name=\"Video\"></size> Free", Theme.OnColour(64, Theme.Video)),
        };
        VideoRest.AddTo(byAd, price: cost);
        var sparks = new SparksFace();
        var values = new SceneObject("Values", RectTransform.At(Anchor.Bottom, 66, 138, 300, 70))
        {
            new SceneObject("Now", RectTransform.At(Anchor.Centre, -90, 0, 110, 66)) { now },
            Widgets.Icon(RectTransform.At(Anchor.Centre, -14, 2, 46, 46), "Next"),
            new SceneObject("Next", RectTransform.At(Anchor.Centre, 68, 2, 120, 76)) { next },
        };
        key.Add(disabled);
        key.Add(byAd);
        key.Add(new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { sparks });
        // Side is -1 or 1, which puts the middle at 243 left or right. The columns then reach from
        // 12 to 474, leaving a gap of 24 between them and 26 to each edge of the card, which is
        // 1000 wide. Their height is 350 - 74 = 276, to stay clear of the ribbon.
        return (new SceneObject(title + " Column", RectTransform.At(Anchor.Bottom, side * (Column / 2 + 12), 14, Column, Height - UnderRibbon))
        {
            Looks.Well(44), Widgets.Icon(RectTransform.At(Anchor.TopLeft, 18, -12, 118, 118), icon),
            Widgets.Text(RectTransform.At(Anchor.Top, 66, -10, 300, 54), title, Theme.Plain(42)), values, key,
        }, key.Require<Button>(), byAd, now, next, values, cost, disabled, disabledCost, sparks);
    }

    /// <summary>Sits on the upper edge of the card.</summary>
    private static SceneObject BuildOffer(out PremiumCurrencyToCoinsOfferButtonBehaviour offer)
    {
        Label coins = new("", Theme.OnColour(42, Theme.Treat)), gems = new("", Theme.OnColour(42, Theme.Treat));
        // The first anchor is the card's top left corner, the second the key's own bottom left, so
        // the key stands above the card and takes no room from the columns.
        var key = Widgets.Key(RectTransform.At(Anchor.TopLeft, Anchor.BottomLeft, 0, 18, 316, 104), "", Theme.Treat).Tappable();
        key.Name = "Bills for gems";
        key.Add(Widgets.Icon(RectTransform.At(Anchor.Left, 12, 6, 76, 76), "Bill"));
        key.Add(new SceneObject("Coins", RectTransform.At(Anchor.Left, 86, 5, 92, 60)) { coins });
        key.Add(new SceneObject("Gems", RectTransform.At(Anchor.Right, -16, 5, 130, 60)) { gems });
        // Sets the out parameter and adds the same behaviour to the key in one step. It needs the
        // two labels and the key's Button, so it comes after them.
        key.Add(offer = new() { _coinsAmountLabel = coins, _premiumCurrencyAmountLabel = gems, _button = key.Require<Button>() });
        return key;
    }
}
