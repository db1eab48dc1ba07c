namespace Quandrel.Application.Chests;

/// <summary>A chest that a full progress bar has paid out.</summary>
public sealed class RewardChest(ChestId chestId, string configType)
{
    public ChestId ChestId { get; } = chestId;
    public string ConfigType { get; } = configType;
}
