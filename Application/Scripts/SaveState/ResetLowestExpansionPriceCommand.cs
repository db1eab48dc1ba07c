namespace Quandrel.Application.SaveState;

/// <summary>Notes that there is no expansion to buy.</summary>
public sealed class ResetLowestExpansionPriceCommand : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState) => saveState.PriceOfCheapestExpansion = null;
}
