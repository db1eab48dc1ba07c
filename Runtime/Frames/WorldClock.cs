namespace Quandrel.Runtime;

/// <summary>
/// The one clock of a world. A frame is always 1/60 s of real time, a physics step 1/50 s; both count the time scale.
/// </summary>
public sealed class WorldClock
{
    public const int FramesPerSecond = 60, StepsPerSecond = 50;
    public const float FrameSeconds = 1f / FramesPerSecond, StepSeconds = 1f / StepsPerSecond;

    private readonly List<ScaleRequest> scales = [];
    private int stepDebt;           // in 1/3000 s: a frame brings 50, a physics step takes 60
    private bool inStep;
    private TimeSpan shift;

    /// <summary>Seconds of game time that this frame (or, during a physics step, this step) takes.</summary>
    public float Delta => (inStep ? StepSeconds : FrameSeconds) * Scale;

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of real time since the start.</summary>
    public double RealTime => FrameCount / (double)FramesPerSecond;

    public long FrameCount { get; private set; }

    /// <summary>How far the shown moment lies between the last two physics steps, 0..1.</summary>
    public float StepProgress => stepDebt * (1f / FramesPerSecond);

    /// <summary>The lowest scale asked for; 1 when nobody asks.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>All that are asked for at this moment.</summary>
    public IReadOnlyList<ScaleRequest> ScaleRequests => scales;

    /// <summary>Where UTC stands at the first frame. A world on its own advances it with its frames.</summary>
    public DateTime StartUtc { get; set; } = DateTime.UtcNow;

    /// <summary>In a window that people look at, UTC is the computer's.</summary>
    public bool FollowsComputer { get; set; }

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    public DateTime UtcNow => (FollowsComputer ? DateTime.UtcNow : StartUtc.AddTicks(FrameCount * TimeSpan.TicksPerSecond / FramesPerSecond)) + shift;

    public DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc), Zone);

    /// <summary>Moves UTC and local time, as if the player had changed the clock or come back later.</summary>
    public void Shift(TimeSpan by) => shift += by;

    /// <summary>Asks for a time scale until disposed; among several requests the lowest counts.</summary>
    public ScaleRequest RequestScale(float scale, string owner)
    {
        var request = new ScaleRequest(this, scale, owner);
        scales.Add(request);
        Refresh();
        return request;
    }

    internal void BeginFrame()
    {
        FrameCount++;
        Time += FrameSeconds * Scale;
        stepDebt += StepsPerSecond;
    }

    internal bool BeginPhysicsStep()
    {
        if (stepDebt < FramesPerSecond) return false;
        stepDebt -= FramesPerSecond;
        return inStep = true;
    }

    internal void EndPhysicsStep() => inStep = false;

    private void Refresh()
    {
        Scale = scales.Count == 0 ? 1 : float.MaxValue;
        foreach (var request in scales) Scale = MathF.Min(Scale, request.Scale);
    }

    /// <summary>One owner's wish for a time scale.</summary>
    public sealed class ScaleRequest(WorldClock clock, float scale, string owner) : IDisposable
    {
        public string Owner => owner;

        /// <summary>May be changed (and so tweened) while the request lives.</summary>
        public float Scale
        {
            get => scale;
            set
            {
                scale = value;
                clock.Refresh();
            }
        }

        public void Dispose()
        {
            if (clock.scales.Remove(this)) clock.Refresh();
        }
    }
}
