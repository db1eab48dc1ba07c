using Quandrel.Runtime;

/// <summary>Lets a camera see more from top to bottom where the view is narrower than 9:16, so that as much is seen from side to side.</summary>
public sealed class NarrowScreenCameraFovAdjuster : Component
{
    private OutputCamera targetCamera = null!;
    private (float FieldOfView, float Near, float Far, float Width, float Height) calculatedFor = (-1, 0, 0, 0, 0);

    protected override void OnCreated() => targetCamera = Object.Require<OutputCamera>();

    protected override void OnLateUpdate()
    {
        var now = (targetCamera.FieldOfView, targetCamera.NearClip, targetCamera.FarClip, GameView.Width, GameView.Height);
        if (now == calculatedFor) return;
        calculatedFor = now;
        bool isWideEnough = !DeviceUtils.IsNarrowDisplayDevice() || targetCamera.Height > 0;
        targetCamera.ProjectedFieldOfView = isWideEnough ? null
            : targetCamera.FieldOfView / Divisor(DeviceUtils.GetRelativeDisplayWidthAdjustmentFactor());
    }

    private static float Divisor(float width) => width < .5f ? .575f : (MathF.Min(width, 1) - 1) * .85f + 1;
}
