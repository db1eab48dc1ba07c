/*
 * Shows the coins and gems of an offer on a button and passes its clicks on. SetupWithOffer only
 * sets texts, so it can be called again for a new offer.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>A key that says how many coins it gives for how many gems.</summary>
public sealed class PremiumCurrencyToCoinsOfferButtonBehaviour : Component
{
    public required Label _coinsAmountLabel, _premiumCurrencyAmountLabel;
    public required Button _button;

    public event Action? OnClick;

    public void SetupWithOffer(IPremiumCurrencyToCoinsConversionOffer offer)
    {
        _coinsAmountLabel.Text = CompactNumberHelper.ToCompactNumber(offer.RewardedCoinsAmount);
        // Gems are written out in full, while the coins are shortened.
        _premiumCurrencyAmountLabel.Text = "<sprite name=\"PC\">" + offer.RequiredPremiumCurrency.ToInvariantString();
    }

    protected override void OnCreated() => _button.Clicked += () => OnClick?.Invoke();
}
