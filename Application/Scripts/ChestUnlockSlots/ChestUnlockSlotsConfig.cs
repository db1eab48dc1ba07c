/*
 * Keeps the slot settings in public fields with defaults, 30 minutes off per ad and a free limit
 * of 300 seconds, and shows them read-only through its interface.
 */
namespace Quandrel.Application.ChestUnlockSlots;

/// <inheritdoc cref="IChestUnlockSlotsConfig"/>
public sealed class ChestUnlockSlotsConfig : IChestUnlockSlotsConfig
{
    public int _secondsReducedByAd = 1800;
    public int _freeWhenLessThanSecondsLeft = 300;
    public SingleSlotConfig[] _slots = [];

    public TimeSpan SecondsReducedByAd => TimeSpan.FromSeconds(_secondsReducedByAd);
    public int FreeWhenLessThanSecondsLeft => _freeWhenLessThanSecondsLeft;
    public ISingleSlotConfig[] Slots => _slots;
}
