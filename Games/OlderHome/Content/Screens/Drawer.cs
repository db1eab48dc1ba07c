/*
 * Builds the drawer and wires it to its ItemInventoryMenu, which gets the list, the template for
 * its entries and the animator. The states of that menu drive the clips here: while it is Extended
 * the tray stretches and shows the field for putting things away, and an entry shrinks when its
 * thing is Outside. Clips find their objects by name, so a name changed in the tree must be
 * changed in its clip too. The caller gets the area and the mode label back.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>The drawer along the lower edge, with the key that opens it on its rim.</summary>
internal static class Drawer
{
    private const float Height = 384, Entry = 220, Gap = 14, ModelSize = 34, KeySize = 124;
    /// <summary>
    /// Names both the field and the target of its Switch clips, so that the two can't part.
    /// </summary>
    private const string Away = "Put Away";

    /// <summary>
    /// Opening has states without clips, so by itself it moves nothing. Entries returns to Normal
    /// from any state by its trigger, and the stand then springs up again from .6.
    /// </summary>
    private static readonly StateTable
        Opening = new StateTable().Add("Shut").AddWhile(ItemInventoryMenu.Open),
        Widening = new StateTable().Add("Plain", new Clip("Plain", .12f).Switch(Away, (0, false)).Scale("Tray", [(0, 1), (1, 1)]))
            .AddWhile(ItemInventoryMenu.Extended, new Clip("Wide", .2f).Switch(Away, (0, true))
            .Scale("Tray", [(0, new Vector3(1)), (1, new(1, 1.08f, 1))], Ease.OutBack)),
        Entries = new StateTable().Add("Normal", new Clip("Normal", .2f).Scale("Stand", [(0, .6f), (1, 1)], Ease.OutBack))
            .GoFromAny("Normal", When.Trigger("Normal"))
            .AddTriggered(ItemInventoryMenu.Outside, new Clip("Out", .12f).Scale("Stand", [(0, 1), (1, 0)]));

    /// <summary>
    /// The model is made first, since the button needs its transform, and is then hung into the
    /// stand. Only the stand is scaled by the clips: the entry around it keeps its size, its tile
    /// and its place in the row while the thing is out.
    /// </summary>
    private static readonly Template<InventoryButton> Button = new(static () =>
    {
        var model = new SceneObject("Model", new Vector3(0, -62, 0), new(-22, 24, 0), ModelSize, layer: Layers.UI);
        return new("Entry", RectTransform.At(Anchor.Left, 0, 0, Entry - Gap, Entry - Gap))
        {
            Looks.Tile(Theme.Way, Entry - Gap), new InvisibleGraphic(), new InventoryButton { modelParent = model.Transform }, new Animator(Entries),
            new SceneObject("Stand", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { model },
        };
    });

    /// <param name="keys">Stand on its rim, and ride up with it.</param>
    /// <param name="mode">How the home is seen now.</param>
    public static SceneObject Build(SceneObject keys, out RectTransform area, out Label? mode)
    {
        // Empty until the caller writes into it.
        mode = new("", Theme.Floating(32, Theme.Way) with { Align = TextAlign.Right });
        var list = RectTransform.At(Anchor.Left, 0, 0, 0, Entry);
        var entries = new SceneObject("Entries", list) { new Row { Spacing = Gap, Padding = new(Gap / 2, 0), Align = Anchor.Left } };
        // The same animator must go to the menu and into the drawer's object below: the one sets
        // its states, the other lets it run.
        var animator = new Animator(Opening, Widening);
        var menu = new ItemInventoryMenu { animator = animator, itemList = entries.Transform, itemButtonTemplate = Button, listRectTrans = list };
        // Hung by its upper edge on the lower edge of the view, so at height 0 the area lies
        // wholly below it, and raised by 384 it just stands on it. The width follows the parent,
        // as the anchors span it and add nothing.
        area = new() { AnchorMin = new(0, 0), AnchorMax = new(1, 0), Pivot = Anchor.Top, SizeDelta = new(0, Height) };
        // The keys are children of the drawer and not of the tray, so they move with it but are
        // not stretched when the tray widens. The field for putting away starts inactive, as the
        // Plain state has it. The grid is looked up only when the hammer is pressed, and must
        // exist by then.
        return new SceneObject("Drawer", area)
        {
            menu, animator,
            new SceneObject("Tray", RectTransform.Fill(16, -60, 16, 10))
            {
                new Image { Colour = Theme.Night, Radius = 44, CatchesTouches = true }, new ItemDropLocation(),
                new SceneObject("List", RectTransform.Fill(18, 84, 18, 72))
                {
                    new ScrollView { Horizontal = true, Vertical = false }, new Mask { Radius = 34 }, entries,
                },
                Widgets.Text(RectTransform.At(Anchor.TopLeft, 40, -16, 780, 50), "Drag things in, or the ground to look around!",
                    Theme.Floating(34, Theme.Way) with { Align = TextAlign.Left }),
                new SceneObject("Mode", RectTransform.At(Anchor.TopRight, -40, -16, 240, 50)) { mode },
                new SceneObject(Away, RectTransform.Fill(10, 76, 10, 10), active: false)
                {
                    new Image { Colour = Theme.Go.Bottom.Fade(.92f), Radius = 40 },
                    Widgets.Text(RectTransform.Fill(), "Put it away", Theme.OnColour(72, Theme.Go)),
                },
            },
            keys, Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.BottomRight, -32, 44, KeySize, KeySize), "Hammer", Theme.Go,
                () => GridManager.instance!.Furnish(menu)).Clicking(),
        };
    }
}
