namespace Quandrel.TitanDash.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>Fills the game's page of the console.</summary>
public sealed class TitanDashCheatController(
    ICheatsController cheatsController, ITitanDashController titanDashController, ISaveStateController saveStateController, GameId gameId)
    : CheatsPageController<TitanDashCheatsPageUI>(cheatsController)
{
    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(TitanDashCheatsPageUI));
    }

    protected override void SetupUI(TitanDashCheatsPageUI page) => page.Setup(gameId, saveStateController, titanDashController);
}
