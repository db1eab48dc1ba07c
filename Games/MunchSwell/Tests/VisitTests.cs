/*
 * Plays whole visits to the game from a saved state given as JSON. Visit starts the application
 * with it, Play runs a scripted player who finds and presses things by their text or name, and
 * Glutton does the eating. Afterwards a test reads the reports, the typed record or the text that
 * Close returns. Waiting for a text or a condition also keeps the script in step with the screens,
 * so the order of the calls matters.
 */
namespace Quandrel.Tests.Games.MunchSwell;

using Quandrel.Application.Ads.SDK;
using Quandrel.Application.GameInitialization;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;
using static Quandrel.MunchSwell.MunchSwellStatic;

public sealed class VisitTests
{
    [Fact]
    public void A_new_player_eats_until_he_can_win_and_is_reported_with_each_step()
    {
        using var visit = new Visit("""{"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await Munch(player);
            // Wait for the next stage, so that its loading is among the reports too.
            await player.See("Stage 2");
            await player.Rest(1);
        });
        // Each report is cut to its first three words, the event, the level and the attempt, so
        // what follows may change. The reward already belongs to level 2: the level has gone up
        // before the reward is shown.
        Assert.Equal(
            ["mq_level_load lvl=1 attempt=0", "mq_level_start lvl=1 attempt=0", "mq_boss_start lvl=1 attempt=0", "mq_boss_end lvl=1 attempt=0",
                "mq_level_reward_show lvl=2 attempt=0",
                "mq_level_reward_discard lvl=2 attempt=0", "mq_level_load lvl=2 attempt=0"],
            visit.Reports.Where(static report => report.StartsWith("mq_", StringComparison.Ordinal))
                .Select(static report => string.Join(' ', report.Split(' ').Take(3))));
        // The fight of the first level is reported but leaves TotalBossFights at 0.
        Assert.Equal((2, 110, 0), (Record(visit).Level, Record(visit).Coins, Record(visit).TotalBossFights));
    }

    [Fact]
    public void Skins_are_bought_worn_and_raised()
    {
        using var visit =
            new Visit(
                """{"UnlockedGames":["munchswell"],"GameSaveStates":{"munchswell":{"Level":2,"Coins":560,"GivenFreeUpgradesForThisLevel":true,"Later":"kept"}}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await player.See("Tap to start");
            await player.Press("Skins");
            await player.Press("Bubbles");
            // The first payment unlocks the skin, which turns the button to "Upgrade"; waiting for
            // that word keeps the second payment from coming too early. That one raises level 1 to
            // 2.
            await player.Press("Pay");
            await player.See("Upgrade");
            await player.Press("Pay");
            // Puts the next video two minutes off, so the key has a time to tell.
            NextVideo.Current.ComeIn(TimeSpan.FromMinutes(2));
            await player.See("Free\nin 1:59");       // it told a time, but not for what
            await player.Press("Wear it");
            // The screen handles the press in its frame loop, so some frames have to go by before
            // the end.
            await player.Rest(.5);
        });
        // 550 of the 560 coins are gone.
        Assert.Equal(("bubbles", 10), (Record(visit).SelectedSkinId, Record(visit).Coins));
        Assert.Equal(2, Record(visit).SkinStates.Single(static skin => skin.ID == "bubbles").Level);
        // A field that only the given JSON sets must come out again in the saved text.
        Assert.Contains("\"Later\":\"kept\"", visit.Close());
    }

