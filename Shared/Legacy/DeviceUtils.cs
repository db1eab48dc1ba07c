using Quandrel.Runtime;

/// <summary>How narrow the game's view is.</summary>
public static class DeviceUtils
{
    /// <summary>In shares of the view.</summary>
    public static readonly Rect IPHONE_X_CROPPED_RECT = new(0, 0, 1, .95635f);

    private const double Narrow = .5525;

    public static bool IsIphoneX() => false;

    public static bool IsNarrowDisplayDevice() => (double)GameView.Width / GameView.Height < Narrow;

    /// <summary>No canvas here has a scaler of its own that could be told so.</summary>
    public static void TryApplyNarrowDisplayDeviceAdjustments(Canvas? canvas)
    {
        if (canvas != null && IsNarrowDisplayDevice()) Log.Error("No canvas scaler found for narrow display adjustment!");
    }

    /// <summary>1 for 9:16, less for what is narrower.</summary>
    public static float GetRelativeDisplayWidthAdjustmentFactor() => GameView.Width * 16 / (GameView.Height * 9);
}
