/*
 * Starts at a level without a boss, with high upgrades in the save, and lets a Glutton clear the
 * table. It then checks the share on the screen and, once the next level is ready, the coins in
 * the save.
 */
namespace Quandrel.Playtest;

using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;

/// <summary>A level without a boss, with everything bought for it: the table is empty before the time is up, and all of it is paid.</summary>
public sealed class MunchSwellBonus : Playthrough
{
    /// <summary>
    /// The sum expected at the end is 5 + 60 + 40 = 105; the last part is paid although nobody is
    /// fought.
    /// </summary>
    private const int Coins = 5, Most = 60, Boss = 40;

    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["munchswell"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "munchswell": { "Level": 4, "TotalBossFights": 1, "Coins": {{Coins}}, "SizeLevel": 9, "TimeLevel": 10, "ExpLevel": 10 } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Munch Swell");
        var glutton = new Glutton(player);
        await glutton.Start();
        await glutton.Eat();
        // Eat ends for a question or a boss as well, so its return alone proves nothing. Only the
        // screen of the finished level counts.
        Player.Expect(true, Glutton.HasFinished, "An empty table before the time is up");
        await player.Rest(3);
        await player.Picture("munchswell-bonus");
        Player.Expect("100.0%", Scenes.Find<MunchSwellLevelCompleteUiRoot>()!._destroyPercentageText.Text, "The share");
        await player.Press("Continue");
        await player.Until(static () => Glutton.IsReady, "the next level");
        await player.Rest(1);
        Player.Expect(Coins + Most + Boss, (int)ReadSave()["GameSaveStates"]!["munchswell"]!["Coins"]!, "Coins");
    }
}
