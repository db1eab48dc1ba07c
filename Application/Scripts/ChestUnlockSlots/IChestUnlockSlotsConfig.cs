namespace Quandrel.Application.ChestUnlockSlots;

/// <summary>How the timed slots for chests work.</summary>
public interface IChestUnlockSlotsConfig
{
    /// <summary>How much sooner a chest opens for one watched video.</summary>
    TimeSpan SecondsReducedByAd { get; }

    /// <summary>With at most this much time left, a chest opens for free.</summary>
    int FreeWhenLessThanSecondsLeft { get; }

    /// <summary>One entry for each type of chest, not for each slot.</summary>
    ISingleSlotConfig[] Slots { get; }
}
