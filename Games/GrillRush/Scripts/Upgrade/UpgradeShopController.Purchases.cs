namespace Quandrel.GrillRush.Upgrade;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Buying upgrades: with takings, for a video, or for gems.</summary>
public sealed partial class UpgradeShopController
{
    private const string
        AD_TOKEN_PLAYER_SPEED = "gq_upgrade_player_speed", AD_TOKEN_PLAYER_CAPACITY = "gq_upgrade_player_capacity",
        AD_TOKEN_PLAYER_EARNING = "gq_upgrade_player_earning", AD_TOKEN_EMPLOYEE_AMOUNT = "gq_upgrade_employee_amount",
        AD_TOKEN_EMPLOYEE_SPEED = "gq_upgrade_employee_speed", AD_TOKEN_EMPLOYEE_CAPACITY = "gq_upgrade_employee_capacity";
    private const string TriplePlayerSource = "gq_triple_player_upgrade", TripleEmployeeSource = "gq_triple_employee_upgrade";

    /// <summary>What is being paid for right now; nobody pays twice for one step.</summary>
    private readonly HashSet<string> _pendingPurchases = [];

    private (string Id, ReactiveProperty<bool> Flag)[] AdTokens =>
    [
        (AD_TOKEN_PLAYER_SPEED, _canWatchAdForPlayerSpeed), (AD_TOKEN_PLAYER_CAPACITY, _canWatchAdForPlayerCapacity),
        (AD_TOKEN_PLAYER_EARNING, _canWatchAdForPlayerEarning),
        (AD_TOKEN_EMPLOYEE_AMOUNT, _canWatchAdForEmployeeAmount), (AD_TOKEN_EMPLOYEE_SPEED, _canWatchAdForEmployeeSpeed),
        (AD_TOKEN_EMPLOYEE_CAPACITY, _canWatchAdForEmployeeCapacity),
    ];

