/*
 * Plays three levels in one go and checks the save against what was earned on the way. Play goes
 * from screen to screen, waiting for a text before it acts, while Win plays a level from the start
 * of the run to the victory screen and returns the prize shown there. The running total of coins
 * starts from the constants that also fill the save, and the last prize is added only in the final
 * check, multiplied.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.Ads.SDK;
using Quandrel.Runtime;
using Quandrel.Shared.Upgrades;
using Quandrel.TitanDash.UI;

/// <summary>
/// The runner, eighth to tenth level: he dies once and stands up again, buys a kick, begins a run in rage, lets the wheel multiply a
/// prize, and with the tenth level fills the chest bar. At the end the save holds exactly that.
/// </summary>
public sealed class TitanDash : Playthrough
{
    /// <summary>
    /// Money goes into the save before play. The prizes and the experience are expected amounts, to
    /// be changed when the game pays differently.
    /// </summary>
    private const int Money = 300, KickPrice = 10, FirstPrizes = 32 + 33, LastPrize = 34, Experience = 43;

    /// <summary>
    /// Level is an index from 0: 7 is the eighth level, and three victories lead to the 10 expected
    /// at the end.
    /// </summary>
    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["titandash"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "titandash": { "Level": 7, "Coins": {{Money}} } }
        }
        """;

    public override async Task Play(Player player)
    {
        var runner = new DashRunner(player);
        await player.Press("Accept all");
        await player.PickGame("Titan Dash");
        await player.See("Drag to run!");
        await player.Rest(.8);
        await player.Picture("titandash-01-menu");
        await player.Press("Kick");
        await player.See("LVL 2");

        // A second runner, who looks for thorns and walls, brings the death about; the careful one
        // takes over after the revival.
        await new DashRunner(player) { IsReckless = true }.Run(static () => DashRunner.HasLost, "a death");
        await player.Rest(1.2);
        await player.Picture("titandash-02-lost");
        await player.Press("Stand up again");
        await player.Miss("Ouch!");
        // Starts the tally: 300 less 10 for the kick, plus the prize read from the screen.
        int money = Money - KickPrice + await Win(player, runner, "03");
        await player.Press("Claim");

        await player.See("Drag to run!");
        await player.Rest(.3);
        LetNextVideoIn();
        await player.Press("Rage");
        await player.Rest(.8);
        await player.Picture("titandash-04-offer");
        await player.Press("Start in rage");
        await player.Miss("Rage!");
        await player.Rest(.3);
        Player.Expect(1, Scenes.FindAll<UpgradeKey>().Count(static key => key.IsPointing), "Hands that point, once the video is gone");
        money += await Win(player, runner, "05");
        await player.Press("Claim");

        await player.See("Drag to run!");
        await player.Rest(.3);
        // Kept apart from money, since the wheel is still to multiply it.
        int last = await Win(player, runner, "06");
        LetNextVideoIn();
        await player.Press(static () => Scenes.Find<TitanDashWinScreenUiRoot>()!._multiplierButton, "the key of the wheel");
        await player.See("Claim All");
        // Finds the wheel's factor from what the screen shows: a prize of 40 shown as 120 gives 3.
        // Math.Max keeps a prize of 0 from dividing by zero.
        int times = Read(static screen => screen._multipliedRewardClaimButtonAmountText) / Math.Max(last, 1);
        await player.Rest(.5);
        await player.Picture("titandash-07-multiplied");
        await player.Press("Claim All");
        await player.See("Send home");
        await player.Rest(1.5);
        await player.Press("Send home");
        await player.See("Drag to run!");
        await player.Rest(.3);
        await player.Press("Return Home Button");
        await player.See("Choose a game");

        var save = ReadSave();
        // The last prize counts as often as the wheel said: with a factor of 3 that is 65 + 34 * 3
        // = 167.
        Player.Expect(FirstPrizes + LastPrize * times, (int)save["SoftCurrency"]!, "Coins");
        Player.Expect(Experience * 3, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        // Compared as text, so the order of the fields counts too, and a new field in the game's
        // record needs adding here.
        Player.Expect($$"""{"Level":10,"LevelAttempts":0,"KickLevel":1,"WallDistanceLevel":0,"Coins":{{money + last * times}}}""",
            save["GameSaveStates"]!["titandash"]!.ToJsonString(), "The game's record");
    }

    /// <summary>Runs, fights and kicks. Answers the money that the victory is worth.</summary>
    private static async Task<int> Win(Player player, DashRunner runner, string number)
    {
        // The run has two legs only for the sake of a picture on the way. The first ends after
        // seven seconds, or sooner at the titan or a loss; the finger is lifted between them.
        float begin = Clock.Time;
        await runner.Run(() => Clock.Time > begin + 7 || DashRunner.IsFighting || DashRunner.HasLost, "half of the road");
        await player.Picture($"titandash-{number}-a-run");
        await runner.Run(static () => DashRunner.IsFighting || DashRunner.HasLost, "the titan");
        await player.Rest(.5);
        await player.Picture($"titandash-{number}-b-fight");
        await runner.Fight();
        // Fight returns after a defeat as well, and so does Run, so this is where a lost level is
        // noticed.
        Player.Expect(true, DashRunner.HasWon, "A victory");
        await player.Rest(1.8);
        await player.Picture($"titandash-{number}-c-won");
        return Read(static screen => screen._baseRewardAmountText);
    }

    /// <summary>Nobody stands before a key for three minutes: he plays on, and comes back.</summary>
    private static void LetNextVideoIn() => NextVideo.Current.ComeIn(TimeSpan.Zero);

    /// <summary>
    /// Needs the win screen to be present and the label to hold a plain whole number, as int.Parse
    /// throws on other text.
    /// </summary>
    private static int Read(Func<TitanDashWinScreenUiRoot, Label> text) => int.Parse(text(Scenes.Find<TitanDashWinScreenUiRoot>()!).Text);
}
