namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Application.Hats;
using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Offers one hat, shown as a model.</summary>
public sealed class CharacterHatButton : ChoiceButton
{
    public required Transform _hatContainer;
    public required Button _button;

    /// <summary>Marks a hat that is new to the player.</summary>
    public required SceneObject _notificationSceneObject;

    public void Setup(HatId hatId, Template propTemplate, ReactiveProperty<Option<HatId>> selectedHat, bool isNew)
    {
        _button.Clicked += () => selectedHat.Value = new(hatId);
        propTemplate.Create(_hatContainer.Object).Get<IUIModelBehaviour>()?.SetupForUIWithUIScaleAndOffset();
        if (isNew) _notificationSceneObject.SetActive(true);
    }
}
