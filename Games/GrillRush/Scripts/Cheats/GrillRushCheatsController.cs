/*
 * Connects this game's cheats page to the console: Initialize names it as the preferred page, and
 * SetupUI hands it the economy controller, which shows and rereads the money, and the save
 * controller, through which its buttons write.
 */
namespace Quandrel.GrillRush.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.Economy;

/// <inheritdoc cref="IGrillRushCheatsController"/>
public sealed class GrillRushCheatsController(
    ICheatsController cheatsController,
    IEconomyAndGameplayMegaController economyAndGameplayMegaController,
    ISaveStateController saveStateController) : CheatsPageController<GrillRushCheatsPageUI>(cheatsController), IGrillRushCheatsController
{
    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(GrillRushCheatsPageUI));
    }

    protected override void SetupUI(GrillRushCheatsPageUI page) => page.Setup(economyAndGameplayMegaController, saveStateController);
}
