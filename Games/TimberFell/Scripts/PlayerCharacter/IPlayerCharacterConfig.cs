namespace Quandrel.TimberFell.PlayerCharacter;

/// <summary>What the lumberjack can do, level by level.</summary>
public interface IPlayerCharacterConfig
{
    /// <summary>From this level on, nobody can carry more.</summary>
    int MaxCapacityLevelIndex { get; }

    IReadOnlyList<int> StrengthValues { get; }
    IReadOnlyList<int> CapacityValues { get; }

    /// <summary>Beyond the list.</summary>
    float StrengthIncreasePerLevel { get; }

    float CapacityIncreasePerLevel { get; }
    float DefaultChoppingSpeed { get; }
    float PowerUpChoppingSpeed { get; }
    float DefaultMovementSpeed { get; }
    float PowerUpMovementSpeed { get; }
    float PowerUpStrengthMultiplier { get; }
}
