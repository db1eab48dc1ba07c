namespace Quandrel.Application.Content;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>What all screens share that stand as a card over the darkened game.</summary>
public static class PopupScreen
{
    /// <param name="root">The component that runs the screen.</param>
    public static SceneObject Build(string name, Component root, SceneObject dimmer, SceneObject card)
    {
        var screen = new SceneObject(name, Canvas.NewRect())
        {
            new Canvas(),
            root,
            new SoundGeneratorBehaviour(),
            new UIShowingAndHidingSoundBehaviour(),
            dimmer,
            card,
        };
        GiveSounds(card);
        return screen;
    }

    /// <summary>Lets every button and every switch of a tree be heard.</summary>
    public static void GiveSounds(SceneObject tree)
    {
        foreach (var control in tree.GetAllInChildren<Control>(includeInactive: true))
        {
            control.Object.Add(new SoundGeneratorBehaviour());
            if (control is Toggle) control.Object.Add(new SoundUIToggleBehaviour());
            else if (control is Button) control.Object.Add(control.Object.Name == "Cross" ? new SoundButtonCloseBehaviour() : new SoundButtonTapBehaviour());
        }
    }
}
