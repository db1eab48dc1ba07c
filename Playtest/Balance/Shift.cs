/*
 * Measures what a minute of one game pays: it starts from a save in which the game is unlocked and
 * lessons are marked as seen, plays rounds until the trade's minutes are over or nothing is left
 * to do, and divides what the save then holds by the time that passed. Wage stays null until Play
 * has come to its end.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>What playing is worth, in a minute.</summary>
/// <param name="Paydays">How often something is paid.</param>
internal sealed record Wage(string Id, string Game, string Skill, double Coins, double Experience, double Chests, double Rounds, double Paydays)
{
    /// <summary>Of several like it.</summary>
    public static Wage Average(IReadOnlyList<Wage> all) => all[0] with
    {
        Coins = all.Average(static wage => wage.Coins), Experience = all.Average(static wage => wage.Experience),
        Chests = all.Average(static wage => wage.Chests), Rounds = all.Average(static wage => wage.Rounds),
        Paydays = all.Average(static wage => wage.Paydays),
    };
}

/// <summary>Some minutes of one game, to see what they bring.</summary>
internal sealed class Shift(Trade trade, Skill skill, int seed) : Playthrough
{
    public Wage? Wage { get; private set; }

    /// <summary>
    /// Sets no coins, experience towards the next level or claimed chests: Play takes the final
    /// totals as earned, so a starting amount would raise the wage.
    /// </summary>
    protected override string Save => $$"""
        {
            "SessionCount":3,"BoostTokens":{"HasReceivedFreeTutorialTokens":true},"UnlockedGames":["{{trade.Id}}"],"ExperienceSaveState":{"Level":1},
            "FirstTimeUserExperienceSaveState":{"FirstGame":"{{trade.Id.ToLowerInvariant()}}","HasSeenChestSlotTutorial":true,"HasSeenSecondChest":true,"HasSeenItemTutorial":true,"HasBuiltAnyGridSectionAtHome":true,"HasSpentSoftCurrencyOnAnyGridSection":true,"HasBuiltEnoughGridSectionAtHomeToAccessGames":true,"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true},
            "GameSaveStates":{"{{trade.Id.ToLowerInvariant()}}":{{trade.Record}} }
        }
        """;

    public override int Seed => seed;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(trade.Game);
        int chests = 0, rounds = 0, paydays = 0, coins = 0;
        // Chests thrown away here are not counted, nor is the time, as the clock starts only
        // below.
        await trade.GoOn(player, skill);
        trade.Begin(player);
        float began = Clock.Time;
        while (Clock.Time < began + trade.Minutes * 60 && !trade.IsDone)
        {
            rounds++;
            // With LosesEvery 3, rounds 3, 6 and 9 are lost; 0 is tested first, as it cannot
            // divide.
            await trade.PlayRound(player, skill.LosesEvery == 0 || rounds % skill.LosesEvery != 0);
            chests += await trade.GoOn(player, skill);
            int before = coins;
            // A round counts as one payday at most, and only if the saved coins have grown since
            // the round before.
            if ((coins = (int)ReadSave()["SoftCurrency"]!) > before) paydays++;
        }

        await player.Rest(1);
        // The time that really passed, since the last round may run over and IsDone may stop the
        // work early.
        double minutes = (Clock.Time - began) / 60;
        var save = ReadSave();
        chests += (int)(save["StatsSaveState"]?["ChestsClaimedCount"] ?? 0);
        double experience = (double)(save["ExperienceSaveState"]?["CurrentExperienceTowardsNextLevel"] ?? 0);
        Wage = new(
            trade.Id, trade.Game, skill.Name, (double)save["SoftCurrency"]! / minutes, experience / minutes, chests / minutes, rounds / minutes,
            paydays / minutes);
    }
}
