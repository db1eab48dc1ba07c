namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>
/// As long as its screen is there, the keys over the restaurant and the card of the lesson fade away, and the player stays in view above it.
/// </summary>
internal sealed class MakesRoom : Component
{
    private const float Seconds = 0.15f;

    protected override void OnEnabled() => Show(false);

    /// <summary>Another of these screens may be there already.</summary>
    protected override void OnDisabled() => Show(Scenes.Find<MakesRoom>() == null);

    private static void Show(bool areShown)
    {
        if (Scenes.Find<Overlook>() is { } view) view.IsOverCard = !areShown;
        if (Scenes.Find<GrillRushOverlayUIRoot>() is { } overlay) Fade(overlay.Object.Require<CanvasGroup>());
        if (Scenes.Find<GrillRushtTutorialTextUIRoot>() is { } lesson) Fade(lesson.Object.Require<CanvasGroup>());
        if (Scenes.Find<PlayerMaxCapacityUIRoot>() is { } hands) Fade(hands.Object.Require<CanvasGroup>());

        void Fade(CanvasGroup group)
        {
            group.BlocksTouches = areShown;
            group.TweenFade(areShown ? 1 : 0, Seconds);
        }
    }
}
