namespace Quandrel.Application.ChestUnlockSlots;

/// <summary>How a chest in a slot was opened.</summary>
public enum ChestUnlockSlotsAnalyticsOpenType
{
    None = 0,
    Tutorial = 1,
    Instant = 2,
    Skip = 3,
    Free = 4,
}
