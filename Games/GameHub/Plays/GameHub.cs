/*
 * Plays one visit to the house from a prepared save and checks the saved numbers along the way.
 * Play first lets visitors pay, then collects, buys and hurries the third room, gives it a game,
 * enters that game and returns. The later checks build on values read earlier, paid and coins, so
 * the order of the steps matters.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.GameHub.Content;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>
/// An evening in a house that runs by itself: the player collects what visitors left, pays for a third room, is too impatient to wait for
/// it, gives it a game, plays that and comes back.
/// </summary>
public sealed class GameHub : Playthrough
{
    /// <summary>
    /// Taken from the house's own configuration, so the level in the save and the price in the last
    /// check follow it when it changes.
    /// </summary>
    private static readonly HouseConfig.RoomConfig Third = HubConfigs.House()._rooms[2];

    protected override string Save => $$"""
        {
            "SessionCount": 3, "SoftCurrency": 900, "PremiumCurrency": 100, "UnlockedGames": ["PileDelve", "GrillRush", "TimberFell"],
            "ExperienceSaveState": { "Level": {{Third.RequiredPlayerLevel}} },
            "FirstTimeUserExperienceSaveState": { "FirstGame": "piledelve", "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true },
            "GameSaveStates": { "gamehub": {
                "HasSeenTutorialCompleteMessage": true, "VisitorBankStack": 57,
                "Rooms": [
                    { "Index": 0, "IsUnlocked": true, "AssignedGame": "GrillRush", "UnlockEndTime": "2026-01-05T09:00:00Z", "UnlockDuration": "00:00:06" },
                    { "Index": 1, "IsUnlocked": true, "AssignedGame": "TimberFell", "UnlockEndTime": "2026-01-05T09:00:00Z", "UnlockDuration": "00:00:08" }
                ] } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await Owner.Enter(player);
        await LookAround(player);
        await player.Picture("hub-1-visitors");
        // Read before the coins are collected, as the walk to them empties what is counted here.
        // The 57 is the amount that the save starts with.
        int paid = (int)ReadSave()["GameSaveStates"]!["gamehub"]!["VisitorBankStack"]!;
        Player.Expect(true, paid > 57, "Visitors have paid");
        await Owner.Go(player, new(1.35f, 0, -1.2f), .5f);
        await player.Rest(.4);
        await player.Picture("hub-2-collected");
        await player.Rest(1);
        int coins = (int)ReadSave()["SoftCurrency"]!;
        // At least, not exactly: visitors may pay more between the two readings.
        Player.Expect(true, coins >= 900 + paid, "The coins of the visitors");

        await Owner.Go(player, DollHouse.Cell(1, 1));
        await player.Rest(1.2);
        await player.Picture("hub-3-paying");
        // This number fits the gems checked at the end: 100 at the start less 30 leaves 70.
        await player.See("30", 20);
        await player.Rest(1);
        await player.Picture("hub-4-building");
        await player.Press("Gem");
        await player.Press("Add a game");
        await player.Press("Pile Delve");
        await player.Rest(6);
        await player.Picture("hub-5-room");
        await player.Press("Play!");
        await player.Rest(1);
        await player.Picture("hub-6-into-the-game");
        await player.See("Hold: your ball falls!", 20);
        await player.Press("Return Home Button");
        await player.See("Back to your guests!");
        await player.See("Choose a game");

        var save = ReadSave();
        Player.Expect(70, (int)save["PremiumCurrency"]!, "Gems left");
        // Exact, because coins was read before the first step to the pad; any other income or
        // expense in between would break it.
        Player.Expect(coins - Third.UnlockCost, (int)save["SoftCurrency"]!, "Coins left");
        // Splitting at "}," leaves the last room with its own brace and the bracket of the list,
        // which TrimEnd takes off. Rooms has already removed the times, which differ from run to
        // run.
        Player.Expect("""{"Index":2,"IsUnlocked":true,"AssignedGame":"PileDelve"}""",
            GameHubLesson.Rooms(save).Split("},")[^1].TrimEnd(']'), "The third room");
        await Owner.Enter(player);
        await player.Rest(1);
        await player.Picture("hub-7-back");
        await player.Press("Back");
        await player.See("Choose a game");
    }

    /// <summary>Through the leaves, and to who is playing, while more guests come.</summary>
    private static async Task LookAround(Player player)
    {
        // Six stops with a rest of 1.2 seconds make more than seven seconds, time in which
        // visitors must pay for the check that follows in Play.
        Vector3[] places =
            [new(-.4f, 0, -4.3f), new(1.5f, 0, -4.7f), new(-.6f, 0, -2.4f), DollHouse.Cell(0, 0), new(-.4f, 0, 1.6f), new(-.5f, 0, -2.6f)];
        foreach (var place in places)
        {
            await Owner.Go(player, place, .3f);
            await player.Rest(1.2);
        }
    }
}
