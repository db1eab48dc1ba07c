/*
 * Holds the authored reward sequences in two lists, one to be played once and one to be repeated,
 * and offers them read-only through the interface.
 */
namespace Quandrel.Application.DailyLoginRewards;

/// <inheritdoc cref="IDailyLoginRewardsConfig"/>
public sealed class DailyLoginRewardsConfig : IDailyLoginRewardsConfig
{
    public List<RewardSequence> _firstSequences = [];
    public List<RewardSequence> _repeatingSequencePool = [];

    public IEnumerable<RewardSequence> FirstSequences => _firstSequences;
    public IEnumerable<RewardSequence> RepeatingSequencePool => _repeatingSequencePool;
}
