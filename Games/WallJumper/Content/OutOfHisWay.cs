namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Somebody or something at a house that goes in through its wall while the climber would hide it, or it his face, and comes out again
/// afterwards: one sees all of either.
/// </summary>
internal sealed class OutOfHisWay : Component
{
    /// <summary>So far behind the plaster nothing is left of it.</summary>
    private const float Inside = 1.7f;

    private const float PerSecond = 24;

    /// <summary>Parts of the view's width.</summary>
    private const float Near = .25f, NearWhoFalls = .5f;

    private global::WallJumper? climber;
    private Vector3 place, outside;
    private float within = 1;

    /// <summary>It comes out only there, above the height of the camera.</summary>
    public (float Lowest, float Highest) Heights { get; init; } = (float.MinValue, float.MaxValue);

    protected override void OnStarted() =>
        (climber, place, outside) = (Scenes.Find<global::WallJumper>(), Transform.LocalPosition, Transform.Position);

    protected override void OnLateUpdate()
    {
        float above = outside.Y - Stage.Current.Camera.Position.Y;
        bool isFree = above > Heights.Lowest && above < Heights.Highest && !IsBehindClimber();
        within = within.Nearing(isFree ? 0 : 1, PerSecond);
        Transform.LocalPosition = place + new Vector3(MathF.CopySign(Inside * within, outside.X), 0, 0);
    }

    /// <summary>Whether who climbs is seen right before it.</summary>
    private bool IsBehindClimber()
    {
        if (climber == null) return false;
        Vector3 his = Stage.Current.ScreenPoint(climber.Transform.Position), there = Stage.Current.ScreenPoint(outside);
        return Vector2.Distance(new(his.X, his.Y), new(there.X, there.Y)) < (climber.IsAlive ? Near : NearWhoFalls) * GameView.Width;
    }
}
