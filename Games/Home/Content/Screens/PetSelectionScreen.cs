/*
 * Puts together the screen for choosing a pet: a stage with a pet holder and its shade, a dial
 * over the stage that takes the sideways drag, two lines of text, and a wardrobe of tiles below.
 * Build makes the parts first, then hands them to a PetSelectionUIRoot, which gets the container
 * and the template for the pet tiles. The "Nobody" tile comes from NoPet and shares that
 * container. The animator carries the state table with the fade that hides the screen.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The pet on a stage that turns with the finger, and below it everybody who may come to live here.</summary>
internal static class PetSelectionScreen
{
    private const int Columns = 3;
    /// <summary>
    /// NameHeight is kept free above the wardrobe for name and description. The description reaches
    /// from 22 to 94 and the name from 92 to 182, so both fit below 190; stage and dial are given
    /// the same value.
    /// </summary>
    private const float NameHeight = 190, TileWidth = PetButton.Width, TileHeight = PetButton.Height;
    /// <summary>
    /// Shares out what the tiles leave of the width between the margins: with 100 units left over,
    /// each of the two gaps is 50. Wider tiles shrink it, and past the free width it turns negative
    /// and the tiles overlap.
    /// </summary>
    private const float TileGap = (GameView.ReferenceWidth - 2 * Theme.Margin - Columns * TileWidth) / (Columns - 1);
    /// <summary>
    /// Handed to the root as the colours of the "Nobody" button when it is not chosen and when it
    /// is.
    /// </summary>
    private static readonly Rgba Plain = 0xDCEBFF, Chosen = Palette.YellowLight;

    /// <summary>
    /// The content starts to fade at once, while the backdrop stays full until key .3; both reach 0
    /// together at the end. The clip addresses its parts by name, so "Content" and "Backdrop" must
    /// match the objects of the screen.
    /// </summary>
    private static readonly StateTable Comings = new StateTable().Add("Here").AddTriggered("Hide", new Clip("Hide", .28f)
        .Number<CanvasGroup>("Content", static (content, alpha) => content.Alpha = alpha, [(0, 1), (1, 0)])
        .Number<CanvasGroup>("Backdrop", static (backdrop, alpha) => backdrop.Alpha = alpha, [(.3f, 1), (1, 0)]));

    public static SceneObject Build()
    {
        var pet = new SceneObject("Pet", layer: Layers.UI);
        var shadow = new SceneObject("Shade", layer: Layers.UI) { new ContactShade { Radius = .5f } };
        // The shade stands beside the pet holder, not inside it, so replacing the holder's
        // children leaves the shade in place.
        var stage = new SceneObject("Stage", layer: Layers.UI) { pet, shadow };
        var animator = new Animator(Comings);
        var tiles = DressingRoom.Collection("Pets", Columns, 1, Application.Pets.PetsController.PET_CONFIG_KEY, "pets", out var pets);
        // Cell size and sideways gap are set anew to suit the pet tiles; the gap between rows
        // stays as Collection made it.
        var grid = pets.Require<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new(TileWidth, TileHeight), grid.Spacing with { X = TileGap });
        var noPet = NoPet(out var border);
        // This tile is already in the container when the root receives it, next to the tiles made
        // from the template. Code that empties the container would take it away too.
        pets.Add(noPet);
        var dial = Dial();
        var name = Widgets.Text(RectTransform.At(new(.5f, DressingRoom.WardrobeTop), Anchor.Bottom, 0, 92, 900, 90), "",
            Theme.Floating(66, Theme.Way), "Name");
        var text = Widgets.Text(RectTransform.At(new(.5f, DressingRoom.WardrobeTop), Anchor.Bottom, 0, 22, 980, 72), "",
            Theme.Floating(38, Theme.Way), "Description");
        var title = Widgets.Text(RectTransform.Across(1, -Theme.Margin, 112, 180, 180), "Your pet at home", Theme.Title(76, Theme.Way), "Title");
        var alone = Widgets.Text(RectTransform.Across(1, -Theme.Margin - 108, 56, 120, 120), "One at a time: you have only one lap!",
            Theme.Floating(38, Theme.Way), "One at a Time");
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -Theme.Margin, 112, 112), "Cross", Theme.Stop).Closing();
        var screen = ScreenParts.Screen("PetSelectionUI", new PetSelectionUIRoot
        {
            _closeButton = close.Require<Button>(), _removePetButton = noPet.Require<Button>(), _petButtonTemplate = new(PetButton.Build),
            _petButtonContainer = (RectTransform)pets.Transform, _selectedPetContainer = pet.Transform, _petNameText = name.Require<Label>(),
            _petDescriptionText = text.Require<Label>(), _shadow = shadow, _removePetButtonBorder = border,
            _petRotationScrollRect = dial.Require<ScrollView>(),
            _defaultRemovePetButtonColor = Plain, _selectedRemovePetButtonColor = Chosen, _animator = animator,
        },
            Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom),
            DressingRoom.Stage(stage, NameHeight), dial, title, alone, name, text,
            new SceneObject("Wardrobe", DressingRoom.Between(0, DressingRoom.WardrobeTop, -60)) { Looks.Card(56, 0), new InvisibleGraphic(), tiles },
            close);
        // The root needs the animator while the screen is still being made, so it is created
        // before and joins the screen here.
        screen.Add(animator);
        return screen;
    }

    /// <summary>Lies over the stage; its content is empty and three times as wide.</summary>
    private static SceneObject Dial()
    {
        // One rect serves both as the ScrollView's Content and as the place of the empty object,
        // so scrolling moves that object. It starts centred, which leaves equal way to both sides.
        var content = RectTransform.At(Anchor.Centre, 0, 0, 3240, 800);
        return new("Dial", DressingRoom.Between(DressingRoom.WardrobeTop, 1, NameHeight))
        {
            new InvisibleGraphic(), new ScrollView { Horizontal = true, Vertical = false, Content = content }, new SceneObject("Content", content),
        };
    }

    /// <summary>
    /// The border is a child of the tile, yet also handed out, because the root takes it apart from
    /// the button.
    /// </summary>
    private static SceneObject NoPet(out SceneObject border)
    {
        // Placed by its middle: with a radius of 38 and the middle 34 from the right edge, the
        // badge sticks out 4 units there and ends 2 above the bottom.
        border = new SceneObject("Chosen", RectTransform.At(Anchor.BottomRight, Anchor.Centre, -34, 40, 76, 76))
        {
            Looks.Badge(Theme.Go, 76),
            new SceneObject("Tick", RectTransform.At(Anchor.Centre, 0, 2, 53, 53)) { new Image { Sprite = "Tick", SignLine = Theme.Go.Line } },
        };
        return new SceneObject("No Pet", RectTransform.At(Anchor.Centre, 0, 0, TileWidth, TileHeight))
        {
            new Button(), Looks.Card(40), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 18, 130, 130), "Cross", shadow: 0),
            Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 26, 260, 52), "Nobody", Theme.Plain(38)), border,
        }.Tappable();
    }
}
