/*
 * Ties the name of each screen to the method that builds it; the methods are passed on, not called
 * here, so a screen's name and builder can be changed in this one place.
 */
namespace Quandrel.Home.Content;

using Quandrel.Runtime;

/// <summary>Registers the screens over the home.</summary>
public sealed class HomeScreens : Content
{
    public override void Register()
    {
        Assets.Register("Home/GridUI", GridScreen.Build);
        Assets.Register("Home/ItemInventory/UI", DrawerScreen.Build);
        Assets.Register("Home/ItemInventoryDragTutorialUI", DrawerScreen.BuildTutorial);
        Assets.Register("Home/ChestSlotItemsUI", ChestSlotItemsScreen.Build);
        Assets.Register("Home/PetSelectionUI", PetSelectionScreen.Build);
        Assets.Register("Home/PortalItemUI", MapScreen.Build);
        Assets.Register("MainButtonsUI", MainButtonsScreen.Build);
    }
}
