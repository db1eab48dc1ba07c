/*
 * Each method hands the shared Tween call a kind of value, a way to read it, a way to write it,
 * the goal and the seconds. The lambdas are static and so capture nothing: the target reaches them
 * as an argument, and no closure is made per call.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Movements and fades of what stands on a canvas.</summary>
public static class CanvasTweens
{
    public static Tween<float> TweenFade(this CanvasGroup group, float to, float seconds) =>
        group.Tween(ValueKind.Number, static g => g.Alpha, static (g, v) => g.Alpha = v, to, seconds);

    public static Tween<float> TweenFade(this Graphic graphic, float to, float seconds) =>
        graphic.Tween(ValueKind.Number, static g => g.Alpha, static (g, v) => g.Alpha = v, to, seconds);

    public static Tween<Rgba> TweenColour(this Graphic graphic, Rgba to, float seconds) =>
        graphic.Tween(ValueKind.Colour, static g => g.Colour, static (g, v) => g.Colour = v, to, seconds);

    /// <summary>
    /// Writes both axes at once, so it overrides a tween of X or Y alone that runs on the same
    /// rect.
    /// </summary>
    public static Tween<Vector2> TweenAnchored(this RectTransform rect, Vector2 to, float seconds) =>
        rect.Tween(ValueKind.Vector2, static r => r.AnchoredPosition, static (r, v) => r.AnchoredPosition = v, to, seconds);

    /// <summary>
    /// Each write takes the position as it stands and changes only X, so a tween of Y can run
    /// beside it: at (3, 7), writing 5 gives (5, 7).
    /// </summary>
    public static Tween<float> TweenAnchoredX(this RectTransform rect, float to, float seconds) =>
        rect.Tween(ValueKind.Number, static r => r.AnchoredPosition.X,
            static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { X = v }, to, seconds);

    public static Tween<float> TweenAnchoredY(this RectTransform rect, float to, float seconds) =>
        rect.Tween(ValueKind.Number, static r => r.AnchoredPosition.Y,
            static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { Y = v }, to, seconds);

    public static Tween<float> TweenFill(this Image image, float to, float seconds) =>
        image.Tween(ValueKind.Number, static i => i.FillAmount, static (i, v) => i.FillAmount = v, to, seconds);

    public static Tween<float> TweenValue(this SliderBar slider, float to, float seconds) =>
        slider.Tween(ValueKind.Number, static s => s.Value, static (s, v) => s.Value = v, to, seconds);
}
