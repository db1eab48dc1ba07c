/*
 * Plays the part of a pile that never fills: whatever is added is destroyed, and setting an amount
 * or capacity does nothing. Touching the can raises DepositToPile, whose listener, such as an
 * ItemSink, passes the deposit on to its handler.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using R3;

/// <summary>Swallows whatever is thrown into it.</summary>
public sealed class TrashCan : Component, IPileOfThingsSink, ITriggerEnter
{
    public float _depositInterval = 0.1f;
    public int _depositPerInterval = 1;

    /// <summary>Where things fall in, in the can's own space.</summary>
    public Vector3 _trashChute;

    public event DepositToPileOfThingsHandler? DepositToPile;

    public string Id => "Trash can void";

    public int Amount => 0;

    /// <summary>
    /// Has to stay above 0: ItemSink.HasRoomFor compares 0 lying plus 0 under way with this, so the
    /// can always has room.
    /// </summary>
    public int Capacity => 100;

    public int DepositPerInterval => _depositPerInterval;

    public float DepositInterval => _depositInterval;

    /// <summary>Nothing that flies into it takes up room.</summary>
    public int ItemsUnderWay { get => 0; set { } }

    public ReadOnlyReactiveProperty<int> ReactiveCount => throw new NotImplementedException("A trash can counts nothing.");

    public void SetCapacity(int capacity) { }

    public void SetTo(int amount) { }

    public void AnimateAndSetTo(int amount, Transform targetForAnimation) { }

    public IReadOnlyList<SceneObject> RemoveFrom(int taken) =>
        throw new NotImplementedException("Nothing comes back out of a trash can.");

    /// <summary>
    /// The predicate does the work here: Count calls the other AddTo for each object, which
    /// destroys it and returns true. Three objects give 3. A plain Count() would destroy nothing.
    /// </summary>
    public int AddTo(IEnumerable<SceneObject> addedItems) => addedItems.Count(AddTo);

    public bool AddTo(SceneObject addedItem)
    {
        addedItem.Destroy();
        return true;
    }

    /// <summary>
    /// A flight may still ask for its target after the can is gone, so the destroyed case is
    /// answered before Transform is touched.
    /// </summary>
    public Vector3 NextPosition(bool useGlobalCoordinates) =>
        IsDestroyed ? Vector3.Zero : useGlobalCoordinates ? Transform.ToWorld(_trashChute) : _trashChute;

    public void OnTriggerEnter(Collider other)
    {
        // Null tells the listener that it is the player; a worker is passed along as itself.
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) DepositToPile?.Invoke(this, null);
        if (other.Object.TryGet<IWorker>(out var worker)) DepositToPile?.Invoke(this, worker);
    }
}
