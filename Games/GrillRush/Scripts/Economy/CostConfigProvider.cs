/*
 * Supplies the single key under which the price asset is addressed, typed as CostConfig behind
 * ICostConfig.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.AddressableResources;

/// <summary>Loads the prices.</summary>
public sealed class CostConfigProvider : AddressableResourcesProvider<CostConfig, ICostConfig>
{
    protected override IEnumerable<string> AddressableKeys => ["GrillRush/CostConfig"];
}
