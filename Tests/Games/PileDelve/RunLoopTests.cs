/*
 * Plays rounds of the dive through DelveVisit and checks what they leave in the save and in the
 * reports. A test wins, loses or taps a button, steps the world so that the screens can follow,
 * and compares level, attempts and coins by way of State.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.PileDelve.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class RunLoopTests
{
    private const string MayWatchAds = """{"FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true}}""";

    [Fact]
    public void A_loss_and_a_win_pay_count_and_report_once_each()
    {
        using var visit = new DelveVisit();
        visit.Lose();
        // Read before the next try begins, as the report of the loss has to carry the count of
        // this moment.
        int releasesInVain = visit.Releases;
        Assert.Equal((0, 1, 0), State(visit));
        visit.Services.Tap("Try again");
        visit.World.Step(240);
        visit.Win();
        Assert.Equal((1, 0, 50), State(visit));
        Assert.Equal("Continue to Level 2", visit.Services.Find("Continue").GetInChildren<Label>()!.Text);
        visit.Services.Tap("Continue");
        visit.World.Step(240);
        // The win moved the level index to 1 and set the attempts back to 0. Starting level 2
        // counts its first attempt, while the coins stay at 50.
        Assert.Equal((1, 1, 50), State(visit));

        string[] expected =
        [
            "pd_level_started lvl=1 attempt=1", $"pd_level_failed lvl=1 attempt=1 count={releasesInVain}",
            "pd_level_started lvl=1 attempt=2", $"pd_level_won lvl=1 attempt=2 count={visit.Releases}",
            "pd_reward_ui_open lvl=1 attempt=2 type=ad", "pd_reward_ui_close lvl=1 attempt=2 type=default result=skipped",
            "pd_level_started lvl=2 attempt=1",
        ];
        var reports = visit.Reports.Events.Where(static report => report.StartsWith("pd_", StringComparison.Ordinal));
        // Reports on boosts are left out; the rest must match in order and in number.
        Assert.Equal(expected, reports.Where(static report => !report.StartsWith("pd_boost", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_third_level_fills_the_chest_and_a_video_doubles_the_coins()
    {
        using var visit = new DelveVisit(MayWatchAds);
        for (int level = 0; level < 3; level++)
        {
            Assert.Equal(0, visit.FullChestBars);
            visit.Win();
            // After the third win nobody taps Continue, because the result screen has to stay for
            // the chest and the offer to double.
            if (level < 2) visit.Services.Tap("Continue");
            visit.World.Step(300);
        }

        Assert.Equal((1, 130), (visit.FullChestBars, visit.Services.Save.SoftCurrency));
        visit.Services.Tap("Double reward");
        visit.World.Step(600);
        // The video adds 40 to the 130 coins, so it doubles what the level paid and not the whole
        // purse.
        Assert.Equal(170, visit.Services.Save.SoftCurrency);
        Assert.Contains("pd_reward_ui_close lvl=3 attempt=1 type=ad result=watched", visit.Reports.Events);
    }

    [Fact]
    public void Going_home_drops_the_attempt_without_a_result()
    {
        using var visit = new DelveVisit();
        visit.Services.Tap("Bar/Home");
        visit.World.Step(60);
        Assert.Equal(CommonGameIds.HOME, visit.Next.Result);
        // The attempt was counted when the level began, so it remains at 1 although no loss is
        // reported.
        Assert.Equal((0, 1, 0), State(visit));
        Assert.DoesNotContain(visit.Reports.Events, static report => report.StartsWith("pd_level_failed", StringComparison.Ordinal));
    }

    [Fact]
    public void The_record_keeps_what_it_does_not_know()
    {
        using var visit = new DelveVisit("""{"GameSaveStates":{"piledelve":{"CurrentLevelIndex":4,"AttemptCount":2,"Later":"kept"}}}""");
        visit.Services.Get<ISaveStateController>().ModifyState(new IncreaseAttemptCount(), SerializationTime.Instant);
        string written = ((MemoryFile)visit.Services.Get<ISaveStateFileAccess>()).Writes[^1];
        // The save begins with 2 attempts. Opening the visit counts one and the modifier another,
        // which makes 4. The extra field "Later" has to be written back as it was.
        Assert.Contains("""{"piledelve":{"CurrentLevelIndex":4,"AttemptCount":4,"Later":"kept"}}""", written);
    }

    private static (int Level, int Attempts, int Coins) State(DelveVisit visit) =>
        (visit.Record.CurrentLevelIndex, visit.Record.AttemptCount, visit.Services.Save.SoftCurrency);
}
