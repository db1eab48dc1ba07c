/*
 * Passes presses and releases to the callbacks given in Setup; before that they are dropped. The
 * position comes from the pointer itself, not from the event, and is cut to whole pixels.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Reports each press and release on the grid's screen.</summary>
public sealed class GridUIPointerHandler : Component, IPointerDownHandler, IPointerUpHandler
{
    private Option<GridUIHandle.ICallbacks> _callbacks;

    public void Setup(GridUIHandle.ICallbacks callbacks) => _callbacks = new(callbacks);

    public void OnPointerDown(PointerEvent e)
    {
        foreach (var callbacks in _callbacks) callbacks.OnPointerDown(Vector2Int.Truncate(Input.Pointer.Position));
    }

    public void OnPointerUp(PointerEvent e)
    {
        foreach (var callbacks in _callbacks) callbacks.OnPointerUp(Vector2Int.Truncate(Input.Pointer.Position));
    }
}
