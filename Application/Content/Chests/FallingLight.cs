namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A shining trail above whatever comes down from the sky; it is gone with the last of the fall.</summary>
public sealed class FallingLight : Graphic
{
    private const float Length = 760, Lowest = 120, Stars = 5, StarSize = 34;

    public required Transform Faller { get; init; }

    /// <summary>The height from which it falls, in its own measure.</summary>
    public required float Highest { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float share = Math.Clamp((Faller.LocalPosition.Y - Lowest) / (Highest - Lowest), 0, 1);
        if (share == 0 || !Faller.Object.IsActive) return;
        float x = box.X + Faller.LocalPosition.X, low = box.Y - Faller.LocalPosition.Y;
        batch.Soft(new Box(x, low - Length / 2, box.W / 3, Length), box.W / 6, box.W / 3, Colour with { A = (byte)(Colour.A * share) });
        for (int i = 1; i <= Stars; i++)
            batch.Star(new(x + (i % 2 * 2 - 1) * box.W / 3, low - i * Length / Stars), 5, StarSize * share, StarSize * share / 2, 5,
                Palette.YellowLight, Palette.Yellow, Rgba.White, 3);
    }
}
