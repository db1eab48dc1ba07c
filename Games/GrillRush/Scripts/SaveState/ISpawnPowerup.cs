namespace Quandrel.GrillRush.SaveState;

/// <summary>A boost or a sum of money that lies on the floor for a while.</summary>
public interface ISpawnPowerup
{
    int PositionIndex { get; }

    string? Type { get; }

    float Value { get; }

    DateTime EndTime { get; }
}
