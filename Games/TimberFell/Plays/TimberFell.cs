/*
 * Drives a scripted run through four woods and checks the stored record and the scene against
 * expected values. Play starts from the save given here, wins Autumn, Shore and Blossom, and goes
 * home in the middle of Winter. It then keeps a text of the record in a field, which PlayAgain
 * compares after coming back, so Play has to run first on the same instance. Walking, felling and
 * selling are left to Woodcutter; the private helpers cover the workbench, the present, the end of
 * a level and reading the save.
 */
namespace Quandrel.Playtest;

using System.Text.Json.Nodes;
using Quandrel.Runtime;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// The second to the fourth wood, with an upgrade, the present of a golden tree and a doubled reward. The fifth is left in the middle,
/// with a load on the back and a bought boost running; after a restart all of it is as it was.
/// </summary>
public sealed class TimberFell : Playthrough, IReturning
{
    private string left = "";

    /// <summary>
    /// The checks at the end build on these numbers: one completed level and three wins make 4, and
    /// the single boost token has to be down to 0.
    /// </summary>
    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["timberfell"], "BoostTokens": { "TokenCount": 1 },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "timberfell": { "CompletedLevelCount": 1, "CoinsAmount": 50 } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Timber Fell");
        await Woodcutter.Arrive(player, "Autumn");
        await player.Picture("timber-1-start");
        await Upgrade(player);
        await TakePresent(player);
        await WinLevel(player, "timber-4");
        // Read when the end screen is already up, so the difference taken below holds only what
        // the doubling adds. Plans[1] is the second wood, because the save starts with one
        // completed level.
        int bills = Bills();
        await player.Press("Double reward");
        await player.Rest(2.5);
        Player.Expect(LevelList.Plans[1].Reward, Bills() - bills, "Bills, once more");
        await player.Picture("timber-6-doubled");

        await Woodcutter.Arrive(player, "Shore");
        Player.Expect(0, Woodcutter.Carried, "Logs brought along from the wood before");
        await player.Picture("timber-7-shore");
        await WinLevel(player, "timber-8");
        await player.Press("Continue");

        await Woodcutter.Arrive(player, "Blossom");
        await WinLevel(player, "timber-9");
        await player.Press("Continue");
        await player.Press("Send home");

