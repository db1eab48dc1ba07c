/*
 * Lays out the play screen as trees of scene objects and wires them to the components that run
 * them. Build returns three roots: the bag, the bar of found blocks with its two keys, and the
 * words. Bag and Bar each make their menu component first, since the keys take its methods as
 * handlers, and hand it a template made from Item or Chip for the entries. Two state tables drive
 * the bag through an animator on its root. Build also hands out the announcer and the hint label,
 * so that the caller can go on using them.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The bag with its blocks, the bar of what was ever found, and the keys for digging and erasing.</summary>
public static class Screens
{
    /// <summary>
    /// CardAbove and CardAway are the two resting heights of the card, 232 apart. Slot and Gap
    /// together are the room one kind takes in the bag, 150 + 14 = 164, which BagWidth is told as
    /// well.
    /// </summary>
    private const float CardHeight = 268, CardAbove = 14, CardAway = -218, Slot = 150, Gap = 14, Mark = 56, KeySize = 124, KeyHeight = 266,
        ChipWidth = 168, ChipHeight = 76;

    /// <summary>Whole ones: half a name tells nothing.</summary>
    private const int ChipsSeen = 3;

    /// <summary>
    /// Either "Open" or "Extended" brings the card up, but it goes down only when both are off. The
    /// clips find their target by the name "Card" below the animator's object, so renaming that
    /// object would break them.
    /// </summary>
    private static readonly StateTable Card = new StateTable()
        .Add("Closed", new Clip("Close Bag", .25f).Move("Card", [(0, new(0, CardAbove, 0)), (1, new(0, CardAway, 0))]))
        .Add("Open", new Clip("Open Bag", .3f).Move("Card", [(0, new(0, CardAway, 0)), (1, new(0, CardAbove, 0))], Ease.OutBack))
        .Go("Closed", "Open", When.On("Open")).Go("Closed", "Open", When.On("Extended")).Go("Open", "Closed", When.Off("Open"), When.Off("Extended"));

    /// <summary>
    /// Runs beside the table above without disturbing it: that one moves the card, this one scales
    /// only the paper within it, so the handle keeps its size.
    /// </summary>
    private static readonly StateTable Room = new StateTable()
        .Add("Usual", new Clip("Bag As Usual", .2f).Scale("Card/Paper", [(0, 1.03f), (1, 1)]))
        .AddWhile("Extended", new Clip("Bag Makes Room", .2f).Scale("Card/Paper", [(0, 1), (1, 1.03f)]));

    /// <summary>
    /// Builds everything at once and returns an array; an iterator could not have out parameters.
    /// </summary>
    public static IEnumerable<SceneObject> Build(out Announcer announcer, out Label hint)
    {
        (hint, var call) = (new("", Theme.Floating(62, Theme.Way)), new Label("", Theme.Title(92, Theme.Stop)));
        var confetti = new SceneObject("Confetti", RectTransform.Fill(), active: false) { new ConfettiFace { Shot = 80 } };
        // The same group is given to the announcer and put on the hint's object, so what the
        // announcer does to it acts on the hint label.
        var quiet = new CanvasGroup { BlocksTouches = false };
        announcer = new() { Hint = quiet, Text = call, Confetti = confetti };
        return
        [
            Bag(), Bar(),
            new SceneObject("Words", Canvas.NewRect())
            {
                new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, announcer, CakeAlarm.Build(), confetti,
                new SceneObject("Hint", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -200, 980, 90)) { quiet, hint },
                new SceneObject("Call", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -230, 1040, 130), active: false) { call },
            },
        ];
    }

    /// <summary>
    /// Order matters here: the menu needs the list's transform, and the handle needs the menu's
    /// toggle method.
    /// </summary>
    private static SceneObject Bag()
    {
        // Pinned to the left edge with its pivot there, so that it grows to the right as the row
        // fits its width to the items; the 10 is only a starting width.
        var list = new SceneObject("List", new RectTransform { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, .5f),
            SizeDelta = new(10, 0) })
        {
            new Row { FitWidth = true, Spacing = Gap, Padding = new(40, 30) },
        };
        var menu = new ItemInventoryMenu { animator = new(Card, Room), itemList = list.Transform, itemButtonTemplate = new(Item) };
        // A child of the card, not of the paper, so it travels with the card when that closes.
        var handle = new SceneObject("Bag", RectTransform.At(Anchor.Top, Anchor.Centre, 0, 6, 190, 84))
        {
            new Button(menu.ButtonToggleMenu), new KeyFace { Tone = Theme.Paper, Shines = false },
            Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 8, 78, 78), "Bag"),
        }.Clicking();
        return new("Inventory", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, menu.animator, menu,
            new SceneObject("Card", RectTransform.Across(0, CardAbove, CardHeight))
            {
                new SceneObject("Paper", RectTransform.Fill())
                {
                    // The "First Place" below starts at 40, the same as the row's padding, so that
                    // the empty well lies where the first item comes. Change both together.
                    Looks.Card(60, 0), new InvisibleGraphic(), new ItemDropLocation(),
                    new BagWidth { Bag = menu, PerKind = Slot + Gap },
                    new SceneObject("First Place", RectTransform.At(Anchor.TopLeft, 40, -42, Slot, Slot)) { Looks.Well(40) },
                    new SceneObject("Window", RectTransform.Fill(0, 0, 0, 12)) { new ScrollView { Horizontal = true, Vertical = false },
                        new Mask { Radius = 50 }, new RestsWhileHeld(), list },
                },
                handle,
            },
        };
    }

    /// <summary>
    /// Called by the menu's template, so nothing here may be shared between items: labels, stand
    /// and button are made anew on each call.
    /// </summary>
    private static SceneObject Item()
    {
        var amount = new Label("", Theme.OnColour(Mark * .62f, Theme.Way));
        var name = new Label("", Theme.Plain(34));
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 12, Slot * .8f, Slot * .8f), out var models);
        var button = new InventoryButton { amountText = amount, modelParent = models };
        return new("Item", RectTransform.At(Anchor.TopLeft, 0, 0, Slot, Slot))
        {
            Looks.Well(40), new InvisibleGraphic(), button, new KindName { Button = button, Text = name }, stand,
            new SceneObject("Name", RectTransform.At(Anchor.Bottom, 0, -46, Slot, 42)) { name },
            new SceneObject("Amount", RectTransform.At(Anchor.TopRight, 8, 10, Mark, Mark)) { Looks.Badge(Theme.Way, Mark),
                new SceneObject("Text", RectTransform.Fill(4, 4, 4, 2)) { amount } },
        };
    }

    /// <summary>
    /// The glow and the chips' list come before the UIManager that takes them, and the dig key
    /// after it, because its handler is a method of that manager.
    /// </summary>
    private static SceneObject Bar()
    {
        // The sign begins at 370 / 2 = 185, and the window of chips right after it at 185 + 150 =
        // 335. That window is 3 * 178 - 10 + 8 = 532 wide: three chips, two gaps and an edge on
        // both sides, so no chip is cut while the list rests at its start.
        const float beside = 370, signWidth = 150, between = 10, edge = 4;
        // Starts hidden; FoundSign, which sits on the list of chips, is given it to handle.
        var sign = new SceneObject("Found Sign", RectTransform.At(Anchor.TopLeft, beside / 2, -52, signWidth, ChipHeight), active: false)
        {
            new Label("Found:", Theme.Floating(40, Theme.Way)),
        };
        var chips = new SceneObject("Chips", new RectTransform { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, .5f),
            SizeDelta = new(10, 0) })
        {
            new Row { FitWidth = true, Spacing = between, Padding = new(edge, edge) }, new FoundSign { Sign = sign },
        };
        // Negative insets let it reach 12 beyond the key on all sides, 148 against 124, so a rim
        // shows around it.
        var glow = new SceneObject("Digging", RectTransform.Fill(-12, -12, -12, -12)) { new Image { Colour = new(147, 234, 80, 150), Radius = 56 } };
        var bar = new UIManager { scrollContent = chips.Transform, blockButtonTemplate = new(Chip), miningActiveIndicator = glow };
        // Gets no handler, unlike the dig key: the ButtonBlock added below, with removeBlock set
        // and no labels, makes it the erasing one.
        var erase = Widgets.IconKey(RectTransform.At(Anchor.BottomLeft, Theme.Margin, KeyHeight, KeySize, KeySize), "Trash", Theme.Stop).Clicking();
        erase.Name = "Erase";
        erase.Add(new ButtonBlock { removeBlock = true });
        erase.Add(new EraseFeel());
        var mine = Widgets.IconKey(RectTransform.At(Anchor.Centre, 0, 0, KeySize, KeySize), "Axe", Theme.Go, bar.ButtonToggleMine).Clicking();
        return new("Blocks", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, bar, sign,
            new SceneObject("Found", RectTransform.At(Anchor.TopLeft, beside / 2 + signWidth, -52,
                ChipsSeen * (ChipWidth + between) - between + 2 * edge, ChipHeight + 8))
            {
                new ScrollView { Horizontal = true, Vertical = false }, new Mask { Radius = 30 }, chips,
            },
            erase, new SceneObject("Dig", RectTransform.At(Anchor.BottomRight, -Theme.Margin, KeyHeight, KeySize, KeySize)) { glow, mine },
        };
    }

    /// <summary>
    /// Template for one found kind. Its Button has no handler here, and the ButtonBlock beside it
    /// gets the two labels to fill.
    /// </summary>
    private static SceneObject Chip()
    {
        // Name and amount share one line of 168: the name runs from 16 to 106, the amount from 96
        // to 152. They are aligned to opposite ends, so they meet only when both are long.
        Label name = new("", Theme.OnColour(34, Theme.Way, TextAlign.Left)), amount = new("", Theme.OnColour(38, Theme.Way, TextAlign.Right));
        return new("Chip", RectTransform.At(Anchor.TopLeft, 0, 0, ChipWidth, ChipHeight))
        {
            new Image { Radius = 26 }, new Button(), new ButtonBlock { nameText = name, amountText = amount },
            new SceneObject("Name", RectTransform.Fill(16, 6, 62, 6)) { name },
            new SceneObject("Amount", RectTransform.Fill(96, 6, 16, 6)) { amount },
        };
    }
}
