/*
 * Registers a builder for the arcade's in-game keys under "Arcade/GameUI". Keys makes the three
 * objects first, because the root component needs their Buttons, and then hands root and objects
 * together to the display.
 */
namespace Quandrel.Arcade.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Arcade.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The keys over the older home and its games.</summary>
public sealed class ArcadeContent : Content
{
    private const float Key = 104, EndKey = 172;

    public override void Register() => Assets.Register("Arcade/GameUI", Keys);

    private static SceneObject Keys()
    {
        SceneObject back = InCorner(Anchor.TopLeft, 1, "Back"), again = InCorner(Anchor.TopRight, -1, "Again");
        again.Add(new ChangeScene());       // the same by a key, for developers
        var place = RectTransform.At(Anchor.Bottom, 0, 96, 560, EndKey);
        var end = Widgets.Key(place, "Again", Theme.Go, size: 84, icon: "Again", main: true).Tappable();
        end.Name = "Begin Again";
        end.Add(new Appearing());
        return ScreenParts.Display("GameKeys",
            new ArcadeGameUIRoot { _backButton = back.Require<Button>(), _againButton = again.Require<Button>(), _endButton = end.Require<Button>() },
            CanvasBand.Hud, back, again, end);
    }

    /// <summary>
    /// The sign of inwards lets one formula serve both corners: half of Key is 52, so x is
    /// Theme.Margin + 52 for 1 at the left and the negative of that for -1 at the right.
    /// </summary>
    private static SceneObject InCorner(Vector2 corner, int inwards, string icon) =>
        Widgets.IconKey(RectTransform.At(corner, Anchor.Centre, inwards * (Theme.Margin + Key / 2), -92, Key, Key), icon, Theme.Way).Tappable();
}
