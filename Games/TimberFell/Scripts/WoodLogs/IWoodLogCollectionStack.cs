namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using R3;

/// <summary>What somebody carries, one thing on top of the other.</summary>
public interface IWoodLogCollectionStack
{
    void Setup(Observable<int> capacity);

    /// <summary>False when there is no room.</summary>
    bool Add(IWoodLogCollectionStackItem item);

    /// <summary>Whether there is room or not.</summary>
    void AddImmediately(IWoodLogCollectionStackItem item);

    void Clear();

    /// <summary>Sends the top one off; false when there is none.</summary>
    bool TryPop(Vector3 itemTargetPosition);

    Observable<bool> IsFull { get; }
}
