namespace Quandrel.Shared.Joystick;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// A stick that jumps under the finger and follows it up to its rim. WASD and the arrow keys are one more finger: whatever stops
/// the others stops them as well.
/// </summary>
public sealed class JoystickBehaviour : Component, IDragPrepareHandler, IPointerDownHandler, IPointerEnterHandler, IDragHandler, IPointerUpHandler
{
    private const int KEYS = -1;

    public required RectTransform _joystickParent;
    public required RectTransform _knob;
    public required RectTransform _bg;
    public float _movementMargin;

    private Vector2 _pointerStartPos;
    private Vector2 _joystickParentStartPos;
    private int? _pointerID;
    private bool _isEnabled = true;

    /// <summary>The last press that held it: whoever loses his hold has to press again.</summary>
    private int _lastPress;

    public event Action? OnChange;

    public event Action? OnPress;

    /// <summary>With the place where the finger was lifted; absent when something else ended the hold.</summary>
    public event Action<Option<Vector2>>? OnRelease;

    public Vector2 Direction { get; set; }

    public bool IsHeld => _pointerID.HasValue;

    private float Reach => _bg.Width * 0.5f - _movementMargin;

    public void SetEnabled(bool isEnabled)
    {
        _isEnabled = isEnabled;
        if (!isEnabled) EndHold(default);
    }

    public void OnDragPrepare(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnPointerDown(PointerEvent e) => Hold(e);

    /// <summary>Whoever holds already when he may walk need not press again: the stick stands where he put his finger down.</summary>
    public void OnPointerEnter(PointerEvent e)
    {
        if (!_isEnabled || _pointerID.HasValue || e.PressNumber == _lastPress || !e.TryTake(Object)) return;
        Hold(e);
        OnChange?.Invoke();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isEnabled || _pointerID != e.PointerId) return;
        MoveKnob(_joystickParent.ToLocal(e.Position));
        OnChange?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (_pointerID == e.PointerId) EndHold(e.Position.ToOption());
    }

    /// <summary>Anchored places, so that they hold in a window that changes its shape; read before anything can move the stick.</summary>
    protected override void OnCreated() => (_pointerStartPos, _joystickParentStartPos) = (_knob.AnchoredPosition, _joystickParent.AnchoredPosition);

    protected override void OnUpdate()
    {
        var way = Input.KeyDirection;
        if (_pointerID == KEYS)
        {
            if (way == Vector2.Zero) EndHold(default);
            else if (way != Direction) PointTo(way);
        }
        else if (way != Vector2.Zero && !_pointerID.HasValue && CanBeTouched() && TryHold(KEYS))
        {
            OnPress?.Invoke();
            PointTo(way);
        }
    }

    private void Hold(PointerEvent e)
    {
        _joystickParent.LocalPosition = new(((RectTransform)Transform).ToLocal(e.PressPosition), 0);
        if (!TryHold(e.PointerId)) return;
        _lastPress = e.PressNumber;
        MoveKnob(_joystickParent.ToLocal(e.Position));
        OnPress?.Invoke();
    }

    private bool TryHold(int pointer)
    {
        if (!_isEnabled || _pointerID.HasValue) return false;
        _pointerID = pointer;
        return true;
    }

    /// <summary>Anything that covers the whole screen, such as a tutorial, lies over both places; a single button never does.</summary>
    private bool CanBeTouched() =>
        Input.Reaches(Object, _joystickParent.ScreenRect.Centre) || Input.Reaches(Object, ((RectTransform)Transform).ScreenRect.Centre);

    private void PointTo(Vector2 way)
    {
        MoveKnob(_bg.AnchoredPosition + way * Reach);
        Direction = way;
        OnChange?.Invoke();
    }

    private void MoveKnob(Vector2 point)
    {
        var offset = point - _bg.AnchoredPosition;
        float reach = Reach;
        if (offset.LengthSquared() > reach * reach) offset *= reach / offset.Length();
        _knob.AnchoredPosition = _bg.AnchoredPosition + offset;
        Direction = offset / reach;
    }

    private void EndHold(Option<Vector2> screenPosition)
    {
        if (_pointerID.HasValue) OnRelease?.Invoke(screenPosition);
        _pointerID = null;
        _knob.AnchoredPosition = _pointerStartPos;
        Direction = Vector2.Zero;
        _joystickParent.AnchoredPosition = _joystickParentStartPos;
    }
}
