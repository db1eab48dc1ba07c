namespace Quandrel.GrillRush.Upgrade;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Buying upgrades: with takings, for a video, or for gems.</summary>
public sealed partial class UpgradeShopController
{
    private const string AD_TOKEN_PLAYER_SPEED = "gq_upgrade_player_speed", AD_TOKEN_PLAYER_CAPACITY = "gq_upgrade_player_capacity", AD_TOKEN_PLAYER_EARNING = "gq_upgrade_player_earning",
        AD_TOKEN_EMPLOYEE_AMOUNT = "gq_upgrade_employee_amount", AD_TOKEN_EMPLOYEE_SPEED = "gq_upgrade_employee_speed", AD_TOKEN_EMPLOYEE_CAPACITY = "gq_upgrade_employee_capacity";
    private const string TriplePlayerSource = "gq_triple_player_upgrade", TripleEmployeeSource = "gq_triple_employee_upgrade";

    /// <summary>What is being paid for right now; nobody pays twice for one step.</summary>
    private readonly HashSet<string> _pendingPurchases = [];

    private (string Id, ReactiveProperty<bool> Flag)[] AdTokens =>
    [
        (AD_TOKEN_PLAYER_SPEED, _canWatchAdForPlayerSpeed), (AD_TOKEN_PLAYER_CAPACITY, _canWatchAdForPlayerCapacity), (AD_TOKEN_PLAYER_EARNING, _canWatchAdForPlayerEarning),
        (AD_TOKEN_EMPLOYEE_AMOUNT, _canWatchAdForEmployeeAmount), (AD_TOKEN_EMPLOYEE_SPEED, _canWatchAdForEmployeeSpeed), (AD_TOKEN_EMPLOYEE_CAPACITY, _canWatchAdForEmployeeCapacity),
    ];

