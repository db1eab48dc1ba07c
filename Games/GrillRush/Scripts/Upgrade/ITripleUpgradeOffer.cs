namespace Quandrel.GrillRush.Upgrade;

/// <summary>The next step of three upgrades at once, for gems.</summary>
public interface ITripleUpgradeOffer
{
    int RequiredPremiumCurrency { get; }
}
