namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;
using R3;

// The workbench: whoever stands before it may become stronger.
public sealed partial class TriggerZonesController : UpgradeUIHandle.ICallbacks
{
    private readonly ReactiveProperty<bool> _isPlayerInUpgradeZone = new(false);
    private Task? _upgradeUITask;

    void UpgradeUIHandle.ICallbacks.OnUpgradeStrength(bool byAd) => Upgrade(_economyController.UpgradeStrength, byAd).Forget();

    void UpgradeUIHandle.ICallbacks.OnUpgradeCapacity(bool byAd) => Upgrade(_economyController.UpgradeCapacity, byAd).Forget();

    void UpgradeUIHandle.ICallbacks.OnClose() => PlayTableAnimation(false);

    async Task<bool> UpgradeUIHandle.ICallbacks.OnConvertPremiumCurrency(CancellationToken ct)
    {
        bool isBought = await _premiumCurrencyConversionController.TryPurchaseCurrentUpgradePopupOffer(_cancellationToken);
        ct.ThrowIfCancellationRequested();
        return isBought;
    }

    private void HandleUpgradeZone(bool isPlayerInside)
    {
        _isPlayerInUpgradeZone.Value = isPlayerInside;
        PlayTableAnimation(isPlayerInside);
        if (!isPlayerInside || _upgradeUITask is not null) return;
        var showing = _upgradeUITask = ShowUpgrades();
        if (showing.IsCompleted) _upgradeUITask = null;     // it never opened
        showing.Forget();
    }

    private async Task ShowUpgrades()
    {
        try
        {
            _economyController.UpdateUpgradeCosts();
            _premiumCurrencyConversionController.UpdateOffers();
            _analyticsController.SendUpgradeUIOpen(CompletedLevelCount, _levelController.CurrentLevelProgress);
            await _uiController.ShowUI(CreateUpgradeScreen(), _cancellationToken);
            _analyticsController.SendUpgradeUIClose(CompletedLevelCount, _levelController.CurrentLevelProgress);
        }
        finally { _upgradeUITask = null; }
    }

    private UpgradeUIHandle CreateUpgradeScreen() => new(
        _economyController.Coins,
        _playerCharacterController.CurrentStrength,
        _playerCharacterController.CurrentCapacity,
        _playerCharacterController.NextStrength,
        _playerCharacterController.NextCapacity,
        _playerCharacterController.HasReachedMaxCapacity,
        _economyController.StrengthUpgradeCost,
        _economyController.CapacityUpgradeCost,
        _isPlayerInUpgradeZone,
        _economyController.StrengthUpgradeByAd,
        _economyController.CapacityUpgradeByAd,
        _premiumCurrencyConversionController.CurrentUpgradePopupOffer,
        _tweenedIconsController.GetTarget(_milestoneBarController.GameCurrencyTargetKey),
        this);

    private async Task Upgrade(Func<bool, CancellationToken, Task<bool>> buy, bool byAd)
    {
        _hapticsController.MediumFeedback();
        if (await buy(byAd, _cancellationToken)) _playerCharacterController.PlayUpgradeEffect();
    }

    private void PlayTableAnimation(bool isActive)
    {
        foreach (var engine in _engine) engine.PlayUpgradeTableActiveAnimation(isActive);
    }
}
