namespace Quandrel.Application.Chests;

using Quandrel.Utils;

/// <summary>Names one chest that the player has gained.</summary>
public readonly record struct ChestId(ShortGuid Guid);
