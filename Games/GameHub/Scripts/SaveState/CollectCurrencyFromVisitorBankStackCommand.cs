namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>The player takes the coins at the desk.</summary>
public sealed class CollectCurrencyFromVisitorBankStackCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.VisitorBankStack = 0;
}
