namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A hand that taps on what the player shall press. Two at once would point at nothing: while a lesson points, all others go.</summary>
public static class TappingHand
{
    private const float Size = 190;

    /// <summary>Its fingertip is at its place, the middle of whatever it is added to.</summary>
    public static SceneObject Create() => OfLesson().HiddenInTheDark();

    /// <summary>For what a lesson leaves in the light.</summary>
    internal static SceneObject OfLesson() => new("Finger", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
    {
        new ReachingHand(),
        new SceneObject("Hand", RectTransform.At(Anchor.Centre, Size * 0.28f, -Size * 0.38f, Size, Size))
        {
            new Image { Sprite = "Hand", Shadow = 0.35f }, new TappingFinger(),
        },
    };
}
