namespace Quandrel.GrillRush.SaveState;

/// <summary>Something that was bought, or that money was paid for. Level 0 is not bought yet.</summary>
public sealed class UnlockAndLevel
{
    public string? Name;
    public int UpgradeLevel;

    /// <summary>Paid so far for the next step.</summary>
    public int SpentCurrency;
}
