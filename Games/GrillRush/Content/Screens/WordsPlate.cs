namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies under a line of words, as wide as they are: they can be read over burgers, tiles and carpets.</summary>
public sealed class WordsPlate : Graphic
{
    private const float Beside = 36, High = 92;

    private static readonly Skin Enamel = new() { Top = 0x3FB7A2, Bottom = 0x2A9686, Edge = Rgba.White, Radius = High / 2, Border = 6 };

    public required Label Words { get; init; }

    /// <summary>Where it is seen, in pixels of the game view; none while nothing is said.</summary>
    public Rect? ScreenRect
    {
        get
        {
            if (!Object.IsActive || Words.Text.Length == 0 || Object.GetInParents<CanvasGroup>() is { Alpha: 0 }) return null;
            var place = (RectTransform)Transform;
            float wide = Wide(place.Width);
            return place.ToScreen(new(-wide / 2, -High / 2, wide, High));
        }
    }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (Words.Text.Length == 0) return;
        var plate = box with { W = Wide(box.W), H = High };
        batch.Soft(plate.Move(0, 8), Enamel.Radius, 12, Theme.Shadow);
        batch.Panel(plate, Enamel);
    }

    private float Wide(float most) => MathF.Min(Words.PreferredSize(most).X, most) + 2 * Beside;
}