    /// <summary>The keys had closed up after the first one, and the second finger came down beside its key.</summary>
    [Fact]
    public void Two_boosts_in_a_row_are_both_taken()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true,"TokenCount":2},
            "GameSaveStates":{"munchswell":{"Level":2,"TotalBossFights":1,"GivenFreeUpgradesForThisLevel":true}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await player.See("Tap to start");
            // The button is handed over as a function, so it can be looked up at the press, after
            // the keys have moved.
            foreach (var boost in Scenes.FindAll<BoostTokenBoostMenuButton>()) await player.Press(() => boost.Button, $"{boost.BoostType}");
            await player.Rest(.5);
        });
        // Two tokens for two boosts: a press that missed would leave one over.
        Assert.Contains("\"TokenCount\":0", visit.Close());
    }

    /// <summary>
    /// The first record has zeros, nulls and a skin nobody knows; the second has levels far beyond
    /// the last and a state for an unknown skin.
    /// </summary>
    [Theory]
    [InlineData("""{"Level":0,"Coins":0,"SizeLevel":0,"TimeLevel":0,"ExpLevel":0,"SkinStates":null,"SelectedSkinId":"nobody","AvailableFreeUpgrades":null}""")]
    [InlineData("""{"Level":2000000000,"SizeLevel":2000000000,"TimeLevel":99,"ExpLevel":99,"SkinStates":[{"ID":"ghost","Level":9}]}""")]
    public void A_damaged_record_can_be_played(string record)
    {
        using var visit =
            new Visit("""{"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true},"GameSaveStates":{"munchswell":"""
                + record + "}}");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            // Getting a level started is enough to show that the record was repaired.
            await new Glutton(player).Start();
            await player.Rest(3);
        });
        var read = Record(visit);
        // Neither record names a skin that exists, so both fall back to this one.
        Assert.Equal("muncher", read.SelectedSkinId);
        // What is written at the end has to be the repaired values, not the ones read in.
        Assert.Contains($"\"Coins\":{read.Coins},\"SizeLevel\":{read.SizeLevel},\"TimeLevel\":{read.TimeLevel},", visit.Close());
    }

    [Fact]
    public void Who_is_needed_at_home_can_leave_after_his_first_victory()
    {
        // The 500 in hand cover the cheapest expansion at 100, and that price returns in the text
        // awaited below.
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"SoftCurrency":500,"PriceOfCheapestExpansion":100,"BoostTokens":{"HasReceivedFreeTutorialTokens":true},
            "FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessGames":true}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await Munch(player);
            // Instead of "Continue" alone: Munch has pressed that already, so the way home is
            // tried after the prize.
            await player.Press("Return Home Button");
            await player.See("New land for 100!");
        });
        Assert.Equal(2, Record(visit).Level);
    }

    /// <summary>It has no clock: whoever finds nothing to eat would stay for ever.</summary>
    [Fact]
    public void Nobody_has_to_finish_the_first_level()
    {
        using var visit = new Visit("""{"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            var glutton = new Glutton(player);
            await glutton.Start();
            // Stops after more than five blocks, with the level still unfinished.
            await glutton.Eat(static () => Scenes.Find<MunchSwellLevelEngine>()!.GetEatenBlocksCount() > 5);
            // Leaves by the back key in the middle of the level, with no button pressed.
            await player.Hold(Key.Escape, 0);
            await player.See("Choose a game");
        });
        // Leaving must be reported once, not again while the screens close.
        Assert.Single(visit.Reports, static report => report.StartsWith("return_home", StringComparison.Ordinal));
    }

    [Fact]
    public void The_lesson_of_the_gifts_leaves_the_way_home_open()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true},"GameSaveStates":{"munchswell":{"Level":2,"LevelBossFights":1,"TotalBossFights":1}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await player.See("Tap to start");
            await player.Rest(1);
            // Pressed straight away, without following the lesson first.
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
    }

    [Fact]
    public void A_second_size_costs_nothing_since_it_would_do_nothing()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true,"TokenCount":2},
            "GameSaveStates":{"munchswell":{"Level":3,"TotalBossFights":3}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await player.Until(static () => Glutton.IsReady, "the menu");
            await player.Rest(1);
            await player.Press(static () => Scenes.FindAll<AdBoostMenuButton>().Find(static boost => boost.BoostType == MenuBoostType.Size)!.Button,
                "the size for a video");
            // Taken after the press for the video: the other key for the same boost has to refuse
            // presses by then, though two tokens are there to pay for it.
            var forToken = Scenes.FindAll<BoostTokenBoostMenuButton>().Find(static boost => boost.BoostType == MenuBoostType.Size)!;
            await player.Until(() => !forToken.Button.Interactable, "the other size to be ticked off");
        });
    }

    /// <summary>Blaze costs three videos, but not whoever has found it.</summary>
    [Fact]
    public void A_skin_that_is_given_stays()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true},"GameSaveStates":{"munchswell":{"Level":5,"TotalBossFights":3}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            var glutton = new Glutton(player) { IsListless = true };
            await glutton.Start();
            // The walk to the gift is steered by hand, to within half a unit of it.
            await player.Walk(Glutton.Body, Scenes.Find<SkinGift>()!.Transform.Position, .5f);
            // The gift leaves the scene when it is taken, so only then does the eating begin.
            await player.Until(static () => Scenes.Find<SkinGift>() == null, "the skin to fit");
            await glutton.Eat();
            // Turns down one offer and accepts the next; the skin has to be kept by the second
            // answer.
            await player.Press("No, thanks");
            await player.Press("Keep it");
            await player.Until(static () => Glutton.IsBeforeBoss, "the boss");
        });
        // Level 1 means that it is owned, not only worn for this attempt.
        Assert.Equal(("blaze", 1), (Record(visit).SelectedSkinId, Record(visit).SkinStates.Single(static skin => skin.ID == "blaze").Level));
    }

    /// <summary>
    /// The record starts with four fights and this is the fifth. The script stops at the prize
    /// without pressing "Continue", so the payment has to be in the save by the time the visit
    /// closes.
    /// </summary>
    [Fact]
    public void A_finished_task_is_paid_though_the_window_is_closed_before_it_is_shown()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true},
            "GameSaveStates":{"munchswell":{"Level":2,"TotalBossFights":4}}}
            """);
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await Fight(player);
        });
        Assert.Equal(5, Record(visit).TotalBossFights);
        Assert.Contains("\"SoftCurrency\":160,", visit.Close());
    }

    /// <summary>
    /// A whole level including the step past the prize; tests that want to stop at the prize call
    /// Fight.
    /// </summary>
    private static async Task Munch(Player player)
    {
        await Fight(player);
        await player.Press("Continue");
    }

    /// <summary>
    /// The order is that of the level itself: start, eat, go on to the boss, feed him. It returns
    /// once the prize can be seen, whatever the outcome pays.
    /// </summary>
    private static async Task Fight(Player player)
    {
        var glutton = new Glutton(player);
        await glutton.Start();
        await glutton.Eat();
        await glutton.GoOn();
        await glutton.Feed();
        await player.Until(static () => Glutton.HasFinished, "the prize");
    }

    /// <summary>
    /// Reads the saved record in its typed form. If there is none or it cannot be read as such, a
    /// fresh record is returned, so a missing save shows as wrong values and not as an exception.
    /// </summary>
    private static IMunchSwellSaveState Record(Visit visit) =>
        visit.Save[new GameId("munchswell")].FlatMap(static record => record.As<MunchSwellSaveState, IMunchSwellSaveState>())
            .GetOrElse(new MunchSwellSaveState());
}
