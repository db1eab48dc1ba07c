namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pack for sale: a heap on tinted ground, how many there are, and the price on a key.</summary>
public sealed record PackCard(SceneObject Root, Button Buy, Label Amount, Label Price)
{
    public const float Width = 316, Height = 416;

    private const float Frame = 14, KeyHeight = 108, Gap = 8;

    /// <summary>How high the picture is.</summary>
    public const float Picture = 208;

    /// <summary>One of three places side by side, from -1 to 1.</summary>
    public static RectTransform Place(int column, float bottom = 0) => RectTransform.At(Anchor.Bottom, column * (Width + Gap), bottom, Width, Height);

    /// <summary>All heaps are gifts, the largest one, too: each says whom it is for.</summary>
    public static PackCard Build(RectTransform place, string icon, int heap, in Tone tone)
    {
        var card = Build(place, RewardStage.Heap(icon, heap, Picture * 0.92f), tone);
        card.Root.Add(Widgets.Text(
            RectTransform.Across(1, 52 - Frame - Picture, 52, 10, 10), heap switch { 1 => "For the shy", < 6 => "For the polite", _ => "For you!" },
            Theme.OnColour(heap < 6 ? 34 : 46, tone), "Taker"));
        return card;
    }

    public static PackCard Build(RectTransform place, SceneObject goods, in Tone tone)
    {
        var key = Widgets.Key(RectTransform.Across(0, 26, KeyHeight, 20, 20), "", Theme.Go, size: 50).Tappable();
        var amount = Widgets.Text(RectTransform.Across(0, 26 + KeyHeight + 6, 56, 10, 10), "", Theme.Plain(50), "Amount");
        var ground = new SceneObject("Picture", RectTransform.At(Anchor.Top, 0, -Frame, Width - 2 * Frame, Picture))
        {
            new Image { Colour = Rgba.Lerp(tone.Top, Rgba.White, 0.6f), Bottom = Rgba.Lerp(tone.Bottom, Rgba.White, 0.8f), Radius = 32 },
            goods,
        };
        var (button, price) = (key.Require<Button>(), key.GetInChildren<Label>(includeInactive: true)!);
        key.Add(new GiftKey { Button = button, Price = price });
        return new(new SceneObject("Pack", place) { Looks.Card(46), ground, amount, key }, button, amount.Require<Label>(), price);
    }
}
