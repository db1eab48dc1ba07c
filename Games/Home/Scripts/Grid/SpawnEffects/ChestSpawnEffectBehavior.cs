namespace Quandrel.Home.Grid;

using Quandrel.Shared.Chests;

/// <summary>How a chest comes into the home.</summary>
public sealed class ChestSpawnEffectBehavior : StrikeEffect, IItemSpawnEffect;
