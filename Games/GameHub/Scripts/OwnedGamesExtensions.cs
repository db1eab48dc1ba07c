namespace Quandrel.GameHub;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;

/// <summary>The games that a house can have: only those that can be played.</summary>
public static class OwnedGamesExtensions
{
    /// <summary>What the player has.</summary>
    public static IEnumerable<GameId> GetOwnedGames(this IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider) =>
        gameUnlockingController.GetUnlockedGames().Distinct().Where(game => gameInfoProvider.GetGameInfo(game).HasValue);

    /// <summary>What friends have, the first room's game first.</summary>
    public static IEnumerable<GameId> GetFriendsGames(this IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider) =>
        gameUnlockingController.GetUnlocks().Select(static unlock => unlock.GameId).Where(game => gameInfoProvider.GetGameInfo(game).HasValue);

    /// <summary>Whether somebody with so many rooms has a game that the player lacks.</summary>
    public static bool HasNewGamesAtFriends(this IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider, int rooms)
    {
        var owned = gameUnlockingController.GetOwnedGames(gameInfoProvider).ToList();
        return owned.Count < rooms && gameUnlockingController.GetFriendsGames(gameInfoProvider).Take(rooms).Except(owned).Any();
    }
}
