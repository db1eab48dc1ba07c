/*
 * Wires two cheat buttons: one resets in the save what is kept about the upsell and one-time
 * purchases, the other shows the upsell popup straight away.
 */
namespace Quandrel.Application.Shop.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.IAP.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.IAP;
using Quandrel.Application.Shop.SaveState;
using Quandrel.Runtime;

/// <summary>Lets the shop make its offer again.</summary>
public sealed class ShopCheatsPageUI : CheatsPageUI
{
    public required Button _resetUpsellButton;
    public required Button _forceUpsellButton;

    public void Setup(IShopController shopController, ISaveStateController saveStateController, CancellationToken ct)
    {
        _resetUpsellButton.Clicked += () =>
        {
            // Sets the upsell's stored date to the earliest possible one and its tries to 0, as if
            // it had not been shown.
            saveStateController.ModifyState(new SaveUpsellTriesChangeSaveStateCommand(DateTime.MinValue, 0), SerializationTime.NextFrame);
            saveStateController.ModifyState(new ResetPurchasedNonConsumables(), SerializationTime.NextFrame);
        };
        _forceUpsellButton.Clicked += () => shopController.ShowUpsellPopup(ct).Forget();
    }

    private sealed class ResetPurchasedNonConsumables : IAPSaveStateCommand
    {
        /// <summary>
        /// Puts a new empty collection in the record, which changes the save alone and no purchase
        /// at the store.
        /// </summary>
        protected override void Execute(IAPSaveState record) => record.PurchasedNonConsumables = [];
    }
}
