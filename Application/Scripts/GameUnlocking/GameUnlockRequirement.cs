namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>One game of a player's unlock order, and what opens it.</summary>
public sealed class GameUnlockRequirement
{
    public GameId GameId { get; set; }

    /// <summary>The player level that opens the game; absent for the first game and for those that no level opens.</summary>
    public Option<int> LevelRequirement { get; set; }

    public bool Unlocked { get; set; }
}
