/*
 * Holds the chest type, cost and unlocking time of one slot in settable fields, and shows them
 * read-only through the interface.
 */
namespace Quandrel.Application.ChestUnlockSlots;

/// <inheritdoc cref="ISingleSlotConfig"/>
public sealed class SingleSlotConfig : ISingleSlotConfig
{
    public required string _chestType;
    public int _chestUnlockCost = 30;
    /// <summary>
    /// One hour unless set otherwise.
    /// </summary>
    public int _secondsToUnlockChest = 3600;

    public string ChestType => _chestType;
    public int ChestUnlockPremiumCost => _chestUnlockCost;
    public int SecondsToUnlockChest => _secondsToUnlockChest;
}
