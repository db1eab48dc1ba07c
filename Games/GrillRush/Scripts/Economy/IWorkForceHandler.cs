namespace Quandrel.GrillRush.Economy;

/// <summary>Who works a station.</summary>
public interface IWorkForceHandler
{
    /// <summary>Somebody does: an employee for good, or the player right now.</summary>
    bool HasEmployeeWorkForce { get; }

    bool HasPlayerWorkForce { get; }
}
