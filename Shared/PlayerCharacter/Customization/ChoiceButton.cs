/*
 * Switches a choice between two looks, a marker and a background colour. Callers must unmark the
 * previous choice, as a button knows nothing of its siblings.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Runtime;

/// <summary>Base of buttons of which one is chosen.</summary>
public abstract class ChoiceButton : Component
{
    public required SceneObject _selectedGraphic;
    public required Graphic _background;
    public required Rgba _defaultColor, _selectedColor;

    public void SetSelectedState(bool isSelected)
    {
        _selectedGraphic.SetActive(isSelected);
        _background.Colour = isSelected ? _selectedColor : _defaultColor;
    }
}
