/*
 * Builds one card of a pet list: a stand for the model, a "New" tag and a tick badge on a tappable
 * card. PetSelectionButton gets references to these parts and the two card colours, and the pet
 * itself is not put in here.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Pets;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A card with a pet on it, for lists of them. The chosen one is golden and has a tick.</summary>
public static class PetButton
{
    public const float Width = 300, Height = 320;

    public static SceneObject Build()
    {
        const float model = 270, mark = 76;
        // The stand goes into the tree, while the container it gives out is where the pet belongs.
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 6, model, model), out var pet);
        var isNew = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -44, -24, 120, 62), "New", Theme.Stop);
        var isSelected = new SceneObject("Selected", RectTransform.At(Anchor.BottomRight, Anchor.Centre, -34, 40, mark, mark))
        {
            Looks.Badge(Theme.Go, mark),
            new SceneObject("Tick", RectTransform.At(Anchor.Centre, 0, 2, mark * .7f, mark * .7f))
            {
                new Image { Sprite = "Tick", SignLine = Theme.Go.Line },
            },
        };
        var button = new Button();
        // The card comes before the stand and the marks come last, so that the model cannot cover
        // them.
        return new SceneObject("Pet", RectTransform.At(Anchor.Centre, 0, 0, Width, Height))
        {
            new PetSelectionButton
            {
                _petContainer = pet, _button = button, _newNotification = isNew, _selectedGraphic = isSelected,
                _defaultColor = Rgba.White, _selectedColor = Palette.YellowLight,
            },
            button, Looks.Card(40), stand, isNew, isSelected,
        }.Tappable();
    }
}
