namespace Quandrel.Application.SaveState.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>The order in which this player unlocks games.</summary>
public interface IGameUnlockingSaveState
{
    Option<string> GameUnlockOrderKey { get; }

    /// <summary>The games that the player has been told of, or will be told of by a level; absent in old saves.</summary>
    Option<IEnumerable<GameId>> KnownGames { get; }
}
