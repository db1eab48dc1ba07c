namespace Quandrel.Tests.Shared.MilestoneBar;

using Quandrel.AddressableResources;
using Quandrel.Application.Analytics;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Highlight;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.TweenedIcons;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using R3;

/// <summary>The bar of a running game, with a player whose state the test sets.</summary>
public sealed class GameBar : IDisposable
{
    /// <summary>
    /// Property initialisers run before this body, so Analytics and Experience already exist
    /// whenever Bind is called.
    /// </summary>
    public GameBar(string? save = null)
    {
        Services = new(save, bind: Bind);
        Content.RegisterAll(typeof(MilestoneBarContent).Assembly);
    }

    public PlayerServices Services { get; }

    public EventBook Analytics { get; } = new();

    public IMilestoneBarController Bar => Services.Get<IMilestoneBarController>();

    public bool HasPendingLevel { get; set; }

    public bool IsWantedAtHome { get; set; }

    public bool IsGameUnlocked { get; set; }

    /// <summary>
    /// Null means that no player level opens the game, and GetUnlocks then answers with an empty
    /// list.
    /// </summary>
    public int? LevelThatOpensGame { get; set; }

    public string AboutTask { get; set; } = "";

    public int ShopVisits { get; private set; }

    /// <summary>
    /// One property is handed out on each request, so a bar that has subscribed sees later changes.
    /// The player starts at level 14 with 90 of 100 points, and the steps in the tests go on from
    /// there.
    /// </summary>
    public ReactiveProperty<ExperienceStatus> Experience { get; } = new(new(14, 90, 100, false));

    public void Dispose() => Services.Dispose();

    /// <summary>
    /// The default level 2 lies one below the milestone of 3 set in Bind, so the game still has
    /// something to ask for. The 30 steps give the bar time to appear before a test looks for its
    /// parts.
    /// </summary>
    public void Show(int level = 2)
    {
        Bar.ShowMilestoneBar(level.ToOption(), default, default);
        Services.World.Step(30);
    }

    private void Bind(Bindings bindings)
    {
        var game = new GameId("PileDelve");
        var info = Blank.Of<IGameInfo>(
            ("RequiredMilestoneLevelForUnlock", () => 3), ("AboutTask", () => AboutTask), ("CountsStars", () => false),
            ("HasBoosts", () => true),
            ("LoadGameBanner", () => Task.FromResult(Blank.Of<IDisposableAsset<Sprite>>(("Asset", () => new Sprite("PileDelve").ToOption())))));
        bindings.BindInstance(game);
        bindings.BindInstance<IAnalyticsController>(Analytics);
        bindings.Install<HighlightInstaller>();
        bindings.Install<TweenedIconsInstaller>();
        bindings.Install<SoftCurrencyInstaller>();
        bindings.Install<MilestoneBarInstaller>();
        bindings.BindInstance(Blank.Of<IBoostTokensController>(("TokensCount", static () => new ReactiveProperty<int>(3))));
        bindings.BindInstance(Blank.Of<IChestUnlockSlotsController>(("GetChestUnlockSlots", static () => Array.Empty<IChestUnlockSlotHandle>())));
        bindings.BindInstance(Blank.Of<IExperienceController>(("ExperienceStatus", () => Experience), ("HasPendingLevel", () => HasPendingLevel)));
        bindings.BindInstance(Blank.Of<IGameFlowController>(("ShouldReturnHome", () => IsWantedAtHome)));
        bindings.BindInstance(Blank.Of<IGameInfoProvider>(("GetGameInfo", () => info.ToOption())));
        // UnlockSpecificGame answers with the value of its assignment, true, and the same flag
        // makes GetUnlockedGames list the game from then on.
        bindings.BindInstance(Blank.Of<IGameUnlockingController>(
            ("GetUnlockedGames", () => IsGameUnlocked ? new[] { game } : []), ("GetUnlocks", () => LevelThatOpensGame is { } level
                ? new GameUnlockRequirement[] { new() { GameId = game, LevelRequirement = new(level) } } : []),
            ("UnlockSpecificGame", () => IsGameUnlocked = true)));
        bindings.BindInstance(Blank.Of<IPremiumCurrencyController>(
            ("CurrentAmount", static () => new ReactiveProperty<int>(86)),
            ("HasGainedPremiumCurrency", static () => new ReactiveProperty<bool>(true))));
        bindings.BindInstance(Blank.Of<IShopController>(("ShowShop", () =>
        {
            ShopVisits++;
            return Task.CompletedTask;
        }
        )));
    }
}
