namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application.Analytics;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.Cheats;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Hats;
using Quandrel.Application.IAP;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Pets;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.PremiumIAPBundle;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Stats;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Kit;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;

/// <summary>The chests with all that they touch, on the real content. Screens are only written down, unless the test wants to play them.</summary>
public sealed class ChestServices : IDisposable, IGameInfoProvider, ILoadingScreenController
{
    private readonly PlayerServices services;

    public ChestServices(string save = "{}", bool hasScreens = false, DateTime? now = null)
    {
        File = new(save);
        services = new(bind: bindings =>
        {
            bindings.BindInstance<ISaveStateFileAccess>(File);
            bindings.BindInstance<IGameInfoProvider>(this);
            bindings.BindInstance<ILoadingScreenController>(this);
            bindings.BindInstance<IAnalyticsController>(Events);
            if (!hasScreens) bindings.BindInstance<IUIController>(Screens);
            bindings.Install<BoostTokensInstaller>();
            bindings.Install<CheatsInstaller>();
            bindings.Install<ChestInstaller>();
            bindings.Install<ChestRewardsInstaller>();
            bindings.Install<ChestUnlockSlotsInstaller>();
            bindings.Install<DailyLoginRewardsInstaller>();
            bindings.Install<PregameChestUnlockingInstaller>();
            bindings.Install<ExperienceInstaller>();
            bindings.Install<ExperienceAnalyticsInstaller>();
            bindings.Install<GameUnlockingInstaller>();
            bindings.Install<HatsInstaller>();
            bindings.Install<IAPInstaller>();
            bindings.Install<ItemInventoryInstaller>();
            bindings.Install<ItemsInstaller>();
            bindings.Install<LevelUpRewardsInstaller>();
            bindings.Install<PetsInstaller>();
            bindings.Install<PremiumCurrencyInstaller>();
            bindings.Install<PremiumIAPBundleInstaller>();
            bindings.Install<RewardsInstaller>();
            bindings.Install<ShopInstaller>();
            bindings.Install<SoftCurrencyInstaller>();
            bindings.Install<StatsInstaller>();
            bindings.BindRoundNumbers();
        });
        World.Clock.StartUtc = now ?? new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
        World.Clock.Zone = TimeZoneInfo.Utc;
        Get<IExperienceController>().SetupController(default).GetAwaiter().GetResult();
        Slots.SetupController(default).GetAwaiter().GetResult();
    }

    public MemoryFile File { get; }

    public EventBook Events { get; } = new();

    public ShownScreens Screens { get; } = new();

    /// <summary>What the loading screen was told.</summary>
    public List<string> Loading { get; } = [];

    public World World => services.World;

    public IApplicationSaveState Save => services.Save;

    public IChestUnlockSlotsController Slots => Get<IChestUnlockSlotsController>();

    public IChestRewardsController Chests => Get<IChestRewardsController>();

    public IChestUnlockSlotHandle this[int slot] => Slots.GetChestUnlockSlots().ElementAt(slot);

    IEnumerable<IGameInfo> IGameInfoProvider.AllGameInfos => SomeGame.All;

    public T Get<T>() where T : notnull => services.Get<T>();

    /// <param name="above">How far above the element's middle, in canvas units.</param>
    public void Tap(string path, float above = 0)
    {
        var element = (RectTransform)services.Find(path).Transform;
        services.TapAt(element.ScreenRect.Centre + new System.Numerics.Vector2(0, above * GameView.Height / 1920));
    }

    /// <summary>Gains a chest and sends it home.</summary>
    public ChestId SendHome(string type = ChestConfigTypes.DEFAULT)
    {
        var id = Get<IChestController>().GainChest().ChestId;
        var result = ((ChestUnlockSlotsUIHandle.ICallbacks)Slots).ChestSentHome(id, type, "tests", default);
        Xunit.Assert.Equal(ChestUnlockSlotsUIHandle.ChestSendHomeResult.WasSlotted, result.Result);
        return id;
    }

    /// <summary>The document as the next start of the game would read it.</summary>
    public string Written()
    {
        Get<ISaveStateController>().ModifyState(new Change(static _ => { }), SerializationTime.Instant);
        return File.Writes[^1];
    }

    public void Dispose() => services.Dispose();

    Option<IGameInfo> IGameInfoProvider.GetGameInfo(GameId gameId) => default;

    Task ILoadingScreenController.ShowLoadingScreen(LoadingScreenType type, CancellationToken ct) => Note("show");

    Task ILoadingScreenController.HideLoadingScreen(CancellationToken ct) => Note("hide");

    void ILoadingScreenController.EnforceLoadingScreen() => Note("enforce");

    private Task Note(string what)
    {
        Loading.Add(what);
        return Task.CompletedTask;
    }
}
