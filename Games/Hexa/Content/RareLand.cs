/*
 * Derives from a cell's coordinates alone whether land there bears something rare, and builds it
 * as a scene object. Roll mixes the coordinates into a number; IsAt tests its remainder, and At
 * uses the quotient to choose and vary the thing. Promises asks At for what drifts on a raft and
 * Planting asks it again when land rises there, so both show the same without sharing any state.
 * Every successful call builds a new object for the caller to place, while the mesh recipes and
 * particle styles are shared.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What makes one go on building: now and then land rises with something on it that one has not seen before.</summary>
public static class RareLand
{
    /// <summary>
    /// Kinds has to agree with the cases in At, and changing it or OneIn deals out the whole sea
    /// anew.
    /// </summary>
    private const int Birds = 4, Kinds = 10, OneIn = 7;

    /// <summary>With it the island that everybody begins with has nothing rare, and much of it drifts around its shore.</summary>
    private const int Seed = 7808;

    /// <summary>Between what stands in the middle and the shore there is a way all around: who came into a narrower one was held there.</summary>
    private const float Girth = .3f;

    /// <summary>
    /// Chosen by index from the place's number, so another order or length puts other guests into
    /// the springs.
    /// </summary>
    private static readonly PetKind[] Guests = [Pets.Turtle, Pets.Panda, Pets.Bunny, Pets.Fox];

    private static readonly MeshRecipe Pool = new("Island Spring", 2000, static () =>
    {
        var pool = Kit.Lathe([(.72f, .05f, 0), (.35f, .05f, 0), (0, .05f, 0)], 20, null, 1)
            .Paint(static (p, _) => Rgba.Lerp(0xD6F8F0, 0x7AD8DC, new Vector2(p.X, p.Z).Length() / .72f)).Gloss(.6f);
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            // The remainder runs 0, 3, 2, 1 and repeats, giving sizes .14, .215, .19 and .165, so
            // no two neighbouring stones are alike, not even the last and the first.
            float size = .14f + i * 3 % 4 * .025f;
            pool.Add(Kit.Ball(size, 2).Scale(1.25f, .85f, 1).TurnY(i * 53).At(cos * .76f, .05f, sin * .76f).Paint(0x77739C, 0xB9B8D8));
        }

        return pool.Occlude(.3f, .15f);
    }),
    Twigs = new("Island Nest", 2200, static () =>
    {
        var nest = Kit.Torus(.40f, .10f, 18, 2).Paint(0x7E553C, 0xB98A5A).Add(Kit.Lathe([(.4f, .05f, 0), (0, .04f, 0)], 16, null, 1).Paint(0xC79A66));
        // Sixteen steps of 22.5 degrees close the ring. Each twig is moved out to the rim before
        // TurnY, which therefore carries it round the middle instead of spinning it on the spot.
        for (int i = 0; i < 16; i++)
            nest.Add(Kit.Capsule(.022f, .42f, 5).TurnX(82 + i % 3 * 7).At(.42f, .10f + i % 4 * .035f, -.2f).TurnY(i * 22.5f)
                .Paint(i % 2 == 0 ? (Rgba)0xD9B27A : 0x8E6444));
        foreach (var (x, z, tint) in ((float, float, Rgba)[])[(-.14f, .06f, 0xBFE9F2), (.13f, .10f, 0xFFF0DC), (.02f, -.15f, 0xF7C9D6)])
            nest.Add(Kit.Ball(.14f, 2).Scale(1, 1.25f, 1).At(x, .22f, z).Paint(tint).Gloss(.5f));
        return nest.Occlude(.35f, .15f);
    }),
    Ruin = new("Ruin", 1900, static () =>
    {
        var ruin = new Shape();
        // The two high columns carry the roof; the third is a stump, too low for the capital that
        // the test below gives to the others.
        foreach (var (x, z, high) in ((float, float, float)[])[(-.56f, 0, 1.26f), (.56f, 0, 1.26f), (0, .2f, .55f)])
        {
            ruin.Add(Kit.Box(.42f, .12f, .42f, .03f, 1).At(x, 0, z).Paint(0xCFC8DE, Palette.White),
                Kit.Lathe([(.15f, .12f, 0), (.13f, high, .02f), (0, high + .04f, 0)], 12, static t => 1 + .06f * MathF.Cos(6 * t), 1).At(x, 0, z)
                    .Paint(0xC9C2DA, 0xFBF6FF));
            if (high > 1) ruin.Add(Kit.Box(.40f, .10f, .40f, .03f, 1).At(x, high, z).Paint(0xDAD4E6, Palette.White));
        }

        // The heights build on each other: column 1.26 and capital .10 put the beam at 1.36, and
        // its .17 puts the gable at 1.53. Change one and those above it must follow.
        ruin.Add(Kit.Box(1.5f, .17f, .36f, .04f, 1).At(0, 1.36f, 0).Paint(0xD5CEE4, Palette.White),
            Kit.Plate([new(-.78f, 0), new(0, .46f), new(.78f, 0)], .3f).At(0, 1.53f, 0).Paint(0xE9DFEA, 0xFFF6E6),
            Kit.Plate([new(-.42f, 0), new(0, .23f), new(.42f, 0)], .34f).At(0, 1.6f, 0).Paint(0x8FB8E8),
            Kit.Lathe([(.13f, 0, .02f), (.13f, .62f, .02f), (0, .62f, 0)], 12, null, 1).TurnZ(90).TurnY(28).At(.56f, .13f, .36f)
                .Paint(0xC9C2DA, 0xFBF6FF));
        foreach (var (x, y, z) in ((float, float, float)[])[(-.58f, 1.6f, -.1f), (.6f, 1.55f, -.15f), (0, .62f, .2f)])
            ruin.Add(Kit.Ball(.15f, 1).Scale(1.5f, .35f, 1).At(x, y, z).Paint(0x6CC45A));
        return ruin.Occlude(.35f, .2f);
    });

    private static readonly ParticleStyle Steam = new()
    {
        Mesh = Diner.Puff, Colours = [new(255, 255, 255, 120)], Size = .26f, SizeSpread = .4f, Speed = .5f, Spread = 30, Gravity = -.4f,
        Life = 1.8f, Radius = .5f,
        Rate = 3.5f, Growth = 1.6f, Glow = .6f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.White], Size = .42f, Speed = 5.5f, Spread = 60, Gravity = 7, Life = 1.1f,
        Radius = .6f, Glow = .6f,
    };

    /// <summary>Thrown over it when it rises.</summary>
    public static readonly Template Welcome =
        new(static () => new("Welcome") { new Particles { Style = Stars, Burst = 22, IsPassing = true } });

    /// <summary>
    /// Builds nothing, so it suits callers such as Islander that only need to know whether a place
    /// is taken.
    /// </summary>
    public static bool IsAt(Vector3Int place) => Roll(place) % OneIn == 0;

    /// <summary>A place always bears the same; most bear nothing rare.</summary>
    public static SceneObject? At(Vector3Int place)
    {
        if (!IsAt(place)) return null;
        // The remainder by OneIn is 0 for every place that gets here, so the quotient is used for
        // variety. A roll of 8645 gives 1235, then number 235: kind 5, the fountain.
        int number = (int)(Roll(place) / OneIn % 1000);
        // The last digit picks the kind, and 3, which has no case, falls to the flock. For springs
        // the remaining digits pick the guest: 130 gives 13 % 4 = 1, the panda.
        return (number % Kinds) switch
        {
            0 => Spring(Guests[number / Kinds % Guests.Length]),
            1 => new("Nest", Vector3.Zero, new(0, number, 0), 1.15f)
            {
                Twigs.Drawn(), Solid(Vector3.Zero), Sitting(Pets.Owl, new(.05f, 0, .66f), 160, .72f)
            },
            2 => Landmark(Ruin, 1.4f),
            4 => Landmark(Harbour.Lighthouse, 1.5f),
            5 => Landmark(Landmarks.Fountain, 1.25f),
            6 => Landmark(Outdoors.Beehive, 1.1f),
            7 => Landmark(Outdoors.SandCastle, 1.2f),
            8 => Landmark(Town.Cottage, 1.35f),
            9 => Landmark(Winter.Snowman, 1.25f),
            _ => Flock(number),
        };
    }

    /// <summary>Neighbours differ.</summary>
    private static uint Roll(Vector3Int place)
    {
        // Overflow is wanted here, and negative coordinates simply wrap into uint, so the
        // remainders taken from the result are never negative. The shifts fold high bits into the
        // low ones; the plain sum would change by the same amount with each step and show as a
        // pattern.
        uint mixed = unchecked((uint)(place.X * 374761393 + place.Y * 668265263 + Seed));
        mixed = unchecked((mixed ^ (mixed >> 13)) * 1274126177);
        return mixed ^ (mixed >> 16);
    }

    /// <summary>
    /// The name is the same whoever bathes, and Promises compares names, so two springs count as
    /// twins even with different guests.
    /// </summary>
    private static SceneObject Spring(PetKind guest) => new("Hot Spring")
    {
        Pool.Drawn(), Solid(Vector3.Zero), Sitting(guest, new(.1f, -.16f, 0), 190, .85f),
        new SceneObject("Steam", new Vector3(0, .2f, 0)) { new Particles { Style = Steam } },
    };

    /// <param name="most">How large it may be, in height or width: so low that one sees the arrow behind it, which leads to it.</param>
    private static SceneObject Landmark(MeshRecipe look, float most)
    {
        var size = look.Mesh.Size;
        // The largest side becomes exactly most: a mesh 4 high and 2 wide with most 1.5 is scaled
        // by .375. The mesh must have some extent, as its size is the divisor.
        float scale = most / MathF.Max(size.Y, MathF.Max(size.X, size.Z));
        // The collider is a child and shrinks or grows with the look, so its radius is divided by
        // the scale first: .3 / .375 = .8, which comes out as .3 again.
        return new(look.Name, Vector3.Zero, default, scale) { look.Drawn(), Solid(Vector3.Zero, Girth / scale) };
    }

    private static SceneObject Flock(int number)
    {
        // Seeded with the place's number, so the same place gets the same flock on raft and land.
        // Adding or reordering draws changes every flock.
        var random = new Random(number);
        var flock = new SceneObject("Flock of Gulls");
        for (int i = 0; i < Birds; i++)
        {
            // Each bird keeps to its own quarter and strays at most .6 of it, 54 of 90 degrees, so
            // at least 36 degrees stay between neighbours.
            var (sin, cos) = MathF.SinCos((i + .6f * random.NextSingle()) * MathF.Tau / Birds);
            flock.Add(Alighting.Gull(new Vector3(cos, 0, sin) * (.3f + .35f * random.NextSingle()), random.Next(360), i));
        }

        return flock;
    }

    /// <summary>
    /// Place, turn and size are relative to the parent: in the nest, itself scaled by 1.15, the
    /// owl's .72 becomes about .83.
    /// </summary>
    private static SceneObject Sitting(PetKind kind, Vector3 place, float turn, float size)
    {
        var pet = Pet.Create(kind);
        (pet.Transform.LocalPosition, pet.Transform.LocalAngles, pet.Transform.LocalScale) = (place, new(0, turn, 0), new(size));
        pet.Add(new Animator(PetClips.Moves));
        return pet;
    }

    /// <summary>
    /// The centre lies lower than half the height, so the capsule's lower end dips beneath the
    /// ground.
    /// </summary>
    private static SceneObject Solid(Vector3 place, float radius = Girth) => new("Solid", place)
    {
        new CapsuleCollider { Radius = radius, Height = 2, Centre = new(0, .9f, 0) }
    };
}
