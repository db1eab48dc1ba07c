namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>How a player stands with a game: what every door of the house says of it.</summary>
/// <param name="IsOwn">It is his, for all rooms and friends.</param>
/// <param name="IsKnown">He has played it.</param>
/// <param name="Level">That makes it his, where a level does.</param>
/// <param name="IsNext">The first one that the next levels will make his.</param>
public readonly record struct GameStanding(bool IsOwn, bool IsKnown, Option<int> Level, bool IsNext)
{
    /// <summary>His, and still to be discovered.</summary>
    public bool IsNew => IsOwn && !IsKnown;
}
