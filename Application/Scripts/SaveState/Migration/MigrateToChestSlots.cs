/*
 * Runs once per save, as it adds ChestUnlocks and stops where that key already exists. It cuts the
 * stored reward chests to three and makes them tutorial chests, then swaps the pedestals in the
 * home grid for chest slots, whose number depends on the unlocked sections. The home record is
 * looked up under the text of its identifier, so the migrations that file it there must run first.
 */
namespace Quandrel.Application.SaveState.Migration;

using System.Text.Json.Nodes;
using Quandrel.Application.Chests;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Trades the chest pedestals of the home for chest slots.</summary>
public sealed class MigrateToChestSlots : BaseMigration
{
    private const int KeptChests = 3;
    private const int SlotRotation = 2;

    public override void Migrate(JsonObject root)
    {
        if (!root.ContainsKey("SessionCount") || root.ContainsKey("ChestUnlocks")) return;
        root["ChestUnlocks"] = new JsonObject();
        if (root["RewardChests"] is JsonArray { Count: > 0 } chests) KeepFirstChests(chests);
        var home = (root["GameSaveStates"] as JsonObject)?[CommonGameIds.HOME.ToString()] as JsonObject;
        if (home?["GridSaveState"] is JsonObject grid) ReplacePedestals(grid);
    }

    /// <summary>
    /// Cuts from the end: of five chests the last two go and the first three stay.
    /// </summary>
    private static void KeepFirstChests(JsonArray chests)
    {
        while (chests.Count > KeptChests) chests.RemoveAt(chests.Count - 1);
        foreach (var chest in chests)
            if (chest is JsonObject record) record["ConfigType"] = ChestConfigTypes.TUTORIAL;
    }

    private static void ReplacePedestals(JsonObject grid)
    {
        if (grid["GridItems"] is not JsonArray { Count: > 0 } items) return;
        // Pedestals go even when no section is unlocked and no slot takes their place.
        items.RemoveAll(
            static item => (item as JsonObject)?["ItemId"] is JsonValue id && id.TryGetValue(out string? text) && text == "Chest Pedestal");
        // A missing list counts as zero sections; one or two sections give one slot, three or more
        // give three.
        switch ((grid["UnlockedSectionIds"] as JsonArray)?.Count ?? 0)
        {
            case 0: return;
            case 1 or 2:
                items.Add(ChestSlot(-1, 0, 7));
                return;
            default:
                items.Add(ChestSlot(4, 0, 29));
                items.Add(ChestSlot(-3, 0, 23));
                items.Add(ChestSlot(1, 0, 23));
                return;
        }
    }

    private static JsonNode ChestSlot(int x, int y, int z) => new JsonObject
    {
        ["ItemId"] = "Chest Slot",
        ["Guid"] = ShortGuid.New().ToString(),
        ["Position"] = new JsonObject { ["X"] = x, ["Y"] = y, ["Z"] = z },
        ["RotationIndex"] = SlotRotation,
    };
}
