namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A soft spot of light, as large as its element.</summary>
public sealed class GlowFace : Graphic
{
    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = MathF.Min(box.W, box.H) / 2;
        batch.Soft(box.Grow(-radius * 0.75f), radius * 0.25f, radius * 0.75f, Colour, light: 1);
    }
}
