namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Somebody or something at a house that goes in through its wall while the climber would hide it, or it his face, or while an edge of the picture
/// would cut it, and comes out again afterwards: one sees all of either.
/// </summary>
internal sealed class OutOfHisWay : Component
{
    /// <summary>So far behind the plaster nothing is left of it.</summary>
    private const float Inside = 1.7f;

    private const float PerSecond = 36;

    /// <summary>It comes out again once the dust of his leap has settled.</summary>
    private const float Patience = .4f;

    /// <summary>Parts of the view's width.</summary>
    private const float Near = .34f, NearWhoFalls = .5f;

    /// <summary>Below him it must be so much farther away, or he would seem to stand on it.</summary>
    private const float Under = 1.5f;

    /// <summary>Below the keys of the screen, as a part of the view's height.</summary>
    private const float Upper = .915f;

    private global::WallJumper? climber;
    private Vector3 place, outside;
    private float within = 1, free = Patience;

    /// <summary>How far it reaches down and up from its place.</summary>
    public required (float Down, float Up) Reach { get; init; }

    protected override void OnStarted() =>
        (climber, place, outside) = (Scenes.Find<global::WallJumper>(), Transform.LocalPosition, Transform.Position);

    protected override void OnLateUpdate()
    {
        free = IsWhole() && !IsBehindClimber() ? free + Clock.Delta : 0;
        within = within.Nearing(free > Patience ? 0 : 1, PerSecond);
        Transform.LocalPosition = place + new Vector3(MathF.CopySign(Inside * within, outside.X), 0, 0);
    }

    private bool IsWhole() => Stage.Current.ScreenPoint(outside - Vector3.UnitY * Reach.Down).Y > 0
        && Stage.Current.ScreenPoint(outside + Vector3.UnitY * Reach.Up).Y < Upper * GameView.Height;

    /// <summary>Whether who climbs is seen right before it, or on top of it.</summary>
    private bool IsBehindClimber()
    {
        if (climber == null) return false;
        Vector3 his = Stage.Current.ScreenPoint(climber.Transform.Position), there = Stage.Current.ScreenPoint(outside);
        float aside = there.X - his.X, above = there.Y - his.Y;
        return new Vector2(aside, above < 0 ? above / Under : above).Length() < (climber.IsAlive ? Near : NearWhoFalls) * GameView.Width;
    }
}
