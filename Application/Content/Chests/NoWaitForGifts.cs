namespace Quandrel.Application.Content;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Nobody is asked to wait for a chest that he may open for nothing.</summary>
public sealed class NoWaitForGifts : Component
{
    private readonly SceneObject gift = new("Gift", RectTransform.Fill(), active: false)
    {
        Widgets.Icon(RectTransform.At(Anchor.TopLeft, -22, 4, 118, 118), "Chest"),     // it may stand outside the picture
        Widgets.Text(RectTransform.At(Anchor.Top, 52, -24, 380, 70), "This one is a gift!", Theme.Plain(50)),
    };

    private IChestOffer offer = null!;

    /// <summary>The time that it takes, and how to let it run.</summary>
    public required SceneObject Waiting { get; init; }

    protected override void OnCreated()
    {
        offer = Object.GetInParents<IChestOffer>()!;
        Object.Add(gift);
    }

    protected override void OnUpdate()
    {
        bool isGift = offer.Price == 0;
        Waiting.SetActive(!isGift);
        gift.SetActive(isGift);
    }
}
