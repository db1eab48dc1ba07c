namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Water and leaves that fly about those who ride.</summary>
public static class LeafParts
{
    private static readonly Rgba[] Drops = [Palette.White, 0x9DEEF8, 0xC8F8FF, 0x62DDF0], Wood = [0xE8384A, 0xFF8248, 0xFFB04A, 0xC92A55];

    /// <summary>The two waves that a leaf throws up beside it while it slides towards +z, with drops over their crests.</summary>
    public static readonly MeshRecipe Spray = new("Leaf Spray", 2700, static () =>
    {
        var random = new Random(8);
        var spray = new Shape();
        foreach (int side in FigureParts.Sides)
        {
            spray.Add(Sheet(Lip, 0, .78f, 3).Paint(static (p, _) => Rgba.Lerp(0x4FD2EE, 0xA6F1F8, Math.Clamp(p.Y * 1.4f, 0, 1))),
                Sheet(Lip, .78f, 1, 1).Paint(Palette.White));
            for (int i = 0; i < 18; i++)
            {
                float along = .12f + .8f * random.NextSingle(), far = random.NextSingle();
                var place = Lip(along, 1) + new Vector3(side * far * .9f, .12f + .75f * far * (1.1f - far * .6f), -far * .8f);
                spray.Add(Kit.Ball(.045f + .07f * random.NextSingle() * (1.2f - far), 1).At(place).Paint(i % 3 == 0 ? 0x9DEEF8 : Palette.White));
            }

            Vector3 Lip(float along, float up)
            {
                var (sin, cos) = MathF.SinCos(.8f - along * 2.1f);
                float high = (side < 0 ? .95f : 1.1f) * Crest(along * 13 + side * .9f + .6f)
                    * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along, .8f)), .9f);
                float far = .93f + high * (.12f * up + .62f * up * up);
                return new(side * (cos * far + MathF.Max(0, along - .5f) * .9f), high * (1.25f * up - .35f * up * up) - .03f,
                    sin * far - MathF.Max(0, along - .5f) * 2.1f - high * up * .35f);
            }
        }

        return spray.Glow(.55f).Gloss(.6f);

        static float Crest(float t) => .55f + .30f * MathF.Sqrt(MathF.Abs(MathF.Sin(t))) + .15f * MathF.Sin(t * .73f + 1);
    });

    /// <summary>Thrown up behind a leaf.</summary>
    public static readonly ParticleStyle Wake = new()
    {
        Mesh = Play.PlainBall, Size = .14f, SizeSpread = .7f, Speed = 4.6f, SpeedSpread = .5f, Spread = 48, Gravity = 11, Life = .5f, Radius = .6f,
        Rate = 60, Growth = .5f, Glow = .5f, Colours = Drops,
    };

    /// <summary>Left in the air by whoever flies.</summary>
    public static readonly ParticleStyle Leaves = new()
    {
        Mesh = Autumn.LooseLeaf, Size = .2f, SizeSpread = .5f, Speed = 1.6f, Spread = 160, Gravity = 1.4f, Drag = .5f, Life = 1.5f,
        Radius = .8f, Rate = 16,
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

    /// <summary>Somebody comes down in water; no two are alike.</summary>
    public static readonly Template Splash = new(static () => new("Splash", scale: Dice.Range(1.7f, 2.7f))
    {
        new ChanceToSpawn { Chance = 2, _template = SeaEffects.Splash }, new DestroyAfterSeconds { _seconds = 3 },
    });

    /// <summary>Somebody falls into the wood.</summary>
    public static readonly Template Rustle = new(static () => new("Rustle")
    {
        new Particles
        {
            Style = Leaves with { Speed = 9, Size = .3f, Spread = 75, Gravity = 5, Life = 2.2f, Radius = 1.6f }, Burst = 60, IsPassing = true
        },
    });

    /// <summary>Loose leaves round whoever sticks in a crown: they hide all of him but his legs.</summary>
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

    /// <summary>A thin skin that is seen from both sides.</summary>
    private static Shape Sheet(Func<float, float, Vector3> place, float low, float high, int columns)
    {
        const int rows = 30;
        const float step = .01f;
        var sheet = new Shape();
        foreach (int face in FigureParts.Sides)
        {
            int first = sheet.Corners.Length;
            for (int row = 0; row <= rows; row++)
                for (int column = 0; column <= columns; column++)
                {
                    float u = float.Lerp(.01f, .99f, row / (float)rows), v = float.Lerp(low, high, column / (float)columns);
                    var normal = Vector3.Cross(place(u + step, v) - place(u - step, v), place(u, v + step) - place(u, v - step));
                    sheet.Corner(place(u, v), normal * face);
                }

            sheet.Grid(first, rows + 1, columns + 1);
        }

        return sheet;
    }
}
