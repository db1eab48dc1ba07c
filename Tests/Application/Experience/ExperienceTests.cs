namespace Quandrel.Tests.Application.Experience;

using Quandrel.AddressableResources;
using Quandrel.Application;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

/// <summary>Level 2 needs 100, level 3 needs 200, level 4 needs 300.</summary>
public sealed class ExperienceTests : IDisposable
{
    private readonly World world = new();
    private readonly EventBook events = new();
    private SaveStateController save = null!;

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(1, 0, 4, 30, "1: 0-30/100", "1 30/100")]
    [InlineData(1, 40, 4, 0, "1: 40-40/100", "1 40/100")]
    [InlineData(1, 0, 4, 300, "1: 0-100/100 up, 2: 0-200/200 up, 3: 0-0/300", "3 0/300")]
    [InlineData(2, 150, 4, 400, "2: 150-200/200 up, 3: 0-300/300 up, 4: last", "4 50/300 last")]
    [InlineData(4, 7, 4, 50, "", "4 7/0 last")]
    [InlineData(2, 10, 2, 50, "", "2 10/200 last")]
    [InlineData(3, 999, 2, 50, "", "3 999/300 last")]
    public void A_gain_runs_the_bar_level_by_level(int level, int experience, int maximum, int gain, string steps, string status)
    {
        var controller = Start(level, experience, maximum);
        Assert.Equal(steps, string.Join(", ", controller.AddExperience(gain, "tests").Select(Describe)));
        var now = controller.ExperienceStatus.CurrentValue;
        Assert.Equal(status, $"{now.Level} {now.CurrentExperience}/{now.ExperienceNeeded}{(now.IsMaximumLevel ? " last" : "")}");
        Assert.InRange(now.Fill, now.IsMaximumLevel ? 1 : 0, 1);
        Assert.Equal(steps.Length > 0 ? [$"experience_gained count={gain} source=tests"] : [], events.Events);
        Assert.Equal(level, controller.SavedLevel);

        // Home and hub take levels for as long as one is pending.
        int taken = 0;
        while (controller.HasPendingLevel) Assert.True(controller.LevelUp() && ++taken < 9);
        Assert.Equal((now.Level, now.Level), (controller.SavedLevel, controller.DisplayedLevel.CurrentValue));
    }

    [Fact]
    public void Each_call_takes_one_level_whoever_fails_to_listen()
    {
        var controller = Start(1, 0, 4);
        controller.AddExperience(310, "tests");
        events.Events.Clear();
        save.SubscribeToChanges<LevelUpCommand>(() => throw new InvalidOperationException("not now"));
        Assert.Equal("Digger", controller.ExperienceTitle.CurrentValue);
        Assert.Equal([true, true, false], [controller.LevelUp(), controller.LevelUp(), controller.LevelUp()]);
        Assert.Equal((3, 10), (controller.SavedLevel, save.GetCurrentExperience().CurrentExperience));
        Assert.Equal(["player_level_number:=2", "level_up lvl=2", "player_level_number:=3", "level_up lvl=3"], events.Events);
    }

    [Fact]
    public void Without_a_table_experience_is_kept_for_later()
    {
        var controller = Start(1, 0, null);
        Assert.Empty(controller.AddExperience(250, "tests"));
        Assert.False(controller.HasPendingLevel || controller.LevelUp());
        Assert.Equal(250, controller.ExperienceStatus.CurrentValue.CurrentExperience);
    }

    private static string Describe(ExperienceAdditionStep step, int place)
    {
        Assert.Equal(place == 0, step.First);
        return step.IsMaximumLevel
            ? $"{step.Level}: last"
            : $"{step.Level}: {step.StartingAmount}-{step.NewTotal}/{step.ExperienceNeededForNextLevel}{(step.LevelUp ? " up" : "")}";
    }

    private ExperienceController Start(int level, int experience, int? maximum)
    {
        save = new(new MemoryFile($$"""{"ExperienceSaveState":{"Level":{{level}},"CurrentExperienceTowardsNextLevel":{{experience}}} }"""), default);
        var controller = new ExperienceController(save, new Levels(maximum), new ExperienceAnalyticsController(events), new NoFunnel());
        Assert.True(controller.SetupController(default).IsCompletedSuccessfully);
        return controller;
    }

    private sealed class Levels(int? maximum) : IAddressableResourcesProvider<IPlayerLevelConfigs>
    {
        public Task<Option<IPlayerLevelConfigs>> Get(IEnumerable<string> labels, CancellationToken ct) => Get(ct);

        public Task<Option<IPlayerLevelConfigs>> Get(CancellationToken ct) =>
            Task.FromResult(maximum.ToOption().Map<int, IPlayerLevelConfigs>(static highest => new PlayerLevelConfigs
        {
            _maximumLevel = highest,
            _chestConfig = new(),
            _playerLevelConfigs =
            [
                new() { _playerLevelConfigIsFor = 3, _experienceNeededForLevelUp = 200, _levelUpTitle = "Digger" },
                new() { _playerLevelConfigIsFor = 2, _experienceNeededForLevelUp = 100 },
                new() { _playerLevelConfigIsFor = 4, _experienceNeededForLevelUp = 300 },
                new() { _playerLevelConfigIsFor = 2, _experienceNeededForLevelUp = 1 },
            ],
        }));

        public Task<IReadOnlyList<IPlayerLevelConfigs>?> GetAll(CancellationToken ct) => throw new NotSupportedException();
    }

    private sealed class NoFunnel : IUserFunnelAnalyticsController
    {
        public void HandleStartGame() { }
        public void HandleChestProgress(Permille progress) { }
        public void HandleOpenChest() { }
        public void HandleStartMeta() { }
        public void HandlePlayerLevelUp(int level) { }
    }
}
