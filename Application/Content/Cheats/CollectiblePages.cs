/*
 * Registers four console pages, each with a builder that follows one pattern. The builder makes
 * the cells with the helpers of CheatsParts, hands their buttons, fields and labels to the page's
 * component, and lays the same cells out in rows. What a press does is up to that component; here
 * it is only wired.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Chests.Cheats;
using Quandrel.Application.DailyLoginRewards.Cheats;
using Quandrel.Application.ItemInventory.Cheats;
using Quandrel.Application.Pets.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;
using static CheatsParts;

/// <summary>The console's pages for pets, items, chests and the daily rewards.</summary>
public sealed class CollectiblePages : Content
{
    public override void Register()
    {
        // The class name is needed: a bare Register would mean this class's own method without
        // parameters, which hides the one imported from CheatsParts. The title becomes part of the
        // asset's key, here "Cheats/Pets".
        CheatsParts.Register("Pets", Pets);
        CheatsParts.Register("Items", Items);
        CheatsParts.Register("Chests", Chests);
        CheatsParts.Register("Daily rewards", DailyRewards);
    }

    private static SceneObject Pets()
    {
        SceneObject id = Field("Id of a pet"), add = Key("Give"), choose = Key("Live at home"), clear = Key("Nobody lives at home", Theme.Stop);
        return Page("Pets", new PetsCheatsPageUI
        {
            _petIdInput = id.Require<TextField>(), _addToInventoryButton = add.Require<Button>(), _setAsPrimaryPetButton = choose.Require<Button>(),
            _clearPrimaryPetButton = clear.Require<Button>(),
        }, Row(id), Row(add, choose), Row(clear));
    }

    private static SceneObject Items()
    {
        // The choice gets no options here; its dropdown goes to the page empty, as _itemSelector.
        SceneObject item = Choice(), amount = Field("How many"), add = Key("Give"), remove = Key("Take", Theme.Stop), all = Key("One of each");
        return Page("Items", new ItemInventoryCheatsPageUI
        {
            _itemSelector = item.Require<Dropdown>(), _amountSelector = amount.Require<TextField>(), _addButton = add.Require<Button>(),
            _removeButton = remove.Require<Button>(), _addOneOfEachButton = all.Require<Button>(),
        }, Row(all), Row(add, remove), Row(amount, item));
    }

    private static SceneObject Chests()
    {
        var add = Key("A chest to decide on at the next start");
        return Page("Chests", new ChestCheatsPageUI { _addPendingRewardChestButton = add.Require<Button>() }, Row(add));
    }

    private static SceneObject DailyRewards()
    {
        // Two kinds of text are on this page: "last" starts empty and is handed to the component
        // as the value, while the captions made inside the rows are fixed and handed to nobody.
        // The "0" is the field's placeholder, not its content.
        SceneObject last = Text(), reset = Key("Claim again today"), count = Field("0");
        return Page("Daily rewards", new DailyLoginRewardsCheatsPageUI
        {
            _currentClaimTimeValue = last.Require<Label>(), _resetLastClaimTimeButton = reset.Require<Button>(),
            _claimCounterInputField = count.Require<TextField>(),
        }, Row(Text("Last claim")), Row(last), Row(reset), Row(Text("Days claimed"), count));
    }
}
