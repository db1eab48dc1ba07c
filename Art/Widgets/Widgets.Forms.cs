namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What is typed or picked from a list.</summary>
public static partial class Widgets
{
    private const float RowHeight = 84;

    public static SceneObject TextField(RectTransform place, string placeholder = "")
    {
        var label = new Label("", Theme.Plain(40, TextAlign.Left));
        return new SceneObject("Field", place)
        {
            Looks.Well(26), new TextField { Label = label, Placeholder = placeholder }, new SceneObject("Text", RectTransform.Fill(24, 10, 24, 10)) { label },
        };
    }

    public static SceneObject Dropdown(RectTransform place, params IEnumerable<string> options)
    {
        var label = new Label("", Theme.OnColour(40, Theme.Way));
        var dropdown = new Dropdown
        {
            Label = label,
            BuildList = () => new SceneObject("Options", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -8, place.Width, 10))
            {
                Looks.Card(30), new InvisibleGraphic(), new Column { FitHeight = true, Padding = 14, Stretch = true, Spacing = 6 },
            },
            BuildRow = text => new SceneObject(text, RectTransform.At(Anchor.Centre, 0, 0, 100, RowHeight))
            {
                Looks.Well(22), new Button(), Text(RectTransform.Fill(20, 8, 20, 8), text, Theme.Plain(38)),
            },
        };
        dropdown.SetOptions(options);
        return new SceneObject("Dropdown", place) { dropdown, new KeyFace { Tone = Theme.Way }, new SceneObject("Text", RectTransform.Fill(20, 24, 20, 12)) { label } };
    }
}
