/*
 * Opens the screens that lie over a house side by side and joins them into one task. OpenUIs
 * gathers a task for each screen in a list, and the visited friend decides which ones belong to
 * it.
 */
namespace Quandrel.GameHub.UI;

using Quandrel.Application.UI;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.Social;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;
using Quandrel.Utils;
using R3;

/// <summary>All that lies over a house.</summary>
public sealed class HouseScreens(
    IUIController uiController,
    IJoystickController joystickController,
    IVisitorController visitorController,
    IGameRoomController gameRoomController,
    IGameHubChestsController chestsController,
    ISocialController socialController,
    GameHubUIController gameHubUIController)
{
    /// <summary>Ends when all of them are shown.</summary>
    public Task OpenUIs(
        IGameHubEngine engine, HouseState houseState, Option<ISocialPlayerConfig> visitedFriend, LeaveHubUIHandle leaving, CancellationToken ct)
    {
        var shown = new List<Task>
        {
            visitorController.OpenCalloutUIAndWaitUntilShown(ct),
            joystickController.ShowUI(true, ct).FirstAsync(static state => state == UIState.Idle, ct),
            gameRoomController.OpenOverlayUIAndWaitUntilShown(houseState, engine, ct),
        };
        // The option yields its friend once or not at all, so this adds one task or none.
        foreach (var friend in visitedFriend) shown.Add(socialController.OpenVisitingOverlayUIAndWaitUntilShown(friend, ct));
        // Chests and the hub's own UI are opened only in one's own house.
        if (!visitedFriend.HasValue)
        {
            shown.Add(chestsController.OpenOverlayUIAndWaitUntilShown(ct));
            shown.Add(gameHubUIController.OpenGameHubUI(ct));
        }

        // The task of ShowUI is let go and the handle is asked instead, since only being shown is
        // waited for here.
        uiController.ShowUI(leaving, ct).Forget();
        shown.Add(leaving.WaitUntilShown(ct));
        return Wait.All(shown);
    }
}
