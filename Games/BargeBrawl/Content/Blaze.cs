namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Burns for a moment where a ball has struck: whoever looks up only now still sees what everybody stares at.</summary>
internal sealed class Blaze : Component
{
    private const float Seconds = 1.3f, Size = .5f, Flicker = .13f, Tongues = 17;

    private static readonly ParticleStyle Smoke = SeaEffects.MuzzleSmoke with { Size = .3f, Speed = 1.5f, Rate = 7 };

    public static readonly Template Fire = new(static () => new("Fire")
    {
        new Fading { After = Seconds }, new SceneObject("Flames") { Gunnery.Flash.Airy(), new Blaze() },
        new SceneObject("Smoke") { new Particles { Style = Smoke, IsEmitting = true } },
    });

    protected override void OnUpdate()
    {
        float flare = Flicker * MathF.Sin(Clock.Time * Tongues);
        Transform.LocalScale = new Vector3(1 - flare, 1 + flare, 1 - flare) * Size;
    }
}
