namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Works out how the player stands with all games at once.</summary>
public static class GameStandingExtensions
{
    /// <summary>What no level opens is always his, and so is what a level brings that he has reached, though it is still to be celebrated.</summary>
    /// <param name="reachedLevel">That the experience is enough for.</param>
    public static IReadOnlyDictionary<GameId, GameStanding> GetStandings(
        this IGameUnlockingController unlocking, IGameInfoProvider games, IApplicationSaveState save, int reachedLevel)
    {
        var known = save.VisitedGames.ToHashSet();
        var own = unlocking.GetUnlockedGames().ToHashSet();
        var coming = unlocking.GetComingGames(save);
        int waiting = coming.Count(game => IsReached(game, reachedLevel));
        var standings = new Dictionary<GameId, GameStanding>();
        foreach (var game in games.AllGameInfos)
        {
            int place = coming.FindIndex(next => next.GameId == game.GameId);
            bool isOwn = !game.IsOpenedByLevel || own.Contains(game.GameId) || place < waiting;
            standings[game.GameId] = new(isOwn, known.Contains(game.GameId), place < 0 ? default : coming[place].LevelRequirement, place == waiting);
        }

        return standings;
    }

    /// <summary>
    /// All games that are still closed, with the levels that will open them. Each level opens the first one, so whoever has come to a game
    /// earlier has the others earlier, too.
    /// </summary>
    public static List<GameUnlockRequirement> GetComingGames(this IGameUnlockingController unlocking, IApplicationSaveState save)
    {
        int level = save.ExperienceSaveState.Match(static record => record.Level, static () => 0);
        var unlocks = unlocking.GetUnlocks().ToList();
        var levels = new Queue<int>(unlocks.Select(static unlock => unlock.LevelRequirement).ExtractValues().Where(needed => needed > level).Order());
        return [.. unlocks.Where(static unlock => !unlock.Unlocked)
            .Select(unlock => new GameUnlockRequirement
            {
                GameId = unlock.GameId, LevelRequirement = levels.TryDequeue(out int next) ? new(next) : default
            })];
    }

    /// <summary>The level of the player that will bring him a game that is still closed.</summary>
    public static Option<int> GetLevelThatOpens(this IGameUnlockingController unlocking, GameId game, IApplicationSaveState save) =>
        unlocking.GetComingGames(save).Find(next => next.GameId == game)?.LevelRequirement ?? default;

    private static bool IsReached(GameUnlockRequirement coming, int level) => coming.LevelRequirement.Exists(needed => needed <= level);
}
