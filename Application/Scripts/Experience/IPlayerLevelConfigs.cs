namespace Quandrel.Application.Experience;

using Quandrel.Application.Chests.Config;

/// <summary>The table of player levels.</summary>
public interface IPlayerLevelConfigs
{
    IEnumerable<IPlayerLevelUpConfig> PlayerLevelConfigs { get; }

    /// <summary>The highest level that can be reached.</summary>
    int MaximumLevel { get; }

    /// <summary>What the chests hold that levels give.</summary>
    IChestConfig LevelUpChestConfig { get; }
}
