namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// The parts that all screens are put together from, as functions that return trees of scene objects. What code needs of them is
/// found by type: <c>key.Get&lt;Button&gt;()</c>, <c>counter.GetInChildren&lt;Label&gt;(true)</c>.
/// </summary>
public static partial class Widgets
{
    private const float KeyPadding = 14, SignShare = 0.74f;

    /// <summary>A key with a text, and maybe a sign or an icon before it.</summary>
    public static SceneObject Key(
        RectTransform place, string text, in Tone tone, Action? clicked = null, float size = 56, string? icon = null, bool main = false)
    {
        string line = icon is null ? text : $"<size=135%><sprite name=\"{icon}\"></size> {text}";
        return Key(place, text, clicked, new Button { IsMain = main }, new KeyFace { Tone = tone, Sweeps = main },
            new SceneObject("Text", RectTransform.Fill(KeyPadding, KeyPadding + Theme.Lip, KeyPadding, KeyPadding)) { new Label(line,
                Theme.OnColour(size, tone)) });
    }

    /// <summary>A square key with a sign or an icon.</summary>
    public static SceneObject IconKey(RectTransform place, string icon, in Tone tone, Action? clicked = null)
    {
        const float lip = 10;
        float side = (place.SizeDelta.Y - lip) * SignShare;
        return Key(place, icon, clicked, new Button(), new KeyFace
        {
            Tone = tone, Radius = place.SizeDelta.Y * 0.32f, Lip = lip, Shines = place.SizeDelta.Y > 130
        },
            new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, lip / 2, side, side)) { new Image { Sprite = icon, SignLine = tone.Line } });
    }

    /// <summary>Closes a popup; stands on its upper right corner.</summary>
    public static SceneObject CloseKey(Action? clicked = null) =>
        IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -28, -14, 112, 112), "Cross", Theme.Stop, clicked);

    private static SceneObject Key(RectTransform place, string name, Action? clicked, Button button, KeyFace face, SceneObject content)
    {
        if (clicked is not null) button.Clicked += clicked;
        return new SceneObject(name, place) { button, face, content };
    }
}