        await Woodcutter.Arrive(player, "Winter");
        await Woodcutter.Fell(player);
        // Stops at four logs, or sooner if he is full or nothing is left to pick up. Those logs
        // are not sold, so the record has a load to bring back.
        await Woodcutter.Gather(player, 4);
        await player.Press("Fist");
        await player.Until(static () => Strength, "the boost to begin");
        await player.Picture("timber-10-leaving");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        // Read only once the home screen is seen, so the text describes the record as it was left.
        left = Describe(ReadSave());
        Player.Note("Left", left);
        CheckGains(ReadSave());
    }

    public async Task PlayAgain(Player player)
    {
        // Not awaited: gifts are taken alongside the steps below, whenever they turn up.
        Waiter.TakeGifts(player).Forget();      // the experience of both woods was worth a level, and that a reward
        await player.PickGame("Timber Fell");
        await Woodcutter.Arrive(player, "Winter");
        await player.Picture("timber-11-again");
        Player.Expect(true, Strength, "The boost still runs");
        // Compared as text, so the end date of the boost has to be the very same, not merely still
        // ahead.
        Player.Expect(left, Describe(ReadSave()), "The record");
        var record = ReadSave()["GameSaveStates"]!["timberfell"]!;
        // A tree whose record has no logs counts as 0 instead of failing.
        int lying = record["Trees"]!.AsArray().Sum(static tree => (int?)tree!["Logs"]?["Amount"] ?? 0);
        int felled = record["Trees"]!.AsArray().Count(static tree => (float)tree!["RemainingHealth"]! <= 0);
        int onBack = record["CollectedLogsTreeTypeIndexes"]!.AsArray().Count,
            seen = Scenes.FindAll<WoodLogBehaviour>().Count(static log => log._collider.Enabled);
        // Only the sum is compared, because a log he steps on moves from one side to the other.
        // With 5 on the ground and 4 on the back, picking up one gives 4 + 5, which is still 9.
        Player.Expect(lying + onBack, seen + Woodcutter.Carried, "Logs on the ground and on the back, where he may have stepped on one by now");
        // A felled tree stays in the scene as an inactive object, so the search has to include
        // inactive ones; the record knows it by a health of zero or less.
        Player.Expect(felled, Scenes.FindAll<TreeBehaviour>(includeInactive: true).Count(static tree => !tree.Object.IsActive), "Felled trees");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
    }

    /// <summary>
    /// The boost counts as running while the ring on its key is active; a missing key or ring gives
    /// false.
    /// </summary>
    private static bool Strength => Scenes.FindObject("Fist")?.Find("Ring") is { IsActive: true };

    /// <summary>
    /// Buys one step of load at the workbench and closes it again. CheckGains later expects a
    /// capacity index of 1, so a second purchase here would break that check.
    /// </summary>
    private static async Task Upgrade(Player player)
    {
        await Woodcutter.Walk(player, Woodcutter.Pad(Woodcutter.Places._upgradeTriggerZone), 0.4f);
        await player.See("Workbench");
        await player.Rest(1);
        await player.Picture("timber-2-workbench");
        await player.Press("Load");
        await player.Rest(0.5);
        await player.Press("Cross");
        await player.Miss("Workbench");
    }

    private static async Task TakePresent(Player player)
    {
        await Woodcutter.Fell(player, golden: true);
        var present = Scenes.Find<PowerUpBehaviour>()!;
        await player.Rest(1);
        await player.Picture("timber-3-present");
        await Woodcutter.Walk(player, present.Transform.Position, 0.4f);
        // The variable is never assigned again, so this wait ends only because a removed component
        // compares equal to null.
        await player.Until(() => present == null, "the present to be taken");
    }

    /// <summary>
    /// Ends with the result screen still open. The caller has to press a key there, "Continue" or
    /// "Double reward", before the next wood can be awaited.
    /// </summary>
    private static async Task WinLevel(Player player, string picture)
    {
        await Woodcutter.FinishLevel(player);
        await player.Picture(picture + "-open");
        await Woodcutter.Leave(player);
        await player.See("Timber!");
        await player.Rest(1.5);
        Player.Expect(0, Scenes.Find<OverlayUIRoot>()!.Object.Require<CanvasGroup>().Alpha, "Boosts behind the keys of the end");
        await player.Picture(picture + "-won");
    }

    private static int Bills() => (int)ReadSave()["GameSaveStates"]!["timberfell"]!["CoinsAmount"]!;

    /// <summary>
    /// Joins the raw JSON of the fields that must survive a restart. A missing field leaves an
    /// empty place instead of failing, so two records differ in the text if only one of them has
    /// it.
    /// </summary>
    private static string Describe(JsonNode save)
    {
        var record = save["GameSaveStates"]!["timberfell"]!;
        return string.Join(' ', ((string[])["Trees", "CollectedLogsTreeTypeIndexes", "CurrentLevelSoldLogs", "StrengthUpEndDate", "CoinsAmount"])
            .Select(name => record[name]?.ToJsonString()));
    }

    private static void CheckGains(JsonNode save)
    {
        var record = save["GameSaveStates"]!["timberfell"]!;
        Player.Expect(4, (int)record["CompletedLevelCount"]!, "Completed levels");
        Player.Expect(1, (int)record["CapacityLevelIndex"]!, "Upgrades");
        // Three wins give four shares: two for the doubled level and one for each of the other
        // two. Experience below is counted three times only, as doubling leaves it alone.
        Player.Expect(2 * LevelList.CoinsOfHouse + 2 * LevelList.CoinsOfHouse, (int)save["SoftCurrency"]!, "Coins of the house, once doubled");
        Player.Expect(3 * LevelList.Experience, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(true, save["ChestUnlocks"]!["ChestUnlockSlots"]![0]!["Data"] is not null, "A chest at home");
        Player.Expect(0, (int)save["BoostTokens"]!["TokenCount"]!, "Boost tokens");
    }
}
