/*
 * Assembles a complete upgrade key in code: the face with name, icon, level and price, and over it
 * the extras for a free upgrade, a loading video, a hint and sparks. Build first makes the pieces
 * that the UpgradeKey component has to know, hands them to it, and only then hangs everything
 * below one tappable object.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Upgrades;

/// <summary>Keys for upgrades, to stand in the lower corners of a game's menu.</summary>
public static class UpgradeKeys
{
    public const float Wide = 300, High = 290;

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Treasure.StarShape, Size = .9f, Speed = 7, Spread = 100, Gravity = 9, Life = .8f, Radius = .8f, Glow = .3f,
    };

    /// <summary>The object of the answer goes into the menu; its label for the level is the game's to fill.</summary>
    /// <param name="corner">Of the screen and of the key; the place is measured from there.</param>
    public static UpgradeKey Build(string name, string icon, Vector2 corner, float x, float y, in Tone tone)
    {
        Label level = new("", Theme.OnColour(50, tone)), cost = new("", Theme.OnColour(50, Theme.Treat));
        var button = new Button();
        // Has the same anchor, offset and size as the price tag below, so it takes the price's
        // place when shown. Like the loading tag, the pointer and the label, it starts inactive.
        var free = Widgets.Tag(RectTransform.At(Anchor.Bottom, 0, 26, Wide - 40, 70), "<sprite name=\"Video\"> Free", Theme.Video);
        free.SetActive(false);
        var loading = Widgets.Tag(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, -4, 230, 58), "", Theme.Video);
        // The clock writes into the label that Widgets.Tag has made, so the tag must contain one;
        // the clock can be added only once the tag exists.
        loading.Add(new VideoClock { Text = loading.GetInChildren<Label>(true)!, Before = "<sprite name=\"Video\"> " });
        loading.SetActive(false);
        var pointer = new SceneObject("Pointer", RectTransform.At(Anchor.Bottom, Anchor.Centre, 122, 62, 116, 116), active: false)
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(),
        }.HiddenInTheDark();
        var label = Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, 0, 34, 220, 70), "Level up!", Theme.Stop);
        label.SetActive(false);
        var sparks = new Particles { Style = Sparks };
        // These references have to point to the very objects hung into the tree below, or the key
        // would change things that nobody sees.
        var key = new UpgradeKey
        {
            _button = button, _levelText = level, _levelCostText = cost, _levelUpFree = free, _levelUpAdLoading = loading, _levelUpPointer = pointer,
            _levelUpLabel = label, _levelUpParticles = sparks,
        };
        // Nobody keeps this object by name: the caller reaches it through the returned key, which
        // is a component on it. The name serves as the caption, too.
        _ = new SceneObject(name, RectTransform.At(corner, x, y, Wide, High))
        {
            key, button, new KeyFace { Tone = tone, Radius = 48 },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -12, Wide - 20, 56), name, Theme.OnColour(46, tone), "Name"),
            Widgets.Icon(RectTransform.At(Anchor.Left, 14, 14, 120, 120), icon),
            new SceneObject("Level", RectTransform.At(Anchor.Right, -16, 16, 150, 80)) { level },
            new SceneObject("Price", RectTransform.At(Anchor.Bottom, 0, 26, Wide - 40, 70))
            {
                Looks.Tag(Theme.Treat, 32), new SceneObject("Text", RectTransform.Fill()) { cost },
            },
            free, loading, label, pointer,
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10))
            {
                new SceneObject("Stars", scale: 100, layer: ModelView.UiLayer) { sparks },
            },
        }.Tappable();
        return key;
    }
}
