namespace Quandrel.Shared.Rounds;

using Quandrel.Application.UI;

/// <summary>Base of the screens that tell what was won, and offer to double it. Escape is no answer to that.</summary>
public abstract class PrizeUIRoot<TUIHandle> : UIRoot<TUIHandle> where TUIHandle : PrizeUIHandle
{
    public required DoublingOffer _offer;

    protected override void Init() => _offer.Double.Object.SetActive(UIHandle.Doubling.IsReadyToShow);

    protected override bool HandleAndroidBackButton() => true;
}