    public Task<bool> TryUpgradeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.MovementSpeedLevel, _playerUpgradeConfig.Map(static config => config.MovementSpeed.Count),
        _upgradeController.MovementSpeedCost.CurrentValue,
        _upgradeController.MovementSpeedPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_mv", AD_TOKEN_PLAYER_SPEED,
        new UpgradeMovementSpeedCommand(), ShowPlayerUpgrade, _analyticsController.SendUpgradeMovementSpeed, method, ct);

    public Task<bool> TryUpgradeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.CarryingCapacityLevel, _playerUpgradeConfig.Map(static config => config.CarryingCapacity.Count),
        _upgradeController.CarryingCapacityCost.CurrentValue,
        _upgradeController.CarryingCapacityPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_cc", AD_TOKEN_PLAYER_CAPACITY,
        new UpgradeCarryingCapacityCommand(), ShowPlayerUpgrade, _analyticsController.SendUpgradeCarryingCapacity, method, ct);

    public Task<bool> TryUpgradeEarnings(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.EarningMultiplierLevel, _playerUpgradeConfig.Map(static config => config.EarningMultiplier.Count),
        _upgradeController.EarningMultiplierCost.CurrentValue,
        _upgradeController.EarningMultiplierPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_em", AD_TOKEN_PLAYER_EARNING,
        new UpgradeEarningsMultiplierCommand(), ShowPlayerUpgrade, _analyticsController.SendUpgradePlayerEarnings, method, ct);

    public Task<bool> TryUpgradeEmployeeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.EmployeeMovementSpeedLevel, _workerUpgradeConfig.Map(static config => config.MovementSpeed.Count),
        _upgradeController.EmployeeMovementSpeedCost.CurrentValue,
        _upgradeController.EmployeeMovementSpeedPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_emv", AD_TOKEN_EMPLOYEE_SPEED,
        new UpgradeEmployeeMovementSpeedCommand(), ShowStaffUpgrade, _analyticsController.SendUpgradeEmployeeMovementSpeed, method, ct);

    public Task<bool> TryUpgradeEmployeeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.EmployeeCarryingCapacityLevel, _workerUpgradeConfig.Map(static config => config.CarryingCapacity.Count),
        _upgradeController.EmployeeCarryingCapacityCost.CurrentValue,
        _upgradeController.EmployeeCarryingCapacityPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_ecc", AD_TOKEN_EMPLOYEE_CAPACITY,
        new UpgradeEmployeeCarryingCapacityCommand(), ShowStaffUpgrade, _analyticsController.SendUpgradeEmployeeCarryingCapacity, method, ct);

    public Task<bool> TryUpgradeEmployeeAmount(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        _upgradeController.EmployeeAmountLevel, _workerUpgradeConfig.Map(static config => config.EmployeeAmount.Count),
        _upgradeController.EmployeeAmountCost.CurrentValue,
        _upgradeController.EmployeeAmountPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_emamount", AD_TOKEN_EMPLOYEE_AMOUNT,
        new UpgradeEmployeeAmountCommand(), ShowStaffUpgrade, _analyticsController.SendUpgradeEmployeeAmount, method, ct);

    void GrillRushPlayerUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTriplePlayerUpgrade(_cancellationToken).Forget();

    void GrillRushStaffUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTripleEmployeeUpgrade(_cancellationToken).Forget();

    private async Task BuyTriplePlayerUpgrade(CancellationToken ct)
    {
        foreach (var offer in _upgradeController.TriplePlayerUpgradeOffer.CurrentValue)
        {
            ISaveStateCommand[] steps = [new UpgradeMovementSpeedCommand(), new UpgradeCarryingCapacityCommand(), new UpgradeEarningsMultiplierCommand()];
            if (!await TryPayGems(TriplePlayerSource, offer.RequiredPremiumCurrency, TriplePlayerSource, steps, ct)) return;
            ShowPlayerUpgrade();
            _analyticsController.SendUpgradeMovementSpeed(_upgradeController.MovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeCarryingCapacity(
                _upgradeController.CarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradePlayerEarnings(
                _upgradeController.EarningMultiplierLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    private async Task BuyTripleEmployeeUpgrade(CancellationToken ct)
    {
        foreach (var offer in _upgradeController.TripleEmployeeUpgradeOffer.CurrentValue)
        {
            ISaveStateCommand[] steps =
            [
                new UpgradeEmployeeMovementSpeedCommand(), new UpgradeEmployeeCarryingCapacityCommand(), new UpgradeEmployeeAmountCommand(),
            ];
            if (!await TryPayGems(TripleEmployeeSource, offer.RequiredPremiumCurrency, TripleEmployeeSource, steps, ct)) return;
            ShowStaffUpgrade();
            _analyticsController.SendUpgradeEmployeeMovementSpeed(
                _upgradeController.EmployeeMovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeEmployeeCarryingCapacity(
                _upgradeController.EmployeeCarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            _analyticsController.SendUpgradeEmployeeAmount(_upgradeController.EmployeeAmountLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    private async Task<bool> TryUpgrade(
        ReadOnlyReactiveProperty<int> level, Option<int> levelCount, int cost, int premiumCurrencyCost, string placement, string adTokenId,
        ISaveStateCommand step, Action show, Action<int, GrillRushUpgradeMethod> report, GrillRushUpgradeMethod method, CancellationToken ct)
    {
        if (!levelCount.Exists(count => level.CurrentValue < count - 1)) return false;
        bool isPaid = method switch
        {
            GrillRushUpgradeMethod.Cash => TryPayCash(cost),
            GrillRushUpgradeMethod.Ad => await Once(adTokenId, () => TryWatchAd(placement, adTokenId, ct)),
            GrillRushUpgradeMethod.PremiumCurrency => await TryPayGems(adTokenId, premiumCurrencyCost, placement, [step], ct),
            _ => false,
        };
        if (!isPaid) return false;
        // gems are stored together with what they buy
        if (method != GrillRushUpgradeMethod.PremiumCurrency) _saveStateController.ModifyState(step, SerializationTime.NextFrame);
        show();
        report(level.CurrentValue, method);
        return true;
    }

    private bool TryPayCash(int cost)
    {
        if (_economyController.GameCurrency.CurrentValue < cost) return false;
        _economyController.ExpendCurrency(cost);
        return true;
    }

    private Task<bool> TryPayGems(string purchase, int gems, string source, ISaveStateCommand[] steps, CancellationToken ct) =>
        Once(purchase, () => _shopConnectedPremiumCurrencyController.TrySpend(gems, source, steps, ct));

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
