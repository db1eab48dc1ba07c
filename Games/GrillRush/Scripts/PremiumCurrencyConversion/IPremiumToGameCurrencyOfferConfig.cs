namespace Quandrel.GrillRush.PremiumCurrencyConversion;

/// <summary>What is offered to whoever has so many tables.</summary>
public interface IPremiumToGameCurrencyOfferConfig
{
    string Id { get; }
    int RequiredUnlockedTableCount { get; }
    int RequiredPremiumCurrency { get; }
    int RewardedGameCurrency { get; }
    TimeSpan Duration { get; }
    TimeSpan CoolDown { get; }
}
