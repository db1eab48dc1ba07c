/*
 * Carries the numbers behind the character's levels and boosts as plain fields, which the
 * interface's properties hand out unchanged.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

/// <summary>The authored abilities.</summary>
public sealed class PlayerCharacterConfig : IPlayerCharacterConfig
{
    /// <summary>
    /// An index counted from 0, and inclusive: 9 marks the tenth level as the maximum.
    /// </summary>
    public int _maxCapacityLevelIndex;
    /// <summary>
    /// Entry 0 serves level index 0; past the end, the step per level is added to the last entry.
    /// </summary>
    public List<int> _strengthValues = [];
    public List<int> _capacityValues = [];
    public float _strengthIncreasePerLevel;
    public float _capacityIncreasePerLevel;
    public float _defaultChoppingSpeed = 1;
    public float _powerUpChoppingSpeed = 5;
    public float _defaultMovementSpeed = 5;
    public float _powerUpMovementSpeed = 10;
    public float _powerUpStrengthMultiplier = 5;

    public int MaxCapacityLevelIndex => _maxCapacityLevelIndex;
    public IReadOnlyList<int> StrengthValues => _strengthValues;
    public IReadOnlyList<int> CapacityValues => _capacityValues;
    public float StrengthIncreasePerLevel => _strengthIncreasePerLevel;
    public float CapacityIncreasePerLevel => _capacityIncreasePerLevel;
    public float DefaultChoppingSpeed => _defaultChoppingSpeed;
    public float PowerUpChoppingSpeed => _powerUpChoppingSpeed;
    public float DefaultMovementSpeed => _defaultMovementSpeed;
    public float PowerUpMovementSpeed => _powerUpMovementSpeed;
    public float PowerUpStrengthMultiplier => _powerUpStrengthMultiplier;
}
