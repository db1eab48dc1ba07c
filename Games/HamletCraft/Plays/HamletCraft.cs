/*
 * Drives the game through its buttons and texts, leaves the building to Mason, and checks the save
 * between steps. Play finishes two villages, taking the doubled reward for the first and the plain
 * one for the second, then removes a block in the third and goes home. PlayAgain relies on the
 * state Play left behind: it picks the game again and compares the rebuilt village with the saved
 * blocks.
 */
namespace Quandrel.Playtest;

using System.Text.Json.Nodes;
using Quandrel.Application.LoadingScreen;
using Quandrel.HamletCraft.Content;
using Quandrel.Runtime;

/// <summary>
/// Two villages with every kind of task, the first one by the help for new players. In the third a block is removed for its price; it
/// is left, and after a restart it stands as it was.
/// </summary>
public sealed class HamletCraft : Playthrough, IReturning
{
    private string left = "";

    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["piledelve", "hamletcraft"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Hamlet Craft");
        await player.See("Create 3 pieces of land");
        await player.Rest(3.5);
        await player.Picture("hamlet-1-water");
        await Mason.FinishTasks(player, 1);
        await player.Picture("hamlet-2-task");
        await Mason.FinishLevel(player);
        await player.Rest(1.5);
        // Checked before the reward is doubled, so the save must already hold exactly one reward
        // at this point.
        Player.Expect(HamletLevels.Settings.SoftCurrency, (int)ReadSave()["SoftCurrency"]!, "Coins of the house before anything tells of them");
        await player.Picture("hamlet-3-village");
        await player.See("A home for all!");
        await player.Rest(1.5);
        await player.Picture("hamlet-4-won");
        await player.Press("Double reward");

        await player.See("Create 5 pieces of land");
        await Mason.FinishTasks(player, 2);
        await player.Rest(4);
        await player.Picture("hamlet-5-turn");
        await Mason.FinishLevel(player);
        await player.See("A home for all!");
        await player.Rest(1);
        await player.Press("Continue");
        await player.Press("Send home");

        await player.See("Build 4 building blocks");
        await Mason.FinishTasks(player, 1);
        await Erase(player);
        await player.Rest(5);
        await player.Picture("hamlet-6-third");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        left = Describe(ReadSave());
        Player.Note("Left", left);
        CheckGains(ReadSave());
    }

    public async Task PlayAgain(Player player)
    {
        // Not awaited, so gifts can be taken while the steps below go on.
        Waiter.TakeGifts(player).Forget();
        await player.PickGame("Hamlet Craft");
        await player.Until(static () => Mason.Village != null && Scenes.Find<LoadingScreenBehaviour>() == null, "open water");
        // This has to follow the loading screen at once, because the blocks come back gradually
        // and a pause would let the count reach three.
        Player.Expect(true, Mason.Village.LevelBlocks.Count < 3, "The village rises before the player's eyes");
        await player.See("Have 2 Fields");
        // Waiting for the task text first gives the village time to stand complete; only then must
        // its count equal that of the save.
        Player.Expect(ReadSave()["GameSaveStates"]!["hamletcraft"]!["Blocks"]!.AsArray().Count, Mason.Village.LevelBlocks.Count, "Blocks");
        await player.Picture("hamlet-7-again");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
    }

    /// <summary>Removes a house and gets back what the next one would cost.</summary>
    private static async Task Erase(Player player)
    {
        var village = Mason.Village;
        // Only a storey with nothing on top qualifies, so no other block rests on the one removed.
        // Last throws if there is none, which is why a building task is finished before this is
        // called.
        var house = village.LevelBlocks.Last(static block => block.Coordinates.Y > 0 && block.BlockAbove == null);
        int blocks = village.LevelBlocks.Count;
        await player.Until(() => !village.IsBusy, "the end of the celebration");
        await player.Rest(1);
        await player.Press("Trash");
        await player.See("Tap what has to go");
        // Read just before the tap, so that earlier income does not count as refund.
        int coins = village.Coins;
        await player.Tap(Mason.TopOf(house));
        await player.Rest(.2);
        Player.Expect(blocks - 1, village.LevelBlocks.Count, "Blocks after one was removed");
        // NextBlockCost is read after the removal, when one block fewer stands. With 50 coins
        // before and a next price of 20, at least 70 are expected; more is accepted, since fields
        // may pay meanwhile.
        Player.Expect(true, village.Coins >= coins + village.NextBlockCost, "What it cost is back in the purse");
        await player.Press("Hammer");
    }

    private static string Describe(JsonNode save) => save["GameSaveStates"]!["hamletcraft"]!["Blocks"]!.ToJsonString();

    private static void CheckGains(JsonNode save)
    {
        var (record, settings) = (save["GameSaveStates"]!["hamletcraft"]!, HamletLevels.Settings);
        Player.Expect(2, (int)record["Level"]!, "Villages finished");
        Player.Expect(true, (int)record["CurrentTask"]! >= 1, "Tasks done in the third");
        // The first village pays twice through the doubling and the second once, which makes
        // three. Experience is not doubled, so two villages give two shares.
        Player.Expect(3 * settings.SoftCurrency, (int)save["SoftCurrency"]!, "Coins of the house, once doubled");
        Player.Expect(2 * settings.Experience, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(true, save["ChestUnlocks"]!["ChestUnlockSlots"]![0]!["Data"] is not null, "A chest at home");
    }
}
