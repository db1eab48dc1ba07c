/*
 * Pairs the two upgrade attributes with the step, 50 by default, to which
 * UpgradesDataConfigExtensions rounds their costs up.
 */
namespace Quandrel.FuseSprint.Gameplay;

/// <summary>Both upgrades, as authored.</summary>
public sealed class UpgradesDataConfig : IUpgradesDataConfig
{
    public required AttributeConfig _fireRate, _damage;
    public int _roundCostsTo = 50;

    public IAttributeConfig FireRate => _fireRate;
    public IAttributeConfig Damage => _damage;
    public int RoundCostsTo => _roundCostsTo;
}
