/*
 * Keeps the game templates in one list and derives the infos and the lookup by id from it at each
 * call, so nothing is cached.
 */
namespace Quandrel.Application;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The registered games, in the order in which the player sees them.</summary>
public sealed class ApplicationManifestConfig : IGameInfoProvider
{
    public List<Template<GameContext>> _gameContexts = [];

    public IEnumerable<Template<GameContext>> GameContexts => _gameContexts;

    public IEnumerable<IGameInfo> AllGameInfos => _gameContexts.Select(static context => (IGameInfo)context.Inert);

    /// <summary>
    /// Returns the first game with this id, so a later duplicate is never found; none gives an
    /// empty option.
    /// </summary>
    public Option<IGameInfo> GetGameInfo(GameId gameId)
    {
        foreach (var info in AllGameInfos)
            if (info.GameId == gameId) return info.ToOption();
        return default;
    }
}
