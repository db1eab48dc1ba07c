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
