namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>How fast the pointer goes sideways, whatever the size of the window: a view's whole width within one frame is 54.</summary>
public static class PointerAxis
{
    private const float ViewWidth = 54;

    public static float X => Input.Pointer.Delta.X / GameView.Width * ViewWidth;
}
