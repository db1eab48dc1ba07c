/*
 * Takes payment for one upgrade step, or for three at once, and then raises the saved levels. The
 * public methods gather level, prices and ids for TryUpgrade, which pays by cash, video or gems,
 * stores the step, refreshes the game and reports the new level. The triple offers go straight to
 * TryPayGems with three steps. Video and gem payments run through Once, which uses
 * _pendingPurchases to refuse a second payment under the same id while the first is under way.
 */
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
    /// <summary>
    /// These ids serve twice: they name the ad tokens, and they are the keys under which Once
    /// guards both the video and the gem payment of an upgrade.
    /// </summary>
    private const string
        AD_TOKEN_PLAYER_SPEED = "gq_upgrade_player_speed", AD_TOKEN_PLAYER_CAPACITY = "gq_upgrade_player_capacity",
        AD_TOKEN_PLAYER_EARNING = "gq_upgrade_player_earning", AD_TOKEN_EMPLOYEE_AMOUNT = "gq_upgrade_employee_amount",
        AD_TOKEN_EMPLOYEE_SPEED = "gq_upgrade_employee_speed", AD_TOKEN_EMPLOYEE_CAPACITY = "gq_upgrade_employee_capacity";
    /// <summary>
    /// Each serves as the key for Once and as the source given to the gem spending.
    /// </summary>
    private const string TriplePlayerSource = "gq_triple_player_upgrade", TripleEmployeeSource = "gq_triple_employee_upgrade";

    /// <summary>What is being paid for right now; nobody pays twice for one step.</summary>
    private readonly HashSet<string> _pendingPurchases = [];

    /// <summary>
    /// Pairs each token id with the flag that tells the screens whether its video may be watched. A
    /// new upgrade needs an entry here besides its constant. The array is built on each read, but
    /// the flags in it are the shared ones.
    /// </summary>
    private (string Id, ReactiveProperty<bool> Flag)[] AdTokens =>
    [
        (AD_TOKEN_PLAYER_SPEED, _canWatchAdForPlayerSpeed), (AD_TOKEN_PLAYER_CAPACITY, _canWatchAdForPlayerCapacity),
        (AD_TOKEN_PLAYER_EARNING, _canWatchAdForPlayerEarning),
        (AD_TOKEN_EMPLOYEE_AMOUNT, _canWatchAdForEmployeeAmount), (AD_TOKEN_EMPLOYEE_SPEED, _canWatchAdForEmployeeSpeed),
        (AD_TOKEN_EMPLOYEE_CAPACITY, _canWatchAdForEmployeeCapacity),
    ];

    /// <summary>
    /// The level goes in as a property and the prices as plain numbers: TryUpgrade charges the
    /// price of the moment of the call, yet reads the level again after the purchase to report the
    /// new one.
    /// </summary>
    public Task<bool> TryUpgradeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.MovementSpeedLevel, _playerUpgradeConfig.Map(static config => config.MovementSpeed.Count),
        upgradeController.MovementSpeedCost.CurrentValue,
        upgradeController.MovementSpeedPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_mv", AD_TOKEN_PLAYER_SPEED,
        new UpgradeMovementSpeedCommand(), ShowPlayerUpgrade, analyticsController.SendUpgradeMovementSpeed, method, ct);

    /// <summary>
    /// The config entry count, the prices, the token id, the command and the report must all belong
    /// to the same upgrade. Nothing checks this, and a mix-up would charge for one upgrade and
    /// raise another.
    /// </summary>
    public Task<bool> TryUpgradeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.CarryingCapacityLevel, _playerUpgradeConfig.Map(static config => config.CarryingCapacity.Count),
        upgradeController.CarryingCapacityCost.CurrentValue,
        upgradeController.CarryingCapacityPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_cc", AD_TOKEN_PLAYER_CAPACITY,
        new UpgradeCarryingCapacityCommand(), ShowPlayerUpgrade, analyticsController.SendUpgradeCarryingCapacity, method, ct);

    public Task<bool> TryUpgradeEarnings(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.EarningMultiplierLevel, _playerUpgradeConfig.Map(static config => config.EarningMultiplier.Count),
        upgradeController.EarningMultiplierCost.CurrentValue,
        upgradeController.EarningMultiplierPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_em", AD_TOKEN_PLAYER_EARNING,
        new UpgradeEarningsMultiplierCommand(), ShowPlayerUpgrade, analyticsController.SendUpgradePlayerEarnings, method, ct);

    /// <summary>
    /// The staff upgrades take their entry count from the worker config and refresh through
    /// ShowStaffUpgrade, which leaves the player's levels alone.
    /// </summary>
    public Task<bool> TryUpgradeEmployeeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.EmployeeMovementSpeedLevel, _workerUpgradeConfig.Map(static config => config.MovementSpeed.Count),
        upgradeController.EmployeeMovementSpeedCost.CurrentValue,
        upgradeController.EmployeeMovementSpeedPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_emv", AD_TOKEN_EMPLOYEE_SPEED,
        new UpgradeEmployeeMovementSpeedCommand(), ShowStaffUpgrade, analyticsController.SendUpgradeEmployeeMovementSpeed, method, ct);

    public Task<bool> TryUpgradeEmployeeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.EmployeeCarryingCapacityLevel, _workerUpgradeConfig.Map(static config => config.CarryingCapacity.Count),
        upgradeController.EmployeeCarryingCapacityCost.CurrentValue,
        upgradeController.EmployeeCarryingCapacityPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_ecc", AD_TOKEN_EMPLOYEE_CAPACITY,
        new UpgradeEmployeeCarryingCapacityCommand(), ShowStaffUpgrade, analyticsController.SendUpgradeEmployeeCarryingCapacity, method, ct);

    public Task<bool> TryUpgradeEmployeeAmount(GrillRushUpgradeMethod method, CancellationToken ct) => TryUpgrade(
        upgradeController.EmployeeAmountLevel, _workerUpgradeConfig.Map(static config => config.EmployeeAmount.Count),
        upgradeController.EmployeeAmountCost.CurrentValue,
        upgradeController.EmployeeAmountPremiumCurrencyCost.CurrentValue, "grillrusher_upgrade_emamount", AD_TOKEN_EMPLOYEE_AMOUNT,
        new UpgradeEmployeeAmountCommand(), ShowStaffUpgrade, analyticsController.SendUpgradeEmployeeAmount, method, ct);

    /// <summary>
    /// Started without waiting and under the controller's own token, so the purchase is not tied to
    /// the life of the screen that was clicked.
    /// </summary>
    void GrillRushPlayerUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTriplePlayerUpgrade(cancellationToken).Forget();

    void GrillRushStaffUpgradeUIHandle.ICallbacks.OnTripleUpgradeOfferPurchaseClick() => BuyTripleEmployeeUpgrade(cancellationToken).Forget();

    private async Task BuyTriplePlayerUpgrade(CancellationToken ct)
    {
        // Takes the offer as it stands at the click. The body runs once, or not at all when the
        // offer has gone in the meantime.
        foreach (var offer in upgradeController.TriplePlayerUpgradeOffer.CurrentValue)
        {
            // The three commands travel with one payment, so the gems and all three levels are
            // handed over in a single call.
            ISaveStateCommand[] steps = [new UpgradeMovementSpeedCommand(), new UpgradeCarryingCapacityCommand(),
                new UpgradeEarningsMultiplierCommand()];
            // A refused or repeated payment ends here, before any refresh or report.
            if (!await TryPayGems(TriplePlayerSource, offer.RequiredPremiumCurrency, TriplePlayerSource, steps, ct)) return;
            // Must come before the reports: it reloads the levels, and the reports send what the
            // properties hold. With levels 1, 2 and 0 before the purchase they send 2, 3 and 1.
            ShowPlayerUpgrade();
            analyticsController.SendUpgradeMovementSpeed(upgradeController.MovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            analyticsController.SendUpgradeCarryingCapacity(
                upgradeController.CarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            analyticsController.SendUpgradePlayerEarnings(
                upgradeController.EarningMultiplierLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    /// <summary>
    /// Follows the same path as BuyTriplePlayerUpgrade with the staff's offer, commands and
    /// reports. Its own key lets it run while a player offer is still being paid.
    /// </summary>
    private async Task BuyTripleEmployeeUpgrade(CancellationToken ct)
    {
        foreach (var offer in upgradeController.TripleEmployeeUpgradeOffer.CurrentValue)
        {
            ISaveStateCommand[] steps =
            [
                new UpgradeEmployeeMovementSpeedCommand(), new UpgradeEmployeeCarryingCapacityCommand(), new UpgradeEmployeeAmountCommand(),
            ];
            if (!await TryPayGems(TripleEmployeeSource, offer.RequiredPremiumCurrency, TripleEmployeeSource, steps, ct)) return;
            // Reloads the staff levels, so that the three reports below carry the new ones.
            ShowStaffUpgrade();
            analyticsController.SendUpgradeEmployeeMovementSpeed(
                upgradeController.EmployeeMovementSpeedLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            analyticsController.SendUpgradeEmployeeCarryingCapacity(
                upgradeController.EmployeeCarryingCapacityLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
            analyticsController.SendUpgradeEmployeeAmount(upgradeController.EmployeeAmountLevel.CurrentValue, GrillRushUpgradeMethod.TripleUpgrade);
        }
    }

    /// <summary>
    /// Order matters here: check the level, take the payment, store the step, refresh, report.
    /// False means that nothing was bought, be it for a missing config, a refused payment, a failed
    /// video or a method that is not sold here, such as TripleUpgrade.
    /// </summary>
    private async Task<bool> TryUpgrade(
        ReadOnlyReactiveProperty<int> level, Option<int> levelCount, int cost, int premiumCurrencyCost, string placement, string adTokenId,
        ISaveStateCommand step, Action show, Action<int, GrillRushUpgradeMethod> report, GrillRushUpgradeMethod method, CancellationToken ct)
    {
        // Checked before any payment is taken. An empty count, which means no config, also
        // refuses.
        if (!levelCount.Exists(count => level.CurrentValue < count)) return false;
        bool isPaid = method switch
        {
            GrillRushUpgradeMethod.Cash => TryPayCash(cost),
            GrillRushUpgradeMethod.Ad => await Once(adTokenId, () => TryWatchAd(placement, adTokenId, ct)),
            GrillRushUpgradeMethod.PremiumCurrency => await TryPayGems(adTokenId, premiumCurrencyCost, placement, [step], ct),
            _ => false,
        };
        if (!isPaid) return false;
        // gems are stored together with what they buy
        if (method != GrillRushUpgradeMethod.PremiumCurrency) saveStateController.ModifyState(step, SerializationTime.NextFrame);
        // Reads the levels back from the save state, so it has to follow the step, and the report
        // has to follow it in turn. An upgrade bought at level 2 is then reported as level 3.
        show();
        report(level.CurrentValue, method);
        return true;
    }

    /// <summary>
    /// Checks and spends without an await in between, so it needs no guard from Once. A balance
    /// equal to the cost is enough: 100 pays for 100 and leaves nothing.
    /// </summary>
    private bool TryPayCash(int cost)
    {
        if (economyController.GameCurrency.CurrentValue < cost) return false;
        economyController.ExpendCurrency(cost);
        return true;
    }

    /// <summary>
    /// The steps go along with the payment, so callers must not store them again. False comes back
    /// both for a refused payment and for one that is already running under this key.
    /// </summary>
    private Task<bool> TryPayGems(string purchase, int gems, string source, ISaveStateCommand[] steps, CancellationToken ct) =>
        Once(purchase, () => shopConnectedPremiumCurrencyController.TrySpend(gems, source, steps, ct));

    /// <summary>
    /// True only when the video was shown and reported success. If none is preloaded, the showing
    /// is not even tried.
    /// </summary>
    private async Task<bool> TryWatchAd(string placement, string adTokenId, CancellationToken ct)
    {
        if (!adsController.HasPreloadedRewardedVideo || !await adsController.ShowPreloadedRewardedVideo(placement, ct))
        {
            // Awaited, so the key held by Once stays taken until the notice has gone, and further
            // tries for this upgrade are refused until then.
            await noAdsController.ShowNoAdsToast(ct);
            return false;
        }

        // The token goes only after a successful video, so a failed one costs the player nothing.
        // The flags are refreshed next, because they depend on the tokens left.
        adsTokenController.TryUseToken(adTokenId);
        UpdateCanWatchAdFlags();
        return true;
    }

    /// <summary>False while the same is still being paid.</summary>
    private async Task<bool> Once(string purchase, Func<Task<bool>> pay)
    {
        // Add returns false when the key is already there, and the payment is then never started.
        // Since video and gems share a key per upgrade, one cannot begin while the other is
        // pending.
        if (!_pendingPurchases.Add(purchase)) return false;
        // The await matters: returning the bare task would free the key at once instead of when
        // the payment ends. The key is also freed when the payment throws or is cancelled, so the
        // upgrade can be tried again.
        try { return await pay(); }
        finally { _pendingPurchases.Remove(purchase); }
    }

    /// <summary>
    /// Runs after every kind of player upgrade, not just speed. The levels are reloaded first, so
    /// that whatever reacts to the speed notice or the effect finds them up to date.
    /// </summary>
    private void ShowPlayerUpgrade()
    {
        upgradeController.UpdatePlayerLevelsFromSaveState();
        playerController.MovementSpeedUpdated();
        playerController.PlayUpgradeEffect();
    }

    /// <summary>
    /// Needs no separate speed notice, since employee speed is an observable that follows the
    /// reloaded level.
    /// </summary>
    private void ShowStaffUpgrade()
    {
        upgradeController.UpdateWorkerLevelsFromSaveState();
        workerController.PlayUpgradeEffect();
    }

    /// <summary>
    /// Raises the saved level by one from whatever it is when the command runs. This and the
    /// commands below have no upper limit; the level check happens before payment.
    /// </summary>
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

    /// <summary>
    /// The staff levels lie in the same saved record as the player's, under fields of their own.
    /// </summary>
    private sealed class UpgradeEmployeeMovementSpeedCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeMovementSpeedUpgradeLevel++;
    }

    private sealed class UpgradeEmployeeCarryingCapacityCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeCarryingCapacityUpgradeLevel++;
    }

    /// <summary>
    /// Raises the level and not the number of employees; how many that means comes from the worker
    /// config.
    /// </summary>
    private sealed class UpgradeEmployeeAmountCommand : CurrentUpgradesSaveStateCommand
    {
        protected override void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades) => upgrades.EmployeeAmountLevel++;
    }
}
