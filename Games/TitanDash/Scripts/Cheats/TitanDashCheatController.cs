/*
 * Puts the game's page into the developers' console as the preferred one and hands it the save
 * state and the game controller when its UI is set up. StartLevel does from code what the page
 * does by button: change the record, then reload.
 */
namespace Quandrel.TitanDash.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.TitanDash.SaveState;

/// <summary>Fills the game's page of the console.</summary>
public sealed class TitanDashCheatController(
    ICheatsController cheatsController, ITitanDashController titanDashController, ISaveStateController saveStateController, GameId gameId)
    : CheatsPageController<TitanDashCheatsPageUI>(cheatsController), ITitanDashCheatController
{
    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(TitanDashCheatsPageUI));
    }

    /// <summary>Goes to the start of any level at once.</summary>
    public void StartLevel(int level)
    {
        // Goes in before the load, because the controller builds whichever level the record names.
        // The number is passed on unchecked.
        saveStateController.ModifyState(new TitanDashForceSetLevelCommand(gameId, level), SerializationTime.NextFrame);
        titanDashController.ActivateMenuAndLoadCurrentLevel();
    }

    protected override void SetupUI(TitanDashCheatsPageUI page) => page.Setup(gameId, saveStateController, titanDashController);
}
