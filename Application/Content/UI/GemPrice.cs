namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A gem and what is to be paid. Where that is nothing, the gem stays away: "Free" beside one reads like a price.</summary>
public sealed class GemPrice : Component
{
    private const float Gap = 2, Above = 8, Below = 6;

    private bool? isFree;

    public required Label Price { get; init; }
    public required SceneObject Gem { get; init; }

    public static SceneObject Build(RectTransform place, Label price)
    {
        float size = place.SizeDelta.Y - 10;
        var gem = Widgets.Icon(RectTransform.At(Anchor.Left, 0, 0, size, size), "Gem");
        return new SceneObject("Cost", place)
        {
            gem, new SceneObject("Price", RectTransform.Fill()) { price }, new GemPrice { Price = price, Gem = gem },
        };
    }

    protected override void OnLateUpdate()
    {
        bool isNumber = Price.Text.Length > 0 && char.IsDigit(Price.Text[0]);
        if (isFree == !isNumber) return;
        isFree = !isNumber;
        Gem.SetActive(isNumber);
        Price.Rect.SetMargins(isNumber ? ((RectTransform)Gem.Transform).Width + Gap : 0, Above, 0, Below);
    }
}
