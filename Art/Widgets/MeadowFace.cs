namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Where somebody has a reason to be glad: a sunny meadow between hills, with clouds that drift. Its middle is the horizon.</summary>
public sealed class MeadowFace : Graphic
{
    private const float UnitsPerSecond = 7, CloudsApart = 760;

    private static readonly Rgba Far = 0x9BE8A0, Near = 0x8BDD55, Front = 0x5CC04A;

    /// <summary>How far the horizon lies above the middle.</summary>
    public float Horizon { get; set; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float horizon = box.Y - Horizon, moved = Clock.RealTime * UnitsPerSecond % CloudsApart;
        batch.Plain(box, Theme.SkyTop, 0xE6FAFF);
        batch.Rays(new(box.X, horizon), 16, 80, 1700, new(255, 255, 255, 120), new(255, 255, 255, 0));
        for (float x = box.Left - CloudsApart + moved; x < box.Right + CloudsApart; x += CloudsApart)
        {
            DioramaFace.Cloud(batch, x, horizon - 620, 74);
            DioramaFace.Cloud(batch, x + CloudsApart * .45f, horizon - 360, 52);
        }

        Hill(batch, box.X - 420, horizon - 90, 900, Far);
        Hill(batch, box.X + 500, horizon - 60, 1000, Far);
        batch.Fill(new Box(box.X, horizon + 3400, 6800, 6800), 3400, Near);
        batch.Plain(new Box(box.X, (horizon + 500 + box.Bottom) / 2, box.W, MathF.Max(box.Bottom - horizon - 500, 0)), Near, Front);
    }

    private static void Hill(ShapeBatch batch, float x, float top, float radius, Rgba colour) =>
        batch.Fill(new Box(x, top + radius, radius * 2, radius * 2), radius, Rgba.Lerp(colour, Rgba.White, .15f), colour);
}
