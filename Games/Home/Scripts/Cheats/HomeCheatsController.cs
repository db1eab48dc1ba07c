namespace Quandrel.Home.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;

/// <summary>Fills the page of the home while the player is there, and brings it to the front.</summary>
public sealed class HomeCheatsController(
    ICheatsController cheatsController, IHomeController homeController, IExperienceDispenserController experienceDispenserController,
    IGridController gridController, ISaveStateController saveStateController) : CheatsPageController<HomeCheatsPageUI>(cheatsController)
{
    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(HomeCheatsPageUI));
    }

    protected override void SetupUI(HomeCheatsPageUI page) =>
        page.Setup(homeController, experienceDispenserController, gridController, saveStateController);
}
