/*
 * Builds the card, inactive at first, that sends the player home between two levels. The whole
 * card is one button, and its picture shows the island beside an image of what waits there. That
 * image has no sprite yet and the line "Reason" no text: whoever shows the card has to fill in
 * both.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Comes between two levels: what waits at home, and what has to be done there before the game goes on.</summary>
internal static class HomePostcard
{
    /// <summary>
    /// Words is the strip left free below the picture for two lines of text: the picture gets 640 -
    /// 180 - 18 = 442 in height and 800 - 2 * 18 = 764 in width.
    /// </summary>
    private const float Width = 800, Height = 640, Top = -330, Words = 180, Frame = 18, Island = 330, Waiting = 230;

    public static SceneObject Build() => new SceneObject("Call Home", RectTransform.At(Anchor.Top, Anchor.Top, 0, Top, Width, Height), active: false)
    {
        Looks.Card(56), new Appearing(), new Button(),
        new SceneObject("Picture", RectTransform.Fill(Frame, Words, Frame, Frame))
        {
            new DioramaFace { Tone = Theme.Way, Ground = 0x7DD65A, Radius = 40 },
            new SceneObject("Island", RectTransform.At(Anchor.Centre, -150, 10, Island, Island)) { new Image { Sprite = "HomeIsland", Shadow = .25f } },
            new SceneObject("Waiting", RectTransform.At(Anchor.Centre, 190, -50, Waiting, Waiting))
            {
                new Image { Shadow = .3f }, new PeriodicalPunchScaleUITween(),
            },
        },
        Widgets.Text(RectTransform.Across(0, 88, 80, 30, 30), "", Theme.Plain(60), "Reason"),
        Widgets.Text(RectTransform.Across(0, 30, 60, 30, 30), "Spend your coins on land, then play on!", Theme.Soft(40), "Task"),
    }.Tappable();
}
