namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>Fades the keys over the restaurant away as long as its screen is there.</summary>
internal sealed class MakesRoom : Component
{
    private const float Seconds = 0.15f;

    protected override void OnEnabled() => Show(false);

    /// <summary>Another of these screens may be there already.</summary>
    protected override void OnDisabled() => Show(Scenes.Find<MakesRoom>() == null);

    private static void Show(bool areShown)
    {
        if (Scenes.Find<GrillRushOverlayUIRoot>() is not { } overlay) return;
        var keys = overlay.Object.Require<CanvasGroup>();
        keys.BlocksTouches = areShown;
        keys.TweenFade(areShown ? 1 : 0, Seconds);
    }
}
