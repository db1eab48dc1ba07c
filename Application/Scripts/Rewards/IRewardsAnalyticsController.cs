/*
 * Takes one report per kind of reward, by id or, for gems, by amount; the hat and item handlers
 * send theirs while claiming.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;

/// <summary>Reports what the player received.</summary>
public interface IRewardsAnalyticsController
{
    void SendItemRewardClaimed(ItemId itemId);

    void SendHatRewardClaimed(HatId hatId);

    void SendPetRewardClaimed(PetId id);

    void SendPremiumCurrencyClaimed(int amount);
}
