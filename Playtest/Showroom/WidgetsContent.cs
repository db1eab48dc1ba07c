/*
 * Lays out samples of the interface's widgets on one canvas, so that they can be looked at
 * together. Register only files Build under the key; Build makes a backdrop and a list, and fills
 * the list section by section. Within a section things are placed by hand from its top edge, and
 * its height is a number from the caller, so whoever adds or enlarges a sample has to check that
 * number too. The icon grid takes its height from its content instead.
 */
namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One long sheet of paper with every letter, widget and icon of the interface.</summary>
public sealed class WidgetsContent : Content
{
    public const string Key = "Showroom/Widgets";

    /// <summary>
    /// Eight cells of 125 fill the width of 1000 exactly, so the cell and the grid's column count
    /// change together.
    /// </summary>
    private const float Width = 1000, IconCell = 125;

    /// <summary>
    /// The order counts: Keys pairs the tones with words and signs by index, Marks takes the second
    /// to the fifth, and IconGrid leaves out the last.
    /// </summary>
    private static readonly Tone[] Tones = [Theme.Go, Theme.Way, Theme.Treat, Theme.Video, Theme.Stop, Theme.Off];

    public override void Register() => Assets.Register(Key, Build);

    private static SceneObject Build()
    {
        var list = Widgets.List(RectTransform.Fill(Theme.Margin, 0, Theme.Margin, 0), out var rows);
        rows.Add(Letters());
        rows.Add(Keys());
        rows.Add(Values());
        rows.Add(Forms());
        rows.Add(Marks());
        rows.Add(IconGrid());
        return new SceneObject("Widgets", Canvas.NewRect()) { new Canvas(), Widgets.Backdrop(Theme.Paper.Top, Theme.Paper.Bottom, 0), list };
    }

    /// <summary>
    /// A line has to end before the next begins: at size 62 it is 74.4 high, so the one at -30 ends
    /// at -104.4, and the next starts at -110.
    /// </summary>
    private static SceneObject Letters() => Section(690,
        Line(-30, 62, "ABCDEFGHIJKLMNOPQRSTUVWXYZ"), Line(-110, 62, "abcdefghijklmnopqrstuvwxyz"), Line(-190, 62, "0123456789 +-×=/%# €£$ .,:;!?"),
        Line(-270, 58, "()[]{}<>_|\\\"'`^~*&@ •…–’“” °∞✓←→↑↓"),
        Line(-350, 54, "ÄÖÜäöüéß  <b>Bold</b>  <i>Italic</i>  <color=#F04358>Colour</color>  <sprite name=\"Gem\">12"),
        Widgets.Text(RectTransform.At(Anchor.Top, 0, -430, 900, 210), "Victory!", Theme.Title(170, Theme.Way)));

    private static SceneObject Keys()
    {
        var section = Section(400);
        // Both arrays need an entry for each tone, since the loops below run over Tones and would
        // index past a shorter one.
        string[] says = ["Play", "Enter", "Collect", "Watch", "Sell", "Later"], signs = ["Home", "Gear", "Star", "Video", "Trash", "Pause"];
        // Three keys to a row: i = 4 gives column 1 and row 1, thus x 340 and y -140. The last
        // column ends at 680 + 316 = 996, just within the section.
        for (int i = 0; i < Tones.Length; i++)
            section.Add(Widgets.Key(RectTransform.At(Anchor.TopLeft, i % 3 * 340, -10 - i / 3 * 130, 316, 116), says[i], Tones[i], size: 50,
                icon: i == 3 ? "Video" : null));
        for (int i = 0; i < Tones.Length; i++)
            section.Add(Widgets.IconKey(RectTransform.At(Anchor.TopLeft, 20 + i * 168, -280, 108, 108), signs[i], Tones[i]));
        return section;
    }

