namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A whirlwind that is all of one piece, and spins behind its face: about 1 across at its head, its foot at the object's place.</summary>
public static class Funnel
{
    private const float Tall = 1.25f, DegreesPerSecond = 400, GustTilt = 36;

    /// <summary>It leans back and looks up to us: from above one would see more of its spiral than of its face.</summary>
    private const float LooksUp = 18;

    private static readonly Rgba Dark = 0x6F8AF0, Light = 0xDDE5FF;

    /// <param name="height">For a head 1 across.</param>
    public static SceneObject Build(float height = Tall)
    {
        var body = new SceneObject("Body") { Body.Airy(), new Whirling { DegreesPerSecond = DegreesPerSecond } };
        body.Transform.LocalScale = new(1, height / Tall, 1);
        var stance = new SceneObject("Stance", angles: new(-LooksUp, 0, 0))
        {
            body, new SceneObject("Grin", new Vector3(0, height * .57f, .45f), new(6, 0, 0), 1.25f) { Grin.Airy() },
        };
        foreach (int side in FigureParts.Sides)
            stance.Add(new SceneObject("Eye", new Vector3(side * .21f, height * .86f, .50f), new(0, side * 18, 0), 1.4f) { Eye.Airy() });
        return new("Funnel") { stance };
    }

    /// <summary>Streaks of wind around it, on the way that all it takes goes: high behind its face and low before it.</summary>
    public static SceneObject Gusts() => new("Gusts", new Vector3(0, Tall * .5f, 0), new(GustTilt, 0, 0))
    {
        new SceneObject("Streaks") { Streaks.Airy(), new Whirling { DegreesPerSecond = DegreesPerSecond } },
    };

    private static readonly MeshRecipe Streaks = new("Whirl Streaks", 900, static () =>
    {
        const int steps = 12, arcs = 5;
        const float arc = 1.3f;
        var streaks = new Shape();
        Span<Vector3> path = stackalloc Vector3[steps + 1];
        for (int i = 0; i < arcs; i++)
        {
            float radius = .80f + i % 3 * .13f;
            for (int step = 0; step <= steps; step++)
            {
                var (x, z) = MathF.SinCos(i * MathF.Tau / arcs + arc * step / steps);
                path[step] = new Vector3(x, 0, z) * radius;
            }

            streaks.Add(Kit.Tube(path, .004f, 5, .022f, 1));
        }

        return streaks.Paint(Palette.White).Glow(.6f);
    });

    private static readonly MeshRecipe Grin = new("Whirl Grin", 500, static () => new Shape(
        Kit.Ball(1, 2).Scale(.21f, .18f, .06f).Paint(Palette.Mouth), Kit.Ball(1, 1).Scale(.12f, .06f, .04f).At(0, -.10f, .035f).Paint(0xFF8496),
        Kit.Box(.20f, .05f, .04f, .015f, 1).At(0, .095f, .045f).Paint(Palette.White)));

    /// <summary>Two bands of wind, a dark and a light one, wound side by side from the foot to the middle of the head.</summary>
    private static readonly MeshRecipe Body = new("Whirl Body", 4000, static () =>
    {
        const int sides = 36, bands = 12;
        const float bulge = .055f;
        ReadOnlySpan<float> across = [0, .15f, .5f, .85f, 1];
        var outline = Kit.Curve(8, new(0, 0, 0), new(.07f, .01f, 0), new(.14f, .18f, 0), new(.26f, .42f, 0), new(.38f, .70f, 0), new(.47f, 1, 0),
            new(.53f, 1.24f, 0), new(.61f, 1.38f, 0), new(.56f, 1.47f, 0), new(.36f, 1.47f, 0), new(.16f, 1.42f, 0), new(0, 1.40f, 0));
        var body = new Shape();
        for (int band = -2; band < bands; band++)
            foreach (float share in across)
                for (int side = 0; side <= sides; side++)
                {
                    float turn = side / (float)sides, at = Math.Clamp((band + share + turn * 2) / bands, 0, 1) * (outline.Length - 1);
                    int before = Math.Min((int)at, outline.Length - 2);
                    Vector3 from = outline[before], along = outline[before + 1] - from, place = from + along * (at - before);
                    var outwards = Vector3.Normalize(new Vector3(along.Y, -along.X, 0));
                    place += outwards * (bulge * MathF.Sqrt(1 - MathF.Pow(share * 2 - 1, 2)) * MathF.Min(1, place.X * 5));
                    var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
                    int corner = body.Corner(new(place.X * cos, place.Y, place.X * sin), new(outwards.X * cos, outwards.Y, outwards.X * sin));
                    body.Corners[corner].Colour = band % 2 == 0 ? Dark : Light;
                }

        body.Grid(0, (bands + 2) * across.Length, sides + 1);
        return body.Smooth();
    });

    private static readonly MeshRecipe Eye = new("Whirl Eye", 800, static () => new Shape(
        Kit.Ball(.15f, 3).Scale(1, 1.25f, .6f).Paint(Palette.White).Gloss(.8f),
        Kit.Ball(.075f, 2).Scale(1, 1.25f, .5f).At(0, -.02f, .075f).Paint(Palette.Ink).Gloss(.9f),
        Kit.Tube([new(-.13f, .165f, .08f), new(-.05f, .21f, .09f), new(.05f, .21f, .09f), new(.13f, .165f, .08f)], .028f, 6).Paint(0x3D4BA6)));
}
