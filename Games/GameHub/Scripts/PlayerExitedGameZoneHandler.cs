namespace Quandrel.GameHub;

using Quandrel.GameHub.House;

/// <summary>The player is no longer in a room.</summary>
public delegate void PlayerExitedGameZoneHandler(IRoomState room);
