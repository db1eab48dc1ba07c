namespace SandBox;

using Quandrel.Legacy;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The bag: one button for each kind of block that the player carries. Pulled up into the world, a block hangs on the pointer.</summary>
public sealed class ItemInventoryMenu : SingletonBehaviour<ItemInventoryMenu>, IInventoryMenu
{
    private const string Open = "Open", Extended = "Extended";
    private const float CloseDelay = .01f;

    /// <summary>The share of the screen, from its lower edge, in which a block is still in the bag.</summary>
    private const float LowestDrag = .14f;

    public required Animator animator;

    /// <summary>Parent of the buttons.</summary>
    public required Transform itemList;
    public required Template<InventoryButton> itemButtonTemplate;

    public InventoryButton? selectedButton { get; set; }

    public List<InventoryButton> buttonList { get; } = [];

    /// <summary>A hanging block is over the bag, which makes room for it.</summary>
    public bool IsExtended => animator.IsOn(Extended);

    /// <summary>The bag is empty at first: each button comes with the first block of its kind.</summary>
    public static void CreateButtons() { }

    /// <summary>One more of a kind. What no palette knows gets no button.</summary>
    public void AddItem(string itemID, bool AddFirstInList)
    {
        if (AddToAmountIfItemButtonExists(itemID) || !GridManager.Exists(out var grid) || grid.GetBlockByName(itemID) is not { } kind) return;
        var button = itemButtonTemplate.Create(itemList.Object);
        button.Object.Name = "Button " + itemID;
        (button.id, button.item, button.block) = (itemID, false, true);
        if (AddFirstInList) button.Object.SiblingIndex = 0;
        if (button.modelParent is { } stand)
        {
            var copy = new SceneObject(itemID, scale: kind.Inert.IconScale) { kind.Inert.model() };
            stand.Object.Add(copy);
            Utilities.SetLayerForAllChildren(copy.Transform, Layers.UI);
        }

        button.AddToAmount();
        buttonList.Add(button);
    }

    public bool AddToAmountIfItemButtonExists(string itemID)
    {
        var button = buttonList.Find(button => button.id == itemID);
        if (button == null) return false;
        button.AddToAmount();
        return true;
    }

    /// <summary>None where the player has none of them left.</summary>
    public InventoryButton? GetBlockInvetoryButton(string blockID) =>
        buttonList.Find(button => button.id == blockID) is var button && button != null && button.amount >= 1 ? button : null;

    public void Extend() => animator.Set(Extended, true);

    public void DeExtend(bool delay)
    {
        if (delay) Tweens.After(CloseDelay, DeExt).For(this);
        else DeExt();
    }

    public void DeExt() => animator.Set(Extended, false);

    public void ButtonToggleMenu() => animator.Set(Open, !animator.IsOn(Open));

    public void RemoveResourceByID(string resourceID)
    {
        if (GameManager.Exists(out var game) && game.backPack != null) game.backPack.RemoveResourceByID(resourceID);
    }

    protected override void OnStarted() => animator.Set(Open, true);

    protected override void OnUpdate()
    {
        var pointer = Input.Pointer;
        if (pointer.IsReleased) selectedButton = null;
        if (selectedButton == null || ItemDropLocation.mouseOverItemDropLocation || pointer.Position.Y / GameView.Height <= LowestDrag) return;
        if (GridManager.Exists(out var grid)) grid.CreateItemToDrag(selectedButton.id, selectedButton);
        selectedButton = null;
    }
}
