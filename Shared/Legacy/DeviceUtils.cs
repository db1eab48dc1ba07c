using Quandrel.Runtime;

/// <summary>How narrow the game's view is.</summary>
public static class DeviceUtils
{
    private const double Narrow = .5525;

    public static bool IsNarrowDisplayDevice() => (double)GameView.Width / GameView.Height < Narrow;

    /// <summary>1 for 9:16, less for what is narrower.</summary>
    public static float GetRelativeDisplayWidthAdjustmentFactor() => GameView.Width * 16 / (GameView.Height * 9);
}
