namespace Quandrel.Application.Chests;

using Quandrel.Utils;

/// <summary>One stretch of the chest bar's way, and the chest that it brought if it filled the bar.</summary>
public sealed class ChestProgressionStep(Permille currentValue, Permille increasedValue, Option<RewardChest> rewardChest)
{
    public Permille CurrentValue { get; set; } = currentValue;
    public Permille IncreasedValue { get; set; } = increasedValue;
    public Option<RewardChest> RewardChest { get; set; } = rewardChest;
}
