/*
 * Builds the price keys from templates: Key makes the common look with a price label and a
 * StickTo, and Land or Draw adds the component that answers a press. Each build makes its own
 * label and button, so that a price is written on one key alone. HomeScreens gives Machine and
 * Chest to the UIManager.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>Keys with a price in gems that float over what they buy.</summary>
internal static class Prices
{
    private const float SeenFrom = 27;

    public static readonly Template<SegmentButton> Land = new(static () =>
    {
        var key = Key("Land", .15f, out var price);
        var button = new SegmentButton { priceText = price, displayDistance = SeenFrom };
        key.Require<Button>().Clicked += button.ButtonPressed;
        key.Add(button);
        return key;
    });

    public static readonly Template<GachaButton> Machine = new(static () => Draw("Friend", 1.95f)), Chest = new(static () => Draw("Chest", 1.05f));

    private static SceneObject Draw(string name, float height)
    {
        var key = Key(name, height, out var price);
        var button = new GachaButton { priceText = price, displayDistance = SeenFrom };
        key.Require<Button>().Clicked += button.ButtonPressed;
        key.Add(button);
        return key;
    }

    private static SceneObject Key(string name, float height, out Label price)
    {
        price = new("", Theme.OnColour(54, Theme.Go));
        // StickTo gets only its height here; the target is left to whoever builds a key from the
        // template.
        return new SceneObject(name + " Price", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, 190, 100))
        {
            new Button(), new CanvasGroup(), new StickTo { Offset = new(0, height, 0) }, new KeyFace { Tone = Theme.Go, Radius = 36 },
            Widgets.Icon(RectTransform.At(Anchor.Left, 16, 6, 70, 70), OlderPurse.Amber),
            new SceneObject("Amount", RectTransform.Fill(84, 20, 18, 12)) { price },
        }.Clicking();
    }
}
