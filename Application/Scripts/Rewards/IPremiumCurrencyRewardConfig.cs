namespace Quandrel.Application.Rewards;

/// <summary>Gems, with the texts of their reward screen.</summary>
public interface IPremiumCurrencyRewardConfig : IRewardConfig
{
    int Amount { get; }
    string Name { get; }
    string Description { get; }
}
