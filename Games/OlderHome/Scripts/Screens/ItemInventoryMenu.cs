namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The drawer along the lower edge: what is pulled out of it stands in the home, what is dropped on it lies in it. Starts after the grid,
/// whose stored home it shows.
/// </summary>
public sealed class ItemInventoryMenu : SingletonBehaviour<ItemInventoryMenu>, IInventoryMenu
{
    public const string Open = "Open", Extended = "Extended", Outside = "Outside";

    private const float EntryWidth = 220, PullHeight = .14f, RetractDelay = .01f, CellShare = .25f, SampleSize = 1.7f;

    /// <summary>Their models are built once the drawer is open, one a frame.</summary>
    private readonly Queue<(InventoryButton Button, Template<Item> Item)> unseen = new();

    public required Animator animator;
    public required Transform itemList;
    public required Template<InventoryButton> itemButtonTemplate;

    /// <summary>How all models in the drawer look; none: as in the home.</summary>
    public Material? itemMaterial;
    public required RectTransform listRectTrans;

    /// <summary>It is up only for as long as something is carried.</summary>
    public bool tempOpen;

    public InventoryButton? selectedButton { get; set; }

    public List<InventoryButton> buttonList { get; } = [];

    public bool IsOpen => animator.IsOn(Open);

    /// <summary>What is dropped now goes into it.</summary>
    public bool IsExtended => animator.IsOn(Extended);

    public void CreateButtons()
    {
        if (!GridManager.Exists(out var grid)) return;
        foreach (var entry in grid.itemInventory) AddItem(entry.itemID, AddFirstInList: false);
    }

    /// <summary>What nobody here knows has no button, and stays in the drawer all the same.</summary>
    public void AddItem(string itemID, bool AddFirstInList)
    {
        if (!GridManager.Exists(out var grid)) return;
        if (!grid.pallette.TryFind(itemID, out var template))
        {
            Log.Info(itemID + " not found");
            return;
        }

        var button = itemButtonTemplate.Create(itemList.Object);
        (button.Object.Name, button.id, button.item) = ("Button " + itemID, itemID, true);
        if (AddFirstInList) button.Object.SiblingIndex = 0;
        buttonList.Add(button);
        unseen.Enqueue((button, template));
        UpdateListWidth();
    }

    public void UpdateListWidth() => listRectTrans.Width = EntryWidth * buttonList.Count;

    /// <summary>The drawer is for arranging things, and so is the free look.</summary>
    public void ButtonToggleMenu()
    {
        if (!GridManager.Exists(out var grid) || !UIManager.Exists(out var screens)) return;
        screens.CloseItem();
        grid.ButtonSwitchMode();
        tempOpen = false;
        animator.Set(Open, !IsOpen);
        if (IsOpen) screens.LiftBottom();
        else screens.LowerBottom();
    }

    public void TempOpen()
    {
        if (IsOpen || !UIManager.Exists(out var screens)) return;
        animator.Set(Open, true);
        screens.LiftBottom();
        tempOpen = true;
    }

    public void TempClose()
    {
        if (!tempOpen || !UIManager.Exists(out var screens)) return;
        animator.Set(Open, false);
        screens.LowerBottom();
        tempOpen = false;
    }

    public void Extend() => animator.Set(Extended, true);

    public void DeExtend(bool delay)
    {
        if (!IsExtended) return;
        if (delay) RetractSoon().Forget();
        else DeExt();
    }

    public void DeExt() => animator.Set(Extended, false);

    void IInventoryMenu.RemoveResourceByID(string resourceID) { }

    protected override void OnStarted() => CreateButtons();

    protected override void OnUpdate()
    {
        if (IsOpen && unseen.TryDequeue(out var entry) && entry.Button != null) entry.Button.modelParent!.Object.Add(BuildModel(entry.Item));
        if (Input.Pointer.IsReleased)
        {
            selectedButton = null;
            LetListScroll(true);
        }

        if (selectedButton == null || ItemDropLocation.mouseOverItemDropLocation || Input.Pointer.Position.Y / GameView.Size.Y <= PullHeight) return;
        var button = selectedButton;
        selectedButton = null;
        if (!GridManager.Exists(out var grid) || grid.CreateItemToDrag(button.id, button) == null) return;
        LetListScroll(false);
        if (button.Get<Animator>() is { } look) look.Trigger(Outside);
    }

    /// <summary>What was pulled out of it does not pull at it any more.</summary>
    private void LetListScroll(bool scrolls)
    {
        if (itemList.Object.GetInParents<ScrollView>() is { } list) list.Enabled = scrolls;
    }

    private async Task RetractSoon()
    {
        await Wait.Seconds(RetractDelay, DisableToken);
        if (!ItemDropLocation.mouseOverItemDropLocation) DeExt();
    }

    private SceneObject BuildModel(Template<Item> template)
    {
        var item = template.Create(new SceneObject("Stage"));
        var model = ModelOf.Thing(item.Object);
        if (item.resourceStorage is var store && store != null)
        {
            var sample = ModelOf.Template(store.resourceTemplate);
            sample.Transform.LocalScale *= SampleSize;
            sample.Transform.LocalPosition = store.Transform.LocalPosition with { X = 0 };
            model.Add(sample);
        }

        model.Transform.LocalScale *= item.menuScale > 0 ? item.menuScale : 1 / (item.itemSize.X * item.itemSize.Y * CellShare);
        model.SetLayer(Layers.UI);
        if ((item.customMenuMaterial ?? itemMaterial) is { } material)
            foreach (var part in model.GetAllInChildren<MeshRenderer>(includeInactive: true)) part.SharedMaterial = material;
        return model;
    }
}
