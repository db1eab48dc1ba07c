/*
 * Builds the popup that lists friends. List puts a scrolling area and a close key into a popup
 * over a dimmer and hands the row container to the root, while Row serves as the template for a
 * single friend. Rows come without data: the item behaviour holds the labels and images that are
 * to be filled.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GameHub.Social;
using Quandrel.Runtime;

/// <summary>The list of friends.</summary>
public static class FriendScreens
{
    private const float RowHigh = 178;

    public static SceneObject List()
    {
        var close = Widgets.CloseKey().Closing();
        var list = Widgets.List(RectTransform.Fill(36, 40, 36, 110), out var rows);
        var popup = Widgets.Popup("Visit a friend", 960, 1320, Theme.Way, null, list, close);
        // The 40 and 110 repeat the margins of the list's rectangle above, so change them
        // together. Rows 890 high make the popup 890 + 150 = 1040 high, until it reaches its full
        // height.
        popup.Add(new FitsItsList { _content = (RectTransform)rows.Transform, _frame = 40 + 110 });
        return ScreenParts.Screen(
            "SocialPlayerListUI",
            new SocialPlayerListUIRoot { _itemTemplate = new(Row), _itemContainer = rows, _closeButton = close.Require<Button>() }, Widgets.Dimmer(),
            popup);
    }

    private static SceneObject Row()
    {
        Label name = new("", Theme.Plain(56, TextAlign.Left)), level = new("", Theme.Soft(42, TextAlign.Left));
        Image avatar = new(), flag = new();
        var news = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -130, -10, 230, 70), "New game!", Theme.Stop);
        var rect = RectTransform.Across(1, 0, RowHigh);
        var row = new SceneObject("Friend", rect)
        {
            new Button(), Looks.Card(48, 8),
            new SceneObject("Avatar", RectTransform.At(Anchor.Left, 20, 4, 140, 140)) { avatar },
            new SceneObject("Name", RectTransform.At(Anchor.Left, 180, 26, 420, 70)) { name },
            new SceneObject("Level", RectTransform.At(Anchor.Left, 180, -34, 200, 56)) { level },
            new SceneObject("Flag", RectTransform.At(Anchor.Left, 330, -34, 62, 62)) { flag },
            new SceneObject("Go", RectTransform.At(Anchor.Right, -26, 4, 190, 104))
            {
                new KeyFace { Tone = Theme.Go }, Widgets.Text(RectTransform.Fill(10, 24, 10, 10), "Visit", Theme.OnColour(50, Theme.Go)),
            },
            news,
        };
        // Added only after the row exists, because it looks up the row's own button. Labels and
        // images are the very objects placed above, so what it sets shows in the row.
        row.Add(new SocialPlayerListUIItemBehaviour
        {
            _nameText = name, _levelText = level, _avatar = avatar, _flag = flag, _newGamesPromt = news, _button = row.Require<Button>(),
            _highlightArea = rect,
        });
        return row.Tappable();
    }
}
