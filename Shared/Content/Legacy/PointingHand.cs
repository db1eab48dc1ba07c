namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Runtime;

/// <summary>A hand whose finger touches a place in the world, before all that stands there.</summary>
public static class PointingHand
{
    public static SceneObject Build(bool taps = false)
    {
        var hand = new SceneObject("Hand", RectTransform.At(Anchor.Centre, 36, -52, 160, 160)) { new Image { Sprite = "Hand", Shadow = .35f } };
        if (taps) hand.Add(new TappingFinger());
        return new("Hint") { new WorldPanel { Nearness = 3 }, hand };
    }
}
