/*
 * Connects the coins to the cheat console: SetupUI hands the page both controllers, while Tick
 * watches the key without needing the page. Both ways add coins through ISoftCurrencyController.
 */
namespace Quandrel.Application.SoftCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Gives coins on its page, and with the key 1 at any time.</summary>
public sealed class SoftCurrencyCheatsController(
    ICheatsController cheatsController, ISoftCurrencyController softCurrencyController, ISaveStateController saveStateController)
    : CheatsPageController<SoftCurrencyCheatsPageUI>(cheatsController), ITickable
{
    private const int COINS_OF_KEY = 1000;

    public void Tick()
    {
        // The refresh makes counters show the coins at once; with false they would wait for the
        // next update.
        if (Input.IsPressed(Key.D1)) softCurrencyController.AddSoftCurrency(COINS_OF_KEY, updateReactiveProperties: true);
    }

    protected override void SetupUI(SoftCurrencyCheatsPageUI page) => page.Setup(softCurrencyController, saveStateController);
}
