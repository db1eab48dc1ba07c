namespace Quandrel.GrillRush.Economy;

/// <summary>Plays when the station on its object was upgraded.</summary>
public interface IUpgradeableItemAnimation
{
    Task Animate(CancellationToken ct);
}
