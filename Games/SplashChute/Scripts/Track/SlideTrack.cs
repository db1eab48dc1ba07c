namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A chute, and what lies in it.</summary>
public sealed class SlideTrack : Component
{
    /// <summary>The way down its middle, in the world.</summary>
    public required Spline SlideSpline { get; init; }

    /// <summary>All that lies on the track stands below it.</summary>
    public required Transform SlideObjects { get; init; }

    /// <summary>Where the start area stands, seen from the first point of the way.</summary>
    public Vector3 StartAreaOffset { get; init; }
}
