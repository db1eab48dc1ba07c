namespace Quandrel.Runtime;

/// <summary>Fades an element with all below it as one picture, and switches their input.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1;

    public float Alpha
    {
        get => alpha;
        set => alpha = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>Off: buttons and the like don't react, but still catch touches.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches pass through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;
}
