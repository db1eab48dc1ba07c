namespace Quandrel.FuseSprint.Gameplay;

/// <summary>Strength that comes on top.</summary>
public sealed class BonusAttributes
{
    public float Damage { get; set; }
    public float FireRate { get; set; }
}
