/*
 * Reports claimed rewards as one event, reward_claimed, with two parameters: the type and either
 * an id or, for gems, a count. The public methods only choose these, and all of them end in Send,
 * which does not force the event.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Analytics;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class RewardsAnalyticsController(IAnalyticsController analyticsController) : IRewardsAnalyticsController
{
    public void SendItemRewardClaimed(ItemId itemId) => SendRewardClaimed("item", itemId.Value);

    public void SendHatRewardClaimed(HatId hatId) => SendRewardClaimed("hat", hatId.Value);

    public void SendPetRewardClaimed(PetId id) => SendRewardClaimed("pet", id.Value);

    public void SendPremiumCurrencyClaimed(int amount) => Send("premium_currency", AnalyticsParameters.Metrics.Count(amount));

    /// <summary>
    /// A missing id is still reported, under a fixed text, and ids are lowered so that Red_Hat and
    /// red_hat count as one.
    /// </summary>
    private void SendRewardClaimed(string type, Option<string> id) =>
        Send(type, AnalyticsParameters.Dimensions.Id(id.Match(static text => text.ToLowerInvariant(), static () => "<invalid_id>")));

    private void Send(string type, AnalyticsParameter what) =>
        analyticsController.SendEvent(new("reward_claimed", [AnalyticsParameters.Dimensions.Type(type), what]), forced: false);
}
