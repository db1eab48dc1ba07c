namespace Quandrel.TimberFell.PowerUp;

/// <summary>What a golden tree can leave behind. The numbers are stored.</summary>
public enum PowerUpType
{
    StrengthBoost = 0,
    SpeedBoost = 1,
}
