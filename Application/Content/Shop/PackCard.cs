namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pack for sale: a heap on tinted ground, how many there are, and the price on a key.</summary>
public sealed record PackCard(SceneObject Root, Button Buy, Label Amount, Label Price)
{
    public const float Width = 316, Height = 416;

    /// <summary>How high a pack is that has a shelf for itself.</summary>
    public const float WideHeight = 236;

    private const float Frame = 14, KeyHeight = 108, WidePicture = 380;

    /// <summary>How high the picture is.</summary>
    public const float Picture = 208;

    public static PackCard Build(RectTransform place, string icon, int heap, in Tone tone) =>
        Build(place, RewardStage.Heap(icon, heap, Picture * 0.92f), tone);

    public static PackCard Build(RectTransform place, SceneObject goods, in Tone tone)
    {
        place.SizeDelta = new(Width, Height);
        return Build(place, RectTransform.At(Anchor.Top, 0, -Frame, Width - 2 * Frame, Picture), goods, tone,
            Widgets.Text(RectTransform.Across(0, 26 + KeyHeight + 6, 56, 10, 10), "", Theme.Plain(50), "Amount"),
            RectTransform.Across(0, 26, KeyHeight, 20, 20));
    }

    /// <summary>Fills its shelf from side to side.</summary>
    public static PackCard BuildWide(RectTransform place, string icon, int heap, in Tone tone)
    {
        place.SizeDelta = new(ShopSections.Width, WideHeight);
        return Build(place, RectTransform.At(Anchor.Left, Frame, 0, WidePicture, WideHeight - 2 * Frame),
            RewardStage.Heap(icon, heap, Picture * 0.92f), tone,
            Widgets.Text(RectTransform.At(Anchor.Left, WidePicture + 2 * Frame, 0, 200, 110), "", Theme.Plain(90), "Amount"),
            RectTransform.At(Anchor.Right, -28, 0, Width, KeyHeight));
    }

    private static PackCard Build(
        RectTransform place, RectTransform picture, SceneObject goods, in Tone tone, SceneObject amount, RectTransform buying)
    {
        var key = Widgets.Key(buying, "", Theme.Go, size: 50).Tappable();
        var ground = new SceneObject("Picture", picture)
        {
            new Image { Colour = Rgba.Lerp(tone.Top, Rgba.White, 0.6f), Bottom = Rgba.Lerp(tone.Bottom, Rgba.White, 0.8f), Radius = 32 },
            goods,
        };
        var (button, price) = (key.Require<Button>(), key.GetInChildren<Label>(includeInactive: true)!);
        key.Add(new GiftKey { Button = button, Price = price });
        return new(new SceneObject("Pack", place) { Looks.Card(46), ground, amount, key }, button, amount.Require<Label>(), price);
    }
}
