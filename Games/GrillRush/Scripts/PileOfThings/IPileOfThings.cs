namespace Quandrel.GrillRush.PileOfThings;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>Like things that lie on each other to be seen.</summary>
public interface IPileOfThings : IStorage
{
    void SetTo(int amount);

    /// <summary>What is taken away flies to the target and is gone there.</summary>
    void AnimateAndSetTo(int amount, Transform targetForAnimation);

    /// <summary>The things taken, the highest first; from now on they belong to the one who asks.</summary>
    IReadOnlyList<SceneObject> RemoveFrom(int taken);

    /// <summary>How many were accepted; the others stay with the one who gives.</summary>
    int AddTo(IEnumerable<SceneObject> addedItems);

    bool AddTo(SceneObject addedItem);

    /// <summary>Counts one by one, also when many come or go at once.</summary>
    ReadOnlyReactiveProperty<int> ReactiveCount { get; }

    /// <summary>Where the next thing will lie.</summary>
    Vector3 NextPosition(bool useGlobalCoordinates);
}
