/*
 * Sits on a purchase key and swaps its price for a clock while DailyGift reports the gift as
 * taken. OnCreated hangs the clock on the key; OnLateUpdate then applies the state anew.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Makes room for a clock once the gift of the day is taken.</summary>
public sealed class GiftKey : Component
{
    private const float Size = 96;

    private readonly SceneObject clock = Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, Size, Size), "Clock");

    public required Button Button { get; init; }

    public required Label Price { get; init; }

    protected override void OnCreated() => Object.Add(clock);

    protected override void OnLateUpdate()
    {
        bool isTaken = DailyGift.Current.IsTaken;
        Button.Interactable = !isTaken;
        // The component must sit on an object with a KeyFace.
        Object.Require<KeyFace>().Enabled = !isTaken;
        Price.Object.SetActive(!isTaken);
        clock.SetActive(isTaken);
    }
}
