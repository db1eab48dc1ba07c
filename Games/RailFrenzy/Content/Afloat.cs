/*
 * Swings its object .25 up and down around the local position it had when created, once in about
 * 8.3 seconds (1 / .12).
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Rises and sinks on the air, slowly.</summary>
internal sealed class Afloat : Component
{
    private const float Height = .25f, PerSecond = .12f;

    private Vector3 place;

    protected override void OnCreated() => place = Transform.LocalPosition;

    /// <summary>
    /// Z shifts the swing, so two objects half a unit apart in depth move against each other.
    /// </summary>
    protected override void OnUpdate() =>
        Transform.LocalPosition = place + new Vector3(0, MathF.Sin((Clock.Time * PerSecond + place.Z) * MathF.Tau) * Height, 0);
}
