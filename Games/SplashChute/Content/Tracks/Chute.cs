namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The form of all water chutes of the race.</summary>
public sealed class Chute(Spline way) : Trough(way, HalfWidth, LeanPerUnit)
{
    /// <summary>From the middle to the rim.</summary>
    public const float HalfWidth = 4.6f;

    /// <summary>How many degrees steeper the wall is with each unit aside.</summary>
    public const float LeanPerUnit = 12.5f;

    /// <summary>The height of the wall by the way aside.</summary>
    public static readonly Curve Profile = WallOf(HalfWidth, LeanPerUnit);
}
