namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Water and leaves that fly about those who ride.</summary>
public static class LeafParts
{
    private static readonly Rgba[] Drops = [Palette.White, 0x9DEEF8, 0xC8F8FF, 0x62DDF0], Wood = [0xE8384A, 0xFF8248, 0xFFB04A, 0xC92A55];

    /// <summary>Thrown up behind a leaf, never as high as a face.</summary>
    public static readonly ParticleStyle Wake = new()
    {
        Mesh = Play.PlainBall, Size = .12f, SizeSpread = .6f, Speed = 3.4f, SpeedSpread = .5f, Spread = 40, Gravity = 13, Life = .42f, Radius = .6f,
        Rate = 42, Growth = .5f, Glow = .5f, Colours = Drops,
    };

    /// <summary>Left in the air by whoever flies.</summary>
    public static readonly ParticleStyle Leaves = new()
    {
        Mesh = Autumn.LooseLeaf, Size = .15f, SizeSpread = .5f, Speed = 1.6f, Spread = 160, Gravity = 1.4f, Drag = .5f, Life = 1.2f,
        Radius = 1, Rate = 10,
        Spin = 260, Colours = Wood,
    };

    private static readonly ParticleStyle Bubbles = new()
    {
        Mesh = Play.PlainBall, Size = .16f, SizeSpread = .7f, Speed = 1, Spread = 60, Gravity = -5, Life = .9f, Radius = .5f, Rate = 40, Glow = .6f,
        Colours = Drops,
    };

    private static readonly ParticleStyle Ripples = new()
    {
        Mesh = Waves.Ring, Size = .6f, SizeSpread = .3f, Speed = 0, Gravity = 0, Life = 1.6f, Radius = .3f, Growth = 2.2f, Spin = 0,
        Colours = [new(255, 255, 255, 130)],
    };

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Size = .075f, SizeSpread = .7f, Speed = 4.6f, SpeedSpread = .6f, Spread = 26, Gravity = 11, Life = .8f, Radius = .4f,
        Growth = .6f, Glow = .45f, Colours = [Palette.White, 0xE4FBFF, 0xB6F2FA],
    };

    /// <summary>A soft spout out of a ring of foam.</summary>
    private static readonly Template Spout = new(static () => new("Spout")
    {
        new Particles { Style = Spray, Burst = 44, IsPassing = true }, SeaEffects.Heard(SoundBook.Splash, .7f),
        new SceneObject("Foam", new Vector3(0, .05f, 0), scale: .3f) { Waves.Surge.Airy(), new Bursting { To = 1.2f, Seconds = .7f } },
    });

    /// <summary>Somebody comes down in water; no two are alike.</summary>
    public static readonly Template Splash = new(static () => new("Splash", scale: Dice.Range(1.2f, 1.8f))
    {
        new ChanceToSpawn { Chance = 2, _template = Spout }, new DestroyAfterSeconds { _seconds = 3 },
    });

    /// <summary>Somebody falls into the wood.</summary>
    public static readonly Template Rustle = new(static () => new("Rustle")
    {
        new Particles
        {
            Style = Leaves with { Speed = 9, Size = .3f, Spread = 75, Gravity = 5, Life = 2.2f, Radius = 1.6f }, Burst = 60, IsPassing = true
        },
    });

    /// <summary>Loose leaves round whoever sticks in a crown: his face looks out of them.</summary>
    public static readonly Template Nest = new(static () =>
    {
        const int leaves = 18;
        var nest = new SceneObject("Nest");
        for (int i = 0; i < leaves; i++)
        {
            bool isInner = i % 2 == 0;
            float turn = i * 360f / leaves;
            var (x, z) = MathF.SinCos(turn * MathF.PI / 180);
            nest.Add(new SceneObject("Leaf", new Vector3(x, isInner ? .1f : -.1f, z) * (isInner ? 1.25f : 1.9f), new(isInner ? -12 : 6, turn, 0),
                .62f + i % 3 * .1f) { Autumn.LooseLeaf.Airy(Wood[i * 3 % 4]) });
        }

        return nest;
    });

    /// <summary>What somebody needs to slide and to swim, below his look; each part begins switched off.</summary>
    public static SceneObject Equip(CharacterVisuals look)
    {
        Particles bubbles = new() { Style = Bubbles }, swimming = new() { Style = Ripples };
        (look.particleBubbles, look.particleSwim) = (bubbles, swimming);
        return new("Swimming")
        {
            new SceneObject("Bubbles", active: false) { bubbles }, new SceneObject("Ripples", new Vector3(0, .04f, 0), active: false) { swimming },
        };
    }
}
