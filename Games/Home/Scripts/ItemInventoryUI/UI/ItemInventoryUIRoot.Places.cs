/*
 * Lays the items out in two rows and keeps elements just for places in or near the visible window.
 * _elements is indexed by place, in step with DisplayedItems, and holds an empty option where a
 * place has no element. UpdateVisibleItems compares each place with the scroll position, takes
 * elements from _elementPool through CreateAt, and gives them back through Recycle.
 * FollowDisplayedItems applies changes of the collection to the same list and scrolls to what was
 * added or changed.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The places of the drawer: two rows, of which only those in sight exist.</summary>
public sealed partial class ItemInventoryUIRoot
{
    private const int INITIAL_ELEMENT_COUNT = 8, ROW_COUNT = 2, VisibleColumns = INITIAL_ELEMENT_COUNT / ROW_COUNT;
    private const float OutOfSight = 200, ScrollSeconds = 0.3f, LongScroll = 0.1f;

    public required Template<ItemInventoryElementBehaviour> _inventoryItemElementTemplate;
    public required RectTransform _inventoryItemButtonContainer;
    public required ScrollView _scrollRect;
    public required RectTransform _elementContainer;

    /// <summary>
    /// Holds elements that are cleared and inactive; Recycle pushes them and CreateAt takes them
    /// out.
    /// </summary>
    private readonly Stack<ItemInventoryElementBehaviour> _elementPool = new();
    private readonly List<Option<ItemInventoryElementBehaviour>> _elements = [];

    /// <summary>
    /// At least eight, so a drawer with three items still shows five empty places.
    /// </summary>
    private int PlaceCount => Math.Max(UIHandle.DisplayedItems.Count, INITIAL_ELEMENT_COUNT);

    /// <summary>
    /// The first eight places fill row by row, later ones column by column. Place 3 is column 3 of
    /// the upper row and place 5 column 1 of the lower; places 8 and 9 share column 4.
    /// </summary>
    private static int ColumnOf(int place) =>
        place < VisibleColumns ? place : place < INITIAL_ELEMENT_COUNT ? place - VisibleColumns : place / ROW_COUNT;

    private static int RowOf(int place) => place < VisibleColumns ? 0 : place < INITIAL_ELEMENT_COUNT ? 1 : place % ROW_COUNT;

    private void FollowDisplayedItems()
    {
        Follow(UIHandle.DisplayedItems.ObserveAdd(), added =>
        {
            // With fewer than eight items the place may already have an empty element, which is
            // filled here. If it has none, UpdateVisibleItems creates one, provided the place is
            // near the window.
            foreach (var element in ElementAt(added.Index))
            {
                Fill(element, added.Index);
                element.PlayAppearAnimation();
            }

            UpdateVisibleItems();
            ScrollToIndex(added.Index, DestroyToken).Forget();
        });
        Follow(UIHandle.DisplayedItems.ObserveReplace(), replaced =>
        {
            // The animation depends on crossing 1: from 2 to 0 the element disappears, from 0 to 3
            // it appears, and from 2 to 3 it is merely refilled.
            var (before, after) = (replaced.OldValue.Amount, replaced.NewValue.Amount);
            foreach (var element in ElementAt(replaced.Index))
            {
                Fill(element, replaced.Index);
                if (after < 1) element.PlayDisappearAnimation();
                else if (before < 1) element.PlayAppearAnimation();
            }

            if (after >= 1) ScrollToIndex(replaced.Index, DestroyToken).Forget();
        });
        Follow(UIHandle.DisplayedItems.ObserveRemove(), removed =>
        {
            // The list grows on demand, so a place beyond its end has no entry to take out.
            if (removed.Index >= _elements.Count) return;
            foreach (var element in _elements[removed.Index])
            {
                element.SetItem(default);
                Recycle(element, DestroyToken).Forget();
            }

            _elements.RemoveAt(removed.Index);      // also when it was out of sight, or the later ones would show their neighbours
            // Later elements now stand one index lower and must move: what was at place 8, column
            // 4 above, goes to place 7, column 3 below.
            UpdateVisibleItems();
        });
        Follow(UIHandle.DisplayedItems.ObserveReset(), _ =>
        {
            foreach (var place in _elements)
                foreach (var element in place) Recycle(element, DestroyToken).Forget();
            _elements.Clear();
        });
    }

    private void UpdateVisibleItems()
    {
        var size = ((RectTransform)_inventoryItemElementTemplate.Inert.Transform).SizeDelta;
        // Adding one before dividing rounds up to whole columns: nine places need five.
        _elementContainer.Size = new((PlaceCount + 1) / ROW_COUNT * size.X, ROW_COUNT * size.Y);
        // Scrolling to the right makes the container's X negative, so its negation is the window's
        // left edge in the container's coordinates.
        float left = -_elementContainer.AnchoredPosition.X, width = _scrollRect.Rect.Width;
        for (int i = 0; i < PlaceCount; i++)
        {
            var place = new Vector2(ColumnOf(i) * size.X, -RowOf(i) * size.Y);
            // The extra element width on the left keeps a place whose right part still reaches in.
            // With left at 1000, a window of 600 and elements 150 wide, places from 650 to 1800
            // are kept.
            if (place.X < left - size.X - OutOfSight || place.X > left + width + OutOfSight)
            {
                foreach (var hidden in ElementAt(i)) Recycle(hidden, DestroyToken).Forget();
                // Emptied at once, although Recycle may still be waiting for an animation, so no
                // element is in the list and the pool together. ElementAt has just made the list
                // long enough for this index.
                _elements[i] = default;
                continue;
            }

            if (!ElementAt(i).HasValue) _elements[i] = new(CreateAt(i, place));
            foreach (var element in _elements[i]) element.MoveToPosition(place);
        }
    }

    /// <summary>The list grows as far as it is asked for.</summary>
    private Option<ItemInventoryElementBehaviour> ElementAt(int index)
    {
        while (_elements.Count <= index) _elements.Add(default);
        return _elements[index];
    }

    private ItemInventoryElementBehaviour CreateAt(int index, Vector2 place)
    {
        if (_elementPool.TryPop(out var element))
        {
            element.Object.SetActive(true);
        }
        else
        {
            element = _inventoryItemElementTemplate.Create(_inventoryItemButtonContainer.Object);
            // Done once per element; one from the pool keeps its setup and needs a new position
            // and content.
            element.Setup(new(UIHandle.ItemsController, UIHandle.GridItemConfigLoader, _scrollRect, this));
        }

        element.SetPosition(place);
        Fill(element, index);
        element.PlayAppearAnimation();
        return element;
    }

    private void Fill(ItemInventoryElementBehaviour element, int index)
    {
        if (index < UIHandle.DisplayedItems.Count)
        {
            var (id, amount) = UIHandle.DisplayedItems[index];
            element.SetItemAndAmount(new(id), new(amount));
            element.SetNotification(IsNew(id));
        }
        else
        {
            element.SetItemAndAmount(default, default);
            element.SetNotification(false);
        }
    }

    private async Task Recycle(ItemInventoryElementBehaviour element, CancellationToken ct)
    {
        // An element enters the pool after its disappearance has ended, so it can't be reused
        // halfway through. With no animation running there is no wait, and the same pass of
        // UpdateVisibleItems can take it again.
        if (element.IsPLayingDisappearAnimation) await Wait.Until(() => !element.IsPLayingDisappearAnimation, ct);
        element.SetItemAndAmount(default(Option<ItemId>), default);
        element.Object.SetActive(false);
        _elementPool.Push(element);
    }

    private async Task ScrollToIndex(int index, CancellationToken ct)
    {
        // Counts the columns that don't fit in the window, which is the whole scroll range.
        int spare = (PlaceCount + 1) / ROW_COUNT - VisibleColumns;
        // Puts the middle of the column in the middle of the window. With 20 places there are 10
        // columns and 6 spare; place 12 is in column 6, so wanted is 4.5 and the target 0.75.
        float wanted = ColumnOf(index) - VisibleColumns / 2 + 0.5f;
        float target = spare > 0 ? Math.Clamp(wanted / spare, 0, 1) : wanted > 0 ? 1 : 0;
        // Measured before the tween, because afterwards the position has reached the target and
        // the distance is gone.
        float way = MathF.Abs(_scrollRect.HorizontalPosition - target);
        _scrollRect.KillTweens();
        await Tweens.Number(_scrollRect.HorizontalPosition, target, ScrollSeconds, value => _scrollRect.HorizontalPosition = value)
            .For(_scrollRect).Ease(Ease.OutQuad).Finished(ct);
        if (way <= LongScroll) return;
        foreach (var element in ElementAt(index)) element.PlayBumpAnimation();
    }
}
