namespace Quandrel.GrillRush.Economy;

/// <summary>A station that an upgrade makes faster.</summary>
public interface ISpeedAdjustable
{
    /// <param name="timeSpan">The new interval.</param>
    void UpdateSpeedByUpgrade(TimeSpan timeSpan);
}
