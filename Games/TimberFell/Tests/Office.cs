/*
 * Sets up the economy, the boosts and the currency offers on top of PlayerServices, without
 * playing the game's scene. The constructor stores the given record, binds the controllers
 * together with simple replacements for scene, clock, analytics and bank, and then runs the setup
 * that would follow a scene load. Tests change Now, Prices or the record and read the results
 * through the properties, which ask the container at each call. Dispose ends the services beneath.
 */
namespace Quandrel.Tests.Games.TimberFell;

using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.SceneEngines;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Shared;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;

/// <summary>The money and the boosts of the game without its wood: prices and the time are as the test says, gems never run out.</summary>
public sealed class Office : IDisposable
{
    private readonly PlayerServices services;

    /// <param name="record">The members of the game's record, as they are stored.</param>
    public Office(string record = "", params PremiumCurrencyConversionOfferConfig[] offers)
    {
        // The text is placed inside the braces of the stored record, so it holds members without
        // braces of its own; an empty one gives an empty record. Prices and Now are set before
        // this body runs, so Bind can already use them.
        services = new($$"""
            {
                "FirstTimeUserExperienceSaveState": { "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
                "GameSaveStates": { "timberfell": { {{record}} } }
            }
            """, bind: bindings => Bind(bindings, offers));
        Economy.SetupAfterSceneLoad();
        Boosts.SetupAfterSceneLoad();
    }

    /// <summary>
    /// The economy engine holds this same object, so a test can change the lists later. Costs
    /// already worked out follow after UpdateUpgradeCosts.
    /// </summary>
    public EconomyConfig Prices { get; } = new()
    {
        _strengthUpgradeCosts = [100, 200], _capacityUpgradeCosts = [50], _costMultiplierPerLateUpgrade = 1.5f,
    };

    public DateTime Now { get; set; } = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    public IEconomyController Economy => services.Get<IEconomyController>();

    public IPowerUpController Boosts => services.Get<IPowerUpController>();

    public IPremiumCurrencyConversionController Offers => services.Get<IPremiumCurrencyConversionController>();

    /// <summary>
    /// Null if there is no record for the game, so a test would fail at the first member that it
    /// reads.
    /// </summary>
    public ITimberFellSaveState Record => services.Get<ISaveStateController>().GetTimberFellSaveState().GetOrElse(null)!;

    public int CompletedLevels => services.Get<ISaveStateController>().GetCompletedTimberFellLevels();

    public void Run(TimberFellSaveStateCommand command) => services.Get<ISaveStateController>().ModifyState(command, SerializationTime.Never);

    public void Dispose() => services.Dispose();

    private void Bind(Bindings bindings, PremiumCurrencyConversionOfferConfig[] offers)
    {
        Assets.Register("TimberFell/PremiumCurrencyConversionOfferCollectionConfig",
            () => new PremiumCurrencyConversionOfferCollectionConfig { _offers = [.. offers] });
        var economy = new EconomyEngine { _economyConfig = Prices };
        var powerUps = new PowerUpEngine { _powerUpConfig = new(), _powerUpTemplates = [] };
        bindings.BindInstance<ISceneEnginesController>(new Engines(economy, powerUps));
        // A function and not a value: the controllers see the time that the test has set last.
        bindings.BindInstance(Blank.Of<ITimeController>(("UtcNow", () => Now)));
        bindings.BindInstance(Blank.Of<ITimberFellAnalyticsController>());
        bindings.BindInstance(Blank.Of<IMilestoneBarController>());
        bindings.Install<TweenedIconsInstaller>();
        bindings.Install<EconomyInstaller>();
        bindings.Install<PowerUpInstaller>();
        bindings.Install<PremiumCurrencyConversionInstaller>();
        // The save state controller comes from the container, so that what is bought ends up in
        // the record that the tests read.
        bindings.BindSingle(container => new GenerousBank(container.Resolve<ISaveStateController>()));
    }

    private sealed class Engines(params object[] engines) : ISceneEnginesController
    {
        public void SetupWithScene(Scene scene) { }

        /// <summary>
        /// Takes the first engine of the wanted type from those handed in, as there is no scene to
        /// search.
        /// </summary>
        public Option<TEngine> GetEngineAtSceneRoot<TEngine>() where TEngine : class => engines.OfType<TEngine>().FirstOrDefault().ToOption();
    }

    /// <summary>Has gems for everything.</summary>
    private sealed class GenerousBank(ISaveStateController saveStateController) : IShopConnectedPremiumCurrencyController
    {
        public R3.ReadOnlyReactiveProperty<int> CurrentAmount { get; } = new R3.ReactiveProperty<int>(0);

        /// <summary>
        /// Neither looks at the amount nor lowers CurrentAmount, which stays 0. The commands have
        /// run before the finished task is returned, so the caller finds their effect in the record
        /// at once.
        /// </summary>
        public Task<bool> TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands, CancellationToken ct)
        {
            foreach (var command in successCommands) saveStateController.ModifyState(command, SerializationTime.Never);
            return Task.FromResult(true);
        }
    }
}
