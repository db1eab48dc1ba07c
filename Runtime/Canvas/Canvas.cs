namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// The root of a tree of screen elements. It covers the game view: 1080 units wide, wider only where less than 1500 units of
/// height would be visible. A canvas below another one is drawn in its place; disabling it hides its part of the tree. Below a
/// thing of the world it covers the view, too, wherever that stood when it appeared.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Higher bands and, within one, higher orders are drawn later and are touched first.</summary>
    public CanvasBand Band { get; set; } = CanvasBand.Screen;

    public int SortOrder { get; set; }

    /// <summary>The camera object that screens belong to, and the distance kept from it; only told on, order decides what covers what.</summary>
    public Component? WorldCamera { get; set; }

    public float PlaneDistance { get; set; }

    /// <summary>Laid over everything, without a camera.</summary>
    public bool IsOverlay { get; set; }

    /// <summary>Covers the whole window, also what a wide one shows beside the view: for what belongs to its sides, not into the picture.</summary>
    public bool IsWide { get; set; }

    /// <summary>Off: nothing on it catches touches.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Pixels of the view per unit of this canvas.</summary>
    public float ScaleFactor => GameView.ScaleFactor;

    public RectTransform Rect => (RectTransform)Transform;

    internal bool IsRoot { get; private set; }

    /// <summary>A transform for the object that carries a canvas.</summary>
    public static RectTransform NewRect() => RectTransform.At(Anchor.Centre, 0, 0, GameView.ReferenceWidth, 1920);

    protected override void OnCreated()
    {
        IsRoot = Object.Parent == null || Object.Parent.GetInParents<Canvas>() == null;
        if (IsRoot) Cover(GameView.Size);
    }

    protected override void OnEnabled()
    {
        if (!IsRoot) return;
        Cover(GameView.Size);
        World.Current.Get<CanvasSystem>().Canvases.Add(this);
    }

    protected override void OnDisabled() => World.Current.Get<CanvasSystem>().Canvases.Remove(this);

    internal void Cover(Vector2 view)
    {
        float factor = GameView.ScaleFactorFor(view);
        var rect = Rect;
        rect.AnchorPoint = Anchor.Centre;
        rect.Pivot = Anchor.Centre;
        rect.SizeDelta = (IsWide ? view + new Vector2(2 * GameView.Beside, 0) : view) / factor;
        rect.LocalScale = new(factor);
        rect.Position = new(view / 2, 0);
    }
}
