/*
 * Plays a finished home from above in one straight script, with the state built wholly from the
 * save text. The save opens thirteen sections and leaves the grid empty. The script then
 * photographs the inventory drawer, pushes the view about and drags something out of the drawer.
 * Nothing is asserted on game state, so the pictures are the result.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Somebody who works on the home gives himself all of it at once, looks around from above, and uses every edge of the view.</summary>
public sealed class Builder : Playthrough
{
    protected override string Save => """
        {
          "SessionCount": 3, "SoftCurrency": 400, "HasGainedSoftCurrency": true,
          "InventoryItems": [ { "ItemId": "Pool", "Amount": 2 }, { "ItemId": "Trampoline", "Amount": 1 }, { "ItemId": "Duck", "Amount": 3 }, { "ItemId": "Swing", "Amount": 1 } ],
          "FirstTimeUserExperienceSaveState": {
            "HasBuiltAnyGridSectionAtHome": true, "HasBuiltEnoughGridSectionAtHomeToAccessGames": true,
            "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true, "HasSeenChestSlotTutorial": true, "HasSeenItemTutorial": true
          },
          "GameSaveStates": { "home": { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house", "kitchen", "bedroom", "terrace", "orchard", "playroom", "bathroom", "court", "camp", "beach", "blossom"], "GridItems": [] } } }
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
        await player.Picture("builder-03-drawer");
        // The view is not put back between drags, so each picture depends on those before it: two
        // left, one back, three right, two front.
        foreach (var (name, x, y) in ((string, float, float)[])[("04-left", 1, 0), ("05-left", 1, 0), ("06-back", 0, -1), ("07-right", -1, 0), ("08-right", -1, 0), ("09-right", -1, 0), ("10-front", 0, 1), ("11-front", 0, 1)])
        {
            var middle = Player.At(.5f, .6f);
            // The finger goes against the view: for "left", x is 1 and the drag runs from 230
            // before the middle to 230 past it.
            await player.Drag(middle - new Vector2(x * 230, y * 150), middle + new Vector2(x * 230, y * 150), .3f);
            await player.Rest(1.2);
            await player.Picture("builder-" + name);
        }

        await player.Drag(Player.At(.39f, .22f), Player.At(.5f, .85f), .6f);
        await player.Rest(1);
        await player.Picture("builder-12-duck");
        // Taps exactly where the drag ended, so both positions must change together.
        await player.Tap(Player.At(.5f, .85f));
        await player.Rest(1);
        await player.Picture("builder-13-bubble");
    }
}
