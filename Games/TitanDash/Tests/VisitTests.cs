/*
 * Plays the game through its screens with a scripted player, then looks at the save, the reports
 * and the clock. Each test opens a Visit on a save written as JSON and acts inside Play. Run takes
 * the runner as far as the titan or a loss, FindHand names the hands that point, and Record reads
 * the game's state back out of the save.
 */
namespace Quandrel.Tests.Games.TitanDash;

using Quandrel.Application.GameInitialization;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.TitanDash;
using Quandrel.TitanDash.SaveState;
using Quandrel.TitanDash.UI;
using Quandrel.Utils;
using Xunit;

public sealed class VisitTests
{
    /// <summary>So long the titan needs at most.</summary>
    private const float Beaten = 90;

    /// <summary>
    /// Level 1 is the second one, as the save counts from 0. The 15 coins pay for the kick at 10
    /// and then fall short of the distance at 15. "Later" is there only to be found again when the
    /// visit closes.
    /// </summary>
    private const string OwnsGame = """{"UnlockedGames":["titandash"],"GameSaveStates":{"titandash":{"Level":1,"Coins":15,"Later":"kept"}}}""";

    [Fact]
    public void A_new_player_loses_wins_and_is_reported_with_each_step()
    {
        using var visit = new Visit("""{"UnlockedGames":["titandash"]}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Titan Dash");
            await Run(player);
            await player.Press("Start over", Beaten);      // he has not lifted a hand
            await player.Miss("Ouch!");
            await (await Run(player)).Fight();
            await player.See("Victory!");
            await player.Until(static () => Scenes.Find<TitanDashCharacterVisuals>()!._animator.StateOf() == "Cheer", "a cheer");
            await player.Press("Claim");
            await player.See("Level 2");
        });

        // The whole order is compared, but of each report only the name, the level and, where it
        // stands third, the attempt. Reports of rage are left out. Here levels count from 1, and
        // the attempt goes up with each start and is 0 again in the next level.
        Assert.Equal(
        [
            "tq_show_menu lvl=1 attempt=0", "tq_start_level lvl=1 attempt=1", "tq_start_fight lvl=1 attempt=1", "tq_player_died_fighting lvl=1",
            "tq_close_fail_screen lvl=1 attempt=1", "tq_show_menu lvl=1 attempt=1", "tq_start_level lvl=1 attempt=2",
            "tq_start_fight lvl=1 attempt=2",
            "tq_fight_won lvl=1", "tq_win_result_screen lvl=1", "tq_win_result_screen_close lvl=1 attempt=2", "tq_show_menu lvl=2 attempt=0",
        ], visit.Reports.Where(static report => report.StartsWith("tq_", StringComparison.Ordinal)
            && !report.StartsWith("tq_enter_rage", StringComparison.Ordinal))
            .Select(static report => string.Join(' ', report.Split(' ').Where(static (word, i) => i < 2 || (i == 2 && word.StartsWith("attempt"))))));
        // Level 1 in the save is "Level 2" on the screen; the win has put the attempts back to 0.
        Assert.Equal((1, 0), (Record(visit).Level, Record(visit).LevelAttempts));
        // One prize of the first level and no more: the lost fight before it paid nothing.
        Assert.Equal(Assets.Load<TitanDashConfig>("TitanDashConfig").Result._levelConfigs![0]!._softCurrency, visit.Save.SoftCurrency);
    }

    /// <summary>"Claim" came up at once, and let a first press go by.</summary>
    [Fact]
    public void Who_claims_as_soon_as_he_sees_the_key_is_heard()
    {
        using var visit = new Visit("""{"UnlockedGames":["titandash"]}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Titan Dash");
            await (await Run(player)).Fight();
            await player.Until(static () => Scenes.Find<TitanDashWinScreenUiRoot>() != null, "the screen after a victory");
            await player.Rest(.25f);
            var claim = Scenes.Find<TitanDashWinScreenUiRoot>()!._baseClaimButton;
            await player.Tap(Sight.PlaceOf(claim));
            // Claim puts the button to sleep before its first wait, so a button still awake here
            // would mean that the press was lost.
            Assert.False(claim.Interactable);
        });
    }

    [Fact]
    public void A_titan_strikes_fast_at_somebody_small()
    {
        using var visit = new Visit("""{"UnlockedGames":["titandash"]}""");
        using var config = Assets.Load<TitanDashConfig>("TitanDashConfig");
        // Written into the loaded configuration before the game is picked, so that the titan has
        // this size when the level begins.
        config.Result._levelConfigs![0]!._bossSize = 30;
        var strikes = new List<float>();
        visit.Play(async player =>
        {
            await player.PickGame("Titan Dash");
            await Run(player);
            var health = Scenes.Find<TitanDashFightingUiRoot>()!._playerHPSlider;
            for (float last = health.Value; strikes.Count < 3; await Wait.NextFrame(player.End))
            {
                // A fall of the health bar marks a strike. The bar may take several frames to go
                // down, so falls within 0.7 seconds of the last strike are taken as part of it.
                if (health.Value < last && (strikes.Count == 0 || Clock.Time > strikes[^1] + .7f)) strikes.Add(Clock.Time);
                last = health.Value;
            }
        });
        double fast = config.Result.GetBossAttackInterval(0), slow = config.Result.GetBossAttackInterval(float.PositiveInfinity);
        // Only the gap between the second and the third strike is measured. It may be longer than
        // the shortest interval, but not longer than the one for a boundless ratio.
        Assert.InRange(strikes[2] - strikes[1], fast, slow);        // and the strike itself
    }

    [Fact]
    public void Upgrades_are_paid_with_coins_and_then_with_videos()
    {
        using var visit = new Visit(OwnsGame);
        visit.Play(static async player =>
        {
            await player.PickGame("Titan Dash");
            await player.See("Drag to run!");
            Player.Expect("Pointer", await FindHand(player), "The hand that points, at the upgrade that he can pay");
            await player.Press("Kick");
            await player.See("LVL 2");
            Player.Expect("Hand", await FindHand(player), "The hand that points, once he can pay for nothing");
            await player.Press("Distance");
            await player.See("X 2.9");
        });
        // The kick takes 10 of the 15 coins; the distance is paid with a video, so 5 remain. The
        // save counts upgrades from 0: KickLevel 1 is "LVL 2" on the screen and count=2 in the
        // report.
        Assert.Equal((1, 1, 5), (Record(visit).KickLevel, Record(visit).WallDistanceLevel, Record(visit).Coins));
        Assert.Contains("tq_kick_level_upgrade count=2 lvl=2 attempt=0 currency_cost=10 gc=5 source=in_game_currency", visit.Reports);
        Assert.Contains("tq_wall_level_upgrade count=2 lvl=2 attempt=0 currency_cost=15 gc=5 source=advertisement_watch", visit.Reports);
        // A key that the game's state does not use must outlive the changes made to the record
        // around it.
        Assert.Contains("\"Later\":\"kept\"", visit.Close());
    }

    [Fact]
    public void Whoever_leaves_while_a_wall_bursts_leaves_no_slow_house()
    {
        using var visit = new Visit(OwnsGame);
        visit.Play(static async player =>
        {
            await player.PickGame("Titan Dash");
            await player.See("Drag to run!");
            await player.Rest(.5);
            // The run is broken off as soon as the clock goes at less than half its pace, so that
            // he leaves in the middle of the slowness.
            await new DashRunner(player).Run(static () => World.Current.Clock.Scale < .5f, "a wall");
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
        // The pace belongs to the world's clock and not to the game's scene, so leaving has to
        // bring it back to 1.
        Assert.Equal(1, visit.World.Clock.Scale);
    }

    /// <returns>Where several point, all of them.</returns>
    private static async Task<string> FindHand(Player player)
    {
        await player.Rest(.5);
        // A hand scaled to 0 is there but not seen, and does not count. Two at once give both
        // names with a comma between, so a second hand shows up in the comparison.
        return string.Join(", ", Scenes.FindAll<Image>().FindAll(static image => image.Sprite == new Sprite("Hand") && image.Transform.Scale.X > 0)
            .ConvertAll(static image => image.Object.Name));
    }

    /// <summary>
    /// Without a record of the game a new state is given, so the tests then compare with its
    /// defaults.
    /// </summary>
    private static ITitanDashSaveState Record(Visit visit) =>
        visit.Save[new GameId("titandash")].FlatMap(static record => record.As<TitanDashSaveState, ITitanDashSaveState>())
            .GetOrElse(new TitanDashSaveState());

    /// <summary>Up to the titan.</summary>
    private static async Task<DashRunner> Run(Player player)
    {
        var runner = new DashRunner(player);
        await player.See("Drag to run!");
        await player.Rest(.5);
        // A loss on the way ends the run too, so the runner that is given back need not stand
        // before the titan.
        await runner.Run(static () => DashRunner.IsFighting || DashRunner.HasLost, "the titan");
        return runner;
    }
}