    /// <summary>
    /// The bar's share and its text are given separately, .55 and 55%, and are kept in step by
    /// hand.
    /// </summary>
    private static SceneObject Values() => Section(420,
        Widgets.Counter(RectTransform.At(Anchor.TopLeft, 10, -10, 300, 0), "Coin", "1,250"),
        Widgets.Counter(RectTransform.At(Anchor.TopLeft, 350, -10, 310, 0), "Gem", "86", static () => { }),
        Widgets.Level(RectTransform.At(Anchor.TopLeft, 710, -30, 280, 0), "14", .6f),
        Widgets.Bar(RectTransform.At(Anchor.TopLeft, 0, -150, 470, 52), .55f, Theme.Treat, "55%"),
        Widgets.Steps(RectTransform.At(Anchor.TopRight, 0, -150, 470, 44), 3, 5, Theme.Go),
        Widgets.Health(RectTransform.At(Anchor.TopLeft, 0, -250, 300, 36), .7f),
        Widgets.Slider(RectTransform.At(Anchor.TopLeft, 350, -240, 300, 60), .6f, Theme.Way),
        Widgets.Switch(RectTransform.At(Anchor.TopLeft, 700, -235, 132, 72), true),
        Widgets.Switch(RectTransform.At(Anchor.TopLeft, 860, -235, 132, 72), false),
        Widgets.Ribbon(RectTransform.At(Anchor.TopLeft, 0, -330, 560, 90), "New record", Theme.Video),
        Widgets.Badge(RectTransform.At(Anchor.TopLeft, 640, -340, 64, 64), "3"),
        Widgets.Tag(RectTransform.At(Anchor.TopLeft, 760, -330, 180, 80), "NEW", Theme.Stop));

    private static SceneObject Forms() => Section(120,
        Widgets.TextField(RectTransform.At(Anchor.TopLeft, 0, -10, 480, 96), "Your name"),
        Widgets.Dropdown(RectTransform.At(Anchor.TopRight, 0, -10, 480, 100), "Meadow", "Beach", "Snow"));

    private static SceneObject Marks()
    {
        var section = Section(260);
        string[] icons = ["Coin", "Gem", "BoostToken", "Gift"], amounts = ["250", "12", "x2", "1"];
        // The fourth tile ends at 3 * 200 + 180 = 780 and the seal begins at 820, so a fifth tile
        // would run into it.
        for (int i = 0; i < icons.Length; i++)
            section.Add(Widgets.Tile(RectTransform.At(Anchor.TopLeft, i * 200, -20, 180, 210), icons[i], amounts[i], Tones[i + 1]));
        section.Add(Widgets.Seal(RectTransform.At(Anchor.TopRight, 0, -30, 180, 180), "x2", Theme.Go));
        return section;
    }

    /// <summary>Signs stand on keys, as everywhere; pictures stand on paper.</summary>
    private static SceneObject IconGrid()
    {
        // The height of 0 is only a start: FitHeight makes it follow the number of rows.
        var grid = new SceneObject("Icons", RectTransform.At(Anchor.Top, 0, 0, Width, 0))
        {
            new GridLayout { CellSize = new(IconCell, IconCell), Columns = 8, FitHeight = true },
        };
        // Grows only when a sign is drawn, so pictures in between leave no gap in the cycle of
        // tones; the sixth sign has the first tone again.
        int count = 0;
        foreach (string name in Icons.Sheet.Names)
        {
            var place = RectTransform.At(Anchor.Centre, 0, 0, IconCell - 14, IconCell - 14);
            // This outer object takes the grid's cell, so that the key or icon inside keeps its
            // smaller size of 111.
            grid.Add(new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, IconCell, IconCell))
            {
                Icons.Sheet.IsSign(Icons.Sheet.Find(name)) ? Widgets.IconKey(place, name, Tones[count++ % 5]) : Widgets.Icon(place, name),
            });
        }

        return grid;
    }

    /// <summary>
    /// Keys and Marks pass no content, which adds nothing here, and fill the section themselves
    /// afterwards.
    /// </summary>
    private static SceneObject Section(float height, params ReadOnlySpan<SceneObject> content)
    {
        var section = new SceneObject("Section", RectTransform.At(Anchor.Top, 0, 0, Width, height));
        foreach (var item in content) section.Add(item);
        return section;
    }

    private static SceneObject Line(float y, float size, string text) =>
        Widgets.Text(RectTransform.Across(1, y, size * 1.2f), text, Theme.Plain(size, TextAlign.Left));
}
