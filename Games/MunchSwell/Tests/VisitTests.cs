namespace Quandrel.Tests.Games.MunchSwell;

using Quandrel.Application.GameInitialization;
using Quandrel.MunchSwell.SaveState;
using Quandrel.Playtest;
using Quandrel.Utils;
using Xunit;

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
            await player.See("Stage 2");
            await player.Rest(1);
        });
        Assert.Equal(
            ["mq_level_load lvl=1 attempt=0", "mq_level_start lvl=1 attempt=0", "mq_boss_start lvl=1 attempt=0", "mq_boss_end lvl=1 attempt=0", "mq_level_reward_show lvl=1 attempt=0",
                "mq_level_reward_discard lvl=1 attempt=0", "mq_level_load lvl=2 attempt=0"],
            visit.Reports.Where(static report => report.StartsWith("mq_", StringComparison.Ordinal)).Select(static report => string.Join(' ', report.Split(' ').Take(3))));
        Assert.Equal((2, 110, 0), (Record(visit).Level, Record(visit).Coins, Record(visit).TotalBossFights));
    }

    [Fact]
    public void Skins_are_bought_worn_and_raised()
    {
        using var visit = new Visit("""{"UnlockedGames":["munchswell"],"GameSaveStates":{"munchswell":{"Level":2,"Coins":560,"GivenFreeUpgradesForThisLevel":true,"Later":"kept"}}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await player.See("Tap to start");
            await player.Press("Skins");
            await player.Press("Bubbles");
            await player.Press("Pay");
            await player.See("Upgrade");
            await player.Press("Pay");
            await player.Press("Wear it");
            await player.Rest(.5);
        });
        Assert.Equal(("bubbles", 10), (Record(visit).SelectedSkinId, Record(visit).Coins));
        Assert.Equal(2, Record(visit).SkinStates.Single(static skin => skin.ID == "bubbles").Level);
        Assert.Contains("\"Later\":\"kept\"", visit.Close());
    }

    [Theory]
    [InlineData("""{"Level":-4,"Coins":-9,"SizeLevel":0,"TimeLevel":-1,"ExpLevel":0,"SkinStates":null,"SelectedSkinId":"nobody","AvailableFreeUpgrades":null}""")]
    [InlineData("""{"Level":2000000000,"SizeLevel":2000000000,"TimeLevel":99,"ExpLevel":99,"SkinStates":[{"ID":"ghost","Level":9}]}""")]
    public void A_damaged_record_can_be_played(string record)
    {
        using var visit = new Visit("""{"UnlockedGames":["munchswell"],"BoostTokens":{"HasReceivedFreeTutorialTokens":true},"GameSaveStates":{"munchswell":""" + record + "}}");
        visit.Play(static async player =>
        {
            await player.PickGame("Munch Swell");
            await new Glutton(player).Start();
            await player.Rest(3);
        });
        Assert.Equal("muncher", Record(visit).SelectedSkinId);
        visit.Close();
    }

    private static async Task Munch(Player player)
    {
        var glutton = new Glutton(player);
        await glutton.Start();
        await glutton.Eat();
        await glutton.Feed();
        await player.Until(static () => Glutton.HasFinished, "the prize");
        await player.Press("Continue");
    }

    private static IMunchSwellSaveState Record(Visit visit) =>
        visit.Save[new GameId("munchswell")].FlatMap(static record => record.As<MunchSwellSaveState, IMunchSwellSaveState>()).GetOrElse(new MunchSwellSaveState());
}
