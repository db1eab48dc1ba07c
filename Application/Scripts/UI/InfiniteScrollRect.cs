/*
 * Listens to a scroll view and, while no drag is running, wraps both of its positions back into
 * the range 0 to 1.
 */
namespace Quandrel.Application.UI;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Makes a scroll view endless: what leaves at one end comes back at the other, with its momentum.</summary>
public sealed class InfiniteScrollRect : Component, IDragBeginHandler, IDragEndHandler
{
    private ScrollView _scrollRect = null!;
    private bool _isDragging;

    public void OnDragBegin(PointerEvent e) => _isDragging = true;

    public void OnDragEnd(PointerEvent e) => _isDragging = false;

    protected override void OnCreated()
    {
        _scrollRect = Object.Require<ScrollView>();
        _scrollRect.Changed += HandleValueChanged;
    }

    /// <summary>
    /// 1.2 becomes 0.2 and -0.3 becomes 0.7, while 0 and 1 stay. The clamp catches larger jumps:
    /// 2.5 gives 1.
    /// </summary>
    private static float Wrap(float position) => position > 1 ? MathF.Min(position - 1, 1) : position < 0 ? MathF.Max(position + 1, 0) : position;

    private void HandleValueChanged(Vector2 position)
    {
        if (_isDragging) return;
        // Read before the positions are set and written back after them, so that the jump cannot
        // change it.
        var velocity = _scrollRect.Velocity;
        _scrollRect.HorizontalPosition = Wrap(position.X);
        _scrollRect.VerticalPosition = Wrap(position.Y);
        _scrollRect.Velocity = velocity;
    }
}
