/*
 * Names the single addressable key under which the config is found; the loading itself is left to
 * the base class.
 */
namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.AddressableResources;

/// <summary>Finds the daily rewards.</summary>
public sealed class DailyLoginRewardsConfigProvider : AddressableResourcesProvider<DailyLoginRewardsConfig, IDailyLoginRewardsConfig>
{
    public const string KEY = "Application/Daily Login Rewards Config";

    protected override IEnumerable<string> AddressableKeys => [KEY];
}
