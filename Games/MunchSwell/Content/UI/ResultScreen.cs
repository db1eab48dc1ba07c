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

    /// <summary>Dial and keys lie low at the foot: both faces are between them and the words.</summary>
    private const float DialSize = .62f;

    public static SceneObject Build()
    {
        Label title = new("Fed: ", Theme.Floating(58, Theme.Video, TextAlign.Right)), share = new("", Theme.Title(80, Theme.Treat)),
            coins = new("", Theme.Title(96, Theme.Treat)),
            more = new("", Theme.OnColour(70, Theme.Video, TextAlign.Left));
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 44, 560, 130), "Continue", Theme.Go, size: 64).Tappable();
        var fading = new CanvasGroup();
        var watch = Widgets.Key(RectTransform.At(Anchor.Centre, 185, 84, 560, 150), "", Theme.Video, main: true);
        watch.Name = "Multiply";
        watch.Add(Widgets.Icon(RectTransform.At(Anchor.Left, 34, 8, 104, 104), "Video"));
        watch.Add(new SceneObject("More", RectTransform.At(Anchor.Centre, 24, 8, 240, 110)) { more });
        watch.Add(Widgets.Icon(RectTransform.At(Anchor.Right, -34, 8, 104, 104), "Bill"));
        _ = watch.PaidByVideo();
        var dial = ResultParts.Dial(RectTransform.At(Anchor.Centre, -290, 0, 10, 10), out var arrow);
        dial.Transform.LocalScale = new(DialSize);
        var wheel = new SceneObject("Multiplier", RectTransform.At(Anchor.Centre, 0, -764, 10, 10)) { dial, watch };
        var headline = new Label("", Theme.Title(136, Theme.Way) with { Arch = 5 });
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
