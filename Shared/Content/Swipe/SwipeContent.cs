namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Swipe;

/// <summary>The screen as one area to swipe on, with a hand that slides to and fro, before whoever is steered.</summary>
public sealed class SwipeContent : Content
{
    /// <summary>A short pull, to the left at first: he begins at the right, and a long one would carry him over the rim.</summary>
    private const float HandSize = 210, Way = 70, FromBottom = 640;

    public override void Register() => Assets.Register("Application/SwipeUI", Build);

    private static SceneObject Build()
    {
        var swipe = new SwipeBehaviour();
        var tutorial = new SceneObject("Tutorial", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, FromBottom, 800, 300), active: false)
        {
            new SceneObject("Way", RectTransform.At(Anchor.Centre, 0, 60, Way * 2 + 70, 26))
            {
                new PanelFace
                {
                    Skin = new Skin { Top = new(255, 255, 255, 120), Bottom = new(255, 255, 255, 120), Radius = 13 }, ShadowSoftness = 0
                },
            },
            new SceneObject("Hand", RectTransform.At(Anchor.Centre, HandSize * 0.2f, 0, HandSize, HandSize))
            {
                new Image { Sprite = "Hand", Shadow = 0.35f }, new GuidingHand { Reach = -Way, IsLevel = true },
            },
        };
        return ScreenParts.Display("SwipeUI", new SwipeUIRoot { _swipeTutorialSceneObject = tutorial, _swipeBehaviour = swipe }, CanvasBand.Input,
            new SceneObject("Swipe Area", RectTransform.Fill()) { new InvisibleGraphic(), swipe }, tutorial,
            HintLine.While(() => tutorial.IsActive ? "Swipe to steer" : ""));
    }
}
