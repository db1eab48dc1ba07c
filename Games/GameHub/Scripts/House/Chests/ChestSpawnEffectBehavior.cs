namespace Quandrel.GameHub.House.Chests;

using Quandrel.Shared.Chests;

/// <summary>How a chest comes into the hub.</summary>
public sealed class ChestSpawnEffectBehavior : StrikeEffect;
