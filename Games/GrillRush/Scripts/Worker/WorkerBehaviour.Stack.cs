/*
 * Shows the carried items as a stack of child objects and moves them on and off with hops. The
 * counts are changed elsewhere, before the animations, while the children of the stack parent
 * follow with a delay. Additions and removals meet in a counter of items not yet attached, which a
 * transfer waits on before it takes from the top.
 */
namespace Quandrel.GrillRush.Workers;

using System.Numerics;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>What an employee carries.</summary>
public sealed partial class WorkerBehaviour
{
    private const string ANIM_BOOL_IS_CARRYING = "isCarrying";
    private const float HopHeight = 1, HopOnSeconds = 0.25f, HopOffSeconds = 0.3f, TurnSeconds = 0.2f, BoxTurnSeconds = 0.4f, PunchSeconds = 0.3f;
    private const double ItemDelay = 0.005;

    public required Transform _stackParent;
    public float _burgerOffset = 0.25f, _trashOffset = 0.25f, _burgerBoxOffset = 0.25f, _burgerBoxReach = 0.3f;

    /// <summary>
    /// Items announced but not yet parented to the stack.
    /// </summary>
    private int _itemsToCome;

    public CarryableItemType CarriedItemType { get; set; }

    public int CarriedItems { get; set; }

    public void SetCarryingState(bool isCarrying) => _animator.Set(ANIM_BOOL_IS_CARRYING, isCarrying);

    public void SetCarriedItems(int carriedItems, CarryableItemType carriedItemType)
    {
        // Only ends the carrying pose; the count and kind are already stored by the caller.
        if (carriedItems < 1) SetCarryingState(false);
    }

    public async Task AnimateItemsAdded(IReadOnlyList<SceneObject> addedItems, CancellationToken ct)
    {
        // CarriedItems must already include the new items. With 5 carried and 2 added, first is 3
        // and they land in slots 3 and 4.
        int first = CarriedItems - addedItems.Count;
        _itemsToCome += addedItems.Count;
        for (int i = 0; i < addedItems.Count; i++)
        {
            AnimateItem(addedItems[i], first + i);
            _itemsToCome--;
            // Waits on DestroyToken, not ct, because stopping halfway would leave the counter
            // above zero and hold up later transfers.
            await Wait.Seconds(ItemDelay, DestroyToken);
        }
    }

    public async Task TransferFromPlayerToPile(IPileOfThingsSink pile, int amount, CancellationToken ct)
    {
        if (IsDestroyed) return;
        // The whole amount is announced before the first hop, then lowered one by one, even when a
        // hop yields no item.
        pile.ItemsUnderWay += amount;
        if (_itemsToCome > 0) await Wait.Until(() => _itemsToCome == 0, ct);
        for (int i = 0; i < amount; i++)
        {
            try
            {
                if (await AnimateRemoval(pile.NextPosition(true), ct) is { } item) pile.AddTo(item);
            }
            finally { pile.ItemsUnderWay--; }

            await Wait.Seconds(ItemDelay, ct);
        }
    }

    private void AnimateItem(SceneObject item, int slot)
    {
        item.SetParent(_stackParent.Object);
        // The height follows the kind carried, so CarriedItemType must be set by now. At an offset
        // of 0.25, slot 3 sits at 0.75.
        var place = new Vector3(0, GetCorrectOffset() * slot, 0);
        if (CarriedItemType == CarryableItemType.BurgerBox)
        {
            item.Transform.TweenLocalRotate(Vector3.Zero, BoxTurnSeconds);
            place.Z += _burgerBoxReach;
        }

        item.Transform.TweenLocalJump(place, HopHeight, HopOnSeconds)
            .OnComplete(() => item.Transform.TweenPunchScale(new Vector3(0.2f, -0.2f, 0.2f), PunchSeconds, 1, 0.2f));
    }

    private async Task<SceneObject?> AnimateRemoval(Vector3 to, CancellationToken ct)
    {
        if (_stackParent.Object.Children is not [.., var top]) return null;
        // The item may still be hopping on or being squashed, so its tweens are stopped and its
        // scale restored before it leaves.
        top.Transform.KillTweens();
        top.SetParent(null);
        top.Transform.LocalScale = Vector3.One;
        top.Transform.TweenRotate(Vector3.Zero, TurnSeconds);
        await top.Transform.TweenJump(to, HopHeight, HopOffSeconds).Finished(ct);
        return top == null ? null : top;
    }

    private float GetCorrectOffset() => CarriedItemType switch
    {
        CarryableItemType.Burger => _burgerOffset,
        CarryableItemType.Trash => _trashOffset,
        CarryableItemType.BurgerBox => _burgerBoxOffset,
        _ => 0,
    };
}
