/*
 * Paints a ribbon from back to front: both hanging ends, the small folds that join them to the
 * band, then a shadow and the band itself, which covers the ends' inner parts.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A banner with folded, notched ends that reach beyond its box.</summary>
public sealed class RibbonFace : Graphic
{
    public Tone Tone { get; set; } = Theme.Stop;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        var tone = Tone;
        float end = box.H * 0.9f, drop = box.H * 0.2f, cut = box.H * 0.26f;
        for (int side = -1; side <= 1; side += 2)
        {
            // For a height of 120 an end is 108 wide and reaches about 73 beyond the box.
            float x = box.X + side * (box.W / 2 + end * 0.18f);
            var half = new Box(x, box.Y + drop, end, box.H);
            // Opposite slants of the two halves cut the notch; side mirrors it.
            batch.Slanted(Box.At(half.Left, half.Top, end, box.H / 2 + 0.5f), -side * cut, Rgba.Lerp(tone.Bottom, tone.Lip, 0.5f), tone.Lip, 3);
            batch.Slanted(Box.At(half.Left, half.Y, end, box.H / 2), side * cut, tone.Lip, Rgba.Lerp(tone.Lip, tone.Line, 0.25f), 3);
            batch.Slanted(Box.At(box.X + side * (box.W / 2 - drop * 0.8f) - drop * 0.8f, box.Y + box.H / 2 - 1, drop * 1.6f, drop), 0,
                tone.Line, tone.Line, 1);
        }

        batch.Soft(box.Move(0, 10), 14, 12, Theme.Shadow);
        batch.Panel(box, new Skin
        {
            Top = tone.Top, Bottom = tone.Bottom, Edge = tone.Lip, Light = new Rgba(255, 255, 255, 150), Radius = 16, Lip = 8, LightHeight = 5,
        });
    }
}
