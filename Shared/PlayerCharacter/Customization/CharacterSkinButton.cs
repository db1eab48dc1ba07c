/*
 * Writes its template into the shared selection when clicked, and marks itself by watching that
 * same selection, so the buttons need not know each other.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Offers one skin, shown as a model.</summary>
public sealed class CharacterSkinButton : ChoiceButton
{
    public required Transform skinContainer;
    public required Button button;

    public void Setup(Template skinTemplate, ReactiveProperty<Option<Template>> selectedSkinTemplate)
    {
        button.Clicked += () => selectedSkinTemplate.Value = new(skinTemplate);
        // Compared by reference, so the selection must hold this very template. Subscribing also
        // delivers the present value, which marks a button created late.
        selectedSkinTemplate.Subscribe(selected => SetSelectedState(selected.Exists(skin => ReferenceEquals(skin, skinTemplate))))
            .RegisterTo(DestroyToken);
        skinTemplate.Create(skinContainer.Object).SetLayer(Object.Layer);
    }
}
