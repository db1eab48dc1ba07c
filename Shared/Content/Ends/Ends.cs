namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>For screens that tell how something has ended.</summary>
public static class Ends
{
    /// <summary>Of the view: most of what heroes need lies above it.</summary>
    private const float ShadeHigh = .54f;

    /// <summary>
    /// Lies behind such a screen's texts and keys instead of a veil: dark at the lower edge, and clear where the heroes stand. No touch gets through.
    /// </summary>
    public static SceneObject Shade(Rgba colour) => new("Shade", RectTransform.Fill())
    {
        new InvisibleGraphic(),
        new SceneObject("Dark", new RectTransform { AnchorMin = default, AnchorMax = new(1, ShadeHigh), SizeDelta = default })
        {
            new Image { Top = colour.Fade(0), Bottom = colour },
        },
    };

    /// <summary>While this screen is shown, the picture shows them, from the front, between its texts and its keys: <see cref="HeroShot"/>.</summary>
    public static SceneObject About(this SceneObject screen, params SceneObject[] heroes) => screen.About(() => heroes);

    /// <summary>The same for those who are only known when it has ended.</summary>
    /// <param name="pitch">By how many degrees the picture looks down at them.</param>
    /// <param name="below">How far their feet may stand behind the keys, as a share of the view.</param>
    /// <param name="beside">So much room is left at both sides of them, in units.</param>
    public static SceneObject About(
        this SceneObject screen, Func<IEnumerable<SceneObject>> heroes, float pitch = 16, float below = 0, float beside = 0)
    {
        screen.Get<HeroShot>()?.Remove();
        screen.Add(new HeroShot { Heroes = heroes, Pitch = pitch, Below = below, Beside = beside });
        return screen;
    }
}
