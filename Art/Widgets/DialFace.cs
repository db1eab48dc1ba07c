namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Half a dial in five fields: the narrower one is, the more it is worth. Its middle is that of its lower edge.</summary>
public sealed class DialFace : Graphic
{
    private const float Rim = 14, Hub = 46;

    /// <summary>From the left end to the right one, in degrees from the top.</summary>
    private static readonly (float From, float To, Tone Tone)[] Fields =
        [(-90, -72, Theme.Video), (-72, -20, Theme.Way), (-20, 20, Theme.Treat), (20, 72, Theme.Way), (72, 90, Theme.Video)];

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        var middle = new System.Numerics.Vector2(box.X, box.Bottom);
        float radius = box.W / 2, band = radius * .56f;
        batch.Ring(middle, radius + Rim, band + Rim * 2, -.256f, .512f, 0xFFFFFF, 0xFFFFFF, flat: true);
        foreach (var (from, to, tone) in Fields)
            batch.Ring(middle, radius, band, from / 360, (to - from - .8f) / 360, tone.Top, tone.Bottom, flat: true);
        batch.Ring(middle, Hub, Hub, 0, 1, 0xFFFFFF, Theme.Well);
    }
}
