/*
 * Opens the player and staff upgrade screens when their zones report someone inside, and hands out
 * ad tokens as game currency rises. Setup loads the configs and then subscribes to the zones and
 * the currency, and from there those streams drive the work. A zone change writes a hide flag and,
 * on entry, starts a task that shows a screen and follows it until it is hidden. The screens are
 * given live properties of the other controllers, the hide and ad flags kept here, and this object
 * as the receiver of their callbacks.
 */
namespace Quandrel.GrillRush.Upgrade;

using Quandrel.AddressableResources;
using Quandrel.Application.Ads;
using Quandrel.Application.AdsToken;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IUpgradeShopController"/>
public sealed partial class UpgradeShopController(
    ISceneEnginesController sceneEnginesController,
    IEconomyAndGameplayMegaController economyController,
    IUIController uiController,
    CancellationToken cancellationToken,
    ISaveStateController saveStateController,
    IAdsController adsController,
    IPlayerController playerController,
    INoAdsController noAdsController,
    IUpgradeController upgradeController,
    IWorkerController workerController,
    IPremiumCurrencyController premiumCurrencyController,
    IShopConnectedPremiumCurrencyController shopConnectedPremiumCurrencyController,
    IAdsTokenController adsTokenController,
    IAddressableResourcesProvider<IPlayerUpgradeConfig> playerUpgradeConfigProvider,
    IAddressableResourcesProvider<IWorkerUpgradeConfig> workerUpgradeConfigProvider,
    IGrillRushAnalyticsController analyticsController)
    : IUpgradeShopController, GrillRushPlayerUpgradeUIHandle.ICallbacks, GrillRushStaffUpgradeUIHandle.ICallbacks
{
    /// <summary>
    /// Handed to the screens at construction; a screen is asked to close by setting its flag, not
    /// by a direct call.
    /// </summary>
    private readonly ReactiveProperty<bool> _shouldHidePlayerUpgradeUI = new(false), _shouldHideStaffUpgradeUI = new(false);
    /// <summary>
    /// The same instances go to the screens and are rewritten after each token refill, so an open
    /// screen can follow changes without being rebuilt.
    /// </summary>
    private readonly ReactiveProperty<bool>
        _canWatchAdForPlayerSpeed = new(false), _canWatchAdForPlayerCapacity = new(false), _canWatchAdForPlayerEarning = new(false),
        _canWatchAdForEmployeeAmount = new(false), _canWatchAdForEmployeeSpeed = new(false), _canWatchAdForEmployeeCapacity = new(false);
    private Option<IPlayerUpgradeConfig> _playerUpgradeConfig;
    private Option<IWorkerUpgradeConfig> _workerUpgradeConfig;
    /// <summary>
    /// Balance at the previous notification, kept only to tell a gain from a spend.
    /// </summary>
    private int _lastGameCurrency;

    public bool IsPlayerUpgradeUIOpen { get; private set; }

    public bool IsStaffUpgradeUIOpen { get; private set; }

    public async Task Setup(CancellationToken ct)
    {
        await upgradeController.Setup(ct);
        var engine = sceneEnginesController.GetEngineAtSceneRoot<IUpgradeEngine>();
        // Both configs are awaited before the zones are subscribed. ShowPlayerUpgradeUI returns
        // silently while its config is absent, so an entry reported earlier would open nothing.
        _playerUpgradeConfig = await playerUpgradeConfigProvider.Get(ct);
        _workerUpgradeConfig = await workerUpgradeConfigProvider.Get(ct);
        foreach (var offices in engine)
        {
            offices.IsInPlayerUpgradeZone.Subscribe(OnInPlayerUpgradeZoneChanged);
            offices.IsInStaffUpgradeZone.Subscribe(OnInStaffUpgradeZoneChanged);
        }

        // The baseline is zero when the subscription starts, so a first notification with a
        // positive balance counts as a gain and adds tokens.
        _lastGameCurrency = 0;
        economyController.GameCurrency.Subscribe(OnGameCurrencyChanged).RegisterTo(cancellationToken);
    }

    private void OnInPlayerUpgradeZoneChanged(bool isInside)
    {
        // The flag is written before the screen is built. In the other order, a screen opened on
        // re-entry would start with the hide request left from the last exit.
        _shouldHidePlayerUpgradeUI.Value = !isInside;
        if (isInside) ShowPlayerUpgradeUI(cancellationToken).Forget();
    }

    private void OnInStaffUpgradeZoneChanged(bool isInside)
    {
        _shouldHideStaffUpgradeUI.Value = !isInside;
        if (isInside) ShowStaffUpgradeUI(cancellationToken).Forget();
    }

    private async Task ShowPlayerUpgradeUI(CancellationToken ct)
    {
        if (!_playerUpgradeConfig.HasValue) return;
        var screen = new GrillRushPlayerUpgradeUIHandle(
            upgradeController.MovementSpeedLevel, upgradeController.MovementSpeedCost, upgradeController.MovementSpeedPremiumCurrencyCost,
            _canWatchAdForPlayerSpeed,
            upgradeController.CarryingCapacityLevel, upgradeController.CarryingCapacityCost, upgradeController.CarryingCapacityPremiumCurrencyCost,
            _canWatchAdForPlayerCapacity,
            upgradeController.EarningMultiplierLevel, upgradeController.EarningMultiplierCost,
            upgradeController.EarningMultiplierPremiumCurrencyCost, _canWatchAdForPlayerEarning,
            economyController.GameCurrency, premiumCurrencyController.CurrentAmount, _shouldHidePlayerUpgradeUI,
            upgradeController.TriplePlayerUpgradeOffer, this);
        // Showing is started without awaiting it, because this method follows the screen through
        // its shown and hidden signals instead.
        uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilShown(ct);
        // Becomes true only once the screen is really shown; the finally clears it even if the
        // wait is cancelled or fails.
        IsPlayerUpgradeUIOpen = true;
        try { await screen.WaitUntilHidden(ct); }
        finally { IsPlayerUpgradeUIOpen = false; }
    }

    private async Task ShowStaffUpgradeUI(CancellationToken ct)
    {
        var screen = new GrillRushStaffUpgradeUIHandle(
            economyController.GameCurrency, premiumCurrencyController.CurrentAmount,
            upgradeController.EmployeeMovementSpeedLevel, upgradeController.EmployeeMovementSpeedCost,
            upgradeController.EmployeeMovementSpeedPremiumCurrencyCost, _canWatchAdForEmployeeSpeed,
            upgradeController.EmployeeCarryingCapacityLevel, upgradeController.EmployeeCarryingCapacityCost,
            upgradeController.EmployeeCarryingCapacityPremiumCurrencyCost, _canWatchAdForEmployeeCapacity,
            upgradeController.EmployeeAmountLevel, upgradeController.EmployeeAmountCost, upgradeController.EmployeeAmountPremiumCurrencyCost,
            _canWatchAdForEmployeeAmount,
            _shouldHideStaffUpgradeUI, upgradeController.TripleEmployeeUpgradeOffer, this);
        uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilShown(ct);
        // Follows the same rule as the player's flag: set after showing, cleared however the wait
        // ends.
        IsStaffUpgradeUIOpen = true;
        try { await screen.WaitUntilHidden(ct); }
        finally { IsStaffUpgradeUIOpen = false; }
    }

    /// <summary>Every sale lets the player watch one more video for each upgrade.</summary>
    private void OnGameCurrencyChanged(int amount)
    {
        // Any rise counts, whatever its size or source. Going from 100 to 130 offers one token per
        // upgrade; falling to 90 offers none but lowers the baseline, so 95 counts as a gain
        // again.
        if (amount > _lastGameCurrency) ReplenishAdTokens();
        _lastGameCurrency = amount;
    }

    private void ReplenishAdTokens()
    {
        // The result of TryAddToken is ignored, since the flags are then read afresh from the
        // actual counts.
        foreach (var (id, _) in AdTokens) adsTokenController.TryAddToken(id, 1);
        UpdateCanWatchAdFlags();
    }

    private void UpdateCanWatchAdFlags()
    {
        // A flag says only whether at least one token is left, so counts of 1 and 5 look alike to
        // the screens.
        foreach (var (id, flag) in AdTokens) flag.Value = adsTokenController.GetTokenCountFor(id) > 0;
    }
}
