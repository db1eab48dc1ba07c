/*
 * Checks which games open at which level, in what order, and how they are shown to the player.
 * Open builds a GameUnlockingController over a save given as JSON and loads its configs; the
 * nested Outside object plays the level configs, the game list, the remote config and analytics
 * all at once. The tests then unlock games or ask for standings and compare short texts made by
 * Describe, Tell and Now. A remote order has to be set on Outside before Open, because loading
 * settles the order.
 */
namespace Quandrel.Tests.Application.GameUnlocking;

using Quandrel.AddressableResources;
using Quandrel.Application.Analytics;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.Experience;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class GameUnlockingTests : IDisposable
{
    private readonly World world = new();
    private readonly Outside outside = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The first game is marked "*" and the others take levels 3, 5 and 8 in turn; games left over
    /// when the levels run out get "-". With no first game, piledelve itself waits for level 3. An
    /// unknown first game still takes the front, and piledelve is then absent from the first five.
    /// </summary>
    [Theory]
    [InlineData("null", "piledelve:3 timberfell:5 grillrush:8 titandash:- hamletcraft:-")]
    [InlineData("\"timberfell\"", "timberfell:* piledelve:3 grillrush:5 titandash:8 hamletcraft:-")]
    [InlineData("\"surprise\"", "surprise:* timberfell:3 grillrush:5 titandash:8 hamletcraft:-")]
    public void Games_are_paired_with_the_levels_that_open_one(string startingGame, string expected)
    {
        var unlocking = Open($$"""{"FirstTimeUserExperienceSaveState":{"FirstGame":{{startingGame}} } }""", out _);
        Assert.Equal(expected, string.Join(' ', unlocking.GetUnlocks().Take(5).Select(Describe)));
        // Finds the entry ending in ":5" and cuts those two characters off, so "timberfell:5"
        // gives "timberfell" as the game expected at level 5.
        Assert.Equal(
            expected.Split(' ').First(game => game.EndsWith(":5"))[..^2],
            unlocking.WhatGameUnlockedAtLevel(5).Match(game => game.ToString(), () => ""));
        // Level 1 is flagged as opening a game and still gets none, and level 4 has no config.
        Assert.False(unlocking.WhatGameUnlockedAtLevel(1).HasValue || unlocking.WhatGameUnlockedAtLevel(4).HasValue);
    }

    [Fact]
    public void The_next_game_is_the_first_that_is_closed_though_a_reward_has_opened_a_later_one()
    {
        var unlocking = Open("""{"UnlockedGames":["piledelve"],"FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}}""", out _);
        // The reward skips ahead in the order. The next two unlocks must return to the first gap
        // and give timberfell and grillrush, not what follows fusesprint.
        unlocking.UnlockSpecificGame(new("FuseSprint"));
        unlocking.UnlockNextGame();
        unlocking.UnlockNextGame();
        Assert.Equal(["piledelve", "fusesprint", "timberfell", "grillrush"], unlocking.GetUnlockedGames().Select(game => game.ToString()));
    }

    [Fact]
    public void All_games_up_to_the_players_level_open_at_once()
    {
        var unlocking = Open("""{"ExperienceSaveState":{"Level":5},"FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}}""", out _);
        // Levels 3 and 5 are reached, so their two games open, and titandash waits for 8. The
        // first game is not added to the saved list by this call, which is why piledelve is
        // missing from the result.
        unlocking.UnlockAllGamesForCurrentLevel();
        Assert.Equal(["timberfell", "grillrush"], unlocking.GetUnlockedGames().Select(game => game.ToString()));
    }

    /// <summary>He has played Timber Fell without owning it, and a reward has brought him Fuse Sprint: every level now brings the next
    /// game.</summary>
    [Fact]
    public void Doors_tell_what_is_new_what_is_tried_and_which_level_really_opens_the_rest()
    {
        var unlocking = Open(
            """
            {
                "UnlockedGames":["piledelve","fusesprint"],"VisitedGames":["piledelve","timberfell"],"ExperienceSaveState":{"Level":2},
                "FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}
            }
            """, out var save);
        // The order of the questions matters: a game is called new before it is asked whether it
        // is owned, and "tried" is left for one that is known but not owned. A level is added
        // where the standing has one.
        string Tell(KeyValuePair<GameId, GameStanding> game) =>
            $"{game.Key}:{(game.Value.IsNew ? "new" : game.Value.IsOwn ? "own" : game.Value.IsKnown ? "tried" : "closed")}{game.Value.Level.Match(static level => $" {level}", static () => "")}"
            + (game.Value.IsNext ? " next" : "");
        // The level reached is passed in by itself and need not match level 2 in the save. Home is
        // among the standings and is taken out here.
        string Now(int reached = 2) =>
            string.Join(", ", unlocking.GetStandings(outside, save.GetCurrentState(), reached)
                .Where(static game => game.Key != new GameId("Home")).Select(Tell));
        // Fusesprint is owned but was not visited, so it is new; timberfell was visited but is not
        // owned, so it is tried and next, at level 3.
        Assert.Equal("piledelve:own, timberfell:tried 3 next, grillrush:closed 5, titandash:closed 8, hamletcraft:closed, fusesprint:new", Now());
        // At level 6 the levels 3 and 5 are behind him: timberfell counts as owned and grillrush
        // as new, although nothing has been unlocked in the save, and titandash at 8 becomes next.
        Assert.StartsWith("piledelve:own, timberfell:own 3, grillrush:new 5, titandash:closed 8 next", Now(reached: 6));     // waits at home
        unlocking.UnlockNextGame();
        // With timberfell now owned, the levels are dealt out again to the games still closed, so
        // grillrush moves from 5 down to 3.
        Assert.StartsWith("piledelve:own, timberfell:own, grillrush:closed 3 next", Now());
    }

    /// <summary>
    /// Short codes are read without regard to case or to spaces around the dashes. Unknown codes
    /// and repeats are skipped, so "TF-xx-pd-tf" gives timberfell, then piledelve. A key in the
    /// save wins over the remote one and is not reported again. If no code is known, the default
    /// order applies, but the remote key is still stored and reported.
    /// </summary>
    [Theory]
    [InlineData(null, "{}", "default", 1, "piledelve timberfell")]
    [InlineData("TF-xx-pd-tf", "{}", "TF-xx-pd-tf", 1, "timberfell piledelve")]
    [InlineData("tf", """{"GameUnlockingSaveState":{"GameUnlockOrderKey":"pd - fs"}}""", "pd - fs", 0, "piledelve fusesprint")]
    [InlineData("none of ours", "{}", "none of ours", 1, "piledelve timberfell")]
    public void The_order_is_settled_once_from_afar_or_by_default(string? remote, string json, string key, int reported, string expected)
    {
        outside.Remote = remote;
        var unlocking = Open(json, out var save);
        Assert.Equal(expected, string.Join(' ', unlocking.GetUnlocks().Take(2).Select(unlock => unlock.GameId)));
        Assert.True(save.GetCurrentState().GameUnlockingSaveState.FlatMap(record => record.GameUnlockOrderKey).Is(key));
        Assert.Equal(reported, outside.Properties.Count(property => property.Value.Is(key)));
    }

    /// <summary>
    /// An unlocked game shows "*" whatever its level, a locked one shows its level, and "-" means
    /// that no level opens it.
    /// </summary>
    private static string Describe(GameUnlockRequirement unlock) =>
        $"{unlock.GameId}:{(unlock.Unlocked ? "*" : unlock.LevelRequirement.Match(level => level.ToString(), () => "-"))}";

    /// <summary>
    /// Loading must finish within the call, which it can because Outside answers with completed
    /// tasks; the caller gets a controller whose order is already settled. The save is handed out
    /// for tests that read what was stored.
    /// </summary>
    private GameUnlockingController Open(string json, out SaveStateController save)
    {
        save = new(new MemoryFile(json), default);
        var unlocking = new GameUnlockingController(save, new GameUnlockOrderConfigProvider(), outside, outside, outside, outside);
        Assert.True(unlocking.LoadConfigs(default).IsCompletedSuccessfully);
        return unlocking;
    }

    /// <summary>The other services: levels of which 1, 3, 5 and 8 open a game, six games and a home, and a remote value.</summary>
    private sealed class Outside : IAddressableResourcesProvider<IPlayerLevelConfigs>, IPlayerLevelConfigs, IGameInfoProvider,
    IRemoteConfigController, IAnalyticsController
    {
        public string? Remote { get; set; }
        public List<AnalyticsUserProperty> Properties { get; } = [];
        public int MaximumLevel => 10;
        public IChestConfig LevelUpChestConfig => new ChestConfig();
        /// <summary>
        /// The levels are out of order, 3 comes twice and 2 opens nothing, so the controller has to
        /// sort, drop the repeat and filter to arrive at 3, 5 and 8.
        /// </summary>
        public IEnumerable<IPlayerLevelUpConfig> PlayerLevelConfigs => new[] { 8, 2, 3, 3, 1, 5 }.Select(level => new Level(level, level != 2));
        /// <summary>
        /// Their sequence is the default unlocking order. Home is not opened by a level and so
        /// stays out of the pairs.
        /// </summary>
        public IEnumerable<IGameInfo> AllGameInfos =>
        [
            new Game("Home", "HO", IsOpenedByLevel: false), new Game("PileDelve", "PD"), new Game("TimberFell", "TF"), new Game("GrillRush", "GR"),
            new Game("TitanDash", "TD"), new Game("HamletCraft", "HC"), new Game("FuseSprint", "FS"),
        ];

        public Task<Option<IPlayerLevelConfigs>> Get(IEnumerable<string> labels, CancellationToken ct) => Get(ct);
        public Task<Option<IPlayerLevelConfigs>> Get(CancellationToken ct) => Task.FromResult(new Option<IPlayerLevelConfigs>(this));
        public Task<IReadOnlyList<IPlayerLevelConfigs>?> GetAll(CancellationToken ct) => Task.FromResult<IReadOnlyList<IPlayerLevelConfigs>?>([this]);
        public Option<IGameInfo> GetGameInfo(GameId gameId) => new(AllGameInfos.FirstOrDefault(game => game.GameId == gameId));
        /// <summary>
        /// Another key, or Remote left unset, gives an option made from null, which the controller
        /// takes as no remote order.
        /// </summary>
        public Option<string> GetStringValue(string key, bool suppressExceptions) => new(key == "game_unlock_order" ? Remote : null);
        public void SetUserProperty(AnalyticsUserProperty property) => Properties.Add(property);

        /// <summary>
        /// This member and those below throw, so a controller that starts to use them shows it here
        /// instead of getting a made-up answer.
        /// </summary>
        public void SendEvent(AnalyticsEvent analyticsEvent, bool forced) => throw new NotSupportedException();
        public Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct) => throw new NotSupportedException();
        public Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> defaults, CancellationToken ct) =>
            throw new NotSupportedException();
        public IEnumerable<string> GetAllKeys() => throw new NotSupportedException();
        public Option<double> GetDoubleValue(string key, bool suppressExceptions) => throw new NotSupportedException();
        public Option<bool> GetBooleanValue(string key, bool suppressExceptions) => throw new NotSupportedException();
    }

    private sealed record Level(int PlayerLevelConfigIsFor, bool UnlocksGame) : IPlayerLevelUpConfig
    {
        public int ExperienceNeededForLevelUp => 0;
        public int SoftCurrencyReward => 0;
        public int PremiumCurrencyReward => 0;
        public string LevelUpTitle => "";
        public IReadOnlyList<ItemAndAmount> RewardsItems => [];
        public IReadOnlyList<string> RewardsAccessories => [];
        public IReadOnlyList<string> RewardsPet => [];
        public IReadOnlyList<ItemAndAmount> RewardChests => [];
    }

    /// <summary>
    /// The id comes from the display name, so "PileDelve" is compared and printed as "piledelve";
    /// the short code is what a remote order refers to.
    /// </summary>
    private sealed record Game(string DisplayName, string ShortCode, bool IsOpenedByLevel = true) : IGameInfo
    {
        public GameId GameId => new(DisplayName);
        public int RequiredMilestoneLevelForUnlock => 1;
        public Task<IDisposableAsset<Sprite>> LoadGameBanner(CancellationToken ct) => throw new NotSupportedException();
        public Task<IDisposableAsset<Sprite>> LoadGameIcon(CancellationToken ct) => throw new NotSupportedException();
    }
}
