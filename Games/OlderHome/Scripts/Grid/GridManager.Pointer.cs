namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <content>What the pointer does in the home: lift an item, carry it, set it down, or send the walker somewhere.</content>
public sealed partial class GridManager
{
    private const float LiftedHeight = .2f, CarriedHeight = .05f;

    /// <summary>Layers on which touches find neither items nor ways into the house.</summary>
    public int itemMask;

    /// <summary>Lifted by the last press, and not yet carried.</summary>
    public Item? itemToDrag;
    public Item? draggedItem;

    /// <summary>Where a carried item was pulled from; none for one that stood in the home.</summary>
    public InventoryButton? draggedItemButton;

    /// <summary>Under the pointer at the last press, and under the anchor of what is carried.</summary>
    public Cell? lastTappedCell, lastDraggedCell;

    /// <summary>Items can be moved while the player walks himself, too.</summary>
    public bool moveObjectsInJoystickMode;
    public Label? moveModeText;

    /// <summary>Makes way while something is carried.</summary>
    public Joystick? moveJoystick;

    /// <summary>Where the walker is sent.</summary>
    public required Template movePointEffectTemplate;

    private Vector3 lastPoint;

    public bool IsHoldingItem => draggedItem != null || itemToDrag != null;

    private static ItemInventoryMenu? Menu => ItemInventoryMenu.Instance;

    public void SetItemToDrag(Item item)
    {
        itemToDrag = item;
        item.LiftTo(LiftedHeight);
        if (UIManager.Exists(out var screens)) screens.rotateButtons.Activate(item, far: false);
    }

    /// <summary>Pulled out of the drawer. None for what nobody here knows.</summary>
    public Item? CreateItemToDrag(string itemID, InventoryButton button)
    {
        if (!pallette.TryFind(itemID, out var template)) return null;
        draggedItemButton = button;
        draggedItem = template.Create();
        draggedItem.Transform.Position = CursorHitPoint();
        lastDraggedCell = null;
        ShowGrid(true);
        return draggedItem;
    }

    public void ButtonToggleMoveObjects()
    {
        moveObjectsInJoystickMode = !moveObjectsInJoystickMode;
        if (moveModeText != null) moveModeText.Text = moveObjectsInJoystickMode ? "Move Objects On" : "Move Objects Off";
        if (!moveObjectsInJoystickMode && UIManager.Exists(out var screens)) screens.CloseItem();      // no press would close it any more
    }

    public Item? GetItemUnderCursor() => Touches<ItemCollider>(out var touched) ? touched.item : null;

    /// <summary>Where the pointer touches the ground as it is drawn; in the sky, where it touched it last.</summary>
    public Vector3 CursorHitPoint() => lastPoint = CurvedPick.OnGround(Input.Pointer.Position, Transform.Position.Y) ?? lastPoint;

    /// <summary>From the middle of an item's anchor to the middle of all its cells.</summary>
    public Vector3 ItemOffset(Item? item) =>
        item == null ? default : new Vector3(item.itemSize.X - 1, 0, item.itemSize.Y - 1) * grid.CellSize / 2;

    /// <summary>The stick lies under everything that can be touched; keys and panels don't.</summary>
    private static bool IsPointerOverScreen =>
        Input.ElementAt(Input.Pointer.Position) is { } element && element.GetInParents<Joysticks>() is null;

    private Cell? CellUnderPointer => GetCell(CoordinatesAt(CursorHitPoint()));

    private void HandlePointer()
    {
        TurnByKeys();
        bool canMoveItems = freelookMode || moveObjectsInJoystickMode;
        if (!IsHoldingItem && (IsPointerOverScreen || !canMoveItems)) return;
        if (draggedItem != null) Carry(draggedItem);
        if (moveJoystick != null && !IsViewFree) moveJoystick.Object.SetActive(!IsHoldingItem);
        var pointer = Input.Pointer;
        if (pointer.IsPressed) Press();
        if (pointer.IsHeld && itemToDrag != null && CellUnderPointer != lastTappedCell) BeginDrag(itemToDrag);
        if (pointer.IsReleased) Release();
        if (useFreelookCamera && freelookMode && !IsHoldingItem) MoveCamera();
    }

