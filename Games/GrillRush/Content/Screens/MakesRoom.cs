namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>Fades the keys over the restaurant away, and the card of the lesson, as long as its screen is there.</summary>
internal sealed class MakesRoom : Component
{
    private const float Seconds = 0.15f;

    protected override void OnEnabled() => Show(false);

    /// <summary>Another of these screens may be there already.</summary>
    protected override void OnDisabled() => Show(Scenes.Find<MakesRoom>() == null);

    private static void Show(bool areShown)
    {
        if (Scenes.Find<GrillRushOverlayUIRoot>() is { } overlay) Fade(overlay.Object.Require<CanvasGroup>());
        if (Scenes.Find<GrillRushtTutorialTextUIRoot>() is { } lesson) Fade(lesson.Object.Require<CanvasGroup>());

        void Fade(CanvasGroup group)
        {
            group.BlocksTouches = areShown;
            group.TweenFade(areShown ? 1 : 0, Seconds);
        }
    }
}
