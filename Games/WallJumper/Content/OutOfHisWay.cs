namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody who looks out of a window goes in again while the climber would hide him, or he his face: one sees all of either.</summary>
internal sealed class OutOfHisWay : Component
{
    private const float PerSecond = 18, Least = .03f;

    /// <summary>Parts of the view's width.</summary>
    private const float Near = .25f, NearWhoFalls = .5f;

    private global::WallJumper? climber;
    private Vector3 full;
    private float size = 1;

    /// <summary>Whether who climbs is seen right before that place.</summary>
    public static bool IsBehind(global::WallJumper? climber, Vector3 place)
    {
        if (climber == null) return false;
        Vector3 his = Stage.Current.ScreenPoint(climber.Transform.Position), there = Stage.Current.ScreenPoint(place);
        return Vector2.Distance(new(his.X, his.Y), new(there.X, there.Y)) < (climber.IsAlive ? Near : NearWhoFalls) * GameView.Width;
    }

    protected override void OnStarted() => (climber, full) = (Scenes.Find<global::WallJumper>(), Transform.LocalScale);

    protected override void OnLateUpdate()
    {
        size = size.Nearing(IsBehind(climber, Transform.Position) ? 0 : 1, PerSecond);
        Transform.LocalScale = size < Least ? default : full * size;
    }
}
