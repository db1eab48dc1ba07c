/*
 * Keeps one upgrade's numbers in public fields and exposes them through the getters of
 * IAttributeConfig; only the costs must be given, the rest has defaults.
 */
namespace Quandrel.FuseSprint.Gameplay;

/// <summary>One upgrade, as authored.</summary>
public sealed class AttributeConfig : IAttributeConfig
{
    public required int[] _upgradeCosts;
    public int _interpolationConstant = 10;
    public float _increasePerUpgrade = 1, _baseValue = 1;

    public IReadOnlyList<int> UpgradeCosts => _upgradeCosts;
    public int InterpolationConstant => _interpolationConstant;
    public float IncreasePerUpgrade => _increasePerUpgrade;
    public float BaseValue => _baseValue;
}
