/*
 * Plays whole visits through the user interface, from choosing the game to going home, and checks
 * what is saved, reported and left behind. Each test makes a Visit from a save and hands it pieces
 * of play, one after the other; a BargeCaptain does the sailing. Record reads level and attempt
 * back from the save, which serves both as a result and as the sign that a battle is over.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class VisitTests
{
    private const string Save = """{ "UnlockedGames": ["bargebrawl"] }""";

    [Fact]
    public void A_victory_a_loss_and_going_home_count_and_report_once_each()
    {
        using var visit = new Visit(Save);
        visit.Play(Begin);
        // Indices count from 0, so (1, 0) is the second level at its first attempt, reached by
        // winning the first.
        visit.Play(player => new BargeCaptain(player).Sail(() => Record(visit) == (1, 0)));
        visit.Play(static player => player.Press("Continue"));
        visit.Play(static player => player.Until(static () => Scenes.FindAll<RaftBehaviour>().Count == 2 && BargeCaptain.CanSail,
            "the second level"));
        Assert.Equal((1, 0), Record(visit));

        // The condition is asked again and again, and each time another ball strikes, until the
        // loss stands in the save. Between rafts there may be none to strike.
        visit.Play(player => player.Until(() =>
        {
            var raft = BargeCaptain.Raft;
            if (raft != null) Sink(raft);
            return Record(visit) == (1, 1);
        }, "the end of the raft"));
        visit.Play(static player => player.Press("Try again"));
        visit.Play(static player => player.Until(static () => BargeCaptain.CanSail, "another try"));
        Assert.Equal((1, 1), Record(visit));
        visit.Play(static player => player.Press("Return Home Button"));
        // Going home must leave the record as it was: a cancelled attempt is not a lost one.
        visit.Play(static player => player.See("Choose a game"));
        Assert.Equal((1, 1), Record(visit));

        // The list is compared whole and in order, so a report sent twice fails as well as a
        // missing one. Only the first three words count, and here levels and attempts start at 1:
        // the record (1, 1) is lvl=2 attempt=2.
        Assert.Equal(
            [
                "bb_level_start lvl=1 attempt=1", "bb_home_island_focus lvl=1 attempt=1", "bb_level_win lvl=1 attempt=1",
                "bb_level_start lvl=2 attempt=1",
                "bb_level_fail lvl=2 attempt=1", "bb_level_start lvl=2 attempt=2", "bb_level_cancel lvl=2 attempt=2",
            ], visit.Reports.Where(static report => report.StartsWith("bb_", StringComparison.Ordinal))
                .Select(static report => string.Join(' ', report.Split(' ').Take(3))));
    }

    /// <summary>Once the number of the rescued stayed over all other games.</summary>
    [Fact]
    public void Nothing_of_a_battle_is_left_when_a_new_player_is_sent_home_before_it()
    {
        // With 500 to spend and land at 100, the home screen offers the land, and that text shows
        // that the player has arrived.
        using var visit = new Visit("""
            {"UnlockedGames":["bargebrawl"],"SoftCurrency":500,"PriceOfCheapestExpansion":100,
            "FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessGames":true}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Barge Brawl");
            await player.Press("Return Home Button");
            await player.See("New land for 100!");
        });
        // Inactive objects are searched too, since being hidden is not being gone.
        Assert.Null(Scenes.Find<LevelProgressBarUIRoot>(includeInactive: true));
        Assert.Null(Scenes.Find<NameTagUIRoot>(includeInactive: true));
    }

    [Fact]
    public void The_battle_waits_while_the_player_is_asked_whether_he_wants_to_go_home()
    {
        using var visit = new Visit("""{"UnlockedGames":["bargebrawl"],"GameSaveStates":{"bargebrawl":{"CurrentLevelIndex":1}}}""");
        visit.Play(Begin);
        visit.Play(static async player =>
        {
            int size = BargeCaptain.Raft!.CurrentSize;
            // Waits until the raft has grown or shrunk, so that a battle is truly going on when it
            // is interrupted.
            await new BargeCaptain(player).Sail(() => BargeCaptain.Raft!.CurrentSize != size, "the raft to change");
            await player.Press("Return Home Button");
            await player.See("Go home");
            await player.Until(static () => World.Current.Clock.Scale < 1, "the battle to stand still");
            // Clock.Time follows the scale of the clock and RealTime does not. Over 20 real
            // seconds the battle may advance by half a second at most, which leaves room for a
            // scale that is still falling.
            var (begun, asked) = (Clock.Time, Clock.RealTime);
            await player.Until(() => Clock.RealTime > asked + 20, "the player to have read it");
            Assert.InRange(Clock.Time - begun, 0, .5f);
            await player.Press("Continue");
            await player.Until(static () => World.Current.Clock.Scale == 1 && BargeCaptain.CanSail, "the battle to go on");
        });
    }

    private static async Task Begin(Player player)
    {
        await player.PickGame("Barge Brawl");
        await player.Until(static () => BargeCaptain.CanSail, "to sail");
    }

    /// <summary>A ball on one piece after the other.</summary>
    private static void Sink(RaftBehaviour raft)
    {
        var touch = new CapsuleCollider { IsTrigger = true, Meets = 0 };
        Template nothing = new(static () => new SceneObject("Nothing"));
        Scenes.Active.Add(new SceneObject("Ball") { touch, new Projectile { _explosionEffect = nothing, _splashEffect = nothing } });
        // Strikes the last piece, so repeated calls work their way to the first. The raft must
        // have a piece left.
        raft.Pieces[^1].OnTriggerEnter(touch);
    }

    private static (int Level, int Attempt) Record(Visit visit)
    {
        foreach (var record in visit.Save[BargeBrawlConstants.GAME_ID])
            foreach (var state in record.As<BargeBrawlSaveState, IBargeBrawlSaveState>()) return (state.CurrentLevelIndex, state.CurrentAttemptIndex);
        // Stands for a save without a record of this game; it equals none of the pairs that the
        // tests wait for.
        return (-1, -1);
    }
}
