namespace Quandrel.FuseSprint.SaveState;

/// <summary>How often each upgrade was bought.</summary>
public sealed class Attributes
{
    public int DamageLevel { get; set; }
    public int FireRateLevel { get; set; }
}
