namespace Quandrel.Home.Grid;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Reports drags while something hangs on the pointer, in every frame: the home may glide along below a hand that rests. Switched off
/// it leaves them to the scroll view around it: whoever is pressed decides first, then the drag looks for its goal.
/// </summary>
public sealed class GridUIDragHandler : Component, IDragHandler
{
    private readonly ReactiveProperty<Vector2Int> _lastDragScreenPosition = new();
    private Option<GridUIHandle.ICallbacks> _callbacks;
    private bool _isDragging;

    public ReadOnlyReactiveProperty<Vector2Int> LastDragScreenPosition => _lastDragScreenPosition;

    public void Setup(GridUIHandle.ICallbacks callbacks) => _callbacks = new(callbacks);

    public void OnDrag(PointerEvent e)
    {
        _isDragging = true;
        Report();
    }

    protected override void OnLateUpdate()
    {
        if (_isDragging) Report();
    }

    protected override void OnDisabled() => _isDragging = false;

    private void Report()
    {
        foreach (var callbacks in _callbacks)
        {
            _lastDragScreenPosition.Value = Vector2Int.Truncate(Input.Pointer.Position);
            callbacks.OnDrag(_lastDragScreenPosition.Value);
        }
    }
}
