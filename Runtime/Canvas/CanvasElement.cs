namespace Quandrel.Runtime;

/// <summary>A component that fills a rectangle of a canvas: something to see or something to touch.</summary>
public abstract class CanvasElement : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Whether a touch ends here instead of reaching what lies behind.</summary>
    public abstract bool CatchesTouches { get; set; }

    /// <summary>The canvas that it stands on, if any.</summary>
    public Canvas? Canvas => Object.GetInParents<Canvas>();
}
