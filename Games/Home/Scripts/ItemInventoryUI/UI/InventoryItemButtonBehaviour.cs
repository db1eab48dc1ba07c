/*
 * Shows one item in a place of the drawer and owns what was loaded for it. SetItem throws away the
 * context of the earlier item and starts a new one, which loads both configs in the background and
 * then puts the model under _itemContainer. ItemConfig and GridItemConfig pass on what the current
 * context has, so they are empty until both configs are there. Clearing, replacing and destroying
 * all end in ReleaseContext.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Application.UI.Utils;
using Quandrel.Application.Utils;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shows an item of the drawer: its model, how many there are, and whether it is new.</summary>
public sealed class InventoryItemButtonBehaviour : Component
{
    private const float PunchSeconds = 0.2f;

    /// <summary>Carries the model.</summary>
    public required Transform _itemContainer;
    public required Label _amountText;
    public required SceneObject _notificationSceneObject;

    private Option<ItemContext> _currentItemContext;
    private ItemId _itemId;

    public Option<IItemConfig> ItemConfig => _currentItemContext.FlatMap(static context => context.ItemConfig);
    public Option<IGridItemConfig> GridItemConfig => _currentItemContext.FlatMap(static context => context.GridItemConfig);

    public void SetItem(ItemId itemId, IItemsController itemsController, IGridItemConfigLoader gridItemConfigLoader)
    {
        // The same item keeps its model or its running load. ClearItem resets the id, so that the
        // item can be loaded again later.
        if (itemId == _itemId) return;
        _itemId = itemId;
        ReleaseContext();
        var context = new ItemContext();
        _currentItemContext = new(context);
        context.Load(itemId, itemsController, gridItemConfigLoader, _itemContainer);
    }

    public void ClearItem()
    {
        _itemId = default;
        ReleaseContext();
    }

    public void SetAmount(Option<int> amount, bool withAnimation)
    {
        // Runs once with a number and not at all without one. A continue therefore only leaves
        // this block, and the label is still shown or hidden below. Going from 2 to 3 sets the
        // text and may punch it; 3 to 3 does neither.
        foreach (int number in amount)
        {
            string text = number.ToInvariantString();
            if (text == _amountText.Text) continue;
            _amountText.Text = text;
            if (!withAnimation) continue;
            // Finishes an earlier punch, so that the new one does not start from a scale in
            // mid-swing.
            _amountText.Rect.CompleteTweens();
            _amountText.Rect.TweenPunchScale(Vector3.One, PunchSeconds, 10, 1);
        }

        _amountText.Object.SetActive(amount.HasValue);
    }

    public void ShowNotification(bool isNewItem) => _notificationSceneObject.SetActive(isNewItem);

    protected override void OnDestroyed() => ReleaseContext();

    private void ReleaseContext()
    {
        foreach (var context in _currentItemContext) context.Dispose();
        _currentItemContext = default;
    }

    /// <summary>What one item needs to be shown, from the request to the release.</summary>
    public sealed class ItemContext : IDisposable
    {
        private AssetInstance? _handle;
        private Option<CancellationTokenSource> _loadTokenSource;

        public Option<IItemConfig> ItemConfig { get; private set; }
        public Option<IGridItemConfig> GridItemConfig { get; private set; }

        public void Load(ItemId itemId, IItemsController itemsController, IGridItemConfigLoader gridItemConfigLoader, Transform parent)
        {
            // Cancelled by Dispose or by the destruction of the parent object, whichever comes
            // first.
            var source = CancellationTokenSource.CreateLinkedTokenSource(parent.Object.DestroyToken);
            _loadTokenSource = new(source);
            Load(itemId, itemsController, gridItemConfigLoader, parent, source.Token).Forget();
        }

        /// <summary>
        /// May run a second time, as a cancelled load calls it from its catch; so it empties the
        /// fields it has released.
        /// </summary>
        public void Dispose()
        {
            (ItemConfig, GridItemConfig) = (default, default);
            foreach (var source in _loadTokenSource)
            {
                source.Cancel();
                source.Dispose();
            }

            _loadTokenSource = default;
            _handle?.Dispose();
            _handle = null;
        }

        private async Task Load(
            ItemId itemId, IItemsController itemsController, IGridItemConfigLoader gridItemConfigLoader, Transform parent, CancellationToken ct)
        {
            try
            {
                // If either config is missing there is no model, and both properties stay empty:
                // they are only set together.
                foreach (var itemConfig in await itemsController.GetItemConfigById(itemId, ct))
                    foreach (var gridItemConfig in await gridItemConfigLoader.LoadGridItemConfig(itemId, ct))
                    {
                        (ItemConfig, GridItemConfig) = (new(itemConfig), new(gridItemConfig));
                        _handle = itemConfig.Template.Instantiate(parent.Object);
                        _handle.Object.Get<IUIModelBehaviour>()?.SetupForUIWithUIScaleAndOffset();
                    }
            }
            catch (Exception error)
            {
                // Cancelling is the ordinary end of a replaced item and is not logged; in both
                // cases what has been loaded is let go.
                if (error is not OperationCanceledException) Log.Error(error, $"\"{itemId}\" cannot be shown in the drawer");
                Dispose();
            }
        }
    }
}
