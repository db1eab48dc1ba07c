namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>
/// Flies round a storm in a ring that is high behind it and low before it: neither its eyes nor its mouth are ever covered. It rocks, but keeps its
/// own face to us: one sees who that is, and how he likes it.
/// </summary>
internal sealed class Orbiting : Component
{
    /// <summary>All by the storm's size: the innermost of the lanes, from one to the next, and how high the ring lies and reaches.</summary>
    private const float Near = .9f, Lane = .2f, Middle = .74f, Tilt = .68f;

    private const int Lanes = 3;
    private const float DegreesPerSecond = 190, JoinSeconds = .5f;

    /// <summary>Degrees to either side, and how fast.</summary>
    private const float Rocks = 24, RocksPerSecond = 5;

    private Vector3 from;
    private float since;

    public required MunchSwellCharacter Storm { get; init; }

    /// <summary>Those who come one after the other fly far apart.</summary>
    public required int Number { get; init; }

    protected override void OnStarted() => (from, since) = (Transform.Position, Clock.Time);

    protected override void OnLateUpdate()
    {
        float size = Storm._head.LocalScale.X, share = Math.Clamp((Clock.Time - since) / JoinSeconds, 0, 1);
        var middle = Storm.Transform.Position;
        var toUs = ((Stage.Current.Camera.Position - middle) with { Y = 0 }).Direction();
        var (aside, before) = MathF.SinCos(Number * Kit.Golden + Clock.Time * DegreesPerSecond * MathF.PI / 180);
        var way = toUs * before + new Vector3(toUs.Z, 0, -toUs.X) * aside;
        var goal = middle + new Vector3(0, Middle - Tilt * before, 0) * size + way * ((Near + Number % Lanes * Lane) * size);
        Transform.Position = Vector3.Lerp(from, goal, share * (2 - share));
        float rock = MathF.Sin(Clock.Time * RocksPerSecond + Number) * Rocks;
        Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(toUs.X, toUs.Z) * (180 / MathF.PI) + rock, rock);
    }
}