    public async Task<bool> TryUpgradeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _playerUpgradeConfig)
        {
            int level = _upgradeController.MovementSpeedLevel.CurrentValue;
            var step = config.MovementSpeedForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_mv", AD_TOKEN_PLAYER_SPEED, level, config.MovementSpeed.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompletePlayerUpgrade(new UpgradeMovementSpeedCommand());
            _analyticsController.SendUpgradeMovementSpeed(_upgradeController.MovementSpeedLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    public async Task<bool> TryUpgradeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _playerUpgradeConfig)
        {
            int level = _upgradeController.CarryingCapacityLevel.CurrentValue;
            var step = config.CarryingCapacityForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_cc", AD_TOKEN_PLAYER_CAPACITY, level, config.CarryingCapacity.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompletePlayerUpgrade(new UpgradeCarryingCapacityCommand());
            _analyticsController.SendUpgradeCarryingCapacity(_upgradeController.CarryingCapacityLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    public async Task<bool> TryUpgradeEarnings(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _playerUpgradeConfig)
        {
            int level = _upgradeController.EarningMultiplierLevel.CurrentValue;
            var step = config.EarningMultiForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_em", AD_TOKEN_PLAYER_EARNING, level, config.EarningMultiplier.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompletePlayerUpgrade(new UpgradeEarningsMultiplierCommand());
            _analyticsController.SendUpgradePlayerEarnings(_upgradeController.EarningMultiplierLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    public async Task<bool> TryUpgradeEmployeeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _workerUpgradeConfig)
        {
            int level = _upgradeController.EmployeeMovementSpeedLevel.CurrentValue;
            var step = config.MovementSpeedForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_emv", AD_TOKEN_EMPLOYEE_SPEED, level, config.MovementSpeed.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompleteStaffUpgrade(new UpgradeEmployeeMovementSpeedCommand());
            _analyticsController.SendUpgradeEmployeeMovementSpeed(_upgradeController.EmployeeMovementSpeedLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    public async Task<bool> TryUpgradeEmployeeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _workerUpgradeConfig)
        {
            int level = _upgradeController.EmployeeCarryingCapacityLevel.CurrentValue;
            var step = config.CarryingCapacityForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_ecc", AD_TOKEN_EMPLOYEE_CAPACITY, level, config.CarryingCapacity.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompleteStaffUpgrade(new UpgradeEmployeeCarryingCapacityCommand());
            _analyticsController.SendUpgradeEmployeeCarryingCapacity(_upgradeController.EmployeeCarryingCapacityLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    public async Task<bool> TryUpgradeEmployeeAmount(GrillRushUpgradeMethod method, CancellationToken ct)
    {
        foreach (var config in _workerUpgradeConfig)
        {
            int level = _upgradeController.EmployeeAmountLevel.CurrentValue;
            var step = config.EmployeeAmountForLevel(level);
            if (!await CheckCanUpgrade(step.Cost, "grillrusher_upgrade_emamount", AD_TOKEN_EMPLOYEE_AMOUNT, level, config.EmployeeAmount.Count, step.PremiumCurrencyCost, method, ct)) return false;
            CompleteStaffUpgrade(new UpgradeEmployeeAmountCommand());
            _analyticsController.SendUpgradeEmployeeAmount(_upgradeController.EmployeeAmountLevel.CurrentValue, method);
            return true;
        }

        return false;
    }

    void GrillRushPlayerUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTriplePlayerUpgrade(_cancellationToken).Forget();

    void GrillRushStaffUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTripleEmployeeUpgrade(_cancellationToken).Forget();

    private async Task BuyTriplePlayerUpgrade(CancellationToken ct)
    {
        foreach (var offer in _upgradeController.TriplePlayerUpgradeOffer.CurrentValue)
        {
            ISaveStateCommand[] steps = [new UpgradeMovementSpeedCommand(), new UpgradeCarryingCapacityCommand(), new UpgradeEarningsMultiplierCommand()];
            if (!await Once(TriplePlayerSource, () => _shopConnectedPremiumCurrencyController.TrySpend(offer.RequiredPremiumCurrency, TriplePlayerSource, steps, ct))) return;
            ShowPlayerUpgrade();
            _analyticsController.SendUpgradeMovementSpeed(_upgradeController.MovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeCarryingCapacity(_upgradeController.CarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradePlayerEarnings(_upgradeController.EarningMultiplierLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    private async Task BuyTripleEmployeeUpgrade(CancellationToken ct)
    {
        foreach (var offer in _upgradeController.TripleEmployeeUpgradeOffer.CurrentValue)
        {
            ISaveStateCommand[] steps = [new UpgradeEmployeeMovementSpeedCommand(), new UpgradeEmployeeCarryingCapacityCommand(), new UpgradeEmployeeAmountCommand()];
            if (!await Once(TripleEmployeeSource, () => _shopConnectedPremiumCurrencyController.TrySpend(offer.RequiredPremiumCurrency, TripleEmployeeSource, steps, ct))) return;
            ShowStaffUpgrade();
            _analyticsController.SendUpgradeEmployeeMovementSpeed(_upgradeController.EmployeeMovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeEmployeeCarryingCapacity(_upgradeController.EmployeeCarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeEmployeeAmount(_upgradeController.EmployeeAmountLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    /// <summary>Also pays, where the answer is yes.</summary>
    private async Task<bool> CheckCanUpgrade(
        int cost, string placement, string adTokenId, int level, int levelCount, int premiumCurrencyCost, GrillRushUpgradeMethod method, CancellationToken ct)
    {
        if (level >= levelCount) return false;
        return method switch
        {
            GrillRushUpgradeMethod.Cash => TryPayCash(cost),
            GrillRushUpgradeMethod.Ad => await Once(adTokenId, () => TryWatchAd(placement, adTokenId, ct)),
            GrillRushUpgradeMethod.PremiumCurrency => await Once(adTokenId, () => _shopConnectedPremiumCurrencyController.TrySpend(premiumCurrencyCost, placement, [], ct)),
            _ => false,
        };
    }

    private bool TryPayCash(int cost)
    {
        if (_economyController.GameCurrency.CurrentValue < cost) return false;
        _economyController.ExpendCurrency(cost);
        return true;
    }

    private async Task<bool> TryWatchAd(string placement, string adTokenId, CancellationToken ct)
    {
        if (!_adsController.HasPreloadedRewardedVideo || !await _adsController.ShowPreloadedRewardedVideo(placement, ct))
        {
            await _noAdsController.ShowNoAdsToast(ct);
            return false;
        }

        _adsTokenController.TryUseToken(adTokenId);
        UpdateCanWatchAdFlags();
        return true;
    }

    /// <summary>False while the same is still being paid.</summary>
    private async Task<bool> Once(string purchase, Func<Task<bool>> pay)
    {
        if (!_pendingPurchases.Add(purchase)) return false;
        try { return await pay(); }
        finally { _pendingPurchases.Remove(purchase); }
    }

    private void CompletePlayerUpgrade(ISaveStateCommand step)
    {
        _saveStateController.ModifyState(step, SerializationTime.NextFrame);
        ShowPlayerUpgrade();
    }

    private void CompleteStaffUpgrade(ISaveStateCommand step)
    {
        _saveStateController.ModifyState(step, SerializationTime.NextFrame);
        ShowStaffUpgrade();
    }

    private void ShowPlayerUpgrade()
    {
        _upgradeController.UpdatePlayerLevelsFromSaveState();
        _playerController.MovementSpeedUpdated();
        _playerController.PlayUpgradeEffect();
    }

    private void ShowStaffUpgrade()
    {
        _upgradeController.UpdateWorkerLevelsFromSaveState();
        _workerController.PlayUpgradeEffect();
    }

    private sealed class UpgradeMovementSpeedCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.MovementSpeedUpgradeLevel++;
    }

    private sealed class UpgradeCarryingCapacityCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.CarryingCapacityUpgradeLevel++;
    }

    private sealed class UpgradeEarningsMultiplierCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EarningsMultiplierLevel++;
    }

    private sealed class UpgradeEmployeeMovementSpeedCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeMovementSpeedUpgradeLevel++;
    }

    private sealed class UpgradeEmployeeCarryingCapacityCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeCarryingCapacityUpgradeLevel++;
    }

    private sealed class UpgradeEmployeeAmountCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeAmountLevel++;
    }
}
