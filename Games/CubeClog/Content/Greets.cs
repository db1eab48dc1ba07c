namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What one of the crowd does while others have fun: he turns to whoever hops past and waves. In between a wave of hops runs from corner to corner
/// of the ice. Only his looks turn and hop: he stands where he stands.
/// </summary>
internal sealed class Greets : Component
{
    private const float Near = 2.3f, MostAside = 34, Pace = 9;

    /// <summary>The wave: how high they hop, how long, and how much later the next row does.</summary>
    private const float High = .4f, HopSeconds = .5f, RowSeconds = .12f, Every = 2.6f;

    /// <summary>Who can be tapped stays near the place where the finger aims.</summary>
    private const float Tappable = .07f;

    private Block? block;
    private Walkers? walkers;
    private float aside;

    public required Animator Moves { get; init; }
    public required CubeArms Arms { get; init; }

    protected override void OnStarted() => (block, walkers) = (Object.GetInParents<Block>(), Scenes.Find<Walkers>());

    protected override void OnUpdate()
    {
        if (block == null || walkers == null) return;
        bool isOnHisWay = Moves.IsOn(block._movingAnimationName), isHome = Moves.IsOn(block._sittingAnimationName), stands = !isOnHisWay && !isHome;
        var other = stands ? walkers.Nearest(Transform.Position, Near) : null;
        float hop = stands && other == null ? Hop() : 0;
        Arms.Waving = isOnHisWay ? 2 : isHome || other != null || hop > 0 ? 1 : 0;
        aside = aside.Nearing(other == null ? 0 : WayTo(other.Transform.Position), Pace);
        Transform.LocalAngles = new(0, aside, 0);
        Transform.LocalPosition = new(0, hop * (block.CanMove ? Tappable : High), 0);
    }

    /// <summary>0..1: how far up he is. Who waits beside the road is no part of the wave.</summary>
    private float Hop()
    {
        var cell = block!.MyCell;
        if (cell == null || block.Transform.Position.Z < 0) return 0;
        float since = Clock.Time - (cell.Coordinates.X + cell.Coordinates.Y) * RowSeconds, share = (since % Every + Every) % Every / HopSeconds;
        return share < 1 ? 4 * share * (1 - share) : 0;
    }

    private float WayTo(Vector3 place)
    {
        var (way, ahead) = (place - Transform.Position, Transform.Parent!.Forward);
        float degrees = Angles3.Difference(MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
        return Math.Clamp(degrees, -MostAside, MostAside);
    }
}
