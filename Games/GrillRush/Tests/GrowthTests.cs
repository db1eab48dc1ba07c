namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.Runtime;
using Xunit;

public sealed class GrowthTests : IDisposable
{
    private readonly World _world = new();

    public GrowthTests() => new GrillRushContent().Register();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Where a milestone asked for more, it would come from lucky guests alone, after hours; where for less, the last purchase would bring two.
    /// </summary>
    [Fact]
    public void The_last_thing_for_sale_brings_the_last_milestone_of_the_building()
    {
        using var costs = Assets.Load<CostConfig>("GrillRush/CostConfig");
        using var milestones = Assets.Load<LevelConfig>("GrillRush/LevelConfig", "default");
        int last = milestones.Result._requirements[^1].UnlockStars, next = last + milestones.Result._requirementWhenOutOfLevels;
        Assert.InRange(costs.Result.Costs.Sum(static step => step.Stars), last, next - 1);
    }
}
