/*
 * Holds the particle styles and the templates that play them. A few base styles are varied by
 * "with", so a value not named in a variant follows its base. Templates take a lambda that builds
 * the scene object, either Particles through Burst or directly, or FlyingParticles through Coins.
 * Styles made by an initializer need their base declared above them, since static initializers run
 * from top to bottom.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Effects;
using Quandrel.Runtime;

/// <summary>Everything that flies about for a moment. Each ends by itself.</summary>
internal static class SprintEffects
{
    /// <summary>
    /// Has to stay above Confetti, whose initializer would otherwise read null here.
    /// </summary>
    private static readonly Rgba[] Party = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.Red, Palette.White];

    /// <summary>
    /// BlockBurst plays this as it is. Bricks takes over only Mesh, Pass and SizeSpread and sets
    /// the rest itself, so a new Speed here leaves walls unchanged.
    /// </summary>
    private static readonly ParticleStyle Rubble = new()
    {
        Mesh = Play.Cube, Pass = DrawPass.Solid, Size = .22f, SizeSpread = .5f, Speed = 5.2f, Spread = 75, Gravity = 12, Life = .6f, Radius = .5f,
        Colours = [0xFF9479, 0xF5694F, 0xD93A45, 0xFFB9A6],
    };

    /// <summary>Of a wall, in its colour.</summary>
    public static ParticleStyle Bricks(Rgba colour) => Rubble with
    {
        Size = .26f, Speed = 9, Spread = 34, Radius = .7f, Life = .7f, Gravity = 13, Spin = 500,
        Colours = [colour, Rgba.Lerp(colour, Rgba.White, .35f), Rgba.Lerp(colour, Palette.Ink, .2f), Rgba.White],
    };

    /// <summary>
    /// Sets no colours: Fusing and Upgraded each bring their own.
    /// </summary>
    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = .32f, SizeSpread = .5f, Speed = 4.5f, Spread = 80, Gravity = 7, Life = .7f, Radius = .35f, Glow = .6f,
    };

    /// <summary>Two runners have become one. They fly up and away from us: before the row they would hide a face.</summary>
    public static ParticleStyle Fusing { get; } = Stars with
    {
        Size = .2f, Speed = 4, Spread = 60, Life = .45f, Colours = [Palette.YellowLight, Palette.White],
    };

    /// <summary>What a shot leaves where it hits.</summary>
    public static ParticleStyle Hits { get; } = new()
    {
        Mesh = Play.PlainBall, Size = .10f, Speed = 3.2f, Spread = 80, Gravity = 2, Life = .22f, Radius = .1f, Glow = 1,
    };

    public static ParticleStyle Confetti { get; } = new()
    {
        Mesh = Play.Cube, Size = .13f, Speed = 11, SpeedSpread = .5f, Spread = 24, Gravity = 9, Drag = .7f, Life = 2.4f, Radius = .6f, Spin = 700,
        Glow = .2f, Colours = Party,
    };

    public static Template BlockBurst { get; } = new(static () => Burst("Block Burst", Rubble, 16));

    /// <summary>
    /// Returns a new template at each call, because the builder captures the colour.
    /// </summary>
    public static Template Pop(Rgba colour) => new(() => new("Pop")
    {
        new Particles
        {
            Style = Confetti with { Speed = 5, Life = 1, Radius = .3f, Colours = [colour, Rgba.White, Palette.Yellow] }, Burst = 16, IsPassing = true,
        },
    });

    /// <summary>An upgrade was bought.</summary>
    public static Template Upgraded { get; } = new(static () => new("Upgraded")
    {
        new Particles
        {
            Style = Stars with { Speed = 5.5f, Colours = [Palette.YellowLight, Palette.White, Palette.Mint] }, Burst = 26, IsPassing = true
        },
    });

    public static Template<FlyingParticles> Shower { get; } = new(static () => Coins(2.6f, 2));

    public static Template<FlyingParticles> BlockCoins { get; } = new(static () => Coins(1.2f, .7f));

    /// <summary>
    /// May stand below Shower and BlockCoins because they read it inside their lambdas, as long as
    /// those run after the class is initialised.
    /// </summary>
    private static readonly Template Coin = new(static () => new("Coin")
    {
        new TemplatePoolReference(), new SceneObject("Look", Vector3.Zero, default, .4f) { Treasure.Coin.Airy() },
    });

    /// <summary>
    /// Both coin templates share the .75 duration; only range and spins tell them apart.
    /// </summary>
    private static SceneObject Coins(float range, float spins) =>
        new("Coins") { new FlyingParticles { _moneyTemplate = Coin, _collectRange = range, _collectSpins = spins, _collectDuration = .75f } };

    private static SceneObject Burst(string name, ParticleStyle style, int count) =>
        new(name) { new Particles { Style = style, Burst = count, IsPassing = true } };
}
