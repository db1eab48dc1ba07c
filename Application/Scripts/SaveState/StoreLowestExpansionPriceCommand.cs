namespace Quandrel.Application.SaveState;

/// <summary>Stores the price of the cheapest expansion that the player can buy next.</summary>
public sealed class StoreLowestExpansionPriceCommand(int price) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState) => saveState.PriceOfCheapestExpansion = price;
}
