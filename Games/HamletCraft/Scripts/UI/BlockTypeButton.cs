/*
 * Reports its index to the screen when pressed and leaves the marking to it:
 * HamletCraftUI.ButtonSetColor selects one button and unselects the others. Setup has to come
 * before the first press, as _ui is null until then.
 */
namespace Quandrel.HamletCraft.UI;

using Quandrel.Runtime;

/// <summary>Chooses the kind of the blocks to come.</summary>
public sealed class BlockTypeButton : Component
{
    public required SceneObject _selectedIndicator, _newPrompt;
    public required Image _colorField;

    private int _typeIndex;
    private HamletCraftUI _ui = null!;

    public void Setup(int index, Rgba color, HamletCraftUI ui, bool newColor)
    {
        (_typeIndex, _ui) = (index, ui);
        _colorField.Colour = color;
        _newPrompt.SetActive(newColor);
    }

    public void Select() => _selectedIndicator.SetActive(true);

    public void Unselect() => _selectedIndicator.SetActive(false);

    public void ButtonPressed() => _ui.ButtonSetColor(_typeIndex);
}
