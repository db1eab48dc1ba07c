/*
 * Builds the home's drawer and the tutorial for dragging things out of it. Build makes the parts
 * first, gives them to ItemInventoryUIRoot and then hangs the same instances in the object tree,
 * so a part that is replaced must be replaced in both places. Empty marker transforms tell the
 * root where the tray and the tick can stand; nothing slides in this code. Place is handed over as
 * the template's factory and makes one slot. EdgeGlide also reads Tray, to know where the drawer
 * covers the home.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The drawer with everything that does not stand in the home: a tray at the lower edge, and the key that pulls it up.</summary>
public static class DrawerScreen
{
    /// <summary>How high the open drawer reaches.</summary>
    public const float Tray = 570;

    /// <summary>
    /// KeyAbove sets a key's centre 104 over the tray's top, so a key of 148 clears it by 30.
    /// Hidden has to exceed 178, which is KeyAbove plus half a key: with the tray's top at -260 the
    /// key ends at -82, still below the screen.
    /// </summary>
    private const float Inset = 40, Slot = 250, SlotHeight = 232, Top = 44, KeySize = 148, KeyX = 116, KeyAbove = 104, Hidden = 260;

    /// <summary>Below a thing.</summary>
    private static readonly Rgba Ground = 0xDCEBFF;

    /// <summary>Where nothing lies there is next to nothing to be seen.</summary>
    private static readonly Rgba Hollow = Rgba.Lerp(Theme.Well, Rgba.White, .62f);

    public static SceneObject Build()
    {
        var toggle = Widgets.IconKey(RectTransform.At(Anchor.TopLeft, Anchor.Centre, KeyX, KeyAbove, KeySize, KeySize), "Hammer", Theme.Treat)
            .Tappable().Named(ItemInventoryUIController.OPEN_INVENTORY_ID).Because("New things for your home!");
        var mark = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -12, -12, 56, 56), "!");
        mark.SetActive(false);
        toggle.Add(mark);
        toggle.Add(new BeatsWhileNew { Mark = mark });
        var close = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, Anchor.Centre, -KeyX, -Hidden, KeySize, KeySize), "Tick", Theme.Go)
            .Closing().Named(ItemInventoryUIController.CLOSE_INVENTORY_ID).Because("Back to your garden!");

        // The view's content and the container for elements and buttons are this one strip. It
        // starts a single slot wide, and DrawerPages measures it against the view, so the page
        // keys appear only once it has grown wider.
        var strip = RectTransform.At(Anchor.TopLeft, 0, 0, Slot, SlotHeight);
        var view = new ScrollView { Horizontal = true, Vertical = false, Content = strip };
        var face = new PanelFace { Skin = Looks.Card(56).Skin, CatchesTouches = true };
        // Hangs by its top from the screen's lower edge, so its y is the height of the tray's top.
        // At 570 the lowest 80 still lie below the screen, and a smaller overshoot uncovers no
        // gap.
        var content = RectTransform.At(Anchor.Bottom, Anchor.Top, 0, 0, GameView.ReferenceWidth, Tray + 80);
        var (group, animator) = (new CanvasGroup(), new Animator(Hover));
        // Hangs beside Content, not in it, so the area for dropping stays put while the tray
        // slides.
        var target = RectTransform.At(Anchor.Bottom, 0, 0, GameView.ReferenceWidth, Tray);
        RectTransform open = Line(Tray), closed = Line(0), hidden = Line(-Hidden);
        // The tick does not ride on Content and needs places of its own. Shown, it stands at 570 +
        // 104 = 674, level with the toggle key of an open tray.
        RectTransform closeHidden = Corner(-Hidden), closeShown = Corner(Tray + KeyAbove);
        var hint = new Label("", Theme.Floating(42, Theme.Way));
        var root = new ItemInventoryUIRoot
        {
            _toggleButton = toggle.Require<Button>(), _notificationSceneObject = mark, _closeButton = close.Require<Button>(),
            _inventoryItemElementTemplate = new Template<ItemInventoryElementBehaviour>(Place), _inventoryItemButtonContainer = strip,
            _scrollRect = view, _elementContainer = strip, _dragTargetArea = target, _canvasGroup = group, _content = content,
            _hint = hint,
            _locationOpenInventoryTop = open, _locationClosedInventoryTop = closed, _locationHiddenInventoryTop = hidden,
            _locationHiddenCloseButton = closeHidden, _locationShownCloseButton = closeShown, _animator = animator,
        };
        var rows = RectTransform.Across(1, -Top, SlotHeight * 2, Inset, Inset);
        // Two rows of 232 under a margin of 44 end at 508, and the hint's 56 reach to 564, just
        // inside the tray's 570. Higher slots need a higher Tray.
        var below = RectTransform.Across(1, -Top - SlotHeight * 2, 56, Inset, Inset);
        return ScreenParts.Display("ItemInventoryUI", root, CanvasBand.Hud,
            new SceneObject("Drawer", RectTransform.Fill())
            {
                group, animator,
                new SceneObject("Drop Target", target),
                new SceneObject("Open", open), new SceneObject("Closed", closed), new SceneObject("Hidden", hidden),
                new SceneObject("Close Hidden", closeHidden), new SceneObject("Close Shown", closeShown),
                new SceneObject("Content", content)
                {
                    new SceneObject("Tray", RectTransform.Fill()) { face },
                    new SceneObject("Glow", RectTransform.Fill(12, 12, 12, 12)) { new Image { Colour = Theme.Go.Top, Radius = 46, Alpha = 0 } },
                    new SceneObject("View", rows)
                    {
                        view, new Mask { Radius = 40 }, new SceneObject("Strip", strip),
                    },
                    new SceneObject("Pages", RectTransform.Across(1, -Top, SlotHeight * 2)) { new DrawerPages { View = view } },
                    new SceneObject("Hint", below) { hint }.HiddenInTheDark(),
                    toggle,
                },
                close,
            });

        static RectTransform Line(float y) => RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, y, 10, 0);

        static RectTransform Corner(float y) => RectTransform.At(Anchor.BottomRight, Anchor.Centre, -KeyX, y, 10, 10);
    }

    /// <summary>
    /// The hand starts at (-300, 305), inside the tray. Way, taken as an offset from there, ends at
    /// (0, 1000), well above the tray's 570; the hand's top is then at 1095, and the text begins at
    /// 1115. Change these numbers together.
    /// </summary>
    public static SceneObject BuildTutorial() => ScreenParts.Display(
        "ItemInventoryDragTutorialUI", new ItemInventoryDragTutorialUIRoot(), CanvasBand.Screen,
        new SceneObject("Way", RectTransform.At(Anchor.Bottom, Anchor.Centre, -300, Tray - 265, 190, 190))
        {
            new DraggingHand { Way = new(300, 695) }, new SceneObject("Hand", RectTransform.Fill()) { new Image { Sprite = "Hand", Shadow = 0.35f } },
        },
        Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, Tray + 620, 560, 150), "Drag it\nonto the floor!",
            Theme.Floating(60, Theme.Go)));

    /// <summary>
    /// The clips find the glow by its path below the animator's object, so renaming "Content" or
    /// "Glow" in Build breaks them. The hover pulse begins and ends at 0.35, which lets it loop
    /// without a jump, and Still brings the glow back to 0. The lambdas capture nothing, so one
    /// table can serve each drawer that is built.
    /// </summary>
    private static readonly StateTable Hover = new StateTable()
        .Add("Still", new Clip("Still", 0.2f).Number<Image>("Content/Glow", static (glow, alpha) => glow.Alpha = alpha, [(0, 0)]))
        .AddWhile("IsHover", new Clip("IsHover", 0.8f, loops: true)
        .Number<Image>("Content/Glow", static (glow, alpha) => glow.Alpha = alpha, [(0, 0.35f), (0.5f, 0.7f), (1, 0.35f)]));

    /// <summary>One place: a hollow, and over it the model with its number.</summary>
    private static SceneObject Place()
    {
        var hollow = new Image { Colour = Hollow, Radius = 40 };
        // The image above starts in the same Hollow that is given here as the default, so an
        // untouched slot and one set back to its default look alike.
        var placeholder = new InventoryItemPlaceholderBehaviour { _image = hollow, _defaultColor = Hollow, _pendingItemDropColor = Theme.Go.Top };
        var amount = new Label("", Theme.Plain(44, TextAlign.Right) with { Outline = Ground, OutlineWidth = .14f });
        var mark = Widgets.Badge(RectTransform.At(Anchor.TopRight, Anchor.Centre, -30, -30, 52, 52), "!");
        mark.SetActive(false);
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 6, 200, 200), out var models);
        var button = new InventoryItemButtonBehaviour { _itemContainer = models, _amountText = amount, _notificationSceneObject = mark };
        // The slot keeps its full 250 by 232 for the layout, while only the inner part is handed
        // over for animation. Its inset of 10 leaves 20 between the faces of neighbouring slots.
        RectTransform place = RectTransform.At(Anchor.TopLeft, Anchor.TopLeft, 0, 0, Slot, SlotHeight), grows = RectTransform.Fill(10, 10, 10, 10);
        return new SceneObject("Place", place)
        {
            new InvisibleGraphic(),
            new ItemInventoryElementBehaviour
            {
                _itemButton = button, _itemPlaceholder = placeholder, _animationContainer = grows, _rectTransform = place,
            },
            new SceneObject("Grows", grows)
            {
                new SceneObject("Placeholder", RectTransform.Fill()) { placeholder, hollow },
                new SceneObject("Item", RectTransform.Fill())
                {
                    button,
                    new SceneObject("Ground", RectTransform.Fill()) { new Image { Colour = Ground, Radius = 40 } },
                    stand,
                    new SceneObject("Amount", RectTransform.At(Anchor.BottomRight, -18, 14, 90, 50)) { amount },
                    mark,
                },
            },
        };
    }
}
