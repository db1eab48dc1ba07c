namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Works out how the player stands with all games at once.</summary>
public static class GameStandingExtensions
{
    /// <summary>What no level opens is always his.</summary>
    public static IReadOnlyDictionary<GameId, GameStanding> GetStandings(
        this IGameUnlockingController unlocking, IGameInfoProvider games, IApplicationSaveState save)
    {
        var known = save.VisitedGames.ToHashSet();
        var own = unlocking.GetUnlockedGames().ToHashSet();
        var coming = unlocking.GetComingGames(save);
        var standings = new Dictionary<GameId, GameStanding>();
        foreach (var game in games.AllGameInfos)
        {
            int place = coming.FindIndex(next => next.GameId == game.GameId);
            bool isOwn = !game.IsOpenedByLevel || own.Contains(game.GameId) || place < 0;
            standings[game.GameId] = new(isOwn, known.Contains(game.GameId), place < 0 ? default : coming[place].LevelRequirement, place == 0);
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
            .Select(unlock => new GameUnlockRequirement { GameId = unlock.GameId, LevelRequirement = levels.TryDequeue(out int next) ? new(next) : default })];
    }
}
