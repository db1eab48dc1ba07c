namespace Quandrel.GrillRush.SaveState;

/// <summary>One thing that lies on the floor.</summary>
public sealed class SpawnPowerup : ISpawnPowerup
{
    public int PositionIndex;
    public string? Type;
    public float Value;
    public DateTime EndTime;

    int ISpawnPowerup.PositionIndex => PositionIndex;
    string? ISpawnPowerup.Type => Type;
    float ISpawnPowerup.Value => Value;
    DateTime ISpawnPowerup.EndTime => EndTime;
}
