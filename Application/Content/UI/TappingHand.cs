namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A hand that taps on what the player shall press.</summary>
public static class TappingHand
{
    private const float Size = 190;

    /// <summary>Its fingertip is at its place, the middle of whatever it is added to.</summary>
    public static SceneObject Create() => new("Finger", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
    {
        new ReachingHand(),
        new SceneObject("Hand", RectTransform.At(Anchor.Centre, Size * 0.28f, -Size * 0.38f, Size, Size))
        {
            new Image { Sprite = "Hand", Shadow = 0.35f }, new TappingFinger(),
        },
    };
}
