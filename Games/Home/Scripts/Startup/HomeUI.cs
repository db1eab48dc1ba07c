/*
 * Shows the lasting screens of the home and gives back one task for them all. Each ShowUI call
 * yields a stream of states, and all are started before anything is awaited, so the screens come
 * up together. StartupController awaits the task before it begins the welcome.
 */
namespace Quandrel.Home.Startup;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.MainButtons;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;
using R3;

/// <summary>The screens that lie over the home all the time.</summary>
public sealed class HomeUI(
    IGridController gridController,
    IJoystickController joystickController,
    IItemInventoryUIController itemInventoryUIController,
    IChestSlotItemsController chestSlotItemsController,
    IMainButtonsController mainButtonsController,
    ISaveStateController saveStateController)
{
    /// <summary>Ends when all are idle. One that cannot be shown keeps nobody waiting.</summary>
    public Task ShowUI(CancellationToken ct)
    {
        // No home record, no grid and no bought section all count as 0, and then the joystick
        // shows its tutorial.
        bool hasAnySection = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() > 0;
        var screens = new List<Observable<UIState>>();
        foreach (var gridScreen in gridController.ShowUI()) screens.Add(gridScreen);
        screens.Add(joystickController.ShowUI(shouldShowTutorial: !hasAnySection));
        screens.Add(itemInventoryUIController.ShowUI());
        screens.Add(chestSlotItemsController.ShowUI());
        screens.Add(mainButtonsController.ShowUI());
        // The first Idle or Done is enough, so a screen that opens again later does not matter
        // here.
        return Wait.All(screens.ConvertAll(screen => (Task)screen.FirstAsync(static state => state is UIState.Idle or UIState.Done, ct)));
    }
}
