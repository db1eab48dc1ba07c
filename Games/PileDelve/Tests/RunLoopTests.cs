/*
 * Plays through the whole application as a player would, by pressing what is on the screen. Each
 * test opens a Visit, passes it scripted steps, and then looks at the save or at the reports sent.
 * Delver supplies the steps inside the tower, such as beginning, winning and losing. State reads
 * the save as level, attempts and coins, the order in which the expected values are written.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve;
using Quandrel.PileDelve.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class RunLoopTests
{
    [Fact]
    public void A_loss_and_a_win_pay_count_and_report_once_each()
    {
        using var visit = new Visit();
        visit.Play(static player => player.Press("Pile Delve"));
        visit.Play(Delver.Lose);
        // The attempt is counted when the level begins, so the loss adds nothing to it. The win
        // moves to the next level, sets the attempts back to 0 and pays 50; beginning level 2
        // makes the count 1 again.
        Assert.Equal((0, 1, 0), State(visit));
        visit.Play(static player => player.Press("Try again"));
        visit.Play(Delver.Win);
        Assert.Equal((1, 0, 50), State(visit));
        visit.Play(static player => player.Press("Continue to Level 2"));
        visit.Play(Delver.Begin);
        Assert.Equal((1, 1, 50), State(visit));

        string[] expected =
        [
            "pd_level_started lvl=1 attempt=1", "pd_level_failed lvl=1 attempt=1",
            "pd_level_started lvl=1 attempt=2", "pd_level_won lvl=1 attempt=2",
            "pd_reward_ui_open lvl=1 attempt=2", "pd_reward_ui_close lvl=1 attempt=2",
            "pd_level_started lvl=2 attempt=1",
        ];
        // Boost reports are left out, as they would come between the expected ones.
        var reports = visit.Reports.Where(
            static report => report.StartsWith("pd_", StringComparison.Ordinal) && !report.StartsWith("pd_boost", StringComparison.Ordinal));
        // Name, level and attempt are compared; whatever follows in a report is ignored.
        Assert.Equal(expected, reports.Select(static report => string.Join(' ', report.Split(' ').Take(3))));
    }

    /// <summary>He sees the ball land first. A shop that he opens then would lie below the result, and over the next level.</summary>
    [Fact]
    public void Nobody_opens_anything_between_the_victory_and_its_screen()
    {
        using var visit = new Visit();
        visit.Play(static async player =>
        {
            await player.Press("Pile Delve");
            await Delver.Begin(player);
            // Falls until the victory effect shows, which is before the result screen opens.
            await Delver.Fall(player, Delver.IsSafe, static ball => ball._victoryEffect.ActiveSelf, "the goal");
            Input.Hands.Release();
            await player.Rest(0.1);
        });
        // Two things must be missing at this moment: the result screen, and any control that can
        // be reached.
        Assert.Equal((null, null), (Sight.Find("Victory!"), Scenes.FindAll<Control>().Find(Sight.CanReach)));
        // Shows that the screen does come afterwards and takes a press.
        visit.Play(static player => player.Press("Continue to Level 2"));
    }

    [Fact]
    public void Going_home_drops_the_attempt_without_a_result()
    {
        using var visit = new Visit();
        visit.Play(static async player =>
        {
            await player.Press("Pile Delve");
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
        // The attempt stays counted although it was given up, and no loss is reported.
        Assert.Equal((0, 1, 0), State(visit));
        Assert.DoesNotContain(visit.Reports, static report => report.StartsWith("pd_level_failed", StringComparison.Ordinal));
    }

    [Fact]
    public void The_record_keeps_what_it_does_not_know()
    {
        // "Later" stands for a field that the record has no property for. Beginning the level
        // raises the attempts from 2 to 3 and so rewrites the record, and the field must survive
        // that.
        using var visit = new Visit("""{"SessionCount":1,"GameSaveStates":{"piledelve":{"CurrentLevelIndex":4,"AttemptCount":2,"Later":"kept"}}}""");
        visit.Play(static async player =>
        {
            await player.Press("Pile Delve");
            await Delver.Begin(player);
        });
        Assert.Contains("""{"piledelve":{"CurrentLevelIndex":4,"AttemptCount":3,"Later":"kept"}}""", visit.Close());
    }

    private static (int Level, int Attempts, int Coins) State(Visit visit)
    {
        // Both loops serve to unwrap a value that may be missing: the first record found is
        // returned, and without one the result is (0, 0, 0).
        foreach (var game in visit.Save[PileDelveConstants.GAME_ID])
            foreach (var record in game.As<PileDelveSaveState, PileDelveSaveState>())
                return (record.CurrentLevelIndex, record.AttemptCount, visit.Save.SoftCurrency);
        return default;
    }
}
