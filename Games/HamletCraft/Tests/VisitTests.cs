namespace Quandrel.Tests.Games.HamletCraft;

using Quandrel.HamletCraft.Content;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class VisitTests
{
    /// <summary>The second village, with one house and so much land. Its last task wants eight pieces.</summary>
    private static string Stored(int land) =>
        """ "GameSaveStates":{"hamletcraft":{"Level":1,"Coins":50,"CurrentTask":2,"Blocks":["""
        + string.Concat(Enumerable.Range(0, land).Select(static i => $$"""{"X":{{i % 3}},"Y":0,"Z":{{i / 3}}},"""))
        + """{"X":0,"Y":1,"Z":0}]}}""";

    /// <summary>Its last task is done without him, and that once switched off the only key that he could press.</summary>
    [Fact]
    public void A_new_player_who_is_wanted_at_home_gets_out_of_a_village()
    {
        using var visit = new Visit("""
            {"UnlockedGames":["hamletcraft"],"SoftCurrency":500,"PriceOfCheapestExpansion":100,
            "FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessGames":true},
            """ + Stored(land: 8) + "}");
        visit.Play(static async player =>
        {
            await player.PickGame("Hamlet Craft");
            await player.Until(static () => Sight.FindButton("Return Home Button") is not null, "the way home");
            await player.Rest(20);
            await player.Press("Return Home Button");
            await player.See("New land for 100!");
        });
    }

    [Fact]
    public void How_to_turn_the_village_is_told_until_it_was_turned()
    {
        using var visit = new Visit("""{"UnlockedGames":["hamletcraft"],""" + Stored(land: 4) + "}");
        visit.Play(static async player =>
        {
            await player.PickGame("Hamlet Craft");
            const string advice = "Turn the village: right button, or Z and X";
            await player.See(advice);
            Input.Hands.Hold(Key.X);
            await player.Until(static () => Sight.Find(advice) is null, "the advice to go");
            Input.Hands.Lift(Key.X);
            Assert.InRange(Mason.Village!.LevelProgress.CurrentValue, 0, .99f);      // else it goes by itself
        });
    }

    /// <summary>All of it is paid in the moment in which the next village is stored, though he leaves before he is told.</summary>
    [Fact]
    public void A_finished_village_is_paid_at_once()
    {
        using var visit = new Visit("""{"UnlockedGames":["hamletcraft"],""" + Stored(land: 8) + "}");
        visit.Play(static async player =>
        {
            await player.PickGame("Hamlet Craft");
            await player.Until(static () => Mason.Village != null && Mason.Village.LevelProgress.CurrentValue >= 1, "the end of the village", 120);
            await player.Rest(4);
        });
        string save = visit.Close();
        Assert.Contains("\"Level\":2", save);
        Assert.Contains($"\"SoftCurrency\":{HamletLevels.Settings.SoftCurrency}", save);
    }

    /// <summary>It takes some minutes, and more than what one starts with.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    public void A_great_village_can_be_finished_with_what_it_earns(int level)
    {
        string village = $"\"Level\":{level},\"Coins\":{HamletLevels.Settings.StartingCoins}";
        using var visit = new Visit("{\"UnlockedGames\":[\"hamletcraft\"],\"GameSaveStates\":{\"hamletcraft\":{" + village + "}}}");
        visit.Play(static async player =>
        {
            await player.PickGame("Hamlet Craft");
            await player.Until(static () => Mason.Village != null && !Mason.Village.IsBusy, "open water");
            await Mason.FinishLevel(player);
        });
    }
}