    private void Press()
    {
        World.Current.Get<HomeTouch>().Begin();
        if (UIManager.Exists(out var screens)) screens.CloseItem();
        var cell = CellUnderPointer;
        if (GetItemUnderCursor() is { } touched && !touched.immovable) SetItemToDrag(touched);
        else if (cell != null && cell.item != null && cell.item.Object.IsActive && !cell.item.immovable)     // not what waits on land for sale
        {
            Log.Info("Got item from cell: " + cell.item);
            SetItemToDrag(cell.item);
        }

        if (Touches<WarpPoint>(out var warp)) warp.Transition(goToMap: false);
        lastTappedCell = cell;
    }

    private void BeginDrag(Item item)
    {
        (draggedItem, itemToDrag, lastDraggedCell) = (item, null, null);
        if (Menu != null) Menu.TempOpen();
        ShowGrid(true);
    }

    private void Carry(Item item)
    {
        if (Menu != null && UIManager.Exists(out var screens))
        {
            if (!ItemDropLocation.mouseOverItemDropLocation) Menu.DeExtend(delay: true);
            else
            {
                Menu.Extend();
                screens.rotateButtons.Deactivate();
            }
        }

        var point = CursorHitPoint();
        item.Transform.Position = point + new Vector3(0, CarriedHeight, 0);
        MarkCells(item, CoordinatesAt(point - ItemOffset(item)));
    }

    private void Release()
    {
        var target = GetCell(CoordinatesAt(CursorHitPoint() - ItemOffset(draggedItem)));
        if (itemToDrag != null)
        {
            var tapped = itemToDrag;
            itemToDrag = null;
            tapped.LiftTo(0);
            if (!UIManager.Exists(out var screens)) return;
            screens.infoBubble.Activate(tapped);
            screens.rotateButtons.Activate(tapped, far: true);
        }
        else if (draggedItem != null) Drop(draggedItem, target);
        else if (freelookMode && !moveCamera && (IsInside || target != null && target == lastTappedCell) &&
            !(UIManager.Exists(out var screens) && screens.infoBubble.active))
            SendWalker();

        lastRotIndex = -1;
    }

    /// <summary>Something else goes on: what is held is put back.</summary>
    private void LetGo()
    {
        if (itemToDrag != null) itemToDrag.LiftTo(0);
        itemToDrag = null;
        if (draggedItem == null) return;
        PutDraggedBackToParentCell();
        EndDrag();
    }

    private void Drop(Item item, Cell? target)
    {
        if (draggedItemButton == null && Menu != null && Menu.IsExtended)
        {
            AddDraggedItemToInventory();
            Menu.DeExtend(delay: false);
        }
        else if (target != null && !IsPointerOverScreen && ItemCanBePlaced(item, target)) PlaceDraggedItemToEmptyCell(target);
        else PutDraggedBackToParentCell();

        EndDrag();
    }

    private void EndDrag()
    {
        (draggedItem, lastRotIndex) = (null, -1);
        RemovePlacementIndicators();
        ShowGrid(false);
        if (UIManager.Exists(out var screens)) screens.rotateButtons.Deactivate();
        if (Menu != null) Menu.TempClose();
    }

    private void SendWalker()
    {
        if (!CurvedPick.Raycast(Input.Pointer.Position, out var hit) || hit.Collider.Object.Tag is not ("Ground" or "Climbable")) return;
        movePointEffectTemplate.Create(hit.Point, Quaternion.Identity);
        character.MoveToTarget(hit.Point, 0);
    }

    private void ShowGrid(bool isShown)
    {
        foreach (var cell in cells)
        {
            if (cell.locked || cell.ground == null) continue;
            if (isShown) cell.ground.Appear();
            else cell.ground.Disappear();
        }
    }

    private bool Touches<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? touched) where T : class
    {
        touched = null;
        return CurvedPick.Raycast(Input.Pointer.Position, out var hit, ~itemMask, triggers: true) && hit.Collider.Object.TryGet(out touched);
    }
}
