/*
 * Lays out the front border of a plot: fence fields on both sides of a gap, two posts, a gate and
 * a letter box. The gap is centred on where the path crosses the fence line, so everything else is
 * placed from that point. Along is an iterator: objects come into being only as the caller
 * enumerates, and a second enumeration would build them anew.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where the home begins: a picket fence before the first lawn, an open gate where the stepping stones start, and a letter box.</summary>
internal static class FrontFence
{
    private const float Gap = .75f, Tall = 1.15f, Ajar = 68, Before = .3f;

    private static readonly MeshRecipe Post = new("Gate Post", 700, static () => new Shape(
        Kit.Box(.2f, .82f, .2f, .03f, 1, .3f), Kit.Box(.28f, .07f, .28f, .025f, 1).At(0, .8f, 0), Kit.Ball(.11f, 3).At(0, .96f, 0))
        .Paint(Palette.White).Occlude(.4f, .15f));

    /// <summary>
    /// The box ends at .64 + .19 = .83, where the lying cylinder has its axis; its radius of .17 is
    /// half the box's width, so it closes the top as a round roof. Slot and flag stand out
    /// slightly, or the blue would cover them.
    /// </summary>
    private static readonly MeshRecipe LetterBox = new("Letter Box", 900, static () => new Shape(
        Kit.Box(.11f, .66f, .11f, .02f, 1).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Box(.34f, .19f, .5f, .03f, 1).At(0, .64f, 0).Paint(Palette.Blue),
        Kit.Cylinder(.17f, .5f, .03f, 20).TurnX(90).At(0, .83f, -.25f).Paint(Palette.Blue),
        Kit.Box(.2f, .035f, .03f, .01f, 1).At(0, .78f, -.255f).Paint(Palette.White),
        Kit.Box(.03f, .26f, .035f, .01f, 1).At(.19f, .78f, .05f).Paint(Palette.Red),
        Kit.Box(.03f, .10f, .15f, .01f, 1).At(.19f, .96f, -.01f).Paint(Palette.Red)).Occlude(.4f, .2f));

    public static IEnumerable<SceneObject> Along(Plot lawn)
    {
        float side = lawn.Size.X / 2, z = lawn.Middle.Z - lawn.Size.Y / 2 - Before, gate = LawnGrowth.PathAt(z);
        foreach (var field in Fields(lawn.Middle.X - side, gate - Gap)) yield return field;
        foreach (var field in Fields(gate + Gap, lawn.Middle.X + side)) yield return field;
        foreach (float x in (float[])[gate - Gap, gate + Gap]) yield return Standing(Post, new(x, 0, z), .22f);
        // This outer object is the hinge beside the left post. The leaf's middle lies .65 from it,
        // so turning the hinge swings the leaf; at 0 degrees the leaf would be centred in the gap.
        yield return new SceneObject("Gate", new Vector3(gate - Gap + .1f, .04f, z), new(0, Ajar, 0))
        {
            new SceneObject("Leaf", position: new(Gap - .1f, 0, 0), scale: 1.25f) { Town.Fence.Drawn() },
        };
        yield return Standing(LetterBox, new(gate + Gap + .75f, 0, z - .45f), .3f);

        static SceneObject Standing(MeshRecipe what, Vector3 place, float shade) =>
            new(what.Name, place) { what.Drawn(), new ContactShade { Radius = shade } };

        IEnumerable<SceneObject> Fields(float from, float to)
        {
            // Whole fields only, stretched or shrunk to fit: 3.25 / 1.15 rounds to 3, each 1.083
            // wide. A stretch below half of Tall rounds to 0 and gets no field.
            int count = (int)MathF.Round((to - from) / Tall);
            float wide = (to - from) / count;
            for (int i = 0; i < count; i++)
                yield return new SceneObject("Fence", position: new(from + (i + .5f) * wide, 0, z), scale: wide) { Town.Fence.Drawn() };
        }
    }
}
