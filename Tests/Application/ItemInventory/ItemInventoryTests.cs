/*
 * Takes one inventory through loading, adding, removing and marking as seen, and after each stage
 * compares what the controller holds with what the save state holds.
 */
namespace Quandrel.Tests.Application.ItemInventory;

using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class ItemInventoryTests
{
    [Fact]
    public void The_counts_and_the_save_agree()
    {
        using var world = new World();
        // Sofa stands here twice with 1 each and must load as 2; the null between them must do no
        // harm.
        var file = new MemoryFile(
            """{"InventoryItems":[{"ItemId":"Sofa","Amount":1},null,{"ItemId":"Lamp","Amount":1},{"ItemId":"Sofa","Amount":1}]}""");
        using var save = new SaveStateController(file, default);
        var inventory = new ItemInventoryController(save);
        inventory.Initialize();
        Check("Sofa 2, Lamp 1", "");

        inventory.AddItem(new("Rug"), isNewItem: true, 3);
        inventory.AddItem(new("Rug"), isNewItem: true, 2);
        inventory.AddItem(new("Lamp"), isNewItem: false, 1);
        Check("Sofa 2, Lamp 2, Rug 5", "Rug");

        // The third Sofa and the Chair are not held, so taking them changes nothing; Rug goes from
        // 5 to 4.
        foreach (string id in (string[])["Sofa", "Rug", "Sofa", "Sofa", "Chair"]) inventory.RemoveItem(new(id));
        Check("Lamp 2, Rug 4", "Rug");
        inventory.ItemsSeen();
        Check("Lamp 2, Rug 4", "");

        void Check(string held, string unseen)
        {
            var state = save.GetCurrentState();
            Assert.Equal(held, string.Join(", ", inventory.InventoryItems.Select(static item => $"{item.Key} {item.Value}")));
            // The save may hold several entries for one item, so they are summed by id. Groups
            // come in order of first appearance, which must match the controller's order.
            var saved = state.InventoryItems.GroupBy(static entry => entry.ItemId);
            Assert.Equal(held, string.Join(", ", saved.Select(static same => $"{same.Key} {same.Sum(static entry => entry.Amount)}")));
            Assert.Equal(unseen, string.Join(", ", state.NewInventoryItems));
        }
    }
}
