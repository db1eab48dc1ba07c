namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What grows in the red wood. Tint A is the colour of a crown.</summary>
public static class AutumnTrees
{
    /// <summary>How high each of them is.</summary>
    public const float Height = 2.3f;

    /// <summary>So near to another ball the light no longer reaches one.</summary>
    private const float Crevice = .2f;

    /// <summary>This share of its own colour the top of a crown loses to the sun.</summary>
    private const float Sunlit = .3f;

    private const int Tiers = 5, Twigs = 7;

    /// <summary>So far away one sees single leaves, and that a crown is round.</summary>
    private const float LeavesTo = 40, RoundTo = 75;

    private static readonly Rgba Shade = 0xA675A2, Half = 0xE6C2CC, Bark = 0x6B4A5E, BarkLight = 0xA8746A;

    private static readonly (Vector3 Centre, float Radius)[]
        MapleBalls =
        [
            (new(0, 1.48f, 0), .60f), (new(.46f, 1.28f, .14f), .42f), (new(-.42f, 1.34f, -.20f), .44f), (new(.02f, 1.22f, .48f), .40f),
            (new(.02f, 1.26f, -.48f), .40f), (new(.24f, 1.74f, .16f), .42f), (new(-.20f, 1.80f, -.06f), .42f),
        ],
        BirchBalls =
        [
            (new(.14f, 1.18f, .08f), .38f), (new(-.18f, 1.32f, -.08f), .40f), (new(.16f, 1.58f, -.06f), .38f), (new(-.10f, 1.80f, .08f), .34f),
            (new(.06f, 2.04f, 0), .25f),
        ];

    public static readonly MeshRecipe Maple = new("Red Maple", 1700, static () => Leafy(MapleTrunk(), 80, 2, MapleBalls));

    /// <summary>Slender, with a white trunk.</summary>
    public static readonly MeshRecipe Birch = new("Golden Birch", 1700, static () => Leafy(WhiteTrunk(), 64, 2, BirchBalls)) { Tint = 0xFFC24A };

    private static readonly MeshRecipe
        PlainMaple = new("Plain Maple", 500, static () => Leafy(MapleTrunk(), 0, 1, MapleBalls)),
        PlainBirch = new("Plain Birch", 500, static () => Leafy(Trunk(.11f, .08f).Paint(0xE9D3D6, 0xFFFBF4), 0, 1, BirchBalls)),
        SmallMaple = new("Small Maple", 180, static () => Leafy(Pole(.15f).Paint(Bark, BarkLight), 0, 0, MapleBalls)),
        SmallBirch = new("Small Birch", 140, static () => Leafy(Pole(.09f).Paint(0xE9D3D6, 0xFFFBF4), 0, 0, BirchBalls)),
        SmallFir = new("Small Fir", 120, static () =>
        {
            var tree = Pole(.12f).Paint(Bark, BarkLight);
            for (int i = 0; i < Tiers; i++)
            {
                var (wide, low, high) = Tier(i);
                tree.Add(Kit.Lathe([(wide, low, 0), (0, low + high, 0)], Twigs * 2, Star(i), 1).Paint(0x78CBA2, 0x24707A));
            }

            return tree.Occlude(.7f, .35f);
        });

    /// <summary>A dark one among them: it keeps the red from running together.</summary>
    public static readonly MeshRecipe Fir = new("Autumn Fir", 500, static () =>
    {
        var tree = Trunk(.14f, .1f).Paint(Bark, BarkLight);
        for (int i = 0; i < Tiers; i++)
        {
            var (wide, low, high) = Tier(i);
            tree.Add(Kit.Lathe([(wide * .5f, low + .1f, 0), (wide, low, 0), (wide * .42f, low + high * .42f, 0), (.015f, low + high, 0)], Twigs * 2,
                    Star(i), 1)
                .Paint((p, n) => n.Y < -.2f ? 0x1F4C66 : Rgba.Lerp(0x78CBA2, 0x24707A, Math.Clamp((p.Y - low) / high * 2.2f, 0, 1))));
        }

        return tree.Occlude(.7f, .35f);
    });

    /// <summary>What a tree looks like from so far away: without its single leaves, and then without what one no longer tells apart.</summary>
    public static MeshRecipe From(float away, MeshRecipe tree) => away < LeavesTo ? tree
        : tree == Maple ? away < RoundTo ? PlainMaple : SmallMaple
        : tree == Birch ? away < RoundTo ? PlainBirch : SmallBirch
        : away < RoundTo ? tree : SmallFir;

    /// <summary>A few faces that look like the tree from very far away.</summary>
    public static Shape Crown(MeshRecipe tree, Rgba colour)
    {
        if (tree == Fir) return Kit.Lathe([(.74f, .4f, 0), (0, Height, 0)], 6, null, 1).Paint(0x24707A, 0x5DB094);
        return Kit.Lathe([(.88f, .95f, 0), (.68f, 1.85f, 0), (0, Height - .1f, 0)], 6, null, 1)
            .Paint(Rgba.Lerp(colour, Bark, .45f), colour);
    }

    private static Shape Trunk(float foot, float top) => Kit.Lathe([(foot * 1.5f, 0, 0), (foot, .16f, 0), (top, 1.15f, 0)], 8, null, 1);

