namespace Quandrel.Application.Content;

using Quandrel.Application.Haptics;
using Quandrel.Application.Highlight;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// How every screen is put together: a background that fades in, content that rises, sounds when it comes and goes, and buttons that move, sound
/// and can be felt.
/// </summary>
public static class ScreenParts
{
    /// <summary>A screen with a background of its own, such as <see cref="Widgets.Backdrop"/> or <see cref="Widgets.Dimmer"/>.</summary>
    /// <param name="root">The screen's own component, an <see cref="IUIRoot"/>.</param>
    public static SceneObject Screen(string name, Component root, SceneObject? background, params ReadOnlySpan<SceneObject> content)
    {
        var rise = new CanvasGroup();
        var contentRect = RectTransform.Fill();
        var contentObject = new SceneObject("Content", contentRect) { rise };
        foreach (var part in content) contentObject.Add(part);
        var screen = new SceneObject(name, Canvas.NewRect())
        {
            new Canvas(), root, new SoundGeneratorBehaviour(), new UIShowingAndHidingSoundBehaviour(),
            new TweenedUIContent { _canvasGroup = rise, _rectTransform = contentRect },
        };
        if (background != null)
        {
            var fade = new CanvasGroup();
            background.Add(fade);
            screen.Add(new TweenedUIBackground { _canvasGroup = fade });
            screen.Add(background);
        }

        screen.Add(contentObject);
        return screen;
    }

    /// <summary>A screen that is there at once and stays in its place, such as a display over the game.</summary>
    public static SceneObject Display(string name, Component root, CanvasBand band, params ReadOnlySpan<SceneObject> content)
    {
        var screen = new SceneObject(name, Canvas.NewRect()) { new Canvas { Band = band }, root, new SoundGeneratorBehaviour() };
        foreach (var part in content) screen.Add(part);
        return screen;
    }

    /// <summary>Shows a screen above the loading screen, for questions that come before anything else.</summary>
    public static SceneObject OverLoadingScreen(this SceneObject screen)
    {
        screen.Require<Canvas>().Band = CanvasBand.Cover;
        return screen;
    }

    /// <summary>Lets a key move under the finger, sound like a tap and be felt.</summary>
    public static SceneObject Tappable(this SceneObject key) => Touchable(key, new SoundButtonTapBehaviour());

    /// <summary>The same for a key that is paid for with a video: it rests until there is one, and says when.</summary>
    /// <param name="gain">What it brings, told while it rests, too.</param>
    public static SceneObject PaidByVideo(this SceneObject key, string? gain = null)
    {
        VideoRest.AddTo(key, gain: gain);
        return key.Tappable();
    }

    /// <summary>The same with the sound of something that closes.</summary>
    public static SceneObject Closing(this SceneObject key) => Touchable(key, new SoundButtonCloseBehaviour());

    /// <summary>While all but this is dark, the player reads what he gains by pressing it.</summary>
    public static SceneObject Because(this SceneObject element, string reason, RectTransform? strip = null)
    {
        element.Add(new HighlightReason { _text = reason, _strip = strip });
        return element;
    }

    /// <summary>For hands and hints: they leave the picture while a lesson points at something else.</summary>
    public static SceneObject HiddenInTheDark(this SceneObject element)
    {
        var group = new CanvasGroup();
        element.Add(group);
        element.Add(new GoneInTheDark { _group = group });
        return element;
    }

    /// <summary>Gives an element a name by which tutorials point at it.</summary>
    public static SceneObject Named(this SceneObject element, string id)
    {
        element.Add(new UIElementIdentifier { _id = id });
        return element;
    }

    private static SceneObject Touchable(SceneObject key, Component sound)
    {
        key.Add(new ButtonAnimation());
        key.Add(new HapticsGeneratorBehaviour());
        key.Add(new SoundGeneratorBehaviour());
        key.Add(sound);
        return key;
    }
}
