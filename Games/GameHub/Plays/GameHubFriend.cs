/*
 * Follows a player with one room and one game from the empty shelf to a friend's house and into
 * the game played there. Play waits for a text or button before it goes on, and reads the save at
 * the end to check the coins and the current game.
 */
namespace Quandrel.Playtest;

/// <summary>Whoever has a single game builds a second room for nothing, and is led to a friend who has another one to play.</summary>
public sealed class GameHubFriend : Playthrough
{
    protected override string Save => """
        {
            "SessionCount": 2, "SoftCurrency": 170,
            "FirstTimeUserExperienceSaveState": { "FirstGame": "piledelve", "HasSeenChestSlotTutorial": true, "HasSeenGameHub": true, "HasSeenGameHubFirstPhase": true },
            "GameSaveStates": { "gamehub": {
                "HasSeenFirstRoomAssignmentTutorial": true, "HasSeenFirstGamePlayTutorial": true,
                "Rooms": [ { "Index": 0, "IsUnlocked": true, "AssignedGame": "PileDelve", "UnlockEndTime": "2026-01-05T09:00:00Z", "UnlockDuration": "00:00:06" } ]
            } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await Owner.Enter(player);
        await player.See("UNLOCK THE SECOND ROOM");
        await Owner.Learn(player, static () => Sight.Find("More games?") is not null, "the shelf without games");
        await player.Rest(1);
        await player.Picture("friend-1-no-games");
        await Owner.Learn(player, static () => Sight.FindButton("Visit") is not null, "the list of friends", game: null);
        await player.Rest(1);
        await player.Picture("friend-2-list");
        await player.Press("Visit");
        await player.See("Juniper", 20);
        await player.Rest(2);
        await player.Picture("friend-3-house");
        await player.Press("Heart");
        // The friend's name must have been seen before this, or its absence would count as success
        // at once.
        await Owner.Learn(player, static () => Sight.Find("Juniper") is null, "the friend's game");
        await player.Rest(3);
        await player.Picture("friend-4-game");

        var save = ReadSave();
        // A range, since guests may pay during the run: of the 170 coins at the start 20 to 49 may
        // be left, and 50 fails.
        Player.Expect(true, (int)save["SoftCurrency"]! is >= 20 and < 50, "Only what a first guest may have paid is added to the coins left");
        // A missing entry fails as well, and so do the player's own game and the house itself.
        Player.Expect(true, (string?)save["CurrentGame"] is { } game && game is not ("PileDelve" or "GameHub"), "The friend's game is played");
    }
}
