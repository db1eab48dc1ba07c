namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The shapes that only this game has. Wedges lie towards -z, their upper side at the height of their object.</summary>
public static class DelveMeshes
{
    public const float Inner = 0.60f, Outer = 2.45f, Thickness = 0.46f, BallRadius = 0.46f;

    private const float GoalOuter = 2.9f, GoalThickness = 0.6f, Bevel = 0.09f, SpikeRadius = 1.95f;

    public static readonly MeshRecipe
        HardSixth = Hard("Hard Sixth", 6), HardEighth = Hard("Hard Eighth", 8), HardTenth = Hard("Hard Tenth", 10);

    /// <summary>A slice of cake: icing and sprinkles on the colour of the ring.</summary>
    public static readonly MeshRecipe CakeSixth = Cake("Cake Sixth", 6), CakeEighth = Cake("Cake Eighth", 8), CakeTenth = Cake("Cake Tenth", 10);

    /// <summary>A toy brick with its studs.</summary>
    public static readonly MeshRecipe BrickSixth = Brick("Brick Sixth", 6), BrickEighth = Brick("Brick Eighth", 8),
        BrickTenth = Brick("Brick Tenth", 10);

    /// <summary>What the ball feels of a wedge: corners without rounding, so that neighbours leave no gap to slip through.</summary>
    public static readonly MeshRecipe
        BodyOfSixth = Body("Body of Sixth", 6), BodyOfEighth = Body("Body of Eighth", 8), BodyOfTenth = Body("Body of Tenth", 10);

    public static readonly MeshRecipe GoalEighth = new("Goal Eighth", 500, () => Wedge(8, GoalOuter, GoalThickness).TintA().Gloss(0.6f));

    public static readonly MeshRecipe DelveBall = new("Delve Ball", 2200, () => new Shape(
        Kit.Ball(BallRadius, 6).TintA().Gloss(0.95f),
        Band(BallRadius - 0.02f, BallRadius + 0.014f, 0.17f, 36).At(0, -0.085f, 0).TurnZ(-18).TurnX(14).Paint(Palette.White).Gloss(0.8f)));

    /// <summary>A soft light around the ball, brightest in its middle.</summary>
    public static readonly MeshRecipe Halo = new("Halo", 500, () => Kit.Ball(0.62f, 3).TintA().Glow(1));

    /// <summary>One storey of the pole in the middle; two of them follow each other in white and sand.</summary>
    public static readonly MeshRecipe Pole = new("Pole", 600, () => new Shape(
        PolePiece().Paint(0xFFFAF0), PolePiece().At(0, PoleHeight, 0).Paint(0xF6DFBA)).Gloss(0.35f));

    public const float PoleHeight = 1.4f;

    private const float PoleRadius = 0.54f, Groove = 0.02f;

    /// <summary>A hot-air balloon in light and dark stripes, 2.6 tall.</summary>
    public static readonly MeshRecipe Balloon = new("Balloon", 1200, () => new Shape(
        Kit.Lathe([(0.2f, 0.75f, 0), (0.5f, 1.05f, 0), (0.8f, 1.42f, 0), (0.95f, 1.8f, 0), (0.93f, 2.1f, 0), (0.77f, 2.38f, 0), (0.45f, 2.57f, 0),
            (0, 2.64f, 0)], 32, null, 1).Smooth()
            .Paint(static (p, _) => MathF.Sin(MathF.Atan2(p.Z, p.X) * 4) > 0 ? Palette.White : 0xFFD9A8).TintA(),
        Kit.Box(0.36f, 0.28f, 0.36f, 0.06f, 1).At(0, 0.2f, 0).Paint(Palette.Wood)).Gloss(0.3f));

