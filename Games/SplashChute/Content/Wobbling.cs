namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leans to and fro and swells a little, as rubber toys do in running water.</summary>
internal sealed class Wobbling : Component
{
    private const float Lean = 7, Swell = .05f, Pace = 6;

    private float phase;
    private Vector3 size;

    protected override void OnStarted()
    {
        phase = Transform.Position.Z + Transform.Position.X;        // no two in step
        size = Transform.LocalScale;
    }

    protected override void OnUpdate()
    {
        float time = Clock.Time * Pace + phase, swell = MathF.Sin(time * 1.3f) * Swell;
        Transform.LocalAngles = new(MathF.Sin(time) * Lean, Clock.Time * 30, MathF.Cos(time * .8f) * Lean);
        Transform.LocalScale = size * new Vector3(1 - swell, 1 + swell, 1 - swell);
    }
}
