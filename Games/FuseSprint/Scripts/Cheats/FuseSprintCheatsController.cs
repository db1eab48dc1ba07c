/*
 * Hands the save state controller to the page when the page is set up, so that its button can send
 * commands to the saved game.
 */
namespace Quandrel.FuseSprint.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;

/// <summary>Fills the game's page of the console.</summary>
public sealed class FuseSprintCheatsController(ICheatsController cheatsController, ISaveStateController _saveStateController)
    : CheatsPageController<FuseSprintCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(FuseSprintCheatsPageUI page) => page.Setup(_saveStateController);
}
