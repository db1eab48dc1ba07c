/*
 * Plays the chute race as a visitor would and checks what comes of it. Each visit starts from a
 * save written as JSON; the script given to Play picks the game, presses buttons and lets
 * ChuteHand steer, while the test counts frames, reads labels, or looks at reports and the save
 * afterwards. The private Race opens a race and hands back the player's slider, and ChuteHand.Race
 * then steers it. The last test needs no visit and asks the rewards table directly.
 */
namespace Quandrel.Tests.Games.SplashChute;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.SplashChute;
using Quandrel.SplashChute.Content;
using Quandrel.SplashChute.SaveState;
using Quandrel.SplashChute.UI;
using Quandrel.Utils;
using Xunit;

public sealed class VisitTests
{
    [Fact]
    public void A_crash_and_a_victory_are_reported_stored_and_lead_past_the_last_track_to_the_first()
    {
        // Six wins make this level the seventh, hence lvl=7 in the reports. The key Later must
        // turn up again in the closing text, so loading and storing have to carry it along.
        using var visit = new Visit("""
            {"UnlockedGames":["splashchute"],"GameSaveStates":{"splashchute":{"CurrentWorld":2,"CurrentLevel":3,"TotalWonLevelsCount":6,"Later":"kept"}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Splash Chute");
            await player.Press("Start");
            // This run has to crash, or Try again would not follow; the second start on the same
            // level is then attempt 2.
            await ChuteHand.Race(player, static () => new() { IsReckless = true });
            await player.Press("Try again");
            await player.Press("Start");
            await ChuteHand.Race(player, static () => new());
            await player.Press("Continue", 60);
            await player.See("Sunny Bay  1/4", 60);
        });
        // Keeps name, level and attempt of a report and drops what follows; one of fewer than
        // three words would throw here.
        string[] reports = [.. visit.Reports.Where(static report => report.StartsWith("sp_", StringComparison.Ordinal))
            .Select(static report => string.Join(' ', report.Split(' ')[..3]))];
        Assert.Equal(
        [
            "sp_level_started lvl=7 attempt=1", "sp_level_failed lvl=7 attempt=1", "sp_level_started lvl=7 attempt=2", "sp_level_won lvl=7 attempt=2",
            "sp_reward_ui_open lvl=4 attempt=1", "sp_reward_ui_close lvl=4 attempt=1",
        ], reports);
        var record = visit.Save[SplashChuteConstants.GAME_ID].FlatMap(static save => save.As<SplashChuteSaveState, ISplashChuteSaveState>())
            .GetOrElse(new SplashChuteSaveState());
        // The win turns 6 into 7 and clears the attempts, and world 2, level 3 gives way to 0, 0,
        // shown above as Sunny Bay 1/4.
        Assert.Equal((0, 0, 7, 0), (record.CurrentWorld, record.CurrentLevel, record.TotalWonLevelsCount, record.CurrentLevelAttemptCount));
        Assert.Contains("\"Later\":\"kept\"", visit.Close());
    }

    [Fact]
    public void Whoever_leaves_before_the_start_leaves_no_trace_and_a_place_that_is_gone_counts_as_the_first()
    {
        using var visit = new Visit("""{"UnlockedGames":["splashchute"],"GameSaveStates":{"splashchute":{"CurrentWorld":9,"CurrentLevel":9}}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Splash Chute");
            await player.See("Sunny Bay  1/4");
            await player.Rest(1);
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
        Assert.DoesNotContain(visit.Reports, static report => report.StartsWith("sp_", StringComparison.Ordinal));
    }

    /// <summary>How to bump others was told first, and for so long that the rest never came.</summary>
    [Fact]
    public void The_first_thing_told_in_the_water_is_how_to_steer()
    {
        using var visit = new Visit("""{"UnlockedGames":["splashchute"]}""");
        visit.Play(static async player =>
        {
            await Race(player);
            await player.See("Swipe to steer", 2);
        });
    }

    [Fact]
    public void No_two_racers_are_shown_at_the_same_place()
    {
        using var visit = new Visit("""{"UnlockedGames":["splashchute"]}""");
        visit.Play(static async player =>
        {
            var me = await Race(player);
            await player.Rest(2);
            // First far ahead, then back near the start, so that places change both ways; each
            // jump is watched for 90 frames.
            foreach (double progress in (double[])[.4, .02])
            {
                me.TeleportToRaceProgress(progress);
                for (int i = 0; i < 90; i++)
                {
                    await Wait.EndOfFrame(player.End);
                    string[] places = [.. Scenes.FindAll<SliderNameTag>().Select(static tag => tag._placementText.Text)];
                    // Fails on a repeated place: 1, 2, 2 becomes 1, 2 on the left and stays 1, 2,
                    // 2 on the right.
                    Assert.Equal(places.Distinct().Order(), places.Order());
                }
            }
        });
    }

    /// <summary>He glided over the bare sea, and nothing but an arrow told of the chute.</summary>
    [Fact]
    public void Whoever_glides_back_to_the_chute_sees_it_all_the_while()
    {
        const float turns = .8f, far = 300;
        using var visit = new Visit("""{"UnlockedGames":["splashchute"],"GameSaveStates":{"splashchute":{"CurrentLevel":2}}}""");
        visit.Play(static async player =>
        {
            var me = await Race(player);
            // Not awaited yet, so the race runs beside the loop that watches it; the await after
            // the loop brings up whatever failed in it.
            var race = ChuteHand.Race(player, static () => new());
            int frames = 0, seen = 0;
            // The last part runs after continue too, so airborne grows with each flying frame and
            // falls back to 0 on landing. At 60 frames a second, about the first 48 of a flight
            // are passed over.
            for (float airborne = 0; !race.IsCompleted; airborne = me.IsFlying ? airborne + Clock.Delta : 0)
            {
                await Wait.EndOfFrame(player.End);
                if (airborne < turns) continue;
                frames++;
                if (IsSeen(me._follower.Spline!)) seen++;
            }

            await race;
            // The lower bound gives the share below enough frames to mean something and rules out
            // dividing by zero; of 60 frames, 57 must show the chute.
            Assert.InRange(frames, 60, 1500);
            Assert.InRange(seen / (float)frames, .95f, 1);
        });

        // Tries a point every 5 units and is content with one inside the picture: a length of 203
        // gives 40 points, from 0 to 195.
        static bool IsSeen(Spline chute) => Enumerable.Range(0, (int)chute.Length / 5).Any(step =>
            OutputCamera.Main!.WorldToViewport(chute.At(step * 5 / chute.Length).Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 and < far });
    }

    /// <summary>The eye kept so near to the inside of tight bends that the outer wall came into view late, and what lies on it.</summary>
    [Fact]
    public void Whoever_slides_through_a_bend_sees_what_comes_on_its_outer_wall()
    {
        const float ahead = 28, wall = 3.4f, bend = .12f;
        using var visit = new Visit("""{"UnlockedGames":["splashchute"],"GameSaveStates":{"splashchute":{"CurrentLevel":2}}}""");
        visit.Play(static async player =>
        {
            var me = await Race(player);
            var chute = new Chute(me._follower.Spline!);
            var race = ChuteHand.Race(player, static () => new() { Flies = false });
            int frames = 0, seen = 0;
            while (!race.IsCompleted)
            {
                await Wait.EndOfFrame(player.End);
                float way = (float)me.GetCachedFollowerPercent() * chute.Length, turn = chute.Bend(way);
                // Counts only frames in which he slides, has at least 28 units of chute before him
                // and is in a bend of .12 or more, either way.
                if (!me.IsSliding || way + ahead > chute.Length || MathF.Abs(turn) < bend) continue;
                frames++;
                // The outer wall lies opposite to the sign of the turn: at 100 with a turn of .2,
                // the point is 128 along and -3.4 across.
                var place = chute.At(way + ahead, turn > 0 ? -wall : wall).Place;
                if (OutputCamera.Main!.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }) seen++;
            }

            await race;
            Assert.InRange(frames, 600, 6000);
            Assert.InRange(seen / (float)frames, .98f, 1);
        });
    }

    /// <summary>One looks up at him from the pool, and the rim of the chute, a plate or the edge of the picture must not hide him.</summary>
    [Fact]
    public void The_last_leap_is_seen_from_the_chute_down_to_the_water()
    {
        using var visit = new Visit("""{"UnlockedGames":["splashchute"]}""");
        visit.Play(static async player =>
        {
            var me = await Race(player);
            me.TeleportToRaceProgress(.97);
            var race = ChuteHand.Race(player, static () => new() { Flies = false });
            var shot = Scenes.Find<SplashChuteEngine>()!._finalJumpCamera;
            await player.Until(() => shot.IsLive, "the pool in the picture");
            int frames = 0, seen = 0;
            // Ends once he is at height 0 or below, and starts only when the camera is live, since
            // earlier frames would spoil the share.
            for (; me.CharacterWorldPosition.Y > 0; frames++)
            {
                await Wait.EndOfFrame(player.End);
                var place = OutputCamera.Main!.WorldToViewport(me.CharacterWorldPosition + Vector3.UnitY);
                if (place is { X: > .08f and < .92f, Y: > .1f and < .82f }) seen++;
            }

            await race;
            Assert.InRange(frames, 60, 300);
            Assert.InRange(seen / (float)frames, .95f, 1);
        });
    }

    /// <summary>
    /// Each table falls from 10 by one a place, so rank 2 gets 8 and rank 7 gets 3; rank 8, past
    /// the eight entries, gets the last 3 as well. Level index 2 is past the two first levels and
    /// uses the general table.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(7, 1, 3)]
    [InlineData(8, 1, 3)]       // one later than the table knows
    [InlineData(2, 2, 8)]
    [InlineData(1, -3, 9)]      // from a damaged save
    public void Places_are_paid_by_the_table_of_the_race(int rankIndex, int levelIndex, int coins)
    {
        static SplashChuteLevelRewards Falling(int from) =>
            new() { _softCurrencyForLevelByRank = [.. Enumerable.Range(0, 8).Select(place => from - place)] };
        var config = new SplashChuteRewardsConfig
        {
            _chestEveryXInFirstLevels = 1, _chestEveryXLevels = 3, _maxContestants = 8, _rewardsForFirstLevels = [Falling(10), Falling(10)],
            _rewards = Falling(10),
        };
        Assert.Equal(coins, config.GetRewardsForRankOnLevel(rankIndex, levelIndex).SoftCurrency);
        // Level 2 still has the one-step chest of the first levels; level 4 is on the three-step
        // one, with one step done.
        Assert.Equal((0, 1), ((int)config.GetTask(2).StepsProgress.CurrentValue, config.GetTask(2).TotalSteps));
        Assert.Equal((1, 3), ((int)config.GetTask(4).StepsProgress.CurrentValue, config.GetTask(4).TotalSteps));
    }

    private static async Task<Slider> Race(Player player)
    {
        await player.PickGame("Splash Chute");
        await player.Press("Start");
        // Looked up after Start, and returned only once it slides, so callers can measure or
        // teleport at once.
        var me = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer)!;
        await player.Until(() => me.IsSliding, "the race to begin");
        return me;
    }
}
