/*
 * Adds to the visitors' coins, summing as long so that the result stops at 0 or int.MaxValue
 * instead of wrapping.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>A visitor leaves coins at the desk.</summary>
public sealed class AddCurrencyToVisitorBankStackCommand(int amount) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) =>
        saveState.VisitorBankStack = (int)Math.Clamp((long)saveState.VisitorBankStack + amount, 0, int.MaxValue);
}
