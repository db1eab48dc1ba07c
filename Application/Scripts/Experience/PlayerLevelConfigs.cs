namespace Quandrel.Application.Experience;

using Quandrel.Application.Chests.Config;

/// <summary>An authored table of player levels. The maximum must be the last entry's level.</summary>
public sealed class PlayerLevelConfigs : IPlayerLevelConfigs
{
    public PlayerLevelUpConfig[] _playerLevelConfigs = [];
    public int _maximumLevel = 3;
    public required ChestConfig _chestConfig;

    public PlayerLevelUpConfig[] PlayerLevelConfigsArray => _playerLevelConfigs;
    public int MaximumLevel => _maximumLevel;
    public IChestConfig LevelUpChestConfig => _chestConfig;

    IEnumerable<IPlayerLevelUpConfig> IPlayerLevelConfigs.PlayerLevelConfigs => _playerLevelConfigs;
}
