/*
 * Paints two equal stars, the darker one first and 8 lower, so that it shows only as a shadow
 * below the bright one. The shorter side sets the radius, which keeps the seal round.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A jagged seal, for sales and multipliers.</summary>
public sealed class SealFace : Graphic
{
    private const int Tips = 14;

    public Tone Tone { get; set; } = Theme.Stop;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = MathF.Min(box.W, box.H) / 2;
        batch.Star(new(box.X, box.Y + 8), Tips, radius, radius * 0.86f, 5, Tone.Line.Fade(0.35f), Tone.Line.Fade(0.35f), Tone.Line);
        batch.Star(box.Centre, Tips, radius, radius * 0.86f, 5, Tone.Top, Tone.Bottom, 0xFFFFFF, 6);
    }
}
