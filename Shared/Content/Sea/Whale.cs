namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Keeps whoever is alone at sea company, its face to us: it looks now to one side, now to the other.</summary>
public sealed class Whale : Component
{
    private const float Size = 2.9f, Deep = -2.6f, Glance = 20, GlancesPerSecond = .2f, LooksUp = 24;

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, new(0xC8, 0xF0, 0xFF)], Size = .13f, Speed = 3.4f, Spread = 16, Gravity = 6, Life = .9f,
        Radius = .04f, Rate = 16, Glow = .5f, Spin = 0,
    };

    /// <param name="findRoom">Where there is room for it, from where it is; none: nowhere.</param>
    /// <param name="foam">The colour of the water around it.</param>
    public static SceneObject Build(Func<Vector3, Vector3?> findRoom, Rgba? foam = null) => new("Whale", new Vector3(0, Deep, 0))
    {
        new Surfacing { Deep = Deep, FindRoom = findRoom, Outline = [new(0, 0, .8f)] }, new Whale(),
        new SceneObject("Floating", angles: new(LooksUp, 0, 0), scale: Size) { new Afloat { Liveliness = 1.6f }, BathToys.Whale.Drawn() },
        new SceneObject("Spout", new Vector3(0, 1.05f, .2f)) { new Particles { Style = Spray, IsEmitting = true } },
        new SceneObject("Foam", scale: 1.05f) { Waves.Ripple.Airy(foam) },
    };

    protected override void OnUpdate() => Transform.Angles = new(0, Glance * MathF.Sin(Clock.Time * GlancesPerSecond * MathF.Tau), 0);
}
