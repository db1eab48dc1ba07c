/*
 * Builds a card with two switches, one below the other, that starts switched off. Build reshapes
 * the rect it is given, and Switch makes each key with its crossed badge; both are returned, so
 * that the caller can wire taps and show the state.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The two switches that fall out of the gear.</summary>
internal sealed record SettingsMenu(SceneObject Object, SceneObject Sounds, SceneObject SoundsOff, SceneObject Haptics, SceneObject HapticsOff)
{
    private const float Gap = 18, Crossed = 50;

    /// <param name="place">The lower edge of the gear, and its width.</param>
    public static SettingsMenu Build(RectTransform place)
    {
        // Must be read before the rect is resized. With 104 the card becomes 140 by 262: the keys
        // span 18 to 122 and 140 to 244, which leaves 18 at the lower edge too.
        float side = place.SizeDelta.X;
        // From here the caller's y means the upper edge, and the card hangs down from it.
        place.Pivot = Anchor.Top;
        place.SizeDelta = new(side + 2 * Gap, 2 * side + 3 * Gap);
        var (sounds, soundsOff) = Switch("Sound", -Gap, side);
        var (haptics, hapticsOff) = Switch("Shake", -2 * Gap - side, side);
        var menu = new SceneObject("Settings Menu", place, active: false) { Looks.Card(44), new InvisibleGraphic(), sounds, haptics };
        return new(menu, sounds, soundsOff, haptics, hapticsOff);
    }

    private static (SceneObject Key, SceneObject Off) Switch(string icon, float y, float side)
    {
        var key = Widgets.IconKey(RectTransform.At(Anchor.Top, 0, y, side, side), icon, Theme.Way).Tappable();
        // Reaches 25 - 12 = 13 beyond the key's corner, less than the gap of 18, and so stays on
        // the card.
        var off = new SceneObject("Off", RectTransform.At(Anchor.TopRight, Anchor.Centre, -12, -12, Crossed, Crossed))
        {
            Looks.Badge(Theme.Stop, Crossed),
            new SceneObject("Cross", RectTransform.Fill(9, 10, 9, 8)) { new Image { Sprite = "Cross", SignLine = Theme.Stop.Line } },
        };
        key.Add(off);
        key.Add(new CanvasGroup());
        return (key, off);
    }
}
