namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>The lower part of every screen that tells of a victory.</summary>
public static class OfferKeys
{
    public static SceneObject Build()
    {
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 120, 900, 176), "Continue", Theme.Go, size: 70, main: true).Tappable();
        var twice = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 330, 900, 152), "Double reward", Theme.Video, size: 66, icon: "Video")
            .PaidByVideo();
        twice.Add(new GoneWithoutVideo());
        twice.Add(Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -30, -14, 130, 130), "×2", Theme.Stop));
        return new("Buttons", RectTransform.Fill())
        {
            new CanvasGroup(), new DoublingOffer { Continue = proceed.Require<Button>(), Double = twice.Require<Button>() }, twice, proceed,
        };
    }
}
