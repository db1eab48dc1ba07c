namespace Quandrel.GameHub;

using Quandrel.GameHub.House;

/// <summary>The player is in a room.</summary>
public delegate void PlayerEnteredGameZoneHandler(IRoomState room);
