namespace Quandrel.GameHub;

using Quandrel.GameHub.House;

/// <summary>The player steps onto the pad where a room is paid.</summary>
public delegate void PlayerEnteredPurchaseZoneHandler(IRoomState room);
