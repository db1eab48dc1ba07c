namespace Quandrel.MunchSwell.Configs;

/// <summary>A price in the game's coins and in gems.</summary>
public readonly record struct Cost(int CoinCost, int PremiumCurrencyCost);
