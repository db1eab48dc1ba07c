namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// The part of the window that shows the game: "the screen" to all game code. Pointer positions and canvases count its pixels,
/// origin at the bottom left.
/// </summary>
public static class GameView
{
    /// <summary>The width that screens are designed for, and the height that stays visible of them in any case.</summary>
    public const float ReferenceWidth = 1080, LeastHeight = 1500;

    public static Vector2 Size => World.Current.Get<CanvasSystem>().ViewSize;

    public static float Width => Size.X;

    public static float Height => Size.Y;

    /// <summary>Pixels per canvas unit.</summary>
    public static float ScaleFactor => ScaleFactorFor(Size);

    /// <summary>What the window shows beyond the view, on the left and on the right each: sky and backdrops go on there.</summary>
    public static float Beside => World.Current.Get<CanvasSystem>().Beside;

    /// <summary>Told by the window whenever its shape changes; tests may, too.</summary>
    public static void Resize(float width, float height, float beside = 0) =>
        World.Current.Get<CanvasSystem>().Resize(new(MathF.Max(1, width), MathF.Max(1, height)), beside);

    internal static float ScaleFactorFor(Vector2 size) => MathF.Min(size.X / ReferenceWidth, size.Y / LeastHeight);
}
