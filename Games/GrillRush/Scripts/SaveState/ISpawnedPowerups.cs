namespace Quandrel.GrillRush.SaveState;

/// <summary>What lies on the floor to be taken.</summary>
public interface ISpawnedPowerups
{
    IEnumerable<ISpawnPowerup> Boosts { get; }
}
