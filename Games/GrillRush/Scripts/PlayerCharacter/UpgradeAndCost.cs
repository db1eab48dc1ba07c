namespace Quandrel.GrillRush.PlayerCharacter;

/// <summary>One level of an upgrade of the player: what it is worth, and what the next one costs.</summary>
public sealed class UpgradeAndCost
{
    public float Value;
    public int Cost = 100;
    public int PremiumCurrencyCost = 5;
}
