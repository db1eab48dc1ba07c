namespace Quandrel.Runtime;

/// <summary>The clock of the current world, in short.</summary>
public static class Clock
{
    /// <summary>Seconds of game time in this frame, or in this physics step while one runs.</summary>
    public static float Delta => World.Current.Clock.Delta;

    /// <summary>Seconds of game time since the start.</summary>
    public static float Time => (float)World.Current.Clock.Time;

    public static float RealTime => (float)World.Current.Clock.RealTime;
    public static long FrameCount => World.Current.Clock.FrameCount;
    public static DateTime UtcNow => World.Current.Clock.UtcNow;
    public static DateTime LocalNow => World.Current.Clock.LocalNow;

    /// <summary>The part of the rest of a way that is made in this frame, at so many parts a second; all of it at most.</summary>
    public static float Share(float perSecond) => Math.Clamp(perSecond * Delta, 0, 1);

    /// <summary>Asks for a time scale until disposed; among several requests the lowest counts.</summary>
    public static WorldClock.ScaleRequest Scale(float scale, string owner) => World.Current.Clock.RequestScale(scale, owner);
}
