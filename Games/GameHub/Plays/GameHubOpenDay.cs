/*
 * Runs a long visit to a house with six rooms, one of them without a game. Play lets guests gather
 * and pay, collects from them twice, tours the rooms, buys a seventh and goes to a friend's house
 * and back. Coins and Waiting read the save while it runs, and the check of the last room comes
 * after the return.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.GameHub.Content;
using Quandrel.Runtime;

/// <summary>An old hand shows a house full of games to many visitors, builds on, and looks around at a friend's.</summary>
public sealed class GameHubOpenDay : Playthrough
{
    /// <summary>
    /// Goes into the save and is taken off Waiting later, so that the difference is what guests
    /// paid during the run.
    /// </summary>
    private const int Bank = 170;

    private static readonly Vector3 CoinMat = new(1.35f, 0, -1);

    /// <summary>
    /// Reads the save anew at each use, which lets the waits below notice when the number changes.
    /// </summary>
    private static int Coins => (int)ReadSave()["SoftCurrency"]!;

    private static int Waiting => (int)ReadSave()["GameSaveStates"]!["gamehub"]!["VisitorBankStack"]!;

    protected override string Save => $$"""
        {
            "SessionCount": 9, "SoftCurrency": 5000, "PremiumCurrency": 400, "UnlockedGames": ["PileDelve", "GrillRush", "TimberFell", "TitanDash"],
            "ExperienceSaveState": { "Level": 15 }, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState": {
                "FirstGame": "piledelve", "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true,
                "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true
            },
            "GameSaveStates": { "gamehub": {
                "HasSeenTutorialCompleteMessage": true, "VisitorBankStack": {{Bank}},
                "Rooms": [
                    { "Index": 0, "IsUnlocked": true, "AssignedGame": "GrillRush" }, { "Index": 1, "IsUnlocked": true, "AssignedGame": "TimberFell" },
                    { "Index": 2, "IsUnlocked": true, "AssignedGame": "PileDelve" }, { "Index": 3, "IsUnlocked": true, "AssignedGame": "TitanDash" },
                    { "Index": 4, "IsUnlocked": true }, { "Index": 5, "IsUnlocked": true, "AssignedGame": "SomerHop" }
                ] } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await Owner.Enter(player);
        await player.Picture("open-1-start");
        // The check below depends on this long wait: eight guests at 3 coins each make 24, so
        // Waiting has to reach 194.
        await player.Rest(40);
        await player.Picture("open-2-crowd");
        int paid = Waiting - Bank;
        Player.Expect(true, paid >= 8 * 3, $"There is room for eight guests, who paid {paid}; so many have come");
        // Noted before the step onto the mat; read afterwards, it might already contain the coins
        // that the wait looks for.
        int coins = Coins;
        await Owner.Go(player, CoinMat);
        await player.Until(() => Coins > coins, "the guests' coins");
        // Sets the mark for the second round. The condition above shares this variable, so it may
        // change just after that wait has ended.
        coins = Coins;
        await player.See(HubPads.Again, 60);       // the next guest has paid
        // He steps off the mat and returns, so the second payment is collected by a fresh arrival.
        await Owner.Go(player, new(-1, 0, -1));
        await Owner.Go(player, CoinMat);
        await player.Until(() => Coins > coins, "the next guest's coins");
        await Owner.Go(player, new(0, 0, -1));
        await Owner.Go(player, new(0, 0, 2.5f));
        await player.Rest(1);
        await player.Picture("open-3-hall");
        await Owner.Go(player, DollHouse.Cell(-1, 1) + new Vector3(1, 0, -1));
        await player.Rest(1);
        await player.Picture("open-4-room");
        await Owner.Go(player, DollHouse.Cell(1, 2) + new Vector3(-1, 0, -.6f));
        await player.Rest(1);
        await player.Picture("open-5-empty");

        // Unlike the tour stops before it, this one is a purchase: the seventh room is paid for by
        // standing here.
        await Owner.Go(player, DollHouse.Cell(1, 3));
        await player.Rest(1);
        await player.Picture("open-6-paying");
        await player.See("30", 20);
        await player.Picture("open-7-bought");
        await player.Rest(.4);
        await player.Picture("open-8-growing");
        await player.Rest(2);
        await player.Picture("open-9-building");
        await Owner.Go(player, new(0, 0, 12));
        await player.Rest(2);
        await player.Picture("open-10-end");

        await Owner.Go(player, new(0, 0, -1));
        // The same spot serves both ways: here it offers the visit, and in the friend's house it
        // leads home.
        await Owner.GoAndSee(player, new(-2.8f, 0, -4.2f), "Visit a friend");
        await player.Rest(.6);
        await player.Picture("open-11-friends");
        await player.Press("Visit");
        await player.See("Heart", 20);
        await player.Rest(3);
        await player.Picture("open-12-friend");
        await Owner.GoAndSee(player, new(-2.8f, 0, -4.2f), "Game House");
        // No gems are spent to hurry this room, so it is expected in the save as begun but still
        // locked, with its game written as null. The entry is cut out as the last one in the list,
        // index 6 after the six rooms of the save.
        Player.Expect(
            """{"Index":6,"IsUnlocked":false,"AssignedGame":null}""", GameHubLesson.Rooms(ReadSave()).Split("},")[^1].TrimEnd(']'),
            "The seventh room");
    }
}
