namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Knows which games are open to the player, and opens the next ones.</summary>
public interface IGameUnlockingController
{
    Task LoadConfigs(CancellationToken ct);

    IEnumerable<GameId> GetUnlockedGames();

    /// <summary>All games in the order in which they open, worked out anew with each loop.</summary>
    IEnumerable<GameUnlockRequirement> GetUnlocks();

    void UnlockNextGame();

    void UnlockSpecificGame(GameId gameId);

    void UnlockAllGamesForCurrentLevel();

    Option<GameId> WhatGameUnlockedAtLevel(int level);
}
