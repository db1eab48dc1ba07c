/*
 * Connects the gem page of the cheats console to the gem controller and the save, which the page
 * needs for changes that the controller does not offer.
 */
namespace Quandrel.Application.PremiumCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;

/// <summary>Fills the page of the gems.</summary>
public sealed class PremiumCurrencyCheatsController(
    ICheatsController cheatsController, IPremiumCurrencyController premiumCurrencyController, ISaveStateController saveStateController)
    : CheatsPageController<PremiumCurrencyCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(PremiumCurrencyCheatsPageUI page) => page.Setup(premiumCurrencyController, saveStateController);
}
