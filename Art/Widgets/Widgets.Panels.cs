namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What is read, and what holds other things.</summary>
public static partial class Widgets
{
    /// <summary>Of the face that looks over popups; higher ones leave it no room in a wide view.</summary>
    private const float HeadSize = 290, HeadHeight = 150, HighestBelowHead = 1100;

    public static SceneObject Text(RectTransform place, string text, in TextStyle style, string name = "Text") =>
        new(name, place) { new Label(text, style) };

    /// <summary>An icon with its soft shadow.</summary>
    public static SceneObject Icon(RectTransform place, string icon, float shadow = 0.3f) =>
        new(icon, place) { new Image { Sprite = icon, Shadow = shadow } };

    /// <summary>A small label stuck on a corner, a little askew.</summary>
    public static SceneObject Tag(RectTransform place, string text, in Tone tone, float degrees = 7)
    {
        place.LocalAngles = new(0, 0, degrees);
        return new SceneObject("Tag", place) { Looks.Tag(tone), Text(RectTransform.Fill(14, 14, 14, 12), text, Theme.OnColour(38, tone)) };
    }

    /// <summary>A jagged seal for sales.</summary>
    public static SceneObject Seal(RectTransform place, string text, in Tone tone, float degrees = -10)
    {
        float radius = place.SizeDelta.Y / 2;
        place.LocalAngles = new(0, 0, degrees);
        var style = Theme.OnColour(radius * (text.Length < 4 ? 0.86f : 0.62f), tone) with { Wrap = true, Leading = 0.95f };
        return new SceneObject("Seal", place)
        {
            new SealFace { Tone = tone }, Text(RectTransform.At(Anchor.Centre, 0, 0, radius * 1.5f, radius * 1.3f), text, style),
        };
    }

    /// <summary>A round mark with a number, for the corner of what has something waiting.</summary>
    public static SceneObject Badge(RectTransform place, string text)
    {
        float size = place.SizeDelta.Y;
        return new SceneObject("Badge", place)
        {
            Looks.Badge(Theme.Stop, size), Text(RectTransform.Fill(4, 4, 4, 2), text, Theme.OnColour(size * 0.68f, Theme.Stop)),
        };
    }

    /// <summary>A banner with a headline.</summary>
    public static SceneObject Ribbon(RectTransform place, string text, in Tone tone) =>
        new("Ribbon", place)
        {
            new RibbonFace { Tone = tone }, Text(RectTransform.Fill(16, 14, 16, 8), text, Theme.OnColour(place.SizeDelta.Y * 0.58f, tone))
        };

    /// <summary>One reward: tinted ground, large icon, amount on the lower edge.</summary>
    public static SceneObject Tile(RectTransform place, string icon, string amount, in Tone tone)
    {
        var (w, h) = (place.SizeDelta.X, place.SizeDelta.Y);
        return new SceneObject("Tile", place)
        {
            Looks.Tile(tone, w),
            Icon(RectTransform.At(Anchor.Centre, 0, h * 0.12f, w * 0.72f, w * 0.72f), icon),
            Text(RectTransform.At(Anchor.Bottom, 0, h * 0.02f, w * 0.84f, h * 0.3f), amount, Theme.OnColour(w * 0.235f, tone), "Amount"),
        };
    }

    /// <summary>
    /// A card in the middle of the screen, with its title on a ribbon and, if it can be closed, a key to do so. The player looks over its edge,
    /// where there is room for him.
    /// </summary>
    public static SceneObject Popup(string title, float width, float height, in Tone tone, Action? closed, params ReadOnlySpan<SceneObject> content)
    {
        var popup = new SceneObject("Popup", RectTransform.At(Anchor.Centre, 0, 0, width, height))
        {
            Looks.Card(60, 14), new InvisibleGraphic(), new Appearing(),
        };
        foreach (var item in content) popup.Add(item);
        if (height < HighestBelowHead)
            popup.Add(Icon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, HeadHeight, HeadSize, HeadSize), PlayerSkin.Current.Name));
        popup.Add(Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -4, MathF.Min(width - 320, 560), 120), title, tone));
        if (closed is not null) popup.Add(CloseKey(closed));
        return popup;
    }
}
