namespace Quandrel.Application.Utils;

using Quandrel.Runtime;

/// <summary>Where elements lie on the screen.</summary>
public static class RectTransformExtensions
{
    /// <summary>In pixels of the game view. All canvases count them, whatever camera they belong to.</summary>
    public static Rect ToScreenRect(this RectTransform rectTransform) => rectTransform.ScreenRect;
}
