/*
 * Builds the popup that offers a gift and registers it for the local store. Question() lays out
 * icon, title and three answers on a card, then hands the parts that change or react to
 * LocalStoreUIRoot, which gets them by reference and not by name.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The one question of the store that takes no money.</summary>
public sealed class LocalStoreContent : Content
{
    public override void Register() => Assets.Register("Application/LocalStoreUI", Question);

    private static SceneObject Question()
    {
        const float width = 860;
        var icon = new Image { Sprite = "Gift", Shadow = 0.3f };
        // Starts empty; the root holds its label as _titleText.
        var title = Widgets.Text(RectTransform.Across(1, -372, 130, 60, 60), "", Theme.Plain(58) with { Wrap = true }, "Title");
        // Both small keys are 366 wide and stand 50 from their edge, which leaves 860 - 2 * 416 =
        // 28 between them.
        var no = Widgets.Key(RectTransform.At(Anchor.BottomLeft, 50, 238, 366, 116), "No", Theme.Stop, size: 54).Closing();
        var later = Widgets.Key(RectTransform.At(Anchor.BottomRight, -50, 238, 366, 116), "Later", Theme.Way, size: 54).Tappable();
        var yes = Widgets.Key(RectTransform.Across(0, 50, 160, 50, 50), "Yes, please", Theme.Go, size: 72, main: true).Tappable();
        var card = Widgets.Popup("It's free!", width, 990, Theme.Treat, null,
            new SceneObject("Icon", RectTransform.At(Anchor.Top, 0, -96, 260, 260)) { icon }, title,
            Widgets.Text(RectTransform.Across(1, -510, 70, 60, 60), "Would you like to have it?", Theme.Soft(44)), no, later, yes);
        return ScreenParts.Screen("LocalStoreUI", new LocalStoreUIRoot
        {
            _titleText = title.Require<Label>(), _icon = icon,
            _yesButton = yes.Require<Button>(), _laterButton = later.Require<Button>(), _noButton = no.Require<Button>(),
        }, Widgets.Dimmer(), card);
    }
}
