/*
 * Passes every member of IPileOfThings on to _pile and keeps no count of its own, so the front and
 * the pile cannot disagree. A derived class inherits the whole storage side and has only its
 * dealings with visitors to add.
 */
namespace Quandrel.GrillRush.PileOfThings;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>Stands for a pile towards those who walk up to it.</summary>
public abstract class PileFront : Component, IPileOfThings
{
    /// <summary>
    /// Has to be set before any member is used, as all of them reach through it without a check.
    /// </summary>
    public required PileOfThings _pile;

    public string Id => _pile.Id;

    public int Amount => _pile.Amount;

    public int Capacity => _pile.Capacity;

    public ReadOnlyReactiveProperty<int> ReactiveCount => _pile.ReactiveCount;

    public void SetCapacity(int capacity) => _pile.SetCapacity(capacity);

    public void SetTo(int amount) => _pile.SetTo(amount);

    public void AnimateAndSetTo(int amount, Transform targetForAnimation) => _pile.AnimateAndSetTo(amount, targetForAnimation);

    public IReadOnlyList<SceneObject> RemoveFrom(int taken) => _pile.RemoveFrom(taken);

    public int AddTo(IEnumerable<SceneObject> addedItems) => _pile.AddTo(addedItems);

    public bool AddTo(SceneObject addedItem) => _pile.AddTo(addedItem);

    public Vector3 NextPosition(bool useGlobalCoordinates) => _pile.NextPosition(useGlobalCoordinates);
}
