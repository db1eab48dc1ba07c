/*
 * Leaves a short burst where an arrow lands. On creation the component subscribes to the
 * projectile it requires on its own object, and each arrival makes a new object from the shared
 * template at that position, with five splinters and one flash.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where an arrow comes down there is a flash and a few splinters.</summary>
public sealed class Strike : Component
{
    private static readonly ParticleStyle Splinters = new()
    {
        Mesh = FortParts.Rubble, Colours = [0xFFF1DE, 0xFFD9A8, Palette.Orange], Size = .42f, Speed = 3.6f, Spread = 65, Gravity = 11, Life = .7f,
        Radius = .15f, Spin = 420,
    };

    private static readonly Template Hit = new(static () => new("Hit")
    {
        new Particles { Style = Splinters, Burst = 5, IsPassing = true }, Flash(.34f),
    });

    protected override void OnCreated() => Object.Require<RampartRaiseProjectile>().Arrived += Land;

    /// <summary>A star of light that is gone in a moment.</summary>
    public static SceneObject Flash(float size) => new("Flash")
    {
        new Particles
        {
            // Speed, gravity and radius are zero so that the single particle stays on the spot;
            // growth and its short life are what make it flare.
            Style = new()
            {
                Mesh = FortParts.Impact, Size = size, SizeSpread = .2f, Speed = 0, Gravity = 0, Radius = 0, Life = .45f, Growth = 1.35f, Spin = 0,
                Glow = .9f,
            },
            Burst = 1, IsPassing = true,
        },
    };

    private void Land() => Hit.Create(Transform.Position, Quaternion.Identity);
}
