/*
 * Plays whole visits to the sprint, from picking it in the hub to the record that is saved. A
 * Visit starts from a save text, and Play lets a scripted player press, drag and wait, with
 * Sprinter running a level to its end. Afterwards the tests read the reports that were sent and,
 * through Record, the state of the game. Save wraps a record of the sprint in a save that has the
 * game unlocked.
 */
namespace Quandrel.Tests.Games.FuseSprint;

using System.Text.RegularExpressions;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.FuseSprint.Cheats;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.FuseSprint.SaveState;
using Quandrel.FuseSprint.UI;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class VisitTests
{
    [Fact]
    public void A_new_player_loses_wins_and_is_reported_with_each_step()
    {
        // The save holds no record of the sprint, so the game has to start from its defaults.
        using var visit = new Visit("""{"UnlockedGames":["fusesprint"]}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Fuse Sprint");
            await player.See("Drag to run!");
            await player.Rest(1);
            await player.Drag(Player.At(.9f, .3f), Player.At(.05f, .3f), 1);      // off the track
            await player.Press("Try again");
            await player.See("Drag to run!");
            await player.Rest(1);
            await new Sprinter(player).Finish();
            await player.Press("Continue");
            await player.Press("Play again");
            await player.See("Make every shot count!");
        });
        // Reports of the rest of the application are left out; those of the sprint must come in
        // just this order. Play again opens the next level without a third start, since nobody has
        // dragged yet.
        Assert.Equal(
        [
            "fs_run_started lvl=1 attempt=1", "fs_run_failed lvl=1 attempt=1", "fs_run_started lvl=1 attempt=2", "fs_run_finished lvl=1 attempt=2",
            "fs_reward_ui_open lvl=1 attempt=2 type=default", "fs_reward_ui_close lvl=1 attempt=2 type=default result=skipped",
        ], visit.Reports.Where(static report => report.StartsWith("fs_", StringComparison.Ordinal)));
        // The level index counts from zero while the reports count from one. The lost run adds to
        // the started ones, but not to the completed ones.
        Assert.Equal((1, 2, 1), (Record(visit).LevelIndex, Record(visit).StartedRuns, Record(visit).CompletedRuns));
    }

    /// <summary>A damaged save may bring somebody to the lesson who has spent his coins.</summary>
    [Fact]
    public void Nobody_is_taught_to_buy_what_he_cannot_pay()
    {
        using var visit = new Visit(Save("""{"LevelIndex":1,"IngameCurrency":10}"""));
        visit.Play(static async player =>
        {
            await player.PickGame("Fuse Sprint");
            await player.See("Drag to run!");
            await player.Rest(1);
            await new Sprinter(player).Finish();
        });
        // The level only moves on if no lesson has stood in the way of the run.
        Assert.Equal(2, Record(visit).LevelIndex);
    }

    [Fact]
    public void Coins_from_the_console_stay_when_a_running_game_earns_more()
    {
        using var visit = new Visit(Save("""{"LevelIndex":2,"IngameCurrency":10}"""));
        visit.Play(async player =>
        {
            await player.PickGame("Fuse Sprint");
            await player.See("Drag to run!");
            await player.Rest(1);
            // Changes the saved state from outside while the game is running, as the console does.
            visit.Get<ISaveStateController>().ModifyState(new FuseSprintCheatsPageUI.AddCoinsCommand(), SerializationTime.NextFrame);
            await player.See("1K");
            await new Sprinter(player).Finish();
        });
        // The 10 from the save and the 1000 from the console make 1010, and the run must add to
        // that. Had the game written back an amount it remembered from before, the thousand would
        // be lost.
        Assert.True(Record(visit).IngameCurrency > 1010, $"{Record(visit).IngameCurrency} coins");
    }

    /// <summary>Two quick taps, and one video.</summary>
    [Fact]
    public void A_video_pays_for_one_upgrade()
    {
        // The text closes the sprint's data itself and adds a field behind it, which the game does
        // not know; Save supplies the braces that are still open.
        using var visit = new Visit(Save("""{"LevelIndex":2,"IngameCurrency":60,"IsFirstStart":true},"Later":"kept" """));
        visit.Play(static async player =>
        {
            await player.PickGame("Fuse Sprint");
            await player.Rest(2);
            // Takes 50 of the 60 coins. The 10 left do not pay for the fire rate, so a video is
            // offered for it.
            await player.Press("Fire Power");
            await player.See("Free");
            var key = Scenes.Find<PreGameUIRoot>()!._fireRate._upgradeButton;
            // Both clicks fall into the same frame, before the first one can have changed the key.
            key.Click();
            key.Click();
            await player.Rest(12);
        });
        // The second click has bought nothing, and the video has left the 10 coins alone.
        Assert.Equal((1, 1, 10),
            (Record(visit).BaseAttributes.DamageLevel, Record(visit).BaseAttributes.FireRateLevel, Record(visit).IngameCurrency));
        Assert.Contains("fs_upgrade_done type=firerate source=ad", visit.Reports);
        string save = visit.Close();
        // Writing the save must keep a field that the game does not know, and must not write a
        // known one twice.
        Assert.Contains("\"Later\":\"kept\"", save);
        Assert.Single(Regex.Matches(save, "IsFirstStart"));
    }

    /// <summary>Also for whoever has run through all authored ones, and for a record that somebody has spoilt.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(-3)]
    public void There_is_a_level_for_everybody_and_it_stays_the_same(int levelIndex)
    {
        // Different seeds have to lead to the same level, so it follows from the index and not
        // from chance.
        Assert.Equal(FindLevel(3), FindLevel(4));

        string FindLevel(int seed)
        {
            using var visit = new Visit(Save($$"""{"LevelIndex":{{levelIndex}}}"""), seed);
            visit.Play(static async player =>
            {
                await player.PickGame("Fuse Sprint");
                await player.See("Drag to run!");
            });
            // The object that holds the segments bears the name of the level. Finding none would
            // fail here.
            return Scenes.Find<LevelSegment>()!.Object.Parent!.Name;
        }
    }

    [Theory]
    [InlineData(0, 50)]
    [InlineData(1, 100)]
    [InlineData(2, 150)]
    [InlineData(4, 250)]
    public void Prices_rise_beyond_their_list_in_full_fifties(int bought, int price)
    {
        // The listed 10, 60 and 110 are expected as 50, 100 and 150, each raised to the next full
        // fifty. Four bought lies beyond the list: 110 and two steps of 50 make 210, which becomes
        // 250.
        var upgrade = new AttributeConfig { _upgradeCosts = [10, 60, 110], _interpolationConstant = 50 };
        Assert.Equal(price, new UpgradesDataConfig { _fireRate = upgrade, _damage = upgrade }.CalculateCostForDamageUpgrade(bought));
    }

    /// <param name="record">The value of the game's own record, and what may follow it.</param>
    private static string Save(string record) =>
        """
        {"UnlockedGames":["fusesprint"],"FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true},
        "GameSaveStates":{"fusesprint":{"FuseSprintData":
        """ + record + "}}}";

    /// <summary>
    /// Without a saved record this gives a new one with default values, so a test then fails on its
    /// numbers rather than on a missing entry.
    /// </summary>
    private static FuseSprintData Record(Visit visit) =>
        visit.Save[new GameId("fusesprint")].FlatMap(static record => record.As<FuseSprintSaveState, IFuseSprintSaveState>())
            .FlatMap(static record => record.FuseSprintData).GetOrElse(new());
}