    private static Shape Pole(float radius) => Kit.Lathe([(radius, 0, 0), (radius, 1.15f, 0)], 4, null, 1);

    private static (float Wide, float Low, float High) Tier(int number) =>
        (.80f - number * .135f, .38f + number * .34f, number == Tiers - 1 ? .56f : .62f);

    private static Func<float, float> Star(int tier) => t => 1 + .13f * MathF.Cos(Twigs * t + tier * 2);

    private static Shape MapleTrunk() => Trunk(.17f, .13f).Paint(Bark, BarkLight);

    private static Shape WhiteTrunk()
    {
        var trunk = Trunk(.11f, .08f).Paint(0xE9D3D6, 0xFFFBF4);
        for (int i = 0; i < 4; i++)
            trunk.Add(Kit.Ball(.5f, 1).Scale(.1f, .035f, .05f).At(0, .3f + i * .19f, .1f - i * .005f).TurnY(i * 140).Paint(Bark));
        return trunk;
    }

    /// <summary>Balls of leaves that grow into each other, the upper ones in the sun, with single leaves on them.</summary>
    private static Shape Leafy(Shape trunk, int leaves, int detail, (Vector3 Centre, float Radius)[] balls)
    {
        var crown = new Shape();
        foreach (var ball in balls)
        {
            var round = detail == 0 ? Kit.Drop(ball.Radius) : Kit.Ball(ball.Radius, detail);
            AddSeen(crown, round.At(ball.Centre), place => Away(place, balls, ball));
        }

        var random = new Random(leaves);
        var taken = new List<Vector3>();
        var outside = crown.Copy();
        for (int i = 0; i < 1500 && taken.Count < leaves; i++)
        {
            var at = outside.Corners[random.Next(outside.Corners.Length)];
            if (at.Normal.Y < -.35f || at.Colour.A < 170 || taken.Exists(other => Vector3.Distance(other, at.Position) < .13f)) continue;
            taken.Add(at.Position);
            crown.Add(Leaf(at.Position, at.Normal, .10f + .04f * random.NextSingle()));
        }

        crown.Paint(static (p, normal) =>
        {
            float light = Light(p, normal);
            return light < .5f ? Rgba.Lerp(Shade, Half, light * 2) : Rgba.Lerp(Half, Palette.White, light * 2 - 1);
        }).TintA();
        foreach (ref var corner in crown.Corners)
            corner.Surface = corner.Surface with { B = (byte)(255 * (1 - Sunlit * MathF.Pow(Light(corner.Position, corner.Normal), 3))) };
        return crown.Add(trunk);
    }

    /// <summary>0 below a crown, 1 on top of it.</summary>
    private static float Light(Vector3 place, Vector3 normal) => Math.Clamp(.5f + normal.Y * .34f + (place.Y - 1.45f) * .36f, 0, 1);

    /// <summary>Leaves out the faces that lie in other balls, and takes light from where it touches them.</summary>
    private static void AddSeen(Shape crown, Shape ball, Func<Vector3, float> away)
    {
        int first = crown.Corners.Length;
        foreach (ref readonly var corner in ball.Corners)
        {
            int number = crown.Corner(corner.Position, corner.Normal);
            crown.Corners[number].Colour = Rgba.White.Fade(float.Lerp(.42f, 1, Math.Clamp(away(corner.Position) / Crevice, 0, 1)));
        }

        for (int i = 0; i < ball.Faces.Length; i += 3)
        {
            int a = ball.Faces[i], b = ball.Faces[i + 1], c = ball.Faces[i + 2];
            if (away(ball.Corners[a].Position) > 0 || away(ball.Corners[b].Position) > 0 || away(ball.Corners[c].Position) > 0)
                crown.Triangle(first + a, first + b, first + c);
        }
    }

    /// <summary>From the surface of the nearest other ball; less than 0 inside it.</summary>
    private static float Away(Vector3 place, (Vector3 Centre, float Radius)[] balls, (Vector3 Centre, float Radius) own)
    {
        float least = float.MaxValue;
        foreach (var ball in balls)
            if (ball != own) least = MathF.Min(least, Vector3.Distance(place, ball.Centre) - ball.Radius);
        return least;
    }

    /// <summary>Lies on a ball with its tip down, and takes the light as the ball does, but for a little more of it.</summary>
    private static Shape Leaf(Vector3 at, Vector3 normal, float size)
    {
        var fall = new Vector3(normal.X + .001f, -.6f, normal.Z);
        var tip = Vector3.Normalize(fall - normal * Vector3.Dot(fall, normal));
        var (across, light) = (Vector3.Cross(normal, tip), normal + new Vector3(0, .45f, 0));
        var leaf = new Shape();
        foreach (var (x, z) in ((float, float)[])[(0, -.8f), (.62f, -.25f), (.34f, .35f), (0, 1.1f), (-.34f, .35f), (-.62f, -.25f)])
            leaf.Corner(at + normal * .022f + (across * x + tip * z) * size - normal * (z * z * size * .3f), light);
        leaf.Quad(0, 1, 2, 5);
        leaf.Quad(5, 2, 3, 4);
        return leaf;
    }
}
