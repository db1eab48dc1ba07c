namespace Quandrel.Home.Grid;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Reports drags while something hangs on the pointer. Switched off it leaves them to the scroll view around it: whoever is pressed
/// decides first, then the drag looks for its goal.
/// </summary>
public sealed class GridUIDragHandler : Component, IDragHandler
{
    private readonly ReactiveProperty<Vector2Int> _lastDragScreenPosition = new();
    private Option<GridUIHandle.ICallbacks> _callbacks;

    public ReadOnlyReactiveProperty<Vector2Int> LastDragScreenPosition => _lastDragScreenPosition;

    public void Setup(GridUIHandle.ICallbacks callbacks) => _callbacks = new(callbacks);

    public void OnDrag(PointerEvent e)
    {
        foreach (var callbacks in _callbacks)
        {
            _lastDragScreenPosition.Value = Vector2Int.Truncate(Input.Pointer.Position);
            callbacks.OnDrag(_lastDragScreenPosition.Value);
        }
    }
}
