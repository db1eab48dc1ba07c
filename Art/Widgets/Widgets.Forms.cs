/*
 * Builds the trees for a text field and a dropdown. In both, one Label is handed to the control
 * and also placed in a child object, so what the control writes is what is seen. The dropdown gets
 * two functions, one that builds its list and one that builds a row.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What is typed or picked from a list.</summary>
public static partial class Widgets
{
    /// <summary>
    /// The half row leaves a cut-off one at the lower edge, a hint that the list goes on.
    /// </summary>
    private const float RowHeight = 84, RowGap = 6, ListPadding = 14, MostRows = 7.5f;

    public static SceneObject TextField(RectTransform place, string placeholder = "")
    {
        var label = new Label("", Theme.Plain(40, TextAlign.Left));
        return new SceneObject("Field", place)
        {
            Looks.Well(26), new TextField { Label = label, Placeholder = placeholder },
            new SceneObject("Text", RectTransform.Fill(24, 10, 24, 10)) { label },
        };
    }

    /// <summary>A long list can be scrolled.</summary>
    public static SceneObject Dropdown(RectTransform place, params IEnumerable<string> options)
    {
        var label = new Label("", Theme.OnColour(40, Theme.Way));
        // Declared ahead because BuildList captures the variable; it must be assigned before that
        // function first runs.
        Dropdown dropdown = null!;
        dropdown = new Dropdown
        {
            Label = label,
            BuildList = () =>
                new SceneObject("Options", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -8, place.Width, HeightOf(dropdown.Options.Count)))
            {
                Looks.Card(30), new InvisibleGraphic(),
                new SceneObject("List", RectTransform.Fill())
                {
                    new ScrollView(), new Mask { Radius = 30 },
                    new SceneObject("Rows", RectTransform.Across(1, 0, 10))
                    {
                        new Column { FitHeight = true, Padding = ListPadding, Stretch = true, Spacing = RowGap },
                    },
                },
            },
            BuildRow = text => new SceneObject(text, RectTransform.At(Anchor.Centre, 0, 0, 100, RowHeight))
            {
                Looks.Well(22), new Button(), Text(RectTransform.Fill(20, 8, 20, 8), text, Theme.Plain(38)),
            },
        };
        dropdown.SetOptions(options);
        return new SceneObject("Dropdown", place)
        {
            dropdown, new KeyFace { Tone = Theme.Way }, new SceneObject("Text", RectTransform.Fill(20, 24, 20, 12)) { label },
        };
    }

    /// <summary>
    /// The last row has no gap after it, hence one is taken off: 3 rows give 3 * 90 - 6 + 28 = 292,
    /// and from 8 rows on it stays at 697.
    /// </summary>
    private static float HeightOf(int rows) => MathF.Min(rows, MostRows) * (RowHeight + RowGap) - RowGap + 2 * ListPadding;
}
