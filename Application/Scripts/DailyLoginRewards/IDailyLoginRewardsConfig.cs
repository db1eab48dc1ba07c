namespace Quandrel.Application.DailyLoginRewards;

/// <summary>What a player gets for coming back.</summary>
public interface IDailyLoginRewardsConfig
{
    /// <summary>Played once each.</summary>
    IEnumerable<RewardSequence> FirstSequences { get; }

    /// <summary>Played after those, over and over.</summary>
    IEnumerable<RewardSequence> RepeatingSequencePool { get; }
}
