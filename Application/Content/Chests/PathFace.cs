namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A sandy path that comes from the house behind the meadow, and is the wider the nearer it is.</summary>
public sealed class PathFace : Graphic
{
    private const float Door = -300, Bend = 430, Narrow = 40, Wide = 330, Widens = .24f, Step = 16, Thick = 56, Rim = 22;

    private static readonly Rgba Edge = 0xF7E6B4, Far = 0xF2D99C, Near = 0xE9C582;

    /// <summary>How far the horizon lies above the middle.</summary>
    public float Horizon { get; set; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        Lay(batch, box, Rim, Edge, Edge);
        Lay(batch, box, 0, Far, Near);
    }

    private void Lay(ShapeBatch batch, in Box box, float rim, Rgba far, Rgba near)
    {
        float horizon = box.Y - Horizon, length = box.Bottom + Thick - horizon;
        for (float way = Narrow; way < length; way += Step)
        {
            float round = MathF.Min(way / Bend, 1), thick = 2 * Step + Thick * round + rim;
            float width = float.Lerp(Narrow, Wide, round) + Widens * MathF.Max(way - Bend, 0) + 2 * rim;
            batch.Fill(new Box(box.X + Door * (1 - round) * (1 - round), horizon + way, width, thick), thick / 2, Rgba.Lerp(far, near, way / length));
        }
    }
}
