/*
 * Plays one fixed course through the real screens and compares the save with it at the end. Lose
 * and Win steer by Delver.Fall, which decides anew at each check whether the finger is down and
 * leaves it so when it returns. That is why pictures can be taken in mid-fall, and why Release has
 * to follow. Each step starts from the screen the last one left, so their order can't be changed.
 */
namespace Quandrel.Playtest;

using Quandrel.PileDelve.Content;
using Quandrel.Runtime;

/// <summary>
/// The falling ball, third level: lost once, then won with a boost. Its coins are doubled, its chest is sent home, the next level is left,
/// and at the end the save holds exactly that.
/// </summary>
public sealed class PileDelve : Playthrough
{
    /// <summary>Somebody who has won two levels and built at home: only then are videos offered.</summary>
    protected override string Save => """
        {
            "SessionCount": 1,
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "piledelve": { "CurrentLevelIndex": 2, "AttemptCount": 0 } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Pile Delve");
        await Lose(player);
        await player.Press("Try again");
        // Win waits for "Level 3" again, so the retry must have been pressed before.
        await Win(player);
        await player.Press("Double reward");
        await player.Rest(.8);
        await player.Picture("piledelve-7-doubled");
        await player.See("Send home");
        await player.Rest(.7);
        await player.Picture("piledelve-8-chest");
        await player.Press("Send home");
        await player.See("Level 4");
        await player.Press("Return Home Button");
        await player.See("Choose a game");

        // Read only when the list of games is back. The save above starts without coins or
        // experience, so the totals must equal what this one course has earned.
        var save = ReadSave();
        // Index 2 is the third level, as in the save above.
        var reward = DelveScene.Rewards._rewardsForFirstLevels[2];
        Player.Expect(2 * reward.SoftCurrencyForLevel, (int)save["SoftCurrency"]!, "Coins");
        // Only the coins are doubled; experience counts once for the loss and once for the win.
        Player.Expect(
            DelveScene.Rewards._experienceForLoss + reward.ExperienceForLevel,
            (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience of the loss and the win");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        Player.Expect(true, save["ChestUnlocks"]!["ChestUnlockSlots"]![0]!["Data"] is not null, "A chest at home");
        // Compared as text, so the order of the keys matters too.
        Player.Expect("""{"CurrentLevelIndex":3,"AttemptCount":1}""", save["GameSaveStates"]!["piledelve"]!.ToJsonString(), "The game's record");
    }

    private static async Task Lose(Player player)
    {
        await player.See("Level 3");
        await player.Rest(.6);
        await player.Picture("piledelve-1-start");
        await Delver.Fall(player, Delver.IsSafe, static _ => Delver.Engine.LevelProgress.CurrentValue >= 4, "four broken rings");
        await player.Picture("piledelve-2-falling");
        Input.Hands.Release();
        await player.Rest(1);       // so that no fire breaks the first wall
        // Ends with the finger still down on something hard. The rest of 0.3 stays well within the
        // 0.75 seconds this level gives for letting go, so the release below still saves the ball.
        await Delver.Fall(player, Delver.IsOnTheWayToHarm, static ball => ball.IsCaught, "something hard");
        await player.Rest(0.3);
        await player.Picture("piledelve-3-danger");
        Input.Hands.Release();
        await player.Rest(0.5);
        await player.Picture("piledelve-3-saved");
        // The same again, but now the finger stays down until the loss is on the screen.
        await Delver.Fall(player, Delver.IsOnTheWayToHarm, static ball => ball.IsCaught, "something hard");
        await player.See("Try again");
        Input.Hands.Release();
        await player.Rest(1);
        await player.Picture("piledelve-4-lost");
    }

    private static async Task Win(Player player)
    {
        await player.See("Level 3");
        await Delver.Fall(player, Delver.IsSafe, static _ => Delver.Engine.IsBoostActive.CurrentValue, "a boost");
        // Steered by a second Fall and not by a rest, during which the finger would stay down
        // whatever came below.
        double later = Clock.Time + 0.4;
        await Delver.Fall(player, Delver.IsSafe, _ => Clock.Time > later, "the boost under way");
        await player.Picture("piledelve-5-boost");
        await Delver.Fall(player, Delver.IsSafe, static _ => Sight.Find("Victory!") is not null, "the victory");
        Input.Hands.Release();
        await player.Rest(1.2);
        await player.Picture("piledelve-6-victory");
    }
}
