namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Whom the picture's edge would cut in two, or what is written on a card there, is gone until all of it is seen. Belongs on what is seen only: it
/// changes its size.
/// </summary>
internal sealed class SeenWhole : Component
{
    private const float PerSecond = 150, Gone = .1f;

    /// <summary>Of the picture's height.</summary>
    private const float Lowest = .045f;

    /// <summary>Once there it stays until so much of it is cut off: it never blinks at the very edge.</summary>
    private const float Slack = .1f;

    private Vector3 full;
    private float share = 1;

    /// <summary>From its middle to its sides.</summary>
    public required float Half { get; init; }

    protected override void OnStarted() => full = Transform.LocalScale;

    protected override void OnLateUpdate()
    {
        share = share.Nearing(IsWhole(Transform.Position, share > .5f ? Half - Slack : Half) ? 1 : 0, PerSecond);
        Transform.LocalScale = full * (share < Gone ? 0 : share);
    }

    /// <summary>Whether all of what stands at a place is in the picture, and not behind the line of the lesson at its foot.</summary>
    public static bool IsWhole(Vector3 feet, float half)
    {
        var right = GivesView.Picture.Right * half;
        return WayOut.IsSeen(feet + right) && WayOut.IsSeen(feet - right) && Stage.Current.CurvedScreenPoint(feet).Y > GameView.Height * Lowest;
    }
}
