/*
 * Sells outside the shop's screen through two popups, both of which get this controller as their
 * callbacks. The one with the currency packs opens whenever it is asked for. The premium offer
 * first checks ownership, progress, the number of tries and the time since the last one. Tries and
 * time are kept in the save state, so the limits reach beyond one session.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.SaveState;
using Quandrel.Application.Shop.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <content>Offers things outside the shop.</content>
public sealed partial class ShopController : UpsellPopupUIHandle.ICallbacks, PremiumCurrencyUpsellPopupUIHandle.ICallbacks
{
    public const int MAXIMUM_UPSELL_TRIES = 2;

    private static readonly TimeSpan UPSELL_PAUSE = TimeSpan.FromHours(6);

    /// <summary>
    /// Without a shop record the last try is DateTime.MinValue, far more than six hours ago, so the
    /// pause does not hold back a first offer.
    /// </summary>
    private (int Tries, DateTime Last) Upsells => saveStateController.GetCurrentState().ShopSaveState.Match(
        static record => (record.UpsellTries, record.LastUpsellTry), static () => (0, DateTime.MinValue));

    public async Task ShowPremiumCurrencyPurchaseOptions(int price, int currentAmount, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var config in await shopConfigProvider.Get(ct))
        {
            // With a price of 120 and 50 in hand the popup is told 70. The bonus flag goes in as a
            // plain value, not as the property.
            await uiController.ShowUI(new PremiumCurrencyUpsellPopupUIHandle(
                Pack(config.SmallPremiumCurrencyProduct), Pack(config.MediumPremiumCurrencyProduct), Pack(config.LargePremiumCurrencyProduct),
                _hasPurchasedDoublePremiumCurrency.Value, price - currentAmount, this), ct);
        }
    }

    public async Task ShowUpsellPopup(CancellationToken ct)
    {
        UpdateHasPurchasedDoublePremiumCurrency();
        foreach (var config in await shopConfigProvider.Get(ct))
        {
            var premium = config.NonConsumableRewardProducts.FirstAsOption();
            var (tries, last) = Upsells;
            var now = timeController.UtcNow;
            // After an offer at 08:00, 13:59 is too early and 14:00 is allowed. Once 2 tries are
            // stored, no pause is long enough.
            if (premium.Exists(iapController.HasPurchasedNonConsumable)
                || !saveStateController.HasReturnedToGameAfterUnlockingHome(defaultValue: false)
                || tries >= MAXIMUM_UPSELL_TRIES || now - last < UPSELL_PAUSE) return;

            // The count is raised and handed to the save state before the popup opens, so an offer
            // counts even if its popup is cancelled, and the opening and closing events carry the
            // same number.
            tries++;
            shopAnalyticsController.SendOpenUpsellPremiumItem(tries);
            _hasPurchasedAnything = false;
            using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
            saveStateController.ModifyState(new SaveUpsellTriesChangeSaveStateCommand(now, tries), SerializationTime.NextFrame);
            await uiController.ShowUI(new UpsellPopupUIHandle((premium, premium.FlatMap(iapController.GetLocalizedPriceString)), this), ct);
            shopAnalyticsController.SendCloseUpsellPremiumItem(tries, _hasPurchasedAnything);
        }
    }

    void UpsellPopupUIHandle.ICallbacks.OnStartUpsellPurchase() => shopAnalyticsController.SendStartPurchaseUpsellPremiumItem(Upsells.Tries);
}
