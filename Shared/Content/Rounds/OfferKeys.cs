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
        var next = NextGift();
        twice.Add(new GoneWithoutVideo { Instead = next });
        twice.Add(Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -30, -14, 130, 130), "×2", Theme.Stop));
        return new("Buttons", RectTransform.Fill())
        {
            new CanvasGroup(), new DoublingOffer { Continue = proceed.Require<Button>(), Double = twice.Require<Button>() }, twice, next, proceed,
        };
    }

    /// <summary>Stands where the offer comes again: it is a gift, and no level's due.</summary>
    private static SceneObject NextGift()
    {
        Label text = new("", Theme.OnColour(42, Theme.Video) with { Tabular = true });
        return new("Next Gift", RectTransform.At(Anchor.Bottom, 0, 330, 740, 72), active: false)
        {
            Looks.Tag(Theme.Video, 34), new SceneObject("Text", RectTransform.Fill(12, 8, 12, 8)) { text },
            new VideoClock { Text = text, Before = "<sprite name=\"Gift\"> Next double reward in " },
        };
    }
}
