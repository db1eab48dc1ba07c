namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Looks up what a type of chest needs.</summary>
public static class ChestUnlockSlotsConfigExtensions
{
    public static Option<ISingleSlotConfig> FindSlot(this IChestUnlockSlotsConfig config, string? configType) =>
        config.Slots.FirstAsOption(slot => slot.ChestType == configType);
}
