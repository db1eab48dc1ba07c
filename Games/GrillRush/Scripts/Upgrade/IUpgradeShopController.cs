namespace Quandrel.GrillRush.Upgrade;

/// <summary>Sells the permanent upgrades to who stands in an office.</summary>
public interface IUpgradeShopController
{
    bool IsPlayerUpgradeUIOpen { get; }

    bool IsStaffUpgradeUIOpen { get; }

    Task Setup(CancellationToken ct);
}
