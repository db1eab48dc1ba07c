/*
 * Holds the carried items in order and tells each where to sit. Add respects the capacity,
 * AddImmediately does not, and both get the place from Push. The count is published as a stream,
 * from which IsFull follows together with the capacity given to Setup.
 */
namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>A stack in two columns that lean on each other. It takes what its object's collider touches.</summary>
public sealed class WoodLogCollectionStack : Component, IWoodLogCollectionStack
{
    public required Transform _stackRoot;
    public required float _heightPerItem;
    public required float _secondRowOffset;

    private readonly Stack<IWoodLogCollectionStackItem> _stack = [];
    private readonly ReactiveProperty<int> _stackCount = new(0);
    private readonly ReactiveProperty<int> _capacity = new(0);

    public ReadOnlyReactiveProperty<int> Count => _stackCount;

    /// <summary>
    /// Before Setup delivers a capacity both are 0, and 0 &gt;= 0 means full. A load put back above
    /// the capacity is full as well.
    /// </summary>
    public Observable<bool> IsFull => _stackCount.CombineLatest(_capacity, static (count, capacity) => count >= capacity);

    public void Setup(Observable<int> capacity) => capacity.Subscribe(value => _capacity.Value = value).RegisterTo(DestroyToken);

    public bool Add(IWoodLogCollectionStackItem item)
    {
        if (_stackCount.Value >= _capacity.Value) return false;
        // Push runs before the jump, so the count already includes the item when it sets off.
        item.JumpIntoStack(_stackRoot, Push(item));
        return true;
    }

    public void AddImmediately(IWoodLogCollectionStackItem item) => item.MoveIntoStackImmediately(_stackRoot, Push(item));

    public void Clear()
    {
        // Backwards, so that a child leaving the list does not shift those still to come.
        for (int i = _stackRoot.Object.Children.Count - 1; i >= 0; i--) _stackRoot.Object.Children[i].Destroy();
        _stack.Clear();
        _stackCount.Value = 0;
    }

    public bool TryPop(Vector3 itemTargetPosition)
    {
        if (!_stack.TryPop(out var item)) return false;
        _stackCount.Value = _stack.Count;
        item.JumpOutOfStackAndDestroy(itemTargetPosition);
        return true;
    }

    /// <summary>Answers with its place.</summary>
    private Vector3 Push(IWoodLogCollectionStackItem item)
    {
        _stack.Push(item);
        int count = _stackCount.Value = _stack.Count;
        // The count includes the new item: the first sits at one height without offset, the second
        // at two heights with the offset, the third at three without.
        return new(0, _heightPerItem * count, count % 2 == 0 ? _secondRowOffset : 0);
    }
}
