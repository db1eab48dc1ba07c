/*
 * Shakes its object on a fast sine and tilts it against its parent's change of speed, which it
 * measures from the parent's travel between frames.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A car whose engine runs, and which nods when it stops or starts.</summary>
public sealed class Purring : Component
{
    private const float Beat = 26, Tremble = 0.008f, Nod = 0.55f, MostNod = 5, Softness = 7;

    private Vector3 place;
    private float speed, nod;

    protected override void OnEnabled() => place = Transform.Position;

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0) return;
        float now = Vector3.Distance(Transform.Parent!.Position, place) / Clock.Delta, gain = (now - speed) / Clock.Delta;
        (place, speed) = (Transform.Parent!.Position, now);
        // Gaining 4 units per second each second asks for -2.2 degrees, braking as hard for +2.2;
        // Nearing softens the jerky measure.
        nod = nod.Nearing(Math.Clamp(-gain * Nod, -MostNod, MostNod), Softness);
        Transform.LocalPosition = new(0, MathF.Sin(Clock.Time * Beat) * Tremble, 0);
        Transform.LocalAngles = new(nod, 0, 0);
    }
}
