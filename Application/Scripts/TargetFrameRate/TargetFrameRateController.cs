/*
 * Holds the open requests for a frame rate and sums up, frame by frame, how far the real frame
 * time lies from the latest one. AddTarget gives out a handle, and disposing it withdraws the
 * request. Initialize starts the measuring, LateTick adds each frame, and a report sends the
 * averages and starts anew.
 */
namespace Quandrel.Application.TargetFrameRate;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Time;
using Quandrel.Runtime;

/// <summary>
/// Keeps the requests and measures against the latest one. The window itself always runs at its full rate, since several games
/// count frames.
/// </summary>
public sealed class TargetFrameRateController(ITimeController timeController, ITargetFrameRateAnalyticsController targetFrameRateAnalyticsController)
    : ITargetFrameRateController, IInitializable, ILateTickable
{
    /// <summary>
    /// In the order of asking, though a request may leave from any place. After Low and then High,
    /// removing Low changes nothing, while removing High brings Low back.
    /// </summary>
    private readonly List<ITargetFrameRateHandle> _stack = [];
    private float _totalFrameTime;
    private float _totalDifferenceFromTargetFrameRate;
    private int _frameCount;
    private DateTime _resetTime;

    /// <summary>The rate asked for at this moment.</summary>
    public FrameRate Target => _stack.Count > 0 ? _stack[^1].FrameRate : FrameRate.Default;

    public void Initialize() => ResetFrameRateTracking();

    public ITargetFrameRateHandle AddTarget(FrameRate frameRate)
    {
        var handle = new TargetFrameRateHandle(this, frameRate);
        _stack.Add(handle);
        return handle;
    }

    /// <summary>
    /// Disposing a handle twice ends here with a warning and no other effect.
    /// </summary>
    public void RemoveTarget(ITargetFrameRateHandle handle)
    {
        if (!_stack.Remove(handle)) Log.Warning("Trying to remove not existing target frame rate");
    }

    public void LateTick()
    {
        _totalFrameTime += Clock.Delta;
        // The difference has a sign: at a target of 30, a frame of 0.05 s adds about 0.017, and
        // one of 0.02 s takes away about 0.013. Slow and quick frames can thus cancel out.
        _totalDifferenceFromTargetFrameRate += Clock.Delta - 1f / (int)Target;
        _frameCount++;
    }

    public void ResetFrameRateTracking()
    {
        _totalFrameTime = 0;
        _totalDifferenceFromTargetFrameRate = 0;
        _frameCount = 0;
        _resetTime = timeController.UtcNow;
    }

    public void SendFrameRateTrackingReport(GameId gameId, string reportId)
    {
        int frames = Math.Max(_frameCount, 1);      // before the first frame the averages are 0
        // The count is sent as it is, so a report without frames shows 0 and not the 1 used for
        // dividing.
        targetFrameRateAnalyticsController.SendFrameRateTrackingReport(
            gameId, reportId, _totalFrameTime / frames, _totalDifferenceFromTargetFrameRate / frames, _frameCount,
            timeController.UtcNow - _resetTime);
        ResetFrameRateTracking();
    }

    private sealed class TargetFrameRateHandle(TargetFrameRateController controller, FrameRate frameRate) : ITargetFrameRateHandle
    {
        public FrameRate FrameRate => frameRate;

        public void Dispose() => controller.RemoveTarget(this);
    }
}
