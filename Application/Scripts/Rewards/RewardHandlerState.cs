namespace Quandrel.Application.Rewards;

/// <summary>Where a reward is on its way to the player.</summary>
public enum RewardHandlerState
{
    None = 0,
    Initialized = 1,
    Loaded = 2,
    Claimed = 3,
    Shown = 4,
    Disposed = 5,
}
