namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// A window onto a larger element, moved by dragging, by its momentum and by the wheel. The content is a direct child; add a
/// <see cref="Mask"/> to cut it off.
/// </summary>
public sealed class ScrollView : Control, IDragPrepareHandler, IDragBeginHandler, IDragHandler, IDragEndHandler, IScrollHandler
{
    private const float KeptPerSecond = 0.135f, SpringRate = 12, SlowestSpeed = 4, WheelStep = 160, WheelRate = 0.22f, PullResistance = 0.55f;

    private RectTransform? content;
    private Vector2 wheelLeft, dragFrom, contentFrom, before, told = new(float.NaN);
    private bool isDragging;

    /// <summary>Raised when the content has moved, once a frame, with the normalised position. May set it again.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>What is moved; unless set, the first child.</summary>
    public RectTransform Content
    {
        get => content ??= (RectTransform)Object.Children[0].Transform;
        set => content = value;
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Goes beyond its ends and springs back; else it stops there.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Units a second; may be read and set at any time.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging => isDragging;

    /// <summary>Which part is shown: (0, 0) = left and bottom end, (1, 1) = right and top end. May lie beyond.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => Get(0);
        set => Set(0, value);
    }

    public float VerticalPosition
    {
        get => Get(1);
        set => Set(1, value);
    }

    /// <summary>Moves the content so that an element below it stands in the middle, as far as the ends allow.</summary>
    public void ScrollTo(RectTransform element)
    {
        var middle = Rect.ToLocal(element.ScreenRect.Centre) - Rect.Rect.Centre;
        Move(new Vector2(Horizontal ? -middle.X : 0, Vertical ? -middle.Y : 0));
        Move(Excess());
        Velocity = wheelLeft = default;
    }

    public void OnDragPrepare(PointerEvent e) => Velocity = wheelLeft = default;

    public void OnDragBegin(PointerEvent e)
    {
        if (!CanInteract) return;
        isDragging = true;
        dragFrom = Rect.ToLocal(e.Position - e.Delta);
        contentFrom = Place;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging) return;
        var way = Rect.ToLocal(e.Position) - dragFrom;
        Move(contentFrom + new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0) - Place);
        var excess = Excess();
        Move(Elastic ? new(Resist(excess.X, Rect.Width), Resist(excess.Y, Rect.Height)) : excess);
    }

    public void OnDragEnd(PointerEvent e) => isDragging = false;

    public void OnScroll(PointerEvent e)
    {
        if (!CanInteract) return;
        Velocity = default;
        if (Vertical) wheelLeft.Y -= e.Scroll * WheelStep;
        else wheelLeft.X += e.Scroll * WheelStep;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        isDragging = false;
        Velocity = wheelLeft = default;
    }

    protected override void OnLateUpdate()
    {
        const float delta = WorldClock.FrameSeconds;
        if (isDragging)
        {
            Velocity = Vector2.Lerp(Velocity, (Place - before) / delta, 10 * delta);
        }
        else
        {
            if (wheelLeft != default)
            {
                var step = wheelLeft * WheelRate;
                wheelLeft = wheelLeft.LengthSquared() < 1 ? default : wheelLeft - step;
                Move(step);
                Move(Excess());
            }

            var excess = Excess();
            var speed = Velocity * MathF.Pow(KeptPerSecond, delta);
            if (excess != default)
            {
                Move(Elastic ? excess * (1 - MathF.Exp(-SpringRate * delta)) : excess);
                if (excess.LengthSquared() < 0.25f) Move(Excess());
                speed *= Elastic ? MathF.Exp(-SpringRate * 2 * delta) : 0;
            }

            Velocity = speed.LengthSquared() < SlowestSpeed * SlowestSpeed ? default : speed;
            Move(Velocity * delta);
        }

        before = Place;
        var now = NormalizedPosition;
        if (now == told) return;
        Changed?.Invoke(now);
        told = NormalizedPosition;
        before = Place;
    }

    private Vector2 Place => new(Content.LocalPosition.X, Content.LocalPosition.Y);

    private void Move(Vector2 by)
    {
        if (by != default) Content.AnchoredPosition += by;
    }

    /// <summary>Lower left corner and size of the content, seen from the view's own corner.</summary>
    private (Vector2 Corner, Vector2 Size) Measure()
    {
        var scale = new Vector2(Content.LocalScale.X, Content.LocalScale.Y);
        var (view, inner) = (Rect.Rect, Content.Rect);
        return (Place + new Vector2(inner.X, inner.Y) * scale - new Vector2(view.X, view.Y), inner.Size * scale);
    }

    private float Get(int axis)
    {
        var (corner, size) = Measure();
        float hidden = size[axis] - Rect.Size[axis];
        return hidden <= 0.01f ? axis : -corner[axis] / hidden;
    }

    private void Set(int axis, float share)
    {
        if (float.IsNaN(share)) return;
        var (corner, size) = Measure();
        float hidden = size[axis] - Rect.Size[axis];
        if (hidden <= 0.01f) return;
        float by = -share * hidden - corner[axis];
        if (MathF.Abs(by) > 1e-4f) Move(axis == 0 ? new(by, 0) : new(0, by));
    }

    /// <summary>The way back to the nearest allowed place. Content smaller than the view stays at its upper left corner.</summary>
    private Vector2 Excess()
    {
        var (corner, size) = Measure();
        var view = Rect.Size;
        float x = size.X <= view.X ? -corner.X : corner.X > 0 ? -corner.X : MathF.Max(0, view.X - size.X - corner.X);
        float y = size.Y <= view.Y ? view.Y - size.Y - corner.Y : corner.Y > 0 ? -corner.Y : MathF.Max(0, view.Y - size.Y - corner.Y);
        return new(Horizontal ? x : 0, Vertical ? y : 0);
    }

    /// <summary>How much of an overshoot is taken back while a finger pulls.</summary>
    private static float Resist(float excess, float length)
    {
        float far = MathF.Abs(excess);
        return MathF.CopySign(far - (1 - 1 / (far * PullResistance / length + 1)) * length, excess);
    }
}
