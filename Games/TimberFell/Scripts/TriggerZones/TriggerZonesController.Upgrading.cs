/*
 * Opens the upgrade screen when the player steps up to the workbench and carries out what is
 * tapped there. HandleUpgradeZone starts ShowUpgrades unless _upgradeUITask shows that a screen is
 * still open. The screen gets live values through its handle and answers through the ICallbacks
 * implemented here.
 */
namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;
using R3;

// The workbench: whoever stands before it may become stronger.
public sealed partial class TriggerZonesController : UpgradeUIHandle.ICallbacks
{
    private readonly ReactiveProperty<bool> _isPlayerInUpgradeZone = new(false);
    private Task? _upgradeUITask;

    void UpgradeUIHandle.ICallbacks.OnUpgradeStrength(bool byAd) => Upgrade(economyController.UpgradeStrength, byAd).Forget();

    void UpgradeUIHandle.ICallbacks.OnUpgradeCapacity(bool byAd) => Upgrade(economyController.UpgradeCapacity, byAd).Forget();

    void UpgradeUIHandle.ICallbacks.OnClose() => PlayTableAnimation(false);

    async Task<bool> UpgradeUIHandle.ICallbacks.OnConvertPremiumCurrency(CancellationToken ct)
    {
        // Runs on the controller's token, so closing the screen doesn't break off a purchase under
        // way; the caller's token is checked only afterwards.
        bool isBought = await premiumCurrencyConversionController.TryPurchaseCurrentUpgradePopupOffer(cancellationToken);
        ct.ThrowIfCancellationRequested();
        return isBought;
    }

    private void HandleUpgradeZone(bool isPlayerInside)
    {
        _isPlayerInUpgradeZone.Value = isPlayerInside;
        PlayTableAnimation(isPlayerInside);
        if (!isPlayerInside || _upgradeUITask is not null) return;
        // Held in a local too, because ShowUpgrades clears the field when it ends.
        var showing = _upgradeUITask = ShowUpgrades();
        // If ShowUpgrades ends without waiting, its finally runs before the assignment above, and
        // the field would keep a finished task that blocks later visits.
        if (showing.IsCompleted) _upgradeUITask = null;     // it never opened
        showing.Forget();
    }

    private async Task ShowUpgrades()
    {
        try
        {
            // Costs and offers are brought up to date before the screen is created, so it doesn't
            // open with old ones.
            economyController.UpdateUpgradeCosts();
            premiumCurrencyConversionController.UpdateOffers();
            analyticsController.SendUpgradeUIOpen(CompletedLevelCount, levelController.CurrentLevelProgress);
            await uiController.ShowUI(CreateUpgradeScreen(), cancellationToken);
            analyticsController.SendUpgradeUIClose(CompletedLevelCount, levelController.CurrentLevelProgress);
        }
        finally { _upgradeUITask = null; }
    }

    private UpgradeUIHandle CreateUpgradeScreen() => new(
        economyController.Coins,
        playerCharacterController.CurrentStrength,
        playerCharacterController.CurrentCapacity,
        playerCharacterController.NextStrength,
        playerCharacterController.NextCapacity,
        playerCharacterController.HasReachedMaxCapacity,
        economyController.StrengthUpgradeCost,
        economyController.CapacityUpgradeCost,
        _isPlayerInUpgradeZone,
        economyController.StrengthUpgradeByAd,
        economyController.CapacityUpgradeByAd,
        premiumCurrencyConversionController.CurrentUpgradePopupOffer,
        tweenedIconsController.GetTarget(milestoneBarController.GameCurrencyTargetKey),
        this);

    private async Task Upgrade(Func<bool, CancellationToken, Task<bool>> buy, bool byAd)
    {
        // Felt at the tap, whether or not the purchase succeeds; the effect below needs a
        // successful one.
        hapticsController.MediumFeedback();
        if (await buy(byAd, cancellationToken)) playerCharacterController.PlayUpgradeEffect();
    }

    private void PlayTableAnimation(bool isActive)
    {
        foreach (var engine in _engine) engine.PlayUpgradeTableActiveAnimation(isActive);
    }
}
