/*
 * Keeps the row in order, from a free slot to the merge. TryTakeSlot finds the place, Pick sends
 * the toy there, and its landing calls CheckForMerge, which starts a Merge or declares the heap
 * lost. A merge ends in Condense, which closes the gaps and checks again. The slots' MyItem is the
 * truth about the row, and changes at once while the tweens follow; _merging and _lastItemFlying
 * hold back checks that would come too early.
 */
namespace Quandrel.ShapeTwin;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The row: who stands beside whom, and what happens to three of a kind.</summary>
public sealed partial class ShapeTwinEngine
{
    private const float GlideSeconds = .3f, FlightSeconds = .3f, HopSeconds = .25f, ShrinkSeconds = .24f, BeforeMerge = .2f, PunchSeconds = .3f,
        VanishSeconds = .2f, TurnSeconds = .3f;
    private const float Merging = .8f;

    private static readonly Vector3 FacesPlayer = new(0, -155, 0);

    /// <summary>On their way into one of their kind, or that one itself: for the rules they are gone.</summary>
    private readonly HashSet<Item> _merging = [];

    /// <summary>
    /// The toy picked last, until it lands. Toys that land before it leave the check to it, so
    /// quick picks are judged together.
    /// </summary>
    private Item? _lastItemFlying;

    /// <summary>Puts it behind the others of its kind, who make room; none when the row is full.</summary>
    private ItemSlot? TryTakeSlot(string kind)
    {
        CloseGaps();        // three that merge have left some
        int last = -1;
        bool hasRoomBehind = false;
        for (int i = 0; i < _itemSlots.Length; i++)
        {
            var item = _itemSlots[i].MyItem;
            if (item == null)
            {
                // The gaps are all at the right end now, so the first one follows the last toy.
                if (last < 0) return _itemSlots[i];
                hasRoomBehind = true;
            }
            else if (item.ItemID == kind && !_merging.Contains(item)) (last, hasRoomBehind) = (i, false);
        }

        if (last < 0 || !hasRoomBehind) return null;
        // Works from the right, so that each toy finds the place beside it empty. Picking A with A
        // A B C and a gap moves C, then B, and gives A A _ B C.
        for (int i = _itemSlots.Length - 1; i >= last + 2; i--)
            if (_itemSlots[i].MyItem == null && _itemSlots[i - 1].MyItem != null) Move(i - 1, i);
        return _itemSlots[last + 1];
    }

    private void Pick(Item item, ItemSlot slot)
    {
        // Must come before the jump, because Pickup kills the tweens that run on this transform.
        item.Pickup();
        // Taken before the flight, so that the next pick cannot get the same slot.
        slot.MyItem = item;
        item.Object.SetParent(slot.Object);
        _lastItemFlying = item;
        item.Transform.TweenLocalJump(Vector3.Zero, 1, FlightSeconds).OnComplete(() =>
        {
            CheckForMerge(item);
            if (_lastItemFlying == item) _lastItemFlying = null;
        });
        Happened?.Invoke(Happening.Picked, item.Transform.Position);
    }

    private void Move(int from, int to)
    {
        (_itemSlots[to].MyItem, _itemSlots[from].MyItem) = (_itemSlots[from].MyItem, null);
        Settle(_itemSlots[to]);
    }

    private static void Settle(ItemSlot slot)
    {
        var item = slot.MyItem!;
        item.Object.SetParent(slot.Object);
        item.Transform.TweenLocalMove(Vector3.Zero, GlideSeconds);
    }

    private void CheckForMerge(Item? landed)
    {
        if (_lastItemFlying != null && _lastItemFlying != landed) return;
        var row = _itemSlots.Where(slot => slot.MyItem != null && !_merging.Contains(slot.MyItem)).ToList();
        foreach (var slot in row)
        {
            var others = row.FindAll(other => other != slot && other.MyItem!.ItemID == slot.MyItem!.ItemID);
            if (others.Count < 2) continue;
            // Runs up to its first wait before it returns. By then the outer two have left their
            // slots and the middle one is in _merging, so no later check can use them again.
            Merge(slot, others[0], others[1], DestroyToken).Forget();
            return;
        }

        // A toy that is merging is not in this list, so a full row is not lost while one of its
        // toys is about to vanish.
        if (row.Count == _itemSlots.Length && _ui.Objectives.Any(static counter => counter.Count > 0)) _ui.LevelFailed();
    }

    /// <summary>The outer two hop into the middle one, which pops.</summary>
    private async Task Merge(ItemSlot first, ItemSlot middle, ItemSlot last, CancellationToken ct)
    {
        var goal = middle.MyItem!;
        _merging.Add(goal);
        foreach (var slot in (ReadOnlySpan<ItemSlot>)[first, last])
        {
            var item = slot.MyItem!;
            slot.MyItem = null;
            // The new parent is the middle toy's slot, so a jump to local zero ends on that toy.
            item.Object.SetParent(goal.Object.Parent);
            item.Transform.TweenScale(Merging, ShrinkSeconds);
            item.Transform.TweenLocalJump(Vector3.Zero, 1, HopSeconds).OnComplete(item.Object.Destroy);
        }

        await Wait.Seconds(BeforeMerge, ct);
        _ui.AddObjectiveItem(goal.ItemID);
        Happened?.Invoke(Happening.Merged, goal.Transform.Position);
        if (_characterAnimator != null)
        {
            _characterAnimator.Transform.TweenLocalRotate(FacesPlayer, TurnSeconds);
            _characterAnimator.Trigger("Clap");
        }

        await goal.Transform.TweenPunchScale(new(.4f), PunchSeconds, 1, 2).Finished(ct);
        await goal.Transform.TweenScale(0, VanishSeconds).Finished(ct);
        // Looks through the whole row, as picks during the waits may have moved the toy to another
        // slot.
        foreach (var slot in _itemSlots)
            if (slot.MyItem == goal) slot.MyItem = null;
        _merging.Remove(goal);
        goal.Object.Destroy();
        Condense();
    }

    private void Condense()
    {
        CloseGaps();
        // Toys that landed during the merge may have made a set of their own, or filled the row.
        // Null means that any toy still in flight puts the check off.
        CheckForMerge(null);
    }

    private void CloseGaps()
    {
        // Each pass moves toys one place left at most: _ _ A B becomes _ A B _, then A B _ _. The
        // order is kept, and the glides start once, after the last pass.
        for (bool hasMoved = true; hasMoved;)
        {
            hasMoved = false;
            for (int i = 0; i < _itemSlots.Length - 1; i++)
            {
                if (_itemSlots[i].MyItem != null || _itemSlots[i + 1].MyItem == null) continue;
                (_itemSlots[i].MyItem, _itemSlots[i + 1].MyItem) = (_itemSlots[i + 1].MyItem, null);
                hasMoved = true;
            }
        }

        foreach (var slot in _itemSlots)
        {
            if (slot.MyItem == null) continue;
            if (slot.MyItem == _lastItemFlying) slot.MyItem.Object.SetParent(slot.Object);      // where its jump ends
            else Settle(slot);
        }
    }
}
