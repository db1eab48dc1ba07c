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
    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly IEconomyAndGameplayMegaController _economyController = economyController;
    private readonly IUIController _uiController = uiController;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IAdsController _adsController = adsController;
    private readonly IPlayerController _playerController = playerController;
    private readonly INoAdsController _noAdsController = noAdsController;
    private readonly IUpgradeController _upgradeController = upgradeController;
    private readonly IWorkerController _workerController = workerController;
    private readonly IPremiumCurrencyController _premiumCurrencyController = premiumCurrencyController;
    private readonly IShopConnectedPremiumCurrencyController _shopConnectedPremiumCurrencyController = shopConnectedPremiumCurrencyController;
    private readonly IAdsTokenController _adsTokenController = adsTokenController;
    private readonly IAddressableResourcesProvider<IPlayerUpgradeConfig> _playerUpgradeConfigProvider = playerUpgradeConfigProvider;
    private readonly IAddressableResourcesProvider<IWorkerUpgradeConfig> _workerUpgradeConfigProvider = workerUpgradeConfigProvider;
    private readonly IGrillRushAnalyticsController _analyticsController = analyticsController;

    private readonly ReactiveProperty<bool> _shouldHidePlayerUpgradeUI = new(false), _shouldHideStaffUpgradeUI = new(false);
    private readonly ReactiveProperty<bool>
        _canWatchAdForPlayerSpeed = new(false), _canWatchAdForPlayerCapacity = new(false), _canWatchAdForPlayerEarning = new(false),
        _canWatchAdForEmployeeAmount = new(false), _canWatchAdForEmployeeSpeed = new(false), _canWatchAdForEmployeeCapacity = new(false);
    private Option<IPlayerUpgradeConfig> _playerUpgradeConfig;
    private Option<IWorkerUpgradeConfig> _workerUpgradeConfig;
    private int _lastGameCurrency;

    public bool IsPlayerUpgradeUIOpen { get; private set; }

    public bool IsStaffUpgradeUIOpen { get; private set; }

    public async Task Setup(CancellationToken ct)
    {
        await _upgradeController.Setup(ct);
        var engine = _sceneEnginesController.GetEngineAtSceneRoot<IUpgradeEngine>();
        _playerUpgradeConfig = await _playerUpgradeConfigProvider.Get(ct);
        _workerUpgradeConfig = await _workerUpgradeConfigProvider.Get(ct);
        foreach (var offices in engine)
        {
            offices.IsInPlayerUpgradeZone.Subscribe(OnInPlayerUpgradeZoneChanged);
            offices.IsInStaffUpgradeZone.Subscribe(OnInStaffUpgradeZoneChanged);
        }

        _lastGameCurrency = 0;
        _economyController.GameCurrency.Subscribe(OnGameCurrencyChanged).RegisterTo(_cancellationToken);
    }

    private void OnInPlayerUpgradeZoneChanged(bool isInside)
    {
        _shouldHidePlayerUpgradeUI.Value = !isInside;
        if (isInside) ShowPlayerUpgradeUI(_cancellationToken).Forget();
    }

    private void OnInStaffUpgradeZoneChanged(bool isInside)
    {
        _shouldHideStaffUpgradeUI.Value = !isInside;
        if (isInside) ShowStaffUpgradeUI(_cancellationToken).Forget();
    }

    private async Task ShowPlayerUpgradeUI(CancellationToken ct)
    {
        if (!_playerUpgradeConfig.HasValue) return;
        var screen = new GrillRushPlayerUpgradeUIHandle(
            _upgradeController.MovementSpeedLevel, _upgradeController.MovementSpeedCost, _upgradeController.MovementSpeedPremiumCurrencyCost,
            _canWatchAdForPlayerSpeed,
            _upgradeController.CarryingCapacityLevel, _upgradeController.CarryingCapacityCost, _upgradeController.CarryingCapacityPremiumCurrencyCost,
            _canWatchAdForPlayerCapacity,
            _upgradeController.EarningMultiplierLevel, _upgradeController.EarningMultiplierCost,
            _upgradeController.EarningMultiplierPremiumCurrencyCost, _canWatchAdForPlayerEarning,
            _economyController.GameCurrency, _premiumCurrencyController.CurrentAmount, _shouldHidePlayerUpgradeUI, _upgradeController.TriplePlayerUpgradeOffer, this);
        _uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilShown(ct);
        IsPlayerUpgradeUIOpen = true;
        try { await screen.WaitUntilHidden(ct); }
        finally { IsPlayerUpgradeUIOpen = false; }
    }

    private async Task ShowStaffUpgradeUI(CancellationToken ct)
    {
        var screen = new GrillRushStaffUpgradeUIHandle(
            _economyController.GameCurrency, _premiumCurrencyController.CurrentAmount,
            _upgradeController.EmployeeMovementSpeedLevel, _upgradeController.EmployeeMovementSpeedCost,
            _upgradeController.EmployeeMovementSpeedPremiumCurrencyCost, _canWatchAdForEmployeeSpeed,
            _upgradeController.EmployeeCarryingCapacityLevel, _upgradeController.EmployeeCarryingCapacityCost,
            _upgradeController.EmployeeCarryingCapacityPremiumCurrencyCost, _canWatchAdForEmployeeCapacity,
            _upgradeController.EmployeeAmountLevel, _upgradeController.EmployeeAmountCost, _upgradeController.EmployeeAmountPremiumCurrencyCost,
            _canWatchAdForEmployeeAmount,
            _shouldHideStaffUpgradeUI, _upgradeController.TripleEmployeeUpgradeOffer, this);
        _uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilShown(ct);
        IsStaffUpgradeUIOpen = true;
        try { await screen.WaitUntilHidden(ct); }
        finally { IsStaffUpgradeUIOpen = false; }
    }

    /// <summary>Every sale lets the player watch one more video for each upgrade.</summary>
    private void OnGameCurrencyChanged(int amount)
    {
        if (amount > _lastGameCurrency) ReplenishAdTokens();
        _lastGameCurrency = amount;
    }

    private void ReplenishAdTokens()
    {
        foreach (var (id, _) in AdTokens) _adsTokenController.TryAddToken(id, 1);
        UpdateCanWatchAdFlags();
    }

    private void UpdateCanWatchAdFlags()
    {
        foreach (var (id, flag) in AdTokens) flag.Value = _adsTokenController.GetTokenCountFor(id) > 0;
    }
}
