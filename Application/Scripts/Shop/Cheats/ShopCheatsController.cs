/*
 * Hands the shop, the save and its own cancellation token to the cheats page, whose buttons then
 * act on them directly; the page base class calls SetupUI.
 */
namespace Quandrel.Application.Shop.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;

/// <summary>Fills the page of the shop's offers.</summary>
public sealed class ShopCheatsController(
    ICheatsController cheatsController, IShopController shopController, ISaveStateController saveStateController, CancellationToken cancellationToken)
    : CheatsPageController<ShopCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(ShopCheatsPageUI page) => page.Setup(shopController, saveStateController, cancellationToken);
}
