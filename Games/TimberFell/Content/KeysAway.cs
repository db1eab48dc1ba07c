namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.TimberFell.UI;

/// <summary>Takes the boosts out of the picture as long as its screen is there: no level is left in which they would help.</summary>
internal sealed class KeysAway : Component
{
    private const float Seconds = .15f;

    protected override void OnEnabled() => Show(false);

    protected override void OnDisabled() => Show(true);

    private static void Show(bool areShown)
    {
        if (Scenes.Find<OverlayUIRoot>() is not { } overlay) return;
        var keys = overlay.Object.Require<CanvasGroup>();
        keys.BlocksTouches = areShown;
        keys.TweenFade(areShown ? 1 : 0, Seconds);
    }
}
