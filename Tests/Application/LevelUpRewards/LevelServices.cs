/*
 * Builds what a level-up needs on a save given as JSON: the application's controllers, the configs
 * from RoundNumbers, and DrawnChests for the chests. The constructor binds them, loads the configs
 * and settles the file, so a test starts from a quiet state. The object is itself the provider of
 * games and answers with SomeGame. A test acts through Get and Tap, moves time through World, and
 * calls Settle before it judges what File has written.
 */
namespace Quandrel.Tests.Application.LevelUpRewards;

using Quandrel.AddressableResources;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Hats;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.PremiumCurrency.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Tests.Application.Kit;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;

/// <summary>All services that a level-up touches, on the real content; only chests and games are made up.</summary>
public sealed class LevelServices : IDisposable, IGameInfoProvider
{
    private readonly PlayerServices services;

    public LevelServices(string save)
    {
        // Set before PlayerServices is built, whose bind callback reads it. Chests exists by then,
        // as property initializers run before the constructor body.
        File = new(save);
        services = new(bind: bindings =>
        {
            bindings.BindInstance<ISaveStateFileAccess>(File);
            bindings.BindInstance<IGameInfoProvider>(this);
            bindings.BindSingle(_ => Chests);
            bindings.BindSingle<PremiumCurrencyController>();
            bindings.BindSingle<PremiumCurrencyAnalyticsController>();
            bindings.Install<SoftCurrencyInstaller>();
            bindings.Install<HatsInstaller>();
            bindings.Install<PetsInstaller>();
            bindings.Install<ItemsInstaller>();
            bindings.Install<ItemInventoryInstaller>();
            bindings.Install<GameUnlockingInstaller>();
            bindings.Install<ExperienceInstaller>();
            bindings.Install<ExperienceAnalyticsInstaller>();
            bindings.Install<LevelUpRewardsInstaller>();
            bindings.Install<PlayerInfoPopupInstaller>();
            bindings.BindRoundNumbers();
        });
        // The three loads are started before the frame is stepped, so that this one frame can
        // carry all of them on.
        Task[] setups =
        [
            Get<IGameUnlockingController>().LoadConfigs(default), Get<ILevelUpRewardsController>().LoadConfigs(default),
            Get<IExperienceController>().SetupController(default),
        ];
        World.Step();
        // GetResult throws a failed setup's own exception, without an AggregateException around
        // it.
        foreach (var setup in setups) setup.GetAwaiter().GetResult();
        Settle();
    }

    public MemoryFile File { get; }

    public DrawnChests Chests { get; } = new();

    public World World => services.World;

    IEnumerable<IGameInfo> IGameInfoProvider.AllGameInfos => SomeGame.All;

    public T Get<T>() where T : notnull => services.Get<T>();

    public SceneObject Find(string path) => services.Find(path);

    public void Tap(string path) => services.Tap(path);

    /// <summary>Ends every write that is due. Whatever a slow worker still holds is older than the last of them, and is dropped.</summary>
    public void Settle()
    {
        World.Step(3);
        // The change alters nothing; it is there only to have the current state written at once.
        Get<ISaveStateController>().ModifyState(new Change(static _ => { }), SerializationTime.Instant);
    }

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Any id gets a game, even one that is not in SomeGame.All, so this lookup is never empty.
    /// </summary>
    Option<IGameInfo> IGameInfoProvider.GetGameInfo(GameId gameId) => new(new SomeGame(gameId));}
