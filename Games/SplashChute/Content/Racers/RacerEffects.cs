namespace Quandrel.SplashChute.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Water, air and stars that fly about racers.</summary>
internal static class RacerEffects
{
    private static readonly Rgba[] Drops = [Palette.White, 0x9DEEF8, 0xC8F8FF, 0x62DDF0];

    /// <summary>Thrown up behind a ring; the faster, the more.</summary>
    public static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Size = .2f, SizeSpread = .7f, Speed = 7, SpeedSpread = .5f, Spread = 48, Gravity = 17, Life = .55f, Radius = .9f,
        Rate = 34, Growth = .5f, Glow = .5f, Colours = Drops,
    };

    /// <summary>A crown of drops around a ring that comes down.</summary>
    public static readonly ParticleStyle Landing = Spray with { Speed = 9, Size = .2f, Spread = 70, Life = .75f, Radius = 1.2f };

    /// <summary>Streaks of wind behind a wing.</summary>
    public static readonly ParticleStyle Air = new()
    {
        Mesh = Play.PlainBall, Size = .09f, SizeSpread = .6f, Speed = 5, Spread = 30, Gravity = 0, Life = .22f, Radius = 2.2f, Rate = 40, Glow = .8f,
        Colours = [Rgba.White, 0xE4F8FF],
    };

    /// <summary>Rise from whoever is under water.</summary>
    private static readonly ParticleStyle Bubbles = new()
    {
        Mesh = Play.PlainBall, Size = .24f, SizeSpread = .7f, Speed = 1, Spread = 60, Gravity = -6, Life = 1, Radius = .7f, Rate = 40, Glow = .6f,
        Colours = Drops,
    };

    /// <summary>Go out from whoever has come up.</summary>
    private static readonly ParticleStyle Ripples = new()
    {
        Mesh = Waves.Ring, Size = 1, SizeSpread = .3f, Speed = 0, Gravity = 0, Life = 1.6f, Radius = .3f, Growth = 2.2f, Spin = 0,
        Colours = [new(255, 255, 255, 130)],
    };

    /// <summary>What somebody needs in the pool; each part begins switched off.</summary>
    public static SceneObject Swimming(CharacterVisuals look)
    {
        Particles bubbles = new() { Style = Bubbles }, ripples = new() { Style = Ripples };
        (look.particleBubbles, look.particleSwim) = (bubbles, ripples);
        return new("Swimming") { new SceneObject("Bubbles", active: false) { bubbles }, new SceneObject("Ripples", active: false) { ripples } };
    }

    public static readonly Template Splash = new(static () => new("Splash")
    {
        new Particles { Style = Spray with { Speed = 11, Size = .2f, Spread = 55, Life = .9f, Radius = 1.4f }, Burst = 24, IsPassing = true },
    });

    public static readonly Template Blow = new(static () => new("Blow")
    {
        new Particles
        {
            Style = new()
            {
                Mesh = Treasure.StarShape, Size = .9f, SizeSpread = .4f, Speed = 12, Spread = 120, Gravity = 6, Drag = .6f, Life = .9f, Radius = .5f,
                Glow = .6f, Colours = [Palette.YellowLight, Palette.Yellow, Rgba.White],
            },
            Burst = 16, IsPassing = true,
        },
    });
}
