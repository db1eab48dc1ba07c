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

    /// <summary>The finger that was down before the area was on; no drag ever begins for it.</summary>
    private int? _earlyFinger;

    private bool _isNew;

    public event Action<float>? OnHorizontalValueChanged;

    public void OnDragBegin(PointerEvent e)
    {
        (_earlyFinger, _isNew) = (null, false);
        _lastDragPosition = _eventPosition = e.Position;
        OnHorizontalValueChanged?.Invoke(0);
    }

    public void OnDrag(PointerEvent e) => _eventPosition = e.Position;

    public void OnDragEnd(PointerEvent e) => OnHorizontalValueChanged?.Invoke(0);

    protected override void OnEnabled() => _isNew = true;

    protected override void OnPhysicsStep()
    {
        if (_isNew) TakeOver();
        if (_earlyFinger is { } id && Input.Fingers[id] is var finger)
        {
            if (finger.IsHeld) _eventPosition = finger.Position;
            else _earlyFinger = null;
        }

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

    /// <summary>Whoever laid his finger down early steers from the first moment on.</summary>
    private void TakeOver()
    {
        _isNew = false;
        foreach (ref readonly var finger in Input.Fingers)
        {
            if (!finger.IsHeld || finger.IsPressed) continue;
            _isNew = !Input.Reaches(Object, finger.Position);       // a screen that comes up may still lie over it
            if (_isNew) continue;
            _earlyFinger = finger.Id;
            _lastDragPosition = _eventPosition = finger.Position;
            return;
        }
    }

    /// <summary>A finger on an area that is switched off lifts unseen: nobody shall go on steering.</summary>
    protected override void OnDisabled()
    {
        _lastDragPosition = _eventPosition;
        _earlyFinger = null;
        Rest();
    }

    private void Rest()
    {
        if (!_wasDragging) return;
        _wasDragging = false;
        OnHorizontalValueChanged?.Invoke(0);
    }
}
