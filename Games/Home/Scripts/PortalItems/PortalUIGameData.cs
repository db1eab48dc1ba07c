namespace Quandrel.Home.PortalItems;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Utils;

/// <summary>One game on the map.</summary>
public sealed class PortalUIGameData(GameId gameId, Option<GameUnlockRequirement> requirement, bool isNew)
{
    public GameId GameId { get; } = gameId;

    /// <summary>Absent for a game that is open without being in the unlock order.</summary>
    public Option<GameUnlockRequirement> Requirement { get; } = requirement;

    /// <summary>It was never played.</summary>
    public bool IsNew { get; } = isNew;
}
