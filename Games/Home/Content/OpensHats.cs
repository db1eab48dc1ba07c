namespace Quandrel.Home.Content;

using Quandrel.Home.Grid;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;

/// <summary>Whoever taps on the wardrobe looks for his hats: it stands for their key.</summary>
internal sealed class OpensHats : Component, IInteractableItem
{
    public void Interact()
    {
        if (Scenes.Find<MainButtonsUIRoot>() is not { } keys) return;
        var hats = keys._characterCustomizationButton;
        if (hats.Object.IsActive) hats.Click();
    }
}
