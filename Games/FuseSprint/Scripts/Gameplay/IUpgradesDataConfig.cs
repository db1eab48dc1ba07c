namespace Quandrel.FuseSprint.Gameplay;

/// <summary>Both upgrades.</summary>
public interface IUpgradesDataConfig
{
    IAttributeConfig FireRate { get; }

    IAttributeConfig Damage { get; }

    /// <summary>Prices are multiples of this.</summary>
    int RoundCostsTo { get; }
}
