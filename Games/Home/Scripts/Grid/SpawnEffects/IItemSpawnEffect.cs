namespace Quandrel.Home.Grid;

/// <summary>How a thing comes into the home.</summary>
public interface IItemSpawnEffect
{
    Task PlaySpawnEffect(CancellationToken ct);
}
