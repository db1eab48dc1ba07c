/*
 * Runs one card of the wanted list, from SetUp through each finished set to its farewell.
 * ShapeTwinUI asks CanTakeItem before DescreseCount, and is told when the card goes, as an empty
 * list ends the level.
 */
namespace Quandrel.ShapeTwin;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>How many sets of one kind are still wanted.</summary>
public sealed class ObjectiveUI : Component
{
    private const float PunchSeconds = .4f, Farewell = 1;

    public required Label _countText;

    /// <summary>Carries a copy of the thing itself.</summary>
    public required SceneObject _modelParent;

    /// <summary>Trigger "Complete".</summary>
    public required Animator _animator;

    private int _count;
    private string _itemID = "";
    private ShapeTwinUI _ui = null!;

    public string ItemID => _itemID;

    public int Count => _count;

    public void SetUp(Template<Item> item, int count, ShapeTwinUI ui)
    {
        (_count, _ui) = (count, ui);
        _countText.Text = count.ToInvariantString();
        // A whole item is made just to learn its ID and get its model. The model must be moved out
        // before the rest is destroyed, or it would go too.
        var copy = item.Create(_modelParent);
        _itemID = copy.ItemID;
        copy.Model.SetParent(_modelParent, keepWorld: false);
        copy.Object.DestroyNow();
        _modelParent.SetLayer(ModelView.UiLayer);
    }

    /// <summary>
    /// A card at zero stays in the list during its farewell, and must not be counted below zero.
    /// </summary>
    public bool CanTakeItem(string itemID) => _itemID == itemID && _count > 0;

    public void DescreseCount()
    {
        _count--;
        _countText.Text = _count.ToInvariantString();
        Transform.TweenPunchScale(new(.2f), PunchSeconds, 1, 2).OnComplete(() =>
        {
            if (_count < 1) Complete();
        });
    }

    private void Complete()
    {
        _animator.Trigger("Complete");
        // The card is back at its own size by now, so this tween serves as a wait while the clip
        // plays.
        Transform.TweenScale(1, Farewell).OnComplete(() =>
        {
            _ui.RemoveObjectiveUI(this);
            Object.Destroy();
        });
    }
}
