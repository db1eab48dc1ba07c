namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The ground that screens stand on.</summary>
public static partial class Widgets
{
    private const float RaysSize = 1900;

    /// <summary>Of the view: so far the dark reaches in from its upper and from its lower edge.</summary>
    private const float ShadeHigh = .34f;

    private static readonly Rgba RaysColour = new(255, 226, 120, 58), Edge = new(34, 14, 96, 62);

    /// <summary>A full-screen gradient with a faint pattern; catches all touches.</summary>
    public static SceneObject Backdrop(Rgba top, Rgba bottom, float pattern = 0.09f) =>
        new("Backdrop", RectTransform.Fill()) { new BackdropFace { Top = top, Bottom = bottom, Pattern = pattern, CatchesTouches = true } };

    /// <summary>
    /// Lies between a game and what is shown over it: dark at the picture's edges, and hardly there in its middle: the game keeps
    /// its colours.
    /// </summary>
    public static SceneObject Shade() => new("Shade", RectTransform.Fill())
    {
        new Image { Colour = Theme.Dimmer },
        new SceneObject("Upper", new RectTransform { AnchorMin = new(0, 1 - ShadeHigh), AnchorMax = Vector2.One, SizeDelta = default })
        {
            new Image { Top = Edge, Bottom = Edge.Fade(0) },
        },
        new SceneObject("Lower", new RectTransform { AnchorMin = default, AnchorMax = new(1, ShadeHigh), SizeDelta = default })
        {
            new Image { Top = Edge.Fade(0), Bottom = Edge },
        },
    };

    /// <summary>Darkens what lies below a popup, and lets light turn behind that. With a listener, a tap on it closes.</summary>
    public static SceneObject Dimmer(Action? clicked = null)
    {
        var dimmer = new SceneObject("Dimmer", RectTransform.Fill()) 
        {
            new InvisibleGraphic(), Shade(),
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 0, RaysSize, RaysSize)) { new RaysFace { Near = RaysColour } },
        };
        if (clicked is not null) dimmer.Add(new Button(clicked));
        return dimmer;
    }

    /// <summary>Lets what goes on below a screen be seen through two colours; catches all touches.</summary>
    public static SceneObject Veil(Rgba top, Rgba bottom) =>
        new("Veil", RectTransform.Fill()) { new Image { Top = top, Bottom = bottom, CatchesTouches = true } };

    /// <summary>A list that is scrolled up and down, below each other in a column; add its rows to the content.</summary>
    public static SceneObject List(RectTransform place, out SceneObject content, float spacing = Theme.Gutter, float fade = 24)
    {
        content = new SceneObject("Content", RectTransform.Across(1, 0, 100))
        {
            new Column { FitHeight = true, Spacing = spacing, Align = Anchor.Top, Padding = new(0, fade) },
        };
        return new SceneObject("List", place) { new ScrollView(), new Mask { Fade = fade }, content };
    }
}
