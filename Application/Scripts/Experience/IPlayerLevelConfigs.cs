namespace Quandrel.Application.Experience;

/// <summary>The table of player levels.</summary>
public interface IPlayerLevelConfigs
{
    IEnumerable<IPlayerLevelUpConfig> PlayerLevelConfigs { get; }

    int MaximumLevel { get; }
}
