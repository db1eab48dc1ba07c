/*
 * Shows the banner while there is a triple offer and hides it otherwise, and passes clicks on as
 * Purchase. Setup is meant for one call, since each adds another click handler.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.Utils;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Offers the next step of three upgrades at once.</summary>
public sealed class TripleUpgradeOfferBannerBehaviour : Component
{
    public required Button _purchaseButton;
    public required Label _priceLabel;

    public event Action? Purchase;

    public void Setup(ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> offer)
    {
        _purchaseButton.Clicked += () => Purchase?.Invoke();
        offer.Subscribe(current =>
        {
            Object.SetActive(current.HasValue);
            // Runs only when an offer is present; otherwise the hidden label keeps its last price.
            foreach (var present in current) _priceLabel.Text = $"<sprite name=\"PC\">{present.RequiredPremiumCurrency.ToInvariantString()}";
        }).RegisterTo(DestroyToken);
    }
}
