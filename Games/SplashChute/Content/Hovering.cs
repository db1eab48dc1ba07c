/*
 * Sways an object around the place it had when it started; the offset is worked out anew from that
 * place, so it doesn't drift.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hangs in the air and rises and sinks slowly.</summary>
internal sealed class Hovering : Component
{
    private const float Rise = 1.6f, Pace = .5f;

    private Vector3 place;

    protected override void OnStarted() => place = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        // The starting X shifts the phase: neighbours at different X don't bob in step.
        float time = Clock.Time * Pace + place.X;
        Transform.LocalPosition = place + new Vector3(MathF.Cos(time * .6f), MathF.Sin(time), 0) * Rise;
    }
}
