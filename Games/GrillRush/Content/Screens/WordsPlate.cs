namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies under a line of words, as wide as they are: they can be read over burgers, tiles and carpets.</summary>
internal sealed class WordsPlate : Graphic
{
    private const float Beside = 36, High = 92;

    private static readonly Skin Enamel = new() { Top = 0x3FB7A2, Bottom = 0x2A9686, Edge = Rgba.White, Radius = High / 2, Border = 6 };

    public required Label Words { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (Words.Text.Length == 0) return;
        var plate = box with { W = MathF.Min(Words.PreferredSize(box.W).X, box.W) + 2 * Beside, H = High };
        batch.Soft(plate.Move(0, 8), Enamel.Radius, 12, Theme.Shadow);
        batch.Panel(plate, Enamel);
    }
}
