namespace Quandrel.Application.ChestUnlockSlots;

/// <summary>What one type of chest needs to open.</summary>
public interface ISingleSlotConfig
{
    string ChestType { get; }
    int ChestUnlockPremiumCost { get; }
    int SecondsToUnlockChest { get; }
}
