namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a titan leaves behind where he has come through, and where he has come down.</summary>
internal static class AftermathMeshes
{
    private const float BrickWide = .74f, BrickHigh = .43f, Joint = .06f;

    /// <summary>Across the road, from left to right.</summary>
    private static readonly Rgba[] Rainbow = [0xFF8C93, 0xFFB673, 0xFFE383, 0x9BE38C, 0x86CBFF, 0xBFA2FF];

    /// <summary>Half a wall, and in it half a titan with his arms thrown up: from the middle of its foot around to the right.</summary>
    private static readonly Vector2[] HalfWall =
    [
        new(0, 0), new(3.4f, 0), new(3.4f, 2.65f), new(3, 2.65f), new(3, 3.5f), new(2.6f, 3.5f), new(2.6f, 4.4f), new(1.8f, 4.4f),
        new(1.8f, 5.2f), new(0, 5.2f), new(0, 4.25f), new(.45f, 4.22f), new(.86f, 4), new(1.06f, 3.6f), new(1.08f, 3.15f), new(.98f, 2.75f),
        new(.78f, 2.5f), new(1.08f, 2.42f), new(1.62f, 2.95f), new(1.75f, 3.35f), new(2.1f, 3.5f), new(2.45f, 3.3f), new(2.5f, 2.9f),
        new(2.25f, 2.55f), new(1.95f, 2.45f), new(1.2f, 1.75f), new(1, 1.2f), new(1.25f, .55f), new(1.3f, .25f), new(.55f, .2f), new(.45f, .6f),
        new(0, .85f),
    ];

    /// <summary>A wall of bricks with a hole of the titan's shape, its front towards +z; tint A is the bricks.</summary>
    public static readonly MeshRecipe BrokenWall = new("Broken Wall", 7000, static () =>
    {
        var wall = new Shape(Kit.Plate(HalfWall, .5f), Kit.Plate(HalfWall, .5f).Mirror()).Paint(Palette.Cream).TintA(.35f);
        for (int row = 0; row < 12; row++)
            for (int column = -5; column <= 5; column++)
            {
                var middle = new Vector2((column + row % 2 * .5f) * BrickWide, (row + .5f) * BrickHigh);
                if (IsWhole(middle)) wall.Add(Brick().At(middle.X, middle.Y - (BrickHigh - Joint) / 2, .2f));
            }

        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-2.7f, .8f, 20), (-2, 1.1f, 70), (2.2f, .9f, -30), (3, 1, 50)])
            wall.Add(Brick().TurnY(turn).At(x, 0, z));
        return wall.Gloss(.3f);
    })
    { Tint = Palette.Orange };

    /// <summary>Slabs that have burst up around somebody heavy, and the hollow between them.</summary>
    public static readonly MeshRecipe Crater = new("Titan's Crater", 1500, static () =>
    {
        const int slabs = 13;
        var crater = Kit.Lathe([(1.85f, .03f, 0), (1.7f, .07f, 0), (0, .07f, 0)], 26, static t => 1 + .07f * MathF.Sin(5 * t), 1)
            .Paint(static (p, _) => new Vector2(p.X, p.Z).Length() < 1.4f ? new Rgba(0x7E, 0x63, 0xC9) : new Rgba(0xA7, 0x8B, 0xE6));
        for (int i = 0; i < slabs; i++)
            crater.Add(Kit.Box(.72f, .2f, .62f, .06f, 1).TurnX(34 + i * 5 % 3 * 9).At(0, .08f, 1.92f + i % 2 * .12f).TurnY(i * 360f / slabs)
                .Paint(Rainbow[i % Rainbow.Length]));
        return crater;
    });

    /// <summary>A step of the rainbow as it shines once the titan has flown over it: its colours lead on to where he has come down.</summary>
    public static readonly MeshRecipe BrightStep = new("Bright Rainbow Step", 700, static () =>
    {
        const float rim = .4f;
        float wide = TitanMeshes.RainbowWide / Rainbow.Length;
        var step = new Shape();
        for (int i = 0; i < Rainbow.Length; i++)
            step.Add(Kit.Box(wide, .5f, 1.98f, .03f, 1).At((i - (Rainbow.Length - 1) / 2f) * wide, -.5f, 0).Paint(Rainbow[i]));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            step.Add(Kit.Box(rim, .6f, 2, .12f, 1).At(side * (TitanMeshes.RainbowWide / 2 + .1f), -.42f, 0).Paint(Palette.White));
        return step.Gloss(.35f).Glow(.3f);
    });

    private static Shape Brick() => Kit.Box(BrickWide - Joint, BrickHigh - Joint, .14f, .04f, 1).TintA();

    /// <summary>Those at the edge of the hole have burst.</summary>
    private static bool IsWhole(Vector2 brick)
    {
        const float wide = BrickWide / 2 - Joint, high = BrickHigh / 2 - Joint;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-wide, -high), new(wide, -high), new(-wide, high), new(wide, high), default])
            if (!IsInWall(brick + corner)) return false;
        return true;
    }

    /// <summary>Counts how often one comes over the outline on the way out to the right.</summary>
    private static bool IsInWall(Vector2 point)
    {
        float x = MathF.Abs(point.X);
        bool isIn = false;
        for (int i = 0; i < HalfWall.Length; i++)
        {
            Vector2 a = HalfWall[i], b = HalfWall[(i + 1) % HalfWall.Length];
            if (a.Y > point.Y != b.Y > point.Y && x < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isIn = !isIn;
        }

        return isIn;
    }
}
