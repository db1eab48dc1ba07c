namespace Quandrel.Runtime;

/// <summary>A value between two ends: a bar that shows progress, or, when interactable, one that is dragged.</summary>
public sealed class SliderBar : Control, IDragHandler, IDragPrepareHandler
{
    private float value, min, max = 1;

    /// <summary>Raised with the new value after each change.</summary>
    public event Action<float>? Changed;

    public float Min
    {
        get => min;
        set
        {
            (min, this.value) = (value, MathF.Max(this.value, value));
            Show();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            (max, this.value) = (value, MathF.Min(this.value, value));
            Show();
        }
    }

    public bool WholeNumbers { get; set; }

    /// <summary>Brought between the ends; what is not a number counts as the lower end.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (!Put(value)) return;
            Changed?.Invoke(this.value);
        }
    }

    /// <summary>The value as a share of the way, 0..1. Without any way the bar is full.</summary>
    public float Share
    {
        get => max > min ? (value - min) / (max - min) : 1;
        set => Value = min + (max - min) * value;
    }

    /// <summary>An image whose fill shows the value, if the bar has one of its own.</summary>
    public Image? Fill { get; set; }

    /// <summary>An element that rides along the bar.</summary>
    public RectTransform? Handle { get; set; }

    public void SetSilently(float to) => Put(to);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public void OnDragPrepare(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnDrag(PointerEvent e) => Follow(e);

    protected override void OnEnabled() => Show();

    private void Follow(PointerEvent e)
    {
        if (!CanInteract) return;
        var rect = Rect.Rect;
        float knob = Handle is { } handle ? handle.Width : rect.Height, way = rect.Width - knob;
        if (way > 0) Share = Math.Clamp((Rect.ToLocal(e.Position).X - rect.X - knob / 2) / way, 0, 1);
    }

    private bool Put(float to)
    {
        to = float.IsNaN(to) ? min : Math.Clamp(to, min, MathF.Max(min, max));
        if (WholeNumbers) to = MathF.Round(to);
        if (value == to) return false;
        value = to;
        Show();
        return true;
    }

    private void Show()
    {
        if (Fill != null) Fill.FillAmount = Share;
        if (Handle is { } handle) handle.AnchorPoint = new(Share, 0.5f);
    }
}
