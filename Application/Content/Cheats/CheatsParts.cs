namespace Quandrel.Application.Content;

using Quandrel.Application.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// How the pages of the console are put together, by the application and by games. A page is a list of rows; the cells of a row share
/// its width.
/// </summary>
public static class CheatsParts
{
    public const string PageLabel = "CheatsPage";
    public const float RowWidth = 940, RowHeight = 112;
    private const float Gap = 18;

    /// <summary>Adds a page; it is listed as soon as somebody fills pages of its class.</summary>
    public static void Register(string title, Func<SceneObject> build) => Assets.Register($"Cheats/{title}", build, PageLabel);

    public static SceneObject Page(string title, CheatsPageUI page, params ReadOnlySpan<SceneObject> rows)
    {
        var list = Widgets.List(RectTransform.Fill(), out var content, Gap, fade: 12);
        foreach (var row in rows) content.Add(row);
        return new SceneObject(title, RectTransform.Fill()) { page, list };
    }

    public static SceneObject Row(params ReadOnlySpan<SceneObject> cells)
    {
        var row = new SceneObject("Row", RectTransform.At(Anchor.Top, 0, 0, RowWidth, RowHeight)) { new Row { Spacing = Gap, Stretch = true } };
        foreach (var cell in cells)
        {
            cell.Add(new LayoutItem { Grow = 1 });
            row.Add(cell);
        }

        return row;
    }

    public static SceneObject Key(string text, Tone? tone = null) => Widgets.Key(Cell(), text, tone ?? Theme.Way, size: 42);

    public static SceneObject Text(string text = "", string name = "Text") => Widgets.Text(Cell(), text, Theme.Plain(40, TextAlign.Left), name);

    public static SceneObject Field(string placeholder) => Widgets.TextField(Cell(), placeholder);

    public static SceneObject Choice(params IEnumerable<string> options) => Widgets.Dropdown(Cell(), options);

    public static SceneObject Slider(float min, float max, float value)
    {
        var slider = Widgets.Slider(Cell(), 0, Theme.Way);
        var bar = slider.Require<SliderBar>();
        (bar.Max, bar.Min) = (max, min);
        bar.SetSilently(value);
        return slider;
    }

    private static RectTransform Cell() => RectTransform.At(Anchor.Centre, 0, 0, 100, RowHeight);
}
