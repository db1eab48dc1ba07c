namespace Quandrel.Playtest;

/// <summary>
/// A player comes back to chests that were gained but never decided on: one is opened at once and paid for, one is sent home. Both are
/// gone from the list in the save afterwards, and the reward is in it.
/// </summary>
public sealed class WaitingChests : Playthrough
{
    protected override string Save => """
        {
          "SessionCount": 3, "PremiumCurrency": 50, "ChestUnlocks": { "TutorialChestsGiven": 2 }, "StatsSaveState": { "ChestsClaimedCount": 2 },
          "FirstTimeUserExperienceSaveState": { "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
          "RewardChests": [
            { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "ConfigType": "default" },
            { "Guid": "AAAAAAAAAAAAAAAAAAAAAg==", "ConfigType": "default" }
          ]
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.See("New chest!", 20);
        await player.Rest(1.5);
        await player.Picture("chests-1-choice");
        await player.Press("Open now");
        await player.Rest(0.9);
        await player.Picture("chests-2-holds-its-breath");
        await player.Rest(1);
        await player.Picture("chests-3-open");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("chests-4-reward");
        await player.Press("Continue");
        await player.Rest(0.8);
        await player.Picture("chests-5-experience");
        await player.See("Send home", 20);
        await player.Rest(1.5);
        await player.Press("Send home");
        await player.Rest(0.4);
        await player.Picture("chests-6-sent-home");
        await player.Miss("Send home");
        await player.See("Choose a game", 20);
        await player.Rest(1);

        var save = ReadSave();
        Player.Expect(20, (int)save["PremiumCurrency"]!, "gems left");
        Player.Expect(0, save["RewardChests"]!.AsArray().Count, "undecided chests");
        Player.Expect("default", (string)save["ChestUnlocks"]!["ChestUnlockSlots"]![0]!["Data"]!["Config"]!, "the chest at home");
        Player.Expect(1, save["HatsSaveState"]!["UnlockedHats"]!.AsArray().Count, "hats won");
    }
}
