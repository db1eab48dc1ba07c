/*
 * Builds a whole shop for a test from the application's own installers, while the save file, the
 * store, the analytics and, unless asked otherwise, the screens are objects the test can read. The
 * constructor binds all this into one PlayerServices and sets up purchasing before it returns. A
 * test then acts through Shop, Get or Tap, speaks for the store through Store, and reads the
 * outcome from File, Save, Screens and Events.
 */
namespace Quandrel.Tests.Application.Kit;

using Quandrel.Application.Analytics;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.Hats;
using Quandrel.Application.IAP;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.Platform;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.PremiumIAPBundle;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Stats;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.IAP;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;

/// <summary>The shop and what it sells, bound as in the application, with a store and a player who follow the test's script.</summary>
public sealed class Economy : IDisposable
{
    /// <summary>
    /// Owned here: World, Save, Get and Tap forward to it, and Dispose disposes it.
    /// </summary>
    private readonly PlayerServices services;

    public Economy(string? save = null, params StoreProduct[] products) : this(save, hasRealScreens: false, products) { }

    /// <param name="hasRealScreens">Shows the screens themselves, for <see cref="Tap"/>, instead of writing them down.</param>
    public Economy(string? save, bool hasRealScreens, params StoreProduct[] products)
    {
        // File and Store are set before PlayerServices is built, because the bind callback reads
        // them.
        File = new MemoryFile(save);
        Store = new ScriptedStore(products);
        services = new PlayerServices(bind: bindings =>
        {
            bindings.Install<BoostTokensInstaller>();
            bindings.Install<ChestInstaller>();
            bindings.Install<ChestRewardsInstaller>();
            bindings.Install<ChestUnlockSlotsInstaller>();
            bindings.Install<ExperienceInstaller>();
            bindings.Install<ExperienceAnalyticsInstaller>();
            bindings.Install<HatsInstaller>();
            bindings.Install<IAPInstaller>();
            bindings.Install<ItemInventoryInstaller>();
            bindings.Install<ItemsInstaller>();
            bindings.Install<PetsInstaller>();
            bindings.Install<PremiumCurrencyInstaller>();
            bindings.Install<PremiumIAPBundleInstaller>();
            bindings.Install<RewardsInstaller>();
            bindings.Install<ShopInstaller>();
            bindings.Install<SoftCurrencyInstaller>();
            bindings.Install<StatsInstaller>();
            bindings.BindInstance<ISaveStateFileAccess>(File);
            // With real screens this binding is left out, so nothing the services show reaches
            // Screens, and a test has to look into the world and use Tap.
            if (!hasRealScreens) bindings.BindInstance<IUIController>(Screens);
            bindings.BindInstance<IAnalyticsController>(Events);
            bindings.BindInstance<IStoreService>(Store);
        });
        // Blocks until purchasing is set up, so a test never meets a half-prepared shop. A failure
        // in there leaves the constructor as an AggregateException.
        Get<IIAPController>().Initialize(default).Wait();
    }

    public MemoryFile File { get; }

    public ScriptedStore Store { get; }

    public ShownScreens Screens { get; } = new();

    public EventBook Events { get; } = new();

    public World World => services.World;

    public IShopController Shop => Get<IShopController>();

    public IApplicationSaveState Save => services.Save;

    public T Get<T>() where T : notnull => services.Get<T>();

    public void Tap(string path) => services.Tap(path);

    public void Dispose() => services.Dispose();
}
