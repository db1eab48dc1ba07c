namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>
/// From the rim nobody sees the leg that he could reach, and before he knows that one turns in the air he is among the leaves. So the leaf turns
/// there by itself, until the flume has caught him once.
/// </summary>
public sealed class FirstFlight : Component
{
    private const float DegreesASecond = 110, Overhead = 3;

    private RiderFeel feel = null!;
    private ShortCut shortCut = null!;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnStarted() => (feel, shortCut) = (Rider.Object.Require<RiderFeel>(), Rider.Object.Require<ShortCut>());

    protected override void OnUpdate()
    {
        if (!Rider.flying || !Rider.active || !shortCut.IsOpen || feel.Catches > 0) return;
        var way = shortCut.Goal - Rider.Transform.Position;
        if (way.X * way.X + way.Z * way.Z < Overhead * Overhead) return;
        float error = Angles3.Difference(Rider.Transform.Angles.Y, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI), most = DegreesASecond * Clock.Delta;
        Rider.Transform.Rotate(new(0, Math.Clamp(error, -most, most), 0));
    }
}
