namespace Quandrel.GrillRush.UI;

/// <summary>How an upgrade is paid.</summary>
public enum GrillRushUpgradeMethod
{
    Cash = 0,
    Ad = 1,
    PremiumCurrency = 2,
    TripleUpgrade = 3,
}
