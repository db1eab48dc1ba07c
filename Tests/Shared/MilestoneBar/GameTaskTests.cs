namespace Quandrel.Tests.Shared.MilestoneBar;

using Quandrel.Shared.MilestoneBar.GameTasks;
using Xunit;

public class GameTaskTests
{
    [Theory]
    [InlineData(1, 5, 0, false)]
    [InlineData(5, 5, 4, false)]
    [InlineData(6, 5, 0, false)]        // the next round of levels
    [InlineData(0, 5, -1, false)]
    [InlineData(4, 0, 3, true)]         // no reward at all: nothing is divided, nothing left to do
    [InlineData(int.MinValue, -1, 0, false)]
    public void Levels_count_towards_the_next_reward(int level, int interval, int progress, bool isFinished)
    {
        var task = LevelGameTaskUtils.GetTaskFromLevels(level, interval, LevelGameTaskUtils.COMPLETE_LEVELS, default);
        Assert.Equal($"Complete <b>{progress}/{interval}</b> levels", task.Description.CurrentValue);
        Assert.Equal(isFinished || interval < 0, task.IsFinished);
    }
}
