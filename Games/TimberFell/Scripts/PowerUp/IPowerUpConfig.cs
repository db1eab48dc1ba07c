namespace Quandrel.TimberFell.PowerUp;

/// <summary>How long the boosts last.</summary>
public interface IPowerUpConfig
{
    /// <summary>Of the strength boost.</summary>
    TimeSpan ChoppingSpeedUpDuration { get; }

    /// <summary>Of the speed boost.</summary>
    TimeSpan MovementSpeedUpDuration { get; }
}
