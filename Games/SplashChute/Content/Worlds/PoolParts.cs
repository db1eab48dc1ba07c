/*
 * Builds the pool at the end of a track around the origin: basin, water, the froth where the chute
 * pours in, onlookers, parasols and floating rings. Build hands them out one at a time, so nothing
 * exists until the caller goes through the sequence, and going through it again makes new objects.
 * The chute comes in from -z, at 180 degrees, and what stands around the pool leaves that side
 * free.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Where every race ends: a round pool, and people who cheer for everybody.</summary>
internal static class PoolParts
{
    public const float Radius = 15;

    /// <summary>
    /// The rim reaches from 15 to 17.2 and its top is at .95, where the onlookers stand; the deck
    /// around it goes on to 23.
    /// </summary>
    private const float Rim = 2.2f, Edge = .95f, Floor = -3.4f, Deck = 23;
    private const int Onlookers = 13;

    /// <summary>Degrees on both sides of the chute that onlookers leave free.</summary>
    private const float ChuteRoom = 35;

    /// <summary>
    /// A copy of the racers' spray with only these values changed; the original stays as it is.
    /// </summary>
    private static readonly ParticleStyle Pouring = RacerEffects.Spray with { Size = .17f, Speed = 5, Spread = 60, Radius = 3.2f, Rate = 40 };

    /// <summary>Whoever dives in comes up beside him.</summary>
    private static readonly Vector3 BatherPlace = new(9.2f, .05f, -5);

    /// <summary>A deck around a basin; its edge hides where it ends.</summary>
    private static readonly MeshRecipe Basin = new("Chute Pool", 2600, static () => new Shape(
        Kit.Lathe([(Deck + 1, -3, 0), (Deck, .35f, .5f), (Radius + Rim, .4f, 0)], 44, null, 2).Paint(Palette.SandDark, Palette.SandLight, .5f),
        Kit.Lathe([(Radius + Rim, .3f, 0), (Radius + Rim, Edge, .3f), (Radius, Edge, .3f), (Radius, -.4f, 0)], 44, null, 2)
            .Paint(Palette.White).Gloss(.3f),
        Kit.Lathe([(Radius, -.3f, 0), (Radius - .6f, Floor, 0), (0, Floor, 0)], 44, null, 1).Paint(0x2BB8E0, 0x7FE6F2)));

    /// <summary>Ever deeper towards the middle, without an edge.</summary>
    private static readonly MeshRecipe Water = new("Pool Water", 900, static () =>
        Kit.Lathe([(Radius, 0, 0), (Radius * .7f, 0, 0), (Radius * .35f, 0, 0), (0, 0, 0)], 40, null, 1)
            .Paint(static (place, _) => Rgba.Lerp(0x5CDDF2, 0xA8F4F4, place.Length() / Radius)).Gloss(.9f).Glow(.2f));

    /// <summary>Where the chute pours into the pool: 9 wide, and rounded towards its middle.</summary>
    private static readonly MeshRecipe Froth = new("Pour Froth", 2600, static () =>
    {
        const int flakes = 13;
        var froth = new Shape();
        for (int i = 0; i < flakes; i++)
        {
            // Goes from -1 to 1 over the row. The sine of a large step varies the sizes between
            // .34 and .66 without a random number, so the froth is always the same.
            float aside = i * 2f / (flakes - 1) - 1, size = .5f + .16f * MathF.Sin(i * 2.4f);
            // The middle flake lies 1.1 forward and the outermost .1, which makes the curve; each
            // is pressed to .45 of its height.
            froth.Add(Kit.Ball(size, 2).Scale(1, .45f, 1).At(aside * 4.3f, 0, 1.1f - aside * aside));
        }

        return froth.Paint(Palette.White).Glow(.35f);
    });

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Basin") { Basin.Drawn() };
        yield return new SceneObject("Water", position: new(0, -.05f, 0)) { Clear(Water) };
        // Takes only the place across the ground from the chute and puts it at the height of the
        // pool.
        yield return new SceneObject("Pour", RunOut.Chute.At(RunOut.Dry).Place with { Y = 0 })
        {
            new SceneObject("Foam") { Froth.Airy() },
            new SceneObject("Spray", angles: new(-90, 0, 0)) { new Particles { Style = Pouring, IsEmitting = true } },
        };
        for (int i = 0; i < Onlookers; i++)
        {
            float angle = i * 360f / Onlookers;
            // With 13 onlookers, 27.7 degrees apart, numbers 6 and 7 fall at 166 and 194 and are
            // left out, so 11 appear.
            if (MathF.Abs(angle - 180) < ChuteRoom) continue;
            var (x, z) = MathF.SinCos(angle * MathF.PI / 180);
            var onlooker = PlainFigure.Create(Outfit.Guest(i * 5 + 2), "Onlooker");
            // In the middle of the rim, 16.1 from the centre, with the feet on its top.
            onlooker.Transform.LocalPosition = new Vector3(x, 0, z) * (Radius + Rim / 2) + new Vector3(0, Edge, 0);
            // Half a turn more than their place on the circle, so that they face the water.
            onlooker.Transform.LocalAngles = new(0, angle + 180, 0);
            onlooker.Transform.LocalScale = new(1.35f + i % 3 * .1f);
            onlooker.Add(new ClipPlayer(i % 3 == 0 ? FigureClips.Clap : FigureClips.Cheer) { PlaysAtOnce = true });
            yield return onlooker;
        }

        for (int i = 0; i < 6; i++)
        {
            // Even numbers go to one side and odd ones to the other. Halving i as a whole number
            // gives three pairs, at about 60, 84 and 108 degrees from +z, well away from the
            // chute.
            var (x, z) = MathF.SinCos((i % 2 * 2 - 1) * (1.05f + i / 2 * .42f));
            var place = new Vector3(x, 0, z) * (Deck - 1.2f) + new Vector3(0, .35f, 0);
            yield return new SceneObject("Parasol", place, new(0, i * 40, 0), 2.1f) { WaterPark.Parasol.Drawn() };
        }

        foreach (var (x, z, colour) in ((float, float, Rgba)[])[(-10, 5, Palette.Pink), (9, 8, Palette.Orange), (11, -3, Palette.Violet)])
            yield return new SceneObject("Float", new Vector3(x, .05f, z), scale: 1.3f)
            {
                WaterPark.SwimRing.Drawn(colour), new Afloat { Liveliness = 2 },
            };
        // Becomes a child of the ring below, so this place is counted from the ring, and he floats
        // and grows with it.
        var bather = Figure.Create(Outfit.Guest(4), "Bather");
        bather.Transform.LocalPosition = new(0, RacerFeel.SeatHeight, 0);
        bather.Add(new ClipPlayer(FigureClips.Slide) { PlaysAtOnce = true });
        yield return new SceneObject("Bather's Ring", BatherPlace, new(0, 22, 0), RacerParts.Size)
        {
            WaterPark.SwimRing.Drawn(Palette.Orange), bather, new Afloat { Liveliness = 2 },
        };
    }

    /// <summary>
    /// Lets the basin's floor be seen through the water.
    /// </summary>
    private static MeshRenderer Clear(MeshRecipe mesh)
    {
        var drawn = mesh.Drawn();
        (drawn.Pass, drawn.Opacity) = (DrawPass.Clear, .62f);
        return drawn;
    }
}
