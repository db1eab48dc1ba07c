/*
 * Joins the saved levels with the upgrade configs. Setup loads both configs and runs the two
 * update methods, which copy the levels from the save into one Kind per upgrade, look up the
 * prices and decide on the triple offers. The player values and the employee capacity are worked
 * out afresh from the save on each read, while employee speed and amount follow the published
 * levels. After a purchase the matching update method must run, or the screens keep the old level
 * and price.
 */
namespace Quandrel.GrillRush.Upgrade;

using Quandrel.AddressableResources;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.Workers;
using Quandrel.Utils;
using R3;

/// <summary>Reads how far the upgrades have come from the save, and what that is worth from the configs. Changes neither.</summary>
public sealed class UpgradeController(
    ISaveStateController saveStateController,
    IAddressableResourcesProvider<IPlayerUpgradeConfig> playerUpgradeConfigProvider,
    IAddressableResourcesProvider<IWorkerUpgradeConfig> workerUpgradeConfigProvider) : IUpgradeController
{
    /// <summary>
    /// Worth of an upgrade while its config, or for values read from the save also the save record,
    /// is absent.
    /// </summary>
    private const float DefaultMovementSpeed = 3, DefaultEarningMultiplier = 1, DefaultEmployeeMovementSpeed = .5f;
    private const int DefaultCarryingCapacity = 2, DefaultEmployeeCarryingCapacity = 2;

    private readonly Kind _movementSpeed = new(), _carryingCapacity = new(), _earningMultiplier = new(),
        _employeeMovementSpeed = new(), _employeeCarryingCapacity = new(), _employeeAmount = new();
    private readonly ReactiveProperty<Option<ITripleUpgradeOffer>> _triplePlayerUpgradeOffer = new(), _tripleEmployeeUpgradeOffer = new();
    /// <summary>
    /// Both configs are empty until Setup has loaded them; the code below treats that as a normal
    /// state and falls back to defaults.
    /// </summary>
    private Option<IPlayerUpgradeConfig> _playerUpgradeConfig;
    private Option<IWorkerUpgradeConfig> _workerUpgradeConfig;

    public ReadOnlyReactiveProperty<int> MovementSpeedLevel => _movementSpeed.Level;
    public ReadOnlyReactiveProperty<int> MovementSpeedCost => _movementSpeed.Cost;
    public ReadOnlyReactiveProperty<int> MovementSpeedPremiumCurrencyCost => _movementSpeed.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<int> CarryingCapacityLevel => _carryingCapacity.Level;
    public ReadOnlyReactiveProperty<int> CarryingCapacityCost => _carryingCapacity.Cost;
    public ReadOnlyReactiveProperty<int> CarryingCapacityPremiumCurrencyCost => _carryingCapacity.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<int> EarningMultiplierLevel => _earningMultiplier.Level;
    public ReadOnlyReactiveProperty<int> EarningMultiplierCost => _earningMultiplier.Cost;
    public ReadOnlyReactiveProperty<int> EarningMultiplierPremiumCurrencyCost => _earningMultiplier.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TriplePlayerUpgradeOffer => _triplePlayerUpgradeOffer;
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedLevel => _employeeMovementSpeed.Level;
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedCost => _employeeMovementSpeed.Cost;
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedPremiumCurrencyCost => _employeeMovementSpeed.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityLevel => _employeeCarryingCapacity.Level;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityCost => _employeeCarryingCapacity.Cost;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityPremiumCurrencyCost => _employeeCarryingCapacity.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<int> EmployeeAmountLevel => _employeeAmount.Level;
    public ReadOnlyReactiveProperty<int> EmployeeAmountCost => _employeeAmount.Cost;
    public ReadOnlyReactiveProperty<int> EmployeeAmountPremiumCurrencyCost => _employeeAmount.PremiumCurrencyCost;
    public ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TripleEmployeeUpgradeOffer => _tripleEmployeeUpgradeOffer;

    /// <summary>
    /// Reads the level from the save and not from the published property, so it is current even
    /// before the next update call.
    /// </summary>
    public float MovementSpeed =>
        GetPlayerValue(
            static record => record.MovementSpeedUpgradeLevel, static (config, level) => config.MovementSpeedForLevel(level).Value,
            DefaultMovementSpeed);

    /// <summary>
    /// The config holds fractions but only whole items can be carried: 3.8 gives 3.
    /// </summary>
    public int CarryingCapacity => Floor(GetPlayerValue(
        static record => record.CarryingCapacityUpgradeLevel, static (config, level) => config.CarryingCapacityForLevel(level).Value,
        DefaultCarryingCapacity));

    public float EarningMultiplier => GetPlayerValue(
        static record => record.EarningsMultiplierLevel, static (config, level) => config.EarningMultiForLevel(level).Value,
        DefaultEarningMultiplier);

    /// <summary>
    /// The config is looked up when a level arrives. Its loading alone sends nothing, so subscribe
    /// after Setup to start from the configured value.
    /// </summary>
    public Observable<float> EmployeeMovementSpeed => _employeeMovementSpeed.Level.Select(level =>
        _workerUpgradeConfig.Match(config => config.MovementSpeedForLevel(level).Value, static () => DefaultEmployeeMovementSpeed));

    /// <summary>
    /// Needs both the save record and the config; when one is missing the default of 2 applies.
    /// </summary>
    public int EmployeeCarryingCapacity => Floor((saveStateController.GetUpgrades(), _workerUpgradeConfig).Join().Match(
        static both => both.Item2.CarryingCapacityForLevel(both.Item1.EmployeeCarryingCapacityUpgradeLevel).Value,
        static () => DefaultEmployeeCarryingCapacity));

    /// <summary>
    /// Without a config there are no extra employees, whatever the saved level is.
    /// </summary>
    public Observable<int> EmployeeAmount => _employeeAmount.Level.Select(level =>
        _workerUpgradeConfig.Match(config => Floor(config.EmployeeAmountForLevel(level).Value), static () => 0));

    public async Task Setup(CancellationToken ct)
    {
        // The configs come first because the update methods set prices and offers only when a
        // config is present.
        _playerUpgradeConfig = await playerUpgradeConfigProvider.Get(ct);
        _workerUpgradeConfig = await workerUpgradeConfigProvider.Get(ct);
        UpdatePlayerLevelsFromSaveState();
        UpdateWorkerLevelsFromSaveState();
    }

    /// <summary>
    /// Publishes the three player levels, then their prices, then the offer. Observers are told at
    /// each assignment, so for a moment they can see a new level beside an old price; the last
    /// assignment brings them into line.
    /// </summary>
    public void UpdatePlayerLevelsFromSaveState()
    {
        var saved = saveStateController.GetUpgrades();
        // A save without an upgrade record counts as level 0.
        _movementSpeed.Level.Value = saved.Match(static record => record.MovementSpeedUpgradeLevel, static () => 0);
        _carryingCapacity.Level.Value = saved.Match(static record => record.CarryingCapacityUpgradeLevel, static () => 0);
        _earningMultiplier.Level.Value = saved.Match(static record => record.EarningsMultiplierLevel, static () => 0);
        // Runs once with a config and not at all without one; in the latter case prices and offer
        // keep their previous values.
        foreach (var config in _playerUpgradeConfig)
        {
            // The entry of the current level holds both its worth and the price of the step that
            // leads out of it. At level 2 the cost shown is therefore the one in the entry for
            // level 2.
            var (capacity, speed, earning) = (config.CarryingCapacityForLevel(_carryingCapacity.Level.Value),
                config.MovementSpeedForLevel(_movementSpeed.Level.Value),
                config.EarningMultiForLevel(_earningMultiplier.Level.Value));
            _carryingCapacity.SetPrices(capacity.Cost, capacity.PremiumCurrencyCost);
            _movementSpeed.SetPrices(speed.Cost, speed.PremiumCurrencyCost);
            _earningMultiplier.SetPrices(earning.Cost, earning.PremiumCurrencyCost);
            // Each of the three must still have a next entry. With six entries levels 0 to 4
            // qualify and level 5 does not, and a single finished upgrade withdraws the whole
            // offer.
            bool isOffered = _movementSpeed.CanBeOffered(config.MovementSpeed.Count) && _carryingCapacity.CanBeOffered(config.CarryingCapacity.Count)
                && _earningMultiplier.CanBeOffered(config.EarningMultiplier.Count);
            // The price is one fixed sum from the config, whatever the three levels are.
            _triplePlayerUpgradeOffer.Value = isOffered ? new(new TripleUpgradeOffer(config.TripleUpgradePremiumCurrencyCost)) : default;
        }
    }

    /// <summary>
    /// Does for the staff what UpdatePlayerLevelsFromSaveState does for the player, with the worker
    /// config. The new levels also drive EmployeeMovementSpeed and EmployeeAmount, whose observers
    /// are told as soon as a level changes, before the prices are set.
    /// </summary>
    public void UpdateWorkerLevelsFromSaveState()
    {
        var saved = saveStateController.GetUpgrades();
        _employeeMovementSpeed.Level.Value = saved.Match(static record => record.EmployeeMovementSpeedUpgradeLevel, static () => 0);
        _employeeCarryingCapacity.Level.Value = saved.Match(static record => record.EmployeeCarryingCapacityUpgradeLevel, static () => 0);
        _employeeAmount.Level.Value = saved.Match(static record => record.EmployeeAmountLevel, static () => 0);
        foreach (var config in _workerUpgradeConfig)
        {
            var (capacity, speed, amount) = (config.CarryingCapacityForLevel(_employeeCarryingCapacity.Level.Value),
                config.MovementSpeedForLevel(_employeeMovementSpeed.Level.Value), config.EmployeeAmountForLevel(_employeeAmount.Level.Value));
            _employeeCarryingCapacity.SetPrices(capacity.Cost, capacity.PremiumCurrencyCost);
            _employeeMovementSpeed.SetPrices(speed.Cost, speed.PremiumCurrencyCost);
            _employeeAmount.SetPrices(amount.Cost, amount.PremiumCurrencyCost);
            // As for the player, one upgrade at its last entry is enough to withdraw the offer.
            bool isOffered = _employeeMovementSpeed.CanBeOffered(config.MovementSpeed.Count)
                && _employeeCarryingCapacity.CanBeOffered(config.CarryingCapacity.Count) && _employeeAmount.CanBeOffered(config.EmployeeAmount.Count);
            _tripleEmployeeUpgradeOffer.Value = isOffered ? new(new TripleUpgradeOffer(config.TripleUpgradePremiumCurrencyCost)) : default;
        }
    }

    /// <summary>
    /// Rounds down, so an upgrade worth 2.9 counts as 2 until its config value reaches 3.
    /// </summary>
    private static int Floor(float value) => (int)MathF.Floor(value);

    /// <summary>
    /// Gives the fallback unless both the save record and the config are present, so the two
    /// lookups never meet a missing one.
    /// </summary>
    private float GetPlayerValue(Func<IGrillRushUpgrades, int> getLevel, Func<IPlayerUpgradeConfig, int, float> getValue, float otherwise) =>
        (saveStateController.GetUpgrades(), _playerUpgradeConfig).Join().Match(both => getValue(both.Item2, getLevel(both.Item1)), () => otherwise);

    /// <summary>One upgrade as the screens see it.</summary>
    private sealed class Kind
    {
        /// <summary>
        /// Writable only within the controller, which hands these properties out as read-only ones.
        /// </summary>
        public ReactiveProperty<int> Level { get; } = new(0);
        public ReactiveProperty<int> Cost { get; } = new(0);
        public ReactiveProperty<int> PremiumCurrencyCost { get; } = new(0);

        /// <summary>
        /// Assigned from left to right, so observers of the cost run while the gem price is still
        /// the old one.
        /// </summary>
        public void SetPrices(int cost, int premiumCurrencyCost) => (Cost.Value, PremiumCurrencyCost.Value) = (cost, premiumCurrencyCost);

        /// <summary>Whether its next step may stand in an offer.</summary>
        public bool CanBeOffered(int entries) => Level.Value < entries - 1;
    }

    /// <inheritdoc cref="ITripleUpgradeOffer"/>
    private sealed class TripleUpgradeOffer(int requiredPremiumCurrency) : ITripleUpgradeOffer
    {
        /// <summary>
        /// Fixed at creation; each update with an offer creates a new object.
        /// </summary>
        public int RequiredPremiumCurrency { get; } = requiredPremiumCurrency;
    }
}
