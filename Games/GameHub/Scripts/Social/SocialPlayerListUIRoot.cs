/*
 * Shows the friends as rows and ends with the one the player picks. Init builds the rows and keeps
 * each next to its data in _items; IdleWithResult waits for a click and looks the button up there.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <inheritdoc cref="SocialPlayerListUIHandle"/>
public sealed class SocialPlayerListUIRoot : UIRootWithResult<SocialPlayerListUIHandle, Option<ISocialPlayerConfig>>
{
    public required Template<SocialPlayerListUIItemBehaviour> _itemTemplate;
    public required SceneObject _itemContainer;
    public required Button _closeButton;

    private readonly List<(SocialPlayerUIData Data, SocialPlayerListUIItemBehaviour Item)> _items = [];

    protected override void Init()
    {
        _items.Clear();
        foreach (var data in UIHandle.SocialPlayerConfigs)
        {
            var item = _itemTemplate.Create(_itemContainer);
            item.Setup(data);
            _items.Add((data, item));
        }
    }

    protected override async Task<Option<ISocialPlayerConfig>> IdleWithResult(CancellationToken ct)
    {
        // Guards _items[0], as the list of friends may be empty.
        if (_items.Count > 0 && UIHandle.ShouldHighlightFirstPlayer)
            UIHandle.HighlightController.Highlight(DestroyToken, new HighlightArea(_items[0].Item.HighlightArea, useTapIndicator: true)).Forget();
        var clicked = await Button.NextClick(ct, [_closeButton, .. _items.Select(static row => row.Item.Button)]);
        UIHandle.HighlightController.RemoveHighlight();
        // The close button belongs to no row, so it yields the empty Option.
        return _items.FirstAsOption(row => row.Item.Button == clicked).Map(static row => row.Data.SocialPlayerConfig);
    }

    protected override bool HandleAndroidBackButton()
    {
        // Takes the same way as a tap, so the wait in IdleWithResult ends with no friend.
        _closeButton.Click();
        return true;
    }
}
