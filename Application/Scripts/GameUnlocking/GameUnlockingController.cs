/*
 * Settles a player's unlock order and derives from it, on each request, which game opens at which
 * level. LoadConfigs has to finish first, since the other methods that walk the order find nothing
 * in it before. The order comes from the key in the save, or from remote config if none is saved,
 * and is resolved as the house order, an authored asset or a list of short codes. What is open
 * lives in the save alone, and is changed there through UnlockGameCommand.
 */
namespace Quandrel.Application.GameUnlocking;

using Quandrel.AddressableResources;
using Quandrel.Application.Analytics;
using Quandrel.Application.Experience;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Pairs the games of the player's unlock order with the levels that open a game. The order is settled once for each player; by default it
/// is that of the house, so that a new game finds its place by itself.
/// </summary>
public sealed class GameUnlockingController(
    ISaveStateController saveStateController,
    IAddressableResourcesProvider<IGameUnlockOrderConfig> unlockOrderConfigProvider,
    IAddressableResourcesProvider<IPlayerLevelConfigs> playerLevelConfigProvider,
    IGameInfoProvider gameInfoProvider,
    IRemoteConfigController remoteConfigController,
    IAnalyticsController analyticsController) : IGameUnlockingController
{
    /// <summary>
    /// Saved like any other key, but resolved from the registered games and not through an asset.
    /// </summary>
    private const string DefaultKey = "default";

    private Option<IGameUnlockOrderConfig> _unlockOrderConfig;
    /// <summary>
    /// While this is empty, GetUnlocks yields at most the starting game, because the rest need
    /// levels to be paired with.
    /// </summary>
    private Option<IPlayerLevelConfigs> _playerLevelConfig;

    public async Task LoadConfigs(CancellationToken ct)
    {
        _unlockOrderConfig = await LoadUnlockOrder(ct);
        _playerLevelConfig = await playerLevelConfigProvider.Get(ct);
    }

    public IEnumerable<GameId> GetUnlockedGames() => saveStateController.GetCurrentState().UnlockedGames;

    /// <summary>
    /// Runs lazily and reads the save while it is looped over. The starting game comes first, open
    /// and without a level; the others take the unlocking levels in ascending order.
    /// </summary>
    public IEnumerable<GameUnlockRequirement> GetUnlocks()
    {
        foreach (var config in _unlockOrderConfig)
        {
            var order = config.UnlockOrder;
            foreach (var startingGame in saveStateController.GetStartingGame())
            {
                yield return new() { GameId = startingGame, Unlocked = true };
                // The starting game must not appear twice. If the order lacks it, the first entry
                // gives way, so the count stays the same: with A, B, C, starting at B gives B, A,
                // C, and starting at X gives X, B, C.
                order = order.Contains(startingGame) ? order.Where(game => game != startingGame) : order.Skip(1);
            }

            foreach (var levels in _playerLevelConfig)
            {
                using var level = UnlockingLevels(levels).GetEnumerator();
                foreach (var game in order)
                {
                    // When the levels run out, the remaining games get no requirement: levels 2
                    // and 5 for three games give 2, 5 and none. Whether a game is open comes from
                    // the save and not from its level.
                    var requirement = level.MoveNext() ? new Option<int>(level.Current) : default;
                    yield return new() { GameId = game, LevelRequirement = requirement, Unlocked = GetUnlockedGames().Contains(game) };
                }
            }
        }
    }

    /// <summary>Opens the first game that is still closed, which is the one that the level-up screen announces.</summary>
    public void UnlockNextGame()
    {
        // Takes the order alone into account and not the player's level; games opened out of turn
        // are passed over. With nothing left closed, it does nothing.
        if (GetUnlocks().FirstOrDefault(static unlock => !unlock.Unlocked) is { } next)
            saveStateController.ModifyState(new UnlockGameCommand(next.GameId), SerializationTime.Instant);
    }

    /// <summary>
    /// Checks neither order nor level. Repeating it for an open game does no harm, as the command
    /// adds an id only once.
    /// </summary>
    public void UnlockSpecificGame(GameId gameId) => saveStateController.ModifyState(new UnlockGameCommand(gameId), SerializationTime.NextFrame);

    public void UnlockAllGamesForCurrentLevel()
    {
        int playerLevel = saveStateController.GetCurrentState().ExperienceSaveState.Match(static record => record.Level, static () => 0);
        // Catches up on closed games: at level 5, with requirements 2, 5 and 8, the first two
        // open. Games without a requirement stay closed, and a missing experience record counts as
        // level 0, which opens nothing.
        foreach (var unlock in GetUnlocks())
            if (!unlock.Unlocked && unlock.LevelRequirement.Exists(level => level <= playerLevel)) UnlockSpecificGame(unlock.GameId);
    }

    public Option<GameId> WhatGameUnlockedAtLevel(int level)
    {
        // Answers for games that are already open, too. The levels are distinct, so at most one
        // game can match.
        foreach (var unlock in GetUnlocks())
            if (unlock.LevelRequirement.Is(level)) return new(unlock.GameId);
        return default;
    }

    /// <summary>Each level opens one game at most, and the first none.</summary>
    private static IEnumerable<int> UnlockingLevels(IPlayerLevelConfigs levels) =>
        levels.PlayerLevelConfigs.Where(static level => level.UnlocksGame).Select(static level => level.PlayerLevelConfigIsFor)
            .Where(static level => level > 1).Distinct().Order();

    private static void Note(string message) => Log.Info("GameUnlockingController: " + message);

    private async Task<Option<IGameUnlockOrderConfig>> LoadUnlockOrder(CancellationToken ct)
    {
        var saved = saveStateController.GetCurrentState().GameUnlockingSaveState.FlatMap(static record => record.GameUnlockOrderKey);
        // A saved key wins, and remote config is asked only when there is none; this keeps a
        // player's order stable when the remote value changes.
        string key = saved.GetOrElse(null) ?? ChooseKey();
        Note($"Got game unlock order '{key}' from save state.");
        if (key == DefaultKey)
        {
            Note($"Successfully loaded unlock order config from key '{key}'.");
            return OrderOfTheHouse();
        }

        // An authored order takes precedence; only if none is found is the key read as short
        // codes.
        var authored = await unlockOrderConfigProvider.Get([key], ct);
        if (authored.HasValue)
        {
            Note($"Successfully loaded unlock order config from key '{key}'.");
            return authored;
        }

        Note($"No addressable asset could be loaded for '{key}', attempting to generate config dynamically...");
        var generated = GameUnlockOrderBuilder.TryBuildUnlockOrderConfigFromKey(key, gameInfoProvider);
        if (generated.HasValue)
        {
            Note($"Successfully generated unlock order config from key '{key}'.");
            return generated;
        }

        Log.Error($"GameUnlockingController: Unable to get game unlocking config from key '{key}' via any method.");
        Note($"Last attempt to load unlock order config with default key '{DefaultKey}'...");
        // The saved key is left as it is, so the next load goes through the same attempts again.
        return OrderOfTheHouse();
    }

    /// <summary>
    /// Leaves out games that no level opens, since they would use up levels meant for the others.
    /// </summary>
    private Option<IGameUnlockOrderConfig> OrderOfTheHouse() => new(new GameUnlockOrderConfig
    {
        _unlockOrder = [.. gameInfoProvider.AllGameInfos.Where(static game => game.IsOpenedByLevel)
            .Select(static game => new SerializableGameId(game.GameId.ToString()))],
    });

    private string ChooseKey()
    {
        Note("No game unlock order in save state. Attempting to set from remote config...");
        var remote = remoteConfigController.GetStringValue(RemoteConfigParameterName.GAME_UNLOCK_ORDER, suppressExceptions: false);
        Note(remote.Match(
            static value => $"Got game unlock order '{value}' from remote config. Saving it to save state...",
            static () => $"Unable to get game unlock order from remote config. Saving default key '{DefaultKey}'..."));
        string key = remote.GetOrElse(DefaultKey)!;
        // The default is saved as well, so a remote value that arrives later no longer alters this
        // player's order.
        saveStateController.ModifyState(new SetFixedGameUnlockOrderSaveStateCommand(key), SerializationTime.NextFrame);
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.GAME_UNLOCK_ORDER, key));
        return key;
    }
}
