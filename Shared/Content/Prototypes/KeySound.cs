namespace Quandrel.Shared.Content;

using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The click of a key that stands in a scene: nobody hands it the sounds of the application's screens.</summary>
public sealed class KeySound : Component, IPointerDownHandler
{
    public required SoundSource Source { get; init; }

    public void OnPointerDown(PointerEvent e)
    {
        if (Get<Control>() is { CanInteract: true }) Source.Play(SoundBook.Press);
    }
}

/// <summary>For screens that are part of a scene.</summary>
public static class SceneKeys
{
    /// <summary>Lets a key move under the finger, and click.</summary>
    public static SceneObject Clicking(this SceneObject key)
    {
        var source = new SoundSource();
        key.Add(source);
        key.Add(new KeySound { Source = source });
        key.Add(new ButtonAnimation());
        return key;
    }
}
