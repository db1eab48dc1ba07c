/*
 * Gives callers one game by its id, or the whole set to search.
 */
namespace Quandrel.Application.GameInitialization;

using Quandrel.Utils;

/// <summary>All registered games.</summary>
public interface IGameInfoProvider
{
    Option<IGameInfo> GetGameInfo(GameId gameId);

    IEnumerable<IGameInfo> AllGameInfos { get; }
}
