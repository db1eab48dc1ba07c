namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// The game view: where in the window the game is seen, in real pixels from the lower left. It is the largest rectangle in the
/// middle whose shape lies between 9:16 and 3:4.
/// </summary>
public readonly record struct ViewArea(int X, int Y, int Width, int Height)
{
    private const float Narrowest = 9f / 16, Widest = 3f / 4;

    public Vector2 Size => new(Width, Height);

    /// <summary>The same with all that the window shows beside it.</summary>
    public ViewArea Widened => new(0, Y, Width + 2 * X, Height);

    /// <summary>How wide a window of some height has to be for the game to fill it.</summary>
    public static int LeastWidth(int windowHeight) => (windowHeight * 9 + 15) / 16;

    public static ViewArea Fit(int windowWidth, int windowHeight)
    {
        int width = Math.Max(1, Math.Min(windowWidth, (int)MathF.Round(windowHeight * Widest)));
        int height = Math.Max(1, Math.Min(windowHeight, (int)MathF.Round(windowWidth / Narrowest)));
        return new((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }
}
