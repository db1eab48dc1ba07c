/*
 * Moves its object along a flat ellipse around where it stood at the start; radius, pace,
 * direction and phase are drawn once for each instance.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Swims in wide bends around where it came into the world, and wags its tail.</summary>
public sealed class Swimming : Component
{
    private const float Wag = 9, Degrees = 9;

    private readonly float _radius = Dice.Range(.8f, 2.2f), _pace = Dice.Range(.25f, .5f) * (Dice.Value < .5f ? -1 : 1),
        _phase = Dice.Range(0, MathF.Tau);
    private Vector3 _middle;

    protected override void OnStarted() => _middle = Transform.Position;

    protected override void OnUpdate()
    {
        float angle = Clock.Time * _pace + _phase;
        var (sin, cos) = MathF.SinCos(angle);
        Transform.Position = _middle + new Vector3(cos, 0, sin * .7f) * _radius;
        // At angle 0 and a positive pace it moves toward +Z, heading 0; a quarter turn on, toward
        // -X, heading -90. A negative pace runs the ring backward, hence the 180.
        float heading = -angle * 180 / MathF.PI + (_pace > 0 ? 0 : 180);
        Transform.Angles = new(0, heading + Degrees * MathF.Sin(Clock.Time * Wag + _phase), 0);
    }
}
