/*
 * Marks an empty place of the drawer and tints and enlarges it while an item is about to be
 * dropped. Each change of state replaces the running sequence, which is also killed on
 * destruction.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>An empty place of the drawer.</summary>
public sealed class InventoryItemPlaceholderBehaviour : Component
{
    private const float Seconds = 0.1f, PendingScale = 1.1f;

    public required Image _image;
    public Rgba _defaultColor = Rgba.White;
    public Rgba _pendingItemDropColor = Rgba.White;

    private Option<Sequence> _currentTween;

    public void SetPendingItemDropState(bool isPendingItemDrop)
    {
        // Two sequences at once would pull colour and size in different directions.
        foreach (var tween in _currentTween) tween.Kill();
        _currentTween = new(Tweens.Sequence()
            .Join(_image.TweenColour(isPendingItemDrop ? _pendingItemDropColor : _defaultColor, Seconds))
            .Join(_image.Rect.TweenScale(isPendingItemDrop ? PendingScale : 1, Seconds)));
    }

    protected override void OnDestroyed()
    {
        foreach (var tween in _currentTween) tween.Kill();
    }
}
