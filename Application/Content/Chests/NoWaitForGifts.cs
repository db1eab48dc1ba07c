namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Nobody is asked to wait for a chest that he may open for nothing.</summary>
public sealed class NoWaitForGifts : Component
{
    private const string Free = "Free";

    private readonly SceneObject gift = new("Gift", RectTransform.Fill(), active: false)
    {
        Widgets.Text(RectTransform.At(Anchor.Top, 0, -20, 440, 70), "This one is a gift!", Theme.Plain(50)),
    };

    /// <summary>Of opening it now.</summary>
    public required Label Price { get; init; }

    /// <summary>The time that it takes, and how to let it run.</summary>
    public required SceneObject Waiting { get; init; }

    protected override void OnCreated() => Object.Add(gift);

    protected override void OnUpdate()
    {
        bool isGift = Price.Text == Free;
        Waiting.SetActive(!isGift);
        gift.SetActive(isGift);
    }
}
