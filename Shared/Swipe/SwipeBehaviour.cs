namespace Quandrel.Shared.Swipe;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Measures the finger's way to the sides between two physics steps. The arrow keys move one more finger.</summary>
public sealed class SwipeBehaviour : Component, IDragBeginHandler, IDragHandler, IDragEndHandler
{
    public float _minimumDelta = 0.001f;

    /// <summary>How far a key moves in a second, as a share of the view's width.</summary>
    public float _keySpeed = 0.9f;

    private Vector2 _lastDragPosition;
    private Vector2 _eventPosition;
    private bool _wasDragging;

    public event Action<float>? OnHorizontalValueChanged;

    public void OnDragBegin(PointerEvent e)
    {
        _lastDragPosition = _eventPosition = e.Position;
        OnHorizontalValueChanged?.Invoke(0);
    }

    public void OnDrag(PointerEvent e) => _eventPosition = e.Position;

    public void OnDragEnd(PointerEvent e) => OnHorizontalValueChanged?.Invoke(0);

    protected override void OnPhysicsStep()
    {
        float change = (_eventPosition.X - _lastDragPosition.X) / GameView.Width;
        _lastDragPosition = _eventPosition;
        change += Input.KeyDirection.X * _keySpeed * Clock.Delta;
        if (MathF.Abs(change) >= _minimumDelta)
        {
            _wasDragging = true;
            OnHorizontalValueChanged?.Invoke(change);
        }
        else
        {
            Rest();
        }
    }

    /// <summary>A finger on an area that is switched off lifts unseen: nobody shall go on steering.</summary>
    protected override void OnDisabled()
    {
        _lastDragPosition = _eventPosition;
        Rest();
    }

    private void Rest()
    {
        if (!_wasDragging) return;
        _wasDragging = false;
        OnHorizontalValueChanged?.Invoke(0);
    }
}
