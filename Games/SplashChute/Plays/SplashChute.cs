/*
 * Plays the third and fourth track through the screen, then checks the save against what was seen.
 * The planted save puts the player on track index 2 with two races finished. One race is lost and
 * tried again, and two are brought to the pool through Finish. The places that Finish returns are
 * kept, because the coins and experience expected at the end are looked up by them. The save is
 * read last, after the return home, so that it covers all three races.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.SplashChute;

/// <summary>
/// The chute, third and fourth track: he flies off and crashes, comes in among the first with a glide and a knock-out, and among the last on
/// the next one, which opens the second world. At the end the save holds exactly that.
/// </summary>
public sealed class SplashChute : Playthrough
{
    private const int Podium = 3;

    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["splashchute"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "splashchute": { "CurrentLevel": 2, "TotalWonLevelsCount": 2, "HasShownTutorial": true } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Splash Chute");
        await player.See("Start");
        await player.Rest(.6);
        await player.Picture("splashchute-01-start");
        await player.Press("Start");
        await player.Rest(2);
        await player.Picture("splashchute-02-countdown");
        await ChuteHand.Race(player, static () => new() { IsReckless = true }, "splashchute-03");
        await player.See("Try again");
        await player.Rest(1.5);
        await player.Picture("splashchute-04-lost");
        // The crash leaves the track and the number of finished races as they were, so the next
        // race is still paid from entry 2.
        await player.Press("Try again");

        var (first, knockedOut) = await Finish(player, static () => new() { IsHunter = true }, "splashchute-05");
        Player.Expect((true, true), (first <= Podium, knockedOut > 0), "Among the first, and somebody knocked out");
        await player.See(first == 1 ? "First!" : "On the podium!");
        await player.Press("Continue");

        // A poor place still counts as a finished race: WinSplashChuteLevelCommand raises the
        // count whatever the place, so this one too leads on to the next world.
        var (last, _) = await Finish(player, static () => new() { IsHopeless = true, HopelessFrom = .1, Flies = false }, "splashchute-07");
        Player.Expect(true, last > Podium, "Among the last");
        await player.See("Made it!");
        await player.See("Next: Red Canyon!");
        await player.Press("Continue");
        await player.See("Send home");
        await player.Rest(1.5);
        await player.Press("Send home");
        await player.See("Red Canyon  1/4");
        await player.Rest(1.5);
        await player.Picture("splashchute-09-canyon");
        await player.Press("Return Home Button");
        await player.See("Choose a game");

        var save = ReadSave();
        using var config = Assets.Load<SplashChuteRewardsConfig>("SplashChute/RewardsConfig");
        var pay = config.Result.RewardsForFirstLevels;
        // Entries go by the races finished before, 2 and then 3. Places count from 1 but the
        // tables from 0: a second place in the first of these races reads index 1 of entry 2.
        Player.Expect(pay[2].SoftCurrencyForLevelByRank[first - 1] + pay[3].SoftCurrencyForLevelByRank[last - 1], (int)save["SoftCurrency"]!,
            "Coins");
        Player.Expect(pay[2].ExperienceForLevelByRank[first - 1] + pay[3].ExperienceForLevelByRank[last - 1],
            (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        // Two finished races on top of the planted two make 4, and the last finish sets the
        // attempts back to 0. The text is compared whole, so a field added to the record or moved
        // within it shows up here too.
        Player.Expect(
            """{"CurrentWorld":1,"CurrentLevel":0,"HasShownTutorial":true,"TotalWonLevelsCount":4,"CurrentLevelAttemptCount":0}""",
            save["GameSaveStates"]!["splashchute"]!.ToJsonString(), "The game's record");
    }

    /// <summary>From the start until the pool, and on until everybody has his place.</summary>
    private static async Task<(int Place, int KnockedOut)> Finish(Player player, Func<ChuteRacer> racer, string number)
    {
        await player.See("Start");
        await player.Rest(.3);
        await player.Press("Start");
        await ChuteHand.Race(player, racer, number);
        await player.See("Continue", 60);
        await player.Rest(.6);
        await player.Picture($"{number}-result");
        // Read while the result is still up, before the caller presses Continue. The rank counts
        // from 1.
        var me = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer)!;
        return (me.CurrentRank.CurrentValue, me.KillCount.CurrentValue);
    }
}
