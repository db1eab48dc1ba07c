/*
 * Builds the start of a track: a plank deck on each side of the chute, a striped gate beyond their
 * lower end, and five pairs of flags. Everything follows Course.Slope: the decks are tilted as a
 * whole, while gate and flags stand upright at heights taken from HeightAt. Build makes its
 * objects only as the caller asks for them.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Two decks along the top of the chute, under a gate with an awning, between flags.</summary>
internal static class StartParts
{
    /// <summary>
    /// Aside is the middle of a deck, so with a width of 3.6 it covers 5.3 to 8.9 from the chute's
    /// middle. From and To are measured along z.
    /// </summary>
    public const float Aside = 7.1f, Height = 3.1f, From = 4, To = 44;

    private const float Wide = 3.6f, Post = 7.2f;

    /// <summary>Of the awning between the posts of the gate.</summary>
    private const int Stripes = 9;

    private static readonly int[] Sides = [-1, 1];

    private static readonly MeshRecipe Deck = new("Start Deck", 2600, static () =>
    {
        var deck = new Shape();
        int planks = 20;
        // Two units for each of the 20 planks, of which 1.88 are wood and the rest a gap.
        float step = (To - From) / planks;
        for (int i = 0; i < planks; i++)
            deck.Add(Kit.Box(Wide, .3f, step * .94f, .05f, 1).At(0, -.3f, From + (i + .5f) * step)
                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        foreach (float x in (ReadOnlySpan<float>)[-Wide / 2, Wide / 2])
            deck.Add(Kit.Tube([new(x, -.35f, From), new(x, -.35f, To)], .22f, 8, cap: 2).Paint(Palette.White));
        return deck;
    });

    private static readonly MeshRecipe Gate = new("Start Gate", 4200, static () =>
    {
        var gate = new Shape();
        foreach (int side in Sides)
            for (int i = 0; i < 5; i++)
                gate.Add(Kit.Cylinder(.42f, Post / 5 * 1.01f, .03f, 12).At(side * (Aside + 2.4f), Height - .3f + i * Post / 5, 0)
                    .Paint(i % 2 == 0 ? Palette.Red : Palette.White));
        // Nine stripes of 2.22 make 20 in all, from -10 to 10, just past the posts at 9.5.
        float width = (Aside + 2.9f) * 2 / Stripes, foot = Height + Post - 1.5f;
        var awning = new Shape();
        for (int i = 0; i < Stripes; i++)
        {
            float x = (i - (Stripes - 1) / 2f) * width;
            // Box and flattened ball are painted together; the lower half of the ball gives each
            // stripe a rounded hem.
            awning.Add(new Shape(Kit.Box(width, 1.5f, .9f, .08f, 1).At(x, foot, 0), Kit.Ball(1, 2).Scale(width / 2, .62f, .42f).At(x, foot + .08f, 0))
                .Paint(i % 2 == 0 ? Palette.Red : Palette.White));
        }

        // Bent as a whole, so that the stripes stay joined: 1.1 higher in the middle and .2 lower
        // at the ends. The posts are not bent.
        return gate.Add(awning.Deform(static p => p with { Y = p.Y + 1.1f - p.X * p.X * .013f })).Gloss(.3f);
    });

    /// <summary>On the decks, which go down with the chute.</summary>
    public static Vector3 HeightAt(float z) => new(0, Height - z * Course.Slope, z);

    public static IEnumerable<SceneObject> Build()
    {
        foreach (int side in Sides)
        {
            float lean = MathF.Atan(Course.Slope) * 180 / MathF.PI;
            // The tilt turns about z = 0, where HeightAt gives the full height, so the planks keep
            // to the slope.
            yield return new SceneObject("Deck", new Vector3(side * Aside, Height, 0), angles: new(lean, 0, 0)) { Deck.Drawn() };
        }

        // The mesh of the gate already includes Height, which is therefore taken off again.
        yield return new SceneObject("Gate", position: HeightAt(To + 1) - new Vector3(0, Height, 0))
        {
            Gate.Drawn(),       // its sign are the numbers of the countdown
        };
        for (int i = 0; i < 10; i++)
        {
            // Pairs stand at z = 6, 14.4, 22.8, 31.2 and 39.6, near the outer edges of the decks.
            float x = (i % 2 * 2 - 1) * (Aside + 1.6f), z = From + 2 + i / 2 * 8.4f;
            yield return new SceneObject("Flag", HeightAt(z) + new Vector3(x, 0, 0), new(0, i * 20, 0), 2.1f)
            {
                Play.Flag.Drawn(((Rgba[])[Palette.Yellow, Palette.Pink, Palette.Mint, Palette.Violet, Palette.Orange])[i % 5]),
            };
        }
    }
}
