namespace Quandrel.GrillRush.UI;

using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.Utils;

/// <summary>The buttons over the restaurant: map, shop, boosts and the offer of the moment.</summary>
public interface IGrillRushOverlayController
{
    event Action? CurrentPremiumToGameCurrencyOfferClicked;

    void OpenOverlayUI();

    void OpenMapIcon();

    void ShowBoosts();

    void SetPremiumToGameCurrencyOffer(Option<IPremiumToGameCurrencyOffer> offer);

    /// <summary>While the first boost is part of the lesson.</summary>
    void SetForcedBoost(bool isForced);

    void RegisterListener(IOverlayHandler handler);

    void UnregisterListener(IOverlayHandler handler);

    interface IOverlayHandler
    {
        /// <summary>A token was spent on it.</summary>
        void OnBoosterUsed(string boosterType);
    }
}
