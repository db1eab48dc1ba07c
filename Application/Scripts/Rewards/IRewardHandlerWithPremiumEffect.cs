namespace Quandrel.Application.Rewards;

/// <summary>A reward that can be shown more festively.</summary>
public interface IRewardHandlerWithPremiumEffect
{
    void SetPremiumEffect(bool isPremium);
}
