/*
 * Wires the buttons of the gem cheat page. Gems are added through the gem controller, as in the
 * game, whereas removing them and resetting the double purchase write to the save directly with
 * the two private commands below.
 */
namespace Quandrel.Application.PremiumCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.IAP.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.IAP;
using Quandrel.Runtime;

/// <summary>Gives gems and takes them all; the first pack can count double once more.</summary>
public sealed class PremiumCurrencyCheatsPageUI : CheatsPageUI
{
    private const string SOURCE = "cheat";

    public required Button _addTenButton;
    public required Button _addHundredButton;
    public required Button _addTenThousandButton;
    public required Button _removeAllButton;
    public required Button _resetDoublePurchaseButton;

    /// <summary>
    /// To be called once for a page: each call adds handlers, and a second one would make every
    /// click count twice.
    /// </summary>
    public void Setup(IPremiumCurrencyController premiumCurrencyController, ISaveStateController saveStateController)
    {
        _addTenButton.Clicked += () => Add(10);
        _addHundredButton.Clicked += () => Add(100);
        _addTenThousandButton.Clicked += () => Add(10_000);
        _removeAllButton.Clicked += () =>
        {
            saveStateController.ModifyState(new RemoveAllCommand(), SerializationTime.NextFrame);
            // The command went past the gem controller, which would go on showing the old amount
            // without this.
            premiumCurrencyController.CHEAT_UpdateFromSaveState();
        };
        // Needs no refresh of the gem controller, since this flag is not among the values it
        // publishes.
        _resetDoublePurchaseButton.Clicked += () =>
            saveStateController.ModifyState(new MarkDoublePremiumCurrencyUnused(), SerializationTime.NextFrame);

        void Add(int amount) => premiumCurrencyController.AddPremiumCurrency(amount, SOURCE, updateReactiveProperties: true);
    }

    private sealed class RemoveAllCommand : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState) => saveState.PremiumCurrency = 0;
    }

    private sealed class MarkDoublePremiumCurrencyUnused : IAPSaveStateCommand
    {
        protected override void Execute(IAPSaveState record) => record.HasPurchasedDoublePremiumCurrency = false;
    }
}
