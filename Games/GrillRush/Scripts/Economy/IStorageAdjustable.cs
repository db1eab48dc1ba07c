namespace Quandrel.GrillRush.Economy;

/// <summary>A station that an upgrade makes larger.</summary>
public interface IStorageAdjustable
{
    void UpdateStorageByUpgrade(int level);
}
