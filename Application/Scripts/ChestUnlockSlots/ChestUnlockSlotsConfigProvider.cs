/*
 * Gives the base class the single key of the slot config, which it hands on as
 * IChestUnlockSlotsConfig.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.AddressableResources;

/// <summary>Finds how the chest slots work.</summary>
public sealed class ChestUnlockSlotsConfigProvider : AddressableResourcesProvider<ChestUnlockSlotsConfig, IChestUnlockSlotsConfig>
{
    public const string KEY = "Application/ChestUnlockSlotsConfig";

    protected override IEnumerable<string> AddressableKeys => [KEY];
}
