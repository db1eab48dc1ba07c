namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A band below words that hang over a colourful village; it comes and goes with them.</summary>
internal sealed class BelowWords : Graphic
{
    private const float Beside = 34, Border = 6;

    public required Label Words { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (Words.Alpha == 0) return;
        var band = new Box(0, 0, Words.Letters.Width + 2 * Beside, box.H);
        var skin = new Skin { Top = Theme.Way.Top, Bottom = Theme.Way.Bottom, Edge = Rgba.White, Radius = box.H / 2, Border = Border };
        batch.Push(default, 1, 1, 0, Words.Alpha);
        batch.Soft(band.Move(0, Border), skin.Radius, 2 * Border, Theme.Shadow);
        batch.Panel(band, skin);
        batch.Pop();
    }
}
