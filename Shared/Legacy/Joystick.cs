using System.Numerics;
using Quandrel.Runtime;

/// <summary>A stick that comes up under the finger, anywhere on its area, and steers until that finger lifts.</summary>
public sealed class Joystick : Component, IDragPrepareHandler, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    /// <summary>Where a finger may come down, in shares of the area: a key that floats over one of them covers nothing.</summary>
    private static readonly Vector2[] FingerPlaces = [new(.5f), new(.25f), new(.75f, .25f), new(.25f, .75f), new(.75f)];

    /// <summary>The keyboard steers as well.</summary>
    public bool m_wasdEnabled;

    /// <summary>Shown only while the screen is touched.</summary>
    public required RectTransform m_joystickParent;
    public required RectTransform m_knob;
    public required RectTransform m_bg;

    /// <summary>So far from the rim the middle of the knob stops.</summary>
    public float m_movementMargin;

    private Vector2 m_pointerStartpos, m_joystickParentStartpos;
    private int? m_pointerID;
    private bool m_enabled = true, isKeyHeld;

    public event Action? OnChange;

    public event Action? OnPress;

    public event Action? OnRelease;

    /// <summary>x to the right, y up, at most 1 long.</summary>
    public Vector2 Direction { get; set; }

    /// <summary>A finger that steers already goes on until it lifts.</summary>
    public void SetEnabled(bool isEnabled) => m_enabled = isEnabled;

    public void OnDragPrepare(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnPointerDown(PointerEvent e)
    {
        m_joystickParent.Object.SetActive(true);
        m_joystickParent.Position = new(e.Position, 0);
        if (!m_enabled || m_pointerID.HasValue) return;
        m_pointerID = e.PointerId;
        MoveKnob(e.Position);
        OnPress?.Invoke();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!m_enabled || m_pointerID != e.PointerId) return;
        MoveKnob(e.Position);
        OnChange?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        m_joystickParent.Object.SetActive(false);
        if (m_pointerID != e.PointerId) return;
        if (m_enabled) OnRelease?.Invoke();
        LetGo();
    }

    protected override void OnCreated()
    {
        (m_pointerStartpos, m_joystickParentStartpos) = (m_knob.AnchoredPosition, m_joystickParent.AnchoredPosition);
        m_joystickParent.Object.SetActive(false);
    }

    /// <summary>Keys reach no further than a finger would: a screen that covers the stick covers them too.</summary>
    protected override void OnUpdate()
    {
        if (!m_wasdEnabled) return;
        var keys = Input.KeyDirection;
        bool isHeld = keys != Vector2.Zero && IsWithinReach();
        if (!isHeld) keys = default;
        if (isHeld || isKeyHeld) Direction = keys;
        isKeyHeld = isHeld;
    }

    /// <summary>Whoever is switched off in the middle of a drag hears of no release.</summary>
    protected override void OnDisabled()
    {
        m_joystickParent.Object.SetActive(false);
        LetGo();
        isKeyHeld = false;
    }

    private bool IsWithinReach()
    {
        var area = ((RectTransform)Transform).ScreenRect;
        foreach (var place in FingerPlaces)
            if (Input.Reaches(Object, new Vector2(area.X, area.Y) + place * new Vector2(area.Width, area.Height))) return true;
        return false;
    }

    private void MoveKnob(Vector2 finger)
    {
        var offset = m_joystickParent.ToLocal(finger) - m_bg.AnchoredPosition;
        float reach = m_bg.Width * .5f - m_movementMargin;
        if (offset.LengthSquared() > reach * reach) offset *= reach / offset.Length();
        m_knob.AnchoredPosition = m_bg.AnchoredPosition + offset;
        Direction = offset / reach;
    }

    private void LetGo()
    {
        m_pointerID = null;
        m_knob.AnchoredPosition = m_pointerStartpos;
        Direction = Vector2.Zero;
        m_joystickParent.AnchoredPosition = m_joystickParentStartpos;
    }
}
