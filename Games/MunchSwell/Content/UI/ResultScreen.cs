/*
 * Builds the screen that ends a level: a headline, the share that was fed, the coins it pays, and
 * a dial beside a key that offers more coins for a video. Build makes the parts, hands them to the
 * UI root and places them in a stage of 1080 by 1920. ShrinkToFit belongs to that stage, so the
 * fixed positions inside it keep their relation to each other.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whether the boss has had enough, how far he was fed, and what it pays.</summary>
internal static class ResultScreen
{
    private static readonly Rgba Dark = new(60, 24, 150, 40);

    /// <summary>Dial and keys lie in one low row at the foot: the table and both faces are between them and the words.</summary>
    private const float DialSize = .5f, Row = -850, KeyHigh = 130;

    public static SceneObject Build()
    {
        // Title, share and coins stand at the same height, 606. The title is aligned right because
        // it ends at -390 + 95 = -295, just where the share begins at -290.
        Label title = new("Fed: ", Theme.Floating(58, Theme.Video, TextAlign.Right)), share = new("", Theme.Title(80, Theme.Treat)),
            coins = new("", Theme.Title(96, Theme.Treat)),
            more = new("", Theme.OnColour(54, Theme.Video, TextAlign.Left));
        // Lies level with the video key though their parents differ: this one uses Row itself,
        // since its fading parent fills the stage, while the other lies at 0 inside the wheel,
        // which lies at Row.
        var proceed = Widgets.Key(RectTransform.At(Anchor.Centre, 340, Row, 330, KeyHigh), "Continue", Theme.Go, size: 58).Tappable();
        var fading = new CanvasGroup();
        var watch = Widgets.Key(RectTransform.At(Anchor.Centre, -16, 0, 350, KeyHigh), "", Theme.Video, main: true);
        watch.Name = "Multiply";
        watch.Add(Widgets.Icon(RectTransform.At(Anchor.Left, 16, 6, 78, 78), "Video"));
        watch.Add(new SceneObject("More", RectTransform.At(Anchor.Centre, 8, 6, 150, 100)) { more });
        watch.Add(Widgets.Icon(RectTransform.At(Anchor.Right, -16, 6, 78, 78), "Bill"));
        _ = watch.PaidByVideo("More money");
        var dial = ResultParts.Dial(RectTransform.At(Anchor.Centre, -360, -52, 10, 10), out var arrow);
        // Halves the dial only; the key is its sibling in the wheel and keeps its size.
        dial.Transform.LocalScale = new(DialSize);
        var wheel = new SceneObject("Multiplier", RectTransform.At(Anchor.Centre, 0, Row, 10, 10)) { dial, watch };
        var headline = new Label("", Theme.Title(136, Theme.Way) with { Arch = 5 });
        // Picture and amount have one parent, so whatever is done to _coinsTextParent reaches
        // both.
        var reward = new SceneObject("Coins", RectTransform.At(Anchor.Centre, 250, 606, 460, 140))
        {
            Widgets.Icon(RectTransform.At(Anchor.Centre, -130, 0, 140, 140), "Bill"),
            new SceneObject("Amount", RectTransform.At(Anchor.Centre, 70, 0, 260, 140)) { coins },
        };
        return ScreenParts.Screen("Level Complete", new MunchSwellLevelCompleteUiRoot
        {
            _advertisementButton = watch.Require<Button>(), _continueButton = proceed.Require<Button>(), _continueButtonCanvasGroup = fading,
            _wheelParent = wheel.Transform,
            _coinsTextParent = reward.Transform, _arrowTransform = arrow, _headline = headline, _destroyPercentageText = share,
            _destroyPercentageTitleText = title, _coinsRewardText = coins, _multipliedCoinsText = more,
        }, Ends.Shade(Dark),
            new SceneObject("Stage", RectTransform.At(Anchor.Centre, 0, 0, 1080, 1920))
            {
                new ShrinkToFit(), new SceneObject("Headline", RectTransform.At(Anchor.Centre, 0, 816, 1060, 180)) { headline, new Appearing() },
                new SceneObject("Title", RectTransform.At(Anchor.Centre, -390, 606, 190, 110)) { title },
                new SceneObject("Share", RectTransform.At(Anchor.Centre, -130, 606, 320, 120)) { share },
                reward, wheel, new SceneObject("Continue Fade", RectTransform.Fill()) { fading, proceed },
            });
    }
}
