namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Utils;

/// <summary>Questions about the chest slots that several features ask.</summary>
public static class ChestUnlockSlotsControllerExtensions
{
    /// <summary>Whether a chest stands at home that the player has not seen there yet.</summary>
    public static bool HasUnseenChest(this IChestUnlockSlotsController slots) =>
        slots.GetChestUnlockSlots().Any(static slot => slot.HasChest.CurrentValue && slot.HasBeenSeen.IsValidFalse());
}
