namespace Quandrel.GameHub;

using Quandrel.GameHub.House;

/// <summary>The player steps off the pad where a room is paid.</summary>
public delegate void PlayerExitedPurchaseZoneHandler(IRoomState room);
