/*
 * Tells the base provider under which key the PlayerUpgradeConfig lies that it hands out as
 * IPlayerUpgradeConfig.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using Quandrel.AddressableResources;

/// <summary>Loads the upgrades of the player.</summary>
public sealed class PlayerUpgradeConfigProvider : AddressableResourcesProvider<PlayerUpgradeConfig, IPlayerUpgradeConfig>
{
    protected override IEnumerable<string> AddressableKeys => ["GrillRush/PlayerUpgradeConfig"];
}
