/*
 * Clicking empties the shared hat selection, changes the label's text and marks this choice as
 * selected; each call to Setup adds one more click handler.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Takes the hat off.</summary>
public sealed class RemoveHatButton : ChoiceButton
{
    public required Button Button;
    public required Label _noHatLabel;

    public void Setup(ReactiveProperty<Option<HatId>> selectedHat) => Button.Clicked += () =>
    {
        selectedHat.Value = default;
        _noHatLabel.Text = "No hat selected";
        SetSelectedState(true);
    };
}
