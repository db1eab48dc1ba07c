/*
 * Registers and builds a question in two steps: the first panel offers to open the chest for gems
 * or to throw it away, the second asks again before it is thrown away. Both panels fill the same
 * card, while the buttons lie outside them in a container of their own, so they can stay when one
 * panel gives way to the other. The root receives panels, buttons and both button places.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The question that comes when every slot at home holds a chest.</summary>
public sealed class ChestSlotsFullContent : Content
{
    private const float Width = 900, Height = 860, IconSize = 210;

    public override void Register() => Assets.Register("ChestSlotsFullConfirmationUI", Build);

    private static SceneObject Build()
    {
        var price = Widgets.Text(RectTransform.At(Anchor.Right, -40, 6, 130, 100), "", Theme.OnColour(68, Theme.Go), "Price");
        // Its own caption stays empty because offer, gem and price are separate children; the
        // price covers 40 to 170 from the right edge, the gem 174 to 286.
        var buy = Widgets.Key(RectTransform.Across(0, 0, 160, 60, 60), "", Theme.Go, main: true).Tappable();
        buy.Name = "Open now";
        buy.Add(Widgets.Text(RectTransform.At(Anchor.Left, 60, 6, 440, 100), "Open now", Theme.OnColour(68, Theme.Go), "Offer"));
        buy.Add(Widgets.Icon(RectTransform.At(Anchor.Right, -174, 6, 112, 112), "Gem"));
        buy.Add(price);
        var discard = Widgets.Key(RectTransform.Across(0, 184, 116, 60, 60), "Throw it away", Theme.Way, size: 50).Tappable();
        // Lies exactly where the first discard button lies, so only one of the two should be
        // active at a time.
        var discardForGood = Widgets.Key(RectTransform.Across(0, 184, 116, 60, 60), "Yes, throw it away", Theme.Stop, size: 50).Tappable();
        var buttons = new SceneObject("Buttons", RectTransform.Across(0, 56, 300)) { discard, discardForGood, buy };
        // An empty marker, 16 below the buttons' first place (40 against 56), from which the root
        // can read where they go for the second question.
        var lower = new SceneObject("Lower Place", RectTransform.Across(0, 40, 300));

        var full = Panel("No room at home!", "Three chests wait there already.", Theme.Way, Chest(-250), Chest(0), Chest(250));
        var sure = Panel("Are you sure?", "Nobody will ever know what was in it.", Theme.Stop, Chest(0),
            Widgets.Icon(RectTransform.At(Anchor.Top, 120, -250, 120, 120), "Trash"));
        var card = new SceneObject("Card", RectTransform.At(Anchor.Centre, 0, 0, Width, Height)) { new Appearing(), full, sure, lower, buttons };
        return ScreenParts.Screen("ChestSlotsFullConfirmationUI", new ChestSlotsFullConfirmationUIRoot
        {
            _discardPreliminaryButton = discard.Require<Button>(), _discardFinalButton = discardForGood.Require<Button>(),
            _purchaseButton = buy.Require<Button>(), _priceText = price.Require<Label>(), _mainPopup = full, _confirmationPopup = sure,
            _buttonsContainer = buttons.Transform, _buttonsConfirmationPosition = lower.Transform,
        }, Widgets.Dimmer(), card);
    }

    /// <summary>The card appears as a whole; the second panel then takes the first one's place with a jolt.</summary>
    private static SceneObject Panel(string title, string text, in Tone tone, params ReadOnlySpan<SceneObject> pictures)
    {
        // Heights fit together: pictures end at 126 + 210 = 336 below the top, the text runs from
        // 370 to 480, and the buttons begin at 860 - 356 = 504.
        var panel = new SceneObject("Panel", RectTransform.Fill())
        {
            Looks.Card(60, 14), new InvisibleGraphic(),
            Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -4, 560, 120), title, tone),
            Widgets.Text(RectTransform.Across(1, -370, 110, 60, 60), text, Theme.Plain(46) with { Wrap = true }),
        };
        foreach (var picture in pictures) panel.Add(picture);
        return panel;
    }

    private static SceneObject Chest(float x) => Widgets.Icon(RectTransform.At(Anchor.Top, x, -126, IconSize, IconSize), "Chest");
}
