namespace Quandrel.Shared.Content;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Greys a button of the bar while a screen lies over it and waits for the player: it can be seen, but not pressed.</summary>
internal sealed class Covered : Component
{
    public required Button Button { get; init; }

    /// <summary>For a button that games can also switch off.</summary>
    public Func<bool> IsOffered { get; init; } = static () => true;

    protected override void OnUpdate()
    {
        var top = Input.ElementAt(Button.Rect.ScreenRect.Centre);
        Button.Interactable = IsOffered()
            && (World.Current.Get<Interlude>().IsOn || top == null || top.GetInParents<Canvas>() is not { Band: CanvasBand.Screen });
    }
}
