/*
 * Wires four buttons to the player's balance. The three adding buttons go through
 * ISoftCurrencyController, while the last one writes zero into the save with a command of its own
 * and then has the counters refreshed.
 */
namespace Quandrel.Application.SoftCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Gives coins and takes them all.</summary>
public sealed class SoftCurrencyCheatsPageUI : CheatsPageUI
{
    public required Button _addTenButton;
    public required Button _addHundredButton;
    public required Button _addTenThousandButton;
    public required Button _removeAllButton;

    /// <summary>
    /// Call it once for each page: handlers are added, so after a second call the first button
    /// would give 20 coins, not 10.
    /// </summary>
    public void Setup(ISoftCurrencyController softCurrencyController, ISaveStateController saveStateController)
    {
        _addTenButton.Clicked += () => Add(10);
        _addHundredButton.Clicked += () => Add(100);
        _addTenThousandButton.Clicked += () => Add(10_000);
        _removeAllButton.Clicked += () =>
        {
            saveStateController.ModifyState(new RemoveAllCommand(), SerializationTime.NextFrame);
            // The command bypasses the currency controller, so without this call counters would
            // keep the old amount.
            softCurrencyController.UpdateCurrentAmountFromSaveState();
        };

        void Add(int amount) => softCurrencyController.AddSoftCurrency(amount, updateReactiveProperties: true);
    }

    private sealed class RemoveAllCommand : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState) => saveState.SoftCurrency = 0;
    }
}
