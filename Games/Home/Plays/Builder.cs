/*
 * Plays through a home whose sections the save has already unlocked. Play opens the drawer, drags
 * the view about by way of Look, which takes a picture after each drag, then pulls a trampoline
 * out of the drawer, waits until the save has it in the home, and taps it.
 */
namespace Quandrel.Playtest;

using System.Numerics;

/// <summary>Somebody who owns the whole home looks around it from above, and puts a thing down at the edge of the view.</summary>
public sealed class Builder : Playthrough
{
    /// <summary>
    /// Play depends on this: the trampoline has to be in the inventory to be dragged out, and a
    /// tutorial not yet marked as seen could come between the presses.
    /// </summary>
    protected override string Save => """
        {
          "SessionCount": 3, "SoftCurrency": 400, "HasGainedSoftCurrency": true,
          "InventoryItems": [ { "ItemId": "Pool", "Amount": 2 }, { "ItemId": "Trampoline", "Amount": 1 }, { "ItemId": "Duck", "Amount": 3 } ],
          "FirstTimeUserExperienceSaveState": {
            "HasBuiltAnyGridSectionAtHome": true, "HasBuiltEnoughGridSectionAtHomeToAccessGames": true,
            "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true, "HasSeenChestSlotTutorial": true, "HasSeenItemTutorial": true
          },
          "GameSaveStates": { "home": { "GridSaveState": { "UnlockedSectionIds": [
            "garden", "yard", "house", "kitchen", "bedroom", "terrace", "orchard", "playroom", "bathroom", "court", "camp", "beach", "blossom"
          ] } } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Press("Collect");
        await player.Press("Continue");
        await player.Rest(4);
        await player.Press("Open Inventory");
        await player.Rest(2);
        await player.Picture("builder-0-drawer");
        await Look(player, 1, 0, "1-kitchen");
        await Look(player, 1, 0, "2-playroom");
        await Look(player, 0, -1, "3-back");
        await Look(player, -1, 0, "4-kitchen");
        await Look(player, -1, 0, "5-house");
        await Look(player, -1, 0, "6-bedroom");
        await Look(player, 0, 1, "7-terrace");
        await Look(player, 0, 1, "8-court");

        await player.Drag(FirstHome.InDrawer("Trampoline"), Player.At(.5f, .85f), .6f);
        // Searches only the home's part of the save: the inventory, which names the trampoline
        // from the start, lies outside it and would end the wait at once.
        await player.Until(static () => ReadSave()["GameSaveStates"]!["home"]!.ToJsonString().Contains("Trampoline"), "the trampoline to be saved");
        await player.Picture("builder-9-placed");
        await player.Tap(Player.At(.5f, .85f));
        await player.See("Star Jumper");
        await player.Rest(1);
        await player.Picture("builder-9-tapped");
    }

    private static async Task Look(Player player, float x, float y, string picture)
    {
        // The finger goes as far beyond the middle as it starts before it: for x 1, from 230 on
        // the left to 230 on the right, 460 in all.
        Vector2 middle = Player.At(.5f, .6f), way = new(x * 230, y * 150);
        await player.Drag(middle - way, middle + way, .3f);
        await player.Rest(1.2);
        await player.Picture("builder-" + picture);
    }
}
