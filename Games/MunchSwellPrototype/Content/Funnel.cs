namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A whirlwind of rings that turn at different speeds: about 1 across at its head, its foot at the object's place.</summary>
public static class Funnel
{
    private const int Rings = 9;

    /// <summary>A band of air that is torn open on one side; 1 across.</summary>
    private static readonly MeshRecipe Band = new("Whirl Band", 900, static () =>
    {
        var band = new Shape();
        foreach (var (start, sweep, high) in ((float, float, float)[])[(0, 250, 0), (140, 170, .16f)])
        {
            var points = new Vector3[15];
            for (int i = 0; i < points.Length; i++)
            {
                var (s, c) = MathF.SinCos((start + sweep * i / (points.Length - 1)) * MathF.PI / 180);
                points[i] = new(s * .5f, high + i * .006f, c * .5f);
            }

            band.Add(Kit.Tube(points, .085f, 8, .012f));
        }

        return band.TintA();
    });

    /// <param name="height">For a head 1 across.</param>
    public static SceneObject Build(float height = 1.25f)
    {
        var funnel = new SceneObject("Funnel");
        for (int i = 0; i < Rings; i++)
        {
            float share = i / (Rings - 1f), wide = .16f + share * .1f + share * share * .76f;
            funnel.Add(new SceneObject("Whirl",
                new Vector3(MathF.Sin(i * 2.1f) * .05f, share * height, MathF.Cos(i * 2.1f) * .05f), new(0, i * 70, 0))
            {
                new Whirling { DegreesPerSecond = 760 - 420 * share },
                new SceneObject("Band", Vector3.Zero, new(MathF.Sin(i) * 7, 0, MathF.Cos(i) * 7),
                    wide) { Band.Airy(i % 2 == 0 ? Palette.White : (Rgba)0x6F8AF0) },
            });
        }

        var air = Cone.Airy();
        air.Opacity = .7f;
        funnel.Add(new SceneObject("Air", scale: 1) { air });
        foreach (int side in FigureParts.Sides)
            funnel.Add(new SceneObject("Eye", new Vector3(side * .21f, height * .80f, .44f), new(0, side * 18, 0), 1.4f)
            {
                Eye.Airy(),
            });
        funnel.Add(new SceneObject("Grin", new Vector3(0, height * .50f, .36f), new(-8, 0, 0), 1.25f) { Grin.Airy() });
        return funnel;
    }

    private static readonly MeshRecipe Grin = new("Whirl Grin", 500, static () => new Shape(
        Kit.Ball(1, 2).Scale(.20f, .135f, .06f).Paint(Palette.Mouth), Kit.Ball(1, 1).Scale(.11f, .055f, .04f).At(0, -.07f, .035f).Paint(0xFF8496),
        Kit.Box(.20f, .05f, .04f, .015f, 1).At(0, .055f, .05f).Paint(Palette.White)));

    private static readonly MeshRecipe Cone = new("Whirl Air", 900, static () =>
        Kit.Lathe([(0, 0, 0), (.09f, .01f, .03f), (.16f, .35f, .2f), (.28f, .75f, .3f), (.47f, 1.15f, .1f), (.40f, 1.20f, .02f), (0, 1.05f, 0)], 28)
            .Paint(0x8FA4EE, 0xE8EDFF));

    private static readonly MeshRecipe Eye = new("Whirl Eye", 800, static () => new Shape(
        Kit.Ball(.15f, 3).Scale(1, 1.25f, .6f).Paint(Palette.White).Gloss(.8f),
        Kit.Ball(.075f, 2).Scale(1, 1.25f, .5f).At(0, -.02f, .075f).Paint(Palette.Ink).Gloss(.9f),
        Kit.Tube([new(-.13f, .17f, .05f), new(.13f, .20f, .05f)], .03f, 6).Paint(0x6A78C8)));
}
