namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What flies about for a moment at sea. Each ends by itself.</summary>
public static class SeaEffects
{
    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Size = .12f, SizeSpread = .6f, Speed = 4.2f, Spread = 38, Gravity = 11, Life = .75f, Radius = .3f,
        Spin = 0, Glow = .35f,
        Colours = [Palette.White, 0xC8F4FB, 0x9BEAF6],
    };

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Gunnery.Puff, Size = .46f, SizeSpread = .5f, Speed = 2.4f, Spread = 80, Gravity = -.8f, Drag = .8f, Life = .9f, Radius = .35f,
        Growth = 1.35f, Spin = 60,
        Colours = [Palette.White, 0xF4F1FF, 0xE6E6F2],
    };

    private static readonly ParticleStyle Wood = new()
    {
        Mesh = Rafting.Splinter, Size = .85f, SizeSpread = .4f, Speed = 5.4f, Spread = 58, Gravity = 10, Life = .95f, Radius = .3f, Spin = 620,
        Pass = DrawPass.Solid,
    };

    /// <summary>
    /// Foam close behind whatever moves, and soon gone: scattered over the water it would look like scraps. Its emitter lies on the water.
    /// </summary>
    public static ParticleStyle Wake { get; } = new()
    {
        Mesh = Play.Patch, Size = .05f, SizeSpread = .5f, Speed = .25f, Spread = 90, Gravity = 0, Life = .6f, Radius = .45f, Growth = 1.5f, Spin = 0,
        Rate = 30, Glow = .4f,
        Colours = [new(255, 255, 255, 190), new(220, 250, 255, 150)],
    };

    /// <summary>What comes out of a muzzle that looks along the emitter's y.</summary>
    public static ParticleStyle MuzzleSmoke { get; } = Smoke with { Size = .42f, Speed = 2.6f, Spread = 24, Radius = .1f, Life = .7f };

    /// <summary>Something falls into the water.</summary>
    public static Template Splash { get; } = new(static () => new("Splash")
    {
        new Particles { Style = Drops, Burst = 14, IsPassing = true }, Heard(SoundBook.Splash, .7f),
        Passing("Crown", Waves.Splash.Airy(), .2f, .62f, .38f), Passing("Surge", Waves.Surge.Airy(), .3f, 1.2f, .7f),
    });

    /// <summary>A ball strikes: fire, smoke and spray.</summary>
    public static Template Explosion { get; } = new(static () =>
    {
        var jolt = new ImpulseSource { Strength = new(.05f, -.16f, 0), Seconds = .35f };
        return new("Explosion")
        {
            new Particles { Style = Smoke, Burst = 6, IsPassing = true }, Heard(SoundBook.Cannon, .8f), jolt, new Jolting { Jolt = jolt },
            Passing("Fire", Gunnery.Flash.Airy(), .35f, 1.1f, .6f), Passing("Surge", Waves.Surge.Airy(), .5f, 1.6f, .6f),
        };
    });

    /// <summary>A piece of a raft goes to pieces.</summary>
    /// <param name="wood">The colour of its planks.</param>
    public static SceneObject Splinters(Rgba wood) => new("Splinters", position: new(0, .3f, 0))
    {
        new Particles { Style = Wood, Burst = 14, IsPassing = true, StartColour = wood }, Heard(SoundBook.WoodBreak, 1),
        new SceneObject("Spray") { new Particles { Style = Drops, Burst = 10, IsPassing = true } },
    };

    /// <summary>A clip that is heard once, as loud as it is near.</summary>
    public static SceneObject Heard(SoundClip clip, float volume)
    {
        var source = new SoundSource { Clip = clip };
        return new("Sound") { source, new HeardFrom { Source = source, Volume = volume } };
    }

    private static SceneObject Passing(string name, MeshRenderer look, float from, float to, float seconds) => new(name, scale: from)
    {
        look, new Bursting { To = to, Seconds = seconds },
    };
}
