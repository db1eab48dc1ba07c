namespace Quandrel.Home.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Fills the page of the home while the player is there, and brings it to the front.
/// R begins the visit anew; with the left Shift key held, everything the player has reached goes first.</summary>
public sealed class HomeCheatsController(
    ICheatsController cheatsController, IHomeController homeController, IExperienceDispenserController experienceDispenserController,
    IGridController gridController, ISaveStateController saveStateController)
    : CheatsPageController<HomeCheatsPageUI>(cheatsController), IHomeCheatsController, ITickable
{
    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(HomeCheatsPageUI));
    }

    public void Tick()
    {
        if (!Input.IsHeld(Key.R)) return;
        if (Input.IsHeld(Key.LeftShift)) saveStateController.ModifyState(new ResetAllProgressCommand(), SerializationTime.NextFrame);
        homeController.ExitToGame(CommonGameIds.HOME);
    }

    protected override void SetupUI(HomeCheatsPageUI page) =>
        page.Setup(homeController, experienceDispenserController, gridController, saveStateController);

    private sealed class ResetAllProgressCommand : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState)
        {
            saveState.GameSaveStates?.Clear();
            saveState.SoftCurrency = 0;
        }
    }
}
