namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Steps back from a runner who has grown, so that he and the next wall are in the picture; every wall that breaks jolts it.</summary>
internal sealed class FinalCamera : Component
{
    private const float PerSize = .75f, PerSecond = 3, JoltPerWall = .12f, MostJolt = 2.6f;

    public required VirtualCamera Shot { get; init; }
    public required CharacterEngine Row { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private Vector3 offset;
    private float size = 1;
    private int walls;

    /// <summary>By how much farther away it is from a runner of this size than from one of size 1.</summary>
    private static float DistanceFor(float size) => 1 + (size - 1) * PerSize;

    protected override void OnCreated()
    {
        offset = Shot.FollowOffset;
        Row.WallBroken += _ => Jolt.Shake(MathF.Min(1 + walls++ * JoltPerWall, MostJolt));
    }

    protected override void OnLateUpdate()
    {
        var runner = Row.FinalRunner;
        if (runner == null) return;
        size = size.Nearing(runner.Transform.LocalScale.X, PerSecond);
        Shot.FollowOffset = offset * DistanceFor(size);
    }
}
