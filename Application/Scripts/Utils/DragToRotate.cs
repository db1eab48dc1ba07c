namespace Quandrel.Utils;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns an object while a finger drags over this element: the further from where it was pressed, the faster.</summary>
public sealed class DragToRotate : Component, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    public float _rotationSpeed = 2;
    public required SceneObject _objectToRotate;
    private bool _isRotating;
    private Vector2 _dragStartPosition;

    public void OnPointerDown(PointerEvent e)
    {
        _isRotating = true;
        _dragStartPosition = e.Position;
    }

    public void OnPointerUp(PointerEvent e) => _isRotating = false;

    public void OnDrag(PointerEvent e)
    {
        if (_isRotating) _objectToRotate.Transform.Rotate(new(0, _rotationSpeed * -(e.Position.X - _dragStartPosition.X) * Clock.Delta, 0));
    }
}