    /// <summary>Holds up whoever stands below it, 0.75 tall.</summary>
    public static readonly MeshRecipe ToyBalloon = new("Toy Balloon", 1100, () => new Shape(
        Kit.Ball(0.46f, 4).Scale(1, 1.15f, 1).At(0, 1.75f, 0).TintA().Gloss(0.8f),
        Kit.Cone(0.09f, 0.02f, 0.1f, 0.01f, 10).At(0, 1.15f, 0).TintA(),
        Kit.Tube([new(0, 1.18f, 0), new(0.03f, 0.9f, 0), new(0, 0.55f, 0)], 0.016f, 5).Paint(Palette.White)));

    private static Shape PolePiece() => Band(PoleRadius - 0.08f, PoleRadius, PoleHeight - Groove, 28);

    /// <summary>The outside of a tube, with soft edges.</summary>
    private static Shape Band(float inner, float outer, float height, int sides)
    {
        float soft = (outer - inner) * 0.6f;
        return Kit.Lathe([(inner, 0, 0), (outer, 0, soft), (outer, height, soft), (inner, height, 0)], sides, null, 1);
    }

    private static MeshRecipe Cake(string name, int count) => new(name, 850, () =>
    {
        const int sprinkles = 5;
        var cake = Wedge(count, Outer, Thickness).TintA();
        cake.Add(Wedge(count, Outer + 0.03f, 0.15f).At(0, 0.01f, 0).Paint(Palette.Cream));
        for (int i = 0; i < sprinkles; i++)
            cake.Add(Kit.Box(0.2f, 0.05f, 0.07f, 0.02f, 1).TurnY(i * 73).At(0, 0, -1.3f - i * 2 % sprinkles * 0.22f)
                .TurnY((i - (sprinkles - 1) / 2f) * 62 / count).Paint(Sprinkles[i]));
        return cake.Gloss(0.45f);
    });

    private static readonly Rgba[] Sprinkles = [Palette.Pink, Palette.Blue, Palette.Orange, Palette.Mint, Palette.Violet];

    private static MeshRecipe Brick(string name, int count) => new(name, 600, () =>
    {
        var brick = Wedge(count, Outer, Thickness);
        foreach (var (radius, aside) in (ReadOnlySpan<(float, float)>)[(1.35f, 0), (2.02f, -0.24f), (2.02f, 0.24f)])
            brick.Add(Kit.Lathe([(0.17f, 0, 0), (0.17f, 0.09f, 0.02f), (0, 0.09f, 0)], 10, null, 1).At(0, 0, -radius).TurnY(aside * 360 / count));
        return brick.TintA().Gloss(0.7f);
    });

    /// <summary>Told by its colour and by its spikes, which leave the inner lane free to walk on.</summary>
    private static MeshRecipe Hard(string name, int count) => new(name, 900, () =>
    {
        var wedge = Wedge(count, Outer, Thickness).TintA();
        float half = 180f / count;
        foreach (float share in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            wedge.Add(Play.SpikeCone.Shape().At(0, -0.03f, -SpikeRadius).TurnY(share * half));
        return wedge.Gloss(0.45f);
    });

    private static MeshRecipe Body(string name, int count) => new(name, 20, () =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI / count);
        Vector2 left = new(-sin, cos), right = new(sin, cos);
        return Kit.Plate([left * Inner, right * Inner, right * Outer, new(0, Outer), left * Outer], Thickness).TurnX(-90).At(0, -Thickness / 2, 0);
    });

    /// <summary>A flat box bent around the axis: with few cells, since hundreds stand in a tower.</summary>
    internal static Shape Wedge(int count, float outer, float thickness)
    {
        float middle = (Inner + outer) / 2, angle = MathF.Tau / count;
        return Kit.Box(angle * middle, thickness, outer - Inner, Bevel, 1, middle * 0.2f).At(0, -thickness, 0).Deform(p =>
        {
            var (sin, cos) = MathF.SinCos(p.X / middle);
            return new Vector3(-sin * (middle + p.Z), p.Y, -cos * (middle + p.Z));
        });
    }
}
