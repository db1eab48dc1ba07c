/*
 * Connects the chest page of the cheat console to the save state: when the page is set up, it is
 * handed the controller that its button writes through.
 */
namespace Quandrel.Application.Chests.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;

/// <summary>Fills the page of the chests.</summary>
public sealed class ChestCheatsController(ICheatsController cheatsController, ISaveStateController saveStateController)
    : CheatsPageController<ChestCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(ChestCheatsPageUI page) => page.Setup(saveStateController);
}
