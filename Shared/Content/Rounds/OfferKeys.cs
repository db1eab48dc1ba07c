namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>The lower part of every screen that tells of a victory.</summary>
public static class OfferKeys
{
    /// <summary>So much of the picture they take, from its lower edge: prizes lie right above them, and the rest is the winner's.</summary>
    public const float High = Above + OfferHigh;

    private const float Width = 760, Lowest = MilestoneBarContent.Foot, KeyHigh = 150, Above = Lowest + KeyHigh + 22, OfferHigh = 132;

    public static SceneObject Build()
    {
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, Lowest, Width, KeyHigh), "Continue", Theme.Go, size: 66, main: true).Tappable();
        var twice = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, Above, Width, OfferHigh), "Double reward", Theme.Video, size: 60, icon: "Video")
            .PaidByVideo();
        var next = NextGift();
        twice.Add(new GoneWithoutVideo { Instead = next });
        twice.Add(Widgets.Seal(RectTransform.At(Anchor.Right, Anchor.Centre, -16, 12, 116, 116), "×2", Theme.Stop));
        return new("Buttons", RectTransform.Fill())
        {
            new CanvasGroup(), new DoublingOffer { Continue = proceed.Require<Button>(), Double = twice.Require<Button>() }, twice, next, proceed,
        };
    }

    /// <summary>Stands where the offer comes again, and says what has used it up: all gifts share one clock.</summary>
    private static SceneObject NextGift()
    {
        Label text = new("", Theme.OnColour(38, Theme.Video) with { Tabular = true });
        return new("Next Gift", RectTransform.At(Anchor.Bottom, 0, Above, 780, 66), active: false)
        {
            Looks.Tag(Theme.Video, 34), new SceneObject("Text", RectTransform.Fill(12, 8, 12, 8)) { text },
            new VideoClock { Text = text, Before = "<sprite name=\"Gift\"> Gift taken! Double again in " },
        };
    }
}
