/*
 * Turns a reward package into filled slots. InitializeRewardSlot goes through the rewards in a
 * fixed order and takes a slot for each by way of a shared counter, adding copies when the screen
 * has too few. It awaits each model's config before it takes the next slot, so the slots follow
 * the order of the package. Slots left over are destroyed and removed from the caller's own list,
 * and UpdateRewardParents spreads the rest over two rows.
 */
namespace Quandrel.Shared.LevelUpRewards.UI;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Fills a screen's slots with the rewards of a level.</summary>
public static class LevelUpRewardUIPackageRendering
{
    private const int ROW_LENGTH = 3;

    /// <summary>Every chest is shown as this item.</summary>
    private static readonly ItemId CHEST_ITEM = new("Chest Blue");

    /// <summary>Pets, hats, items, chests, coins and gems, each in a slot of its own. What is left over goes.</summary>
    public static async Task InitializeRewardSlot(
        List<RewardSlot> slots,
        LevelUpRewardUIPackage levelUpRewards,
        IItemsController itemsController,
        IHatsController hatsController,
        IPetsController petsController,
        Transform topRow,
        Transform bottomRow,
        CancellationToken ct)
    {
        int used = 0;
        RewardSlot Next()
        {
            // Needs at least one slot to begin with, as a copy is made from the last one. With six
            // slots, the seventh reward gets a copy of the sixth and the eighth a copy of the
            // seventh.
            if (used == slots.Count) slots.Add(slots[^1].Another());
            return slots[used++];
        }

        foreach (var id in levelUpRewards.PetRewards)
        {
            // Taken before the config is looked up, so a pet without one still uses up a place.
            var slot = Next();
            foreach (var config in await petsController.GetPetConfig(id, ct))
            {
                var visuals = await config.LoadPetVisuals(ct);
                // Ties the loaded visuals to the life of the slot: they have to last as long as
                // the model on screen, well beyond the end of this method.
                visuals.RegisterTo(slot.Container.DestroyToken);
                foreach (var template in visuals.Asset) InstantiateItem(template, slot);
            }
        }

        foreach (var id in levelUpRewards.HatRewards)
        {
            var slot = Next();
            foreach (var config in await hatsController.GetHatConfig(id, ct)) InstantiateItem(config.Template, 1, slot);
        }

        foreach (var (id, amount) in levelUpRewards.ItemRewards) await ShowItem(id, amount);
        foreach (var (_, amount) in levelUpRewards.ChestRewards) await ShowItem(CHEST_ITEM, amount);
        if (levelUpRewards.SoftCurrency >= 1) Next().Behaviour.ShowSoftCurrency(levelUpRewards.SoftCurrency);
        if (levelUpRewards.PremiumCurrency >= 1) Next().Behaviour.ShowPremiumCurrency(levelUpRewards.PremiumCurrency);

        // Destroyed while the list still holds them, then cut from it. With six slots and four
        // used, the slots at 4 and 5 go and the list shrinks to four, which is the count that the
        // layout below works with.
        foreach (var slot in slots.Skip(used)) slot.Container.Destroy();
        slots.RemoveRange(used, slots.Count - used);
        UpdateRewardParents(slots.Count, slots, topRow, bottomRow);

        async Task ShowItem(ItemId id, int amount)
        {
            var slot = Next();
            foreach (var config in await itemsController.GetItemConfigById(id, ct)) InstantiateItem(config.Template, amount, slot);
        }
    }

    public static void InstantiateItem(AssetReference<Template> template, int amount, RewardSlot slot)
    {
        slot.Behaviour.SetItem(template);
        // A number is shown from 2 upwards: an amount of 1 becomes none, which hides the label,
        // while 3 shows "3" with a punch.
        slot.Behaviour.SetAmount(amount < 2 ? default : new Option<int>(amount), withAnimation: true);
    }

    public static void InstantiateItem(IPetVisualsTemplate petVisualsTemplate, RewardSlot slot)
    {
        slot.Behaviour.SetItem(petVisualsTemplate);
        slot.Behaviour.SetAmount(default, withAnimation: false);
    }

    /// <summary>Up to three in one row, four in two pairs, up to six in three and the rest. More stay where they are.</summary>
    public static void UpdateRewardParents(int rewardCount, List<RewardSlot> slots, Transform topRow, Transform bottomRow)
    {
        if (rewardCount is >= 1 and <= ROW_LENGTH) bottomRow.Object.SetActive(false);
        // Five rewards put the slots 0 to 2 on top and 3 and 4 below; four put 0 and 1 on top and
        // 2 and 3 below. A result of 0, for no rewards or more than six, means that the slots keep
        // their parents.
        int inTopRow = rewardCount switch { >= 1 and <= ROW_LENGTH => rewardCount, 4 => 2, 5 or 6 => ROW_LENGTH, _ => 0 };
        for (int i = 0; i < slots.Count; i++)
        {
            var container = slots[i].Container;
            if (inTopRow > 0)
            {
                container.SetParent((i < inTopRow ? topRow : bottomRow).Object);
                // Sends the slot to the end of its row. As the loop follows the list, the row ends
                // up in list order even if some slots were in it before.
                container.SiblingIndex = int.MaxValue;
            }

            // Set after the change of parent, which can alter the local scale, and also for slots
            // that were not moved.
            container.Transform.LocalScale = Vector3.One;
        }
    }
}
