/*
 * Builds a display whose whole area takes presses, with a hand and a hint that show how, and
 * registers it by name. The area has no picture of its own: an invisible graphic fills it beside
 * the PressInputBehaviour, which the root also holds.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;

/// <summary>The screen as one button, with a tapping hand.</summary>
public sealed class PressInputContent : Content
{
    private const float HandSize = 210, FromBottom = 420;

    public override void Register() => Assets.Register("Shared/PressInputUI", Build);

    private static SceneObject Build()
    {
        var press = new PressInputBehaviour();
        // Starts switched off and is handed to the root. The hint asks for its state each time, so
        // hand and words come and go together.
        var tutorial = new SceneObject("Tutorial", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, FromBottom, 800, 300), active: false)
        {
            new SceneObject("Hand", RectTransform.At(Anchor.Centre, 0, 40, HandSize, HandSize))
            {
                new Image { Sprite = "Hand", Shadow = 0.35f }, new TappingFinger(),
            },
        };
        return ScreenParts.Display("PressInputUI", new PressInputUIRoot
        {
            _pressTutorialSceneObject = tutorial, _pressBehaviour = press
        }, CanvasBand.Input,
            new SceneObject("Press Area", RectTransform.Fill()) { new InvisibleGraphic(), press }, tutorial,
            HintLine.While(() => tutorial.IsActive ? "Press and hold" : ""));
    }
}
