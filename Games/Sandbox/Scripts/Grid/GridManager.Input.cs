namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <content>
/// The player's hand: a block that was pulled out of the bag hangs over the lowest free cell of the column under the pointer, and lands there
/// when it is let go. In erase mode a tap takes a block away.
/// </content>
public sealed partial class GridManager
{
    private const float LandingHop = 2.5f, LandingSeconds = .3f, SquashSeconds = .3f, EraseSeconds = .3f, LeastDrag = .05f, LeastSteer = .3f;

    private static readonly Vector3 Squash = new(.2f, -.2f, .2f);

    /// <summary>Spawned where a placed block lands.</summary>
    public Template? placeItemEffectTemplate;

    private InventoryButton? draggedItemButton;
    private Vector3 lastPointerLocation;
    private bool dragged, isOwnPress, isFromBag;

    /// <summary>The block in the player's hand; it is not part of the grid yet.</summary>
    public Block? draggedItem { get; private set; }

    /// <summary>Where that one would land.</summary>
    public Vector3Int placementCoordinates { get; private set; }

    public bool eraseBlock { get; private set; }
    public bool createBlock { get; private set; }
    public int selectedBlockIndex { get; private set; }

    /// <summary>A block has been set down by the player, or by a building site; it is still in the air.</summary>
    public event Action<Block>? Placed;

    /// <summary>The player has taken a block away.</summary>
    public event Action<Block>? Erased;

    /// <summary>Puts a block of the bag into the player's hand.</summary>
    public Block? CreateItemToDrag(string itemID, InventoryButton? button)
    {
        if (GetBlockByName(itemID) is not { } template) return null;
        (draggedItemButton, isFromBag) = (button, button != null);
        var item = template.Create();
        if (item.Get<Collider>() is { } solid) solid.Enabled = false;
        draggedItem = item;
        Hang(item);
        ShowSticks(false);
        return item;
    }

    /// <summary>Any choice of a kind ends erase mode.</summary>
    public void SetBlockIndex(int index)
    {
        (eraseBlock, createBlock) = (false, true);
        if (index >= 0 && index < pallette.Blocks.Length) selectedBlockIndex = index;
    }

    /// <summary>From now on, a tap takes a block away.</summary>
    public void StartErasing() => (eraseBlock, createBlock) = (true, false);

    public void DeleteBlockUnderCursor()
    {
        var block = GetBlockUnderCursor();
        if (block == null || block.dead) return;
        block.dead = true;
        block.Transform.TweenScale(0, EraseSeconds).OnComplete(() =>
        {
            blocks.Remove(block);
            Erased?.Invoke(block);
            block.Object.Destroy();
            Simulate(0).Forget();
        });
    }

    /// <summary>Lets a block hop into its place, with a squash.</summary>
    public void AnimateBlockPlace(Block block, Vector3 position, float jumpDuration)
    {
        var place = block.Transform;
        block.chain.AddAndPlay(place.TweenJump(position, LandingHop, jumpDuration).OnComplete(() =>
        {
            if (placeItemEffectTemplate is { } effect)
                effect.Create(place.Position, Quaternion.Identity).Transform.LocalScale = new(block.size.X, 1, block.size.Y);
            place.TweenPunchScale(Squash, SquashSeconds, vibrato: 1, elasticity: .2f).OnComplete(() => place.LocalScale = Vector3.One);
        }));
        Placed?.Invoke(block);
    }

    // ---- under the pointer -----------------------------------------------------------------------------------------

    /// <summary>The point of the ground that is seen there; without one, where the look through the pointer meets its plane.</summary>
    public Vector3 CursorHitPointOnPlane()
    {
        var pointer = Input.Pointer.Position;
        if (CurvedPick.OnGround(pointer, Transform.Position.Y) is { } seen) return seen;
        var (ray, up) = (Stage.Current.ScreenRay(pointer), Transform.Up);
        float slope = Vector3.Dot(ray.Direction, up);
        return MathF.Abs(slope) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(Transform.Position - ray.Origin, up) / slope);
    }

    public static Vector3 CursorHitPoint() => CurvedPick.Raycast(Input.Pointer.Position, out var hit) ? hit.Point : default;

    public static Block? GetBlockUnderCursor() => CurvedPick.Raycast(Input.Pointer.Position, out var hit) ? hit.Object.Get<Block>() : null;

    /// <summary>The middle of the lowest cell, in the column under the pointer, where a block has room.</summary>
    public Vector3 GetPlacementPosition(Block block)
    {
        lastPointerLocation = CursorHitPointOnPlane() - ItemOffsetWithoutVertical(block);
        placementCoordinates = GetFreeVerticalPosition(grid.WorldToCell(lastPointerLocation), block, 0);
        return CoodinatesToWorldPosition(placementCoordinates);
    }

    protected override void OnUpdate()
    {
        var pointer = Input.Pointer;
        bool isOverScreen = IsOverScreen(pointer.Position);
        if (pointer.IsPressed) isOwnPress = !isOverScreen;
        if (draggedItem != null) OpenBag();
        if (isOverScreen && !dragged)
        {
            if (pointer.IsReleased) PutBack();
            return;
        }

        if (draggedItem != null) Hang(draggedItem);
        if (pointer.IsPressed) (dragged, lastPointerLocation) = (false, CursorHitPointOnPlane());
        if (pointer.IsHeld)
        {
            dragged |= isOwnPress && Vector3.Distance(lastPointerLocation, CursorHitPointOnPlane()) > LeastDrag;
            isOwnPress &= !IsSteering;      // who lets go of the stick erases nothing
        }

        if (!pointer.IsReleased) return;
        if (EditModeCursor != null) EditModeCursor.SetActive(false);
        if (draggedItem != null) SetDown(draggedItem);
        if (eraseBlock && isOwnPress) DeleteBlockUnderCursor();
        (dragged, isOwnPress) = (false, false);
    }

    private void Hang(Block item) => item.Transform.Position = GetPlacementPosition(item) + ItemOffset(item);

    /// <summary>The bag makes room for a block that hangs over it.</summary>
    private static void OpenBag()
    {
        if (!ItemInventoryMenu.Exists(out var menu)) return;
        if (ItemDropLocation.mouseOverItemDropLocation) menu.Extend();
        else if (menu.IsExtended) menu.DeExtend(delay: true);
    }

    /// <summary>Where the column has no room, it stays in the bag. Somebody else may have taken the last one out of there meanwhile.</summary>
    private void SetDown(Block item)
    {
        bool isThere = !isFromBag || draggedItemButton != null && draggedItemButton.amount > 0;
        if (isThere && GetBlockByName(item.Object.Name) is { } template
            && CreateBlock(template, placementCoordinates, findFreePosition: false, ignoreBusy: true) is var block && block != null)
        {
            if (draggedItemButton != null) draggedItemButton.DecreaseAmount(removeFromPack: true);
            AnimateBlockPlace(block, block.Transform.Position, LandingSeconds);
            Simulate(0).Forget();
        }

        LetGo(item);
    }

    /// <summary>Let go over the bag, a block stays there.</summary>
    private void PutBack()
    {
        if (draggedItem == null) return;
        if (ItemInventoryMenu.Exists(out var menu) && menu.IsExtended) menu.DeExtend(delay: true);
        LetGo(draggedItem);
    }

    private void LetGo(Block item)
    {
        item.Object.Destroy();
        (draggedItem, draggedItemButton) = (null, null);
        ShowSticks(true);
    }

    private static bool IsSteering =>
        Joysticks.Exists(out var sticks) && Input.KeyDirection == Vector2.Zero && sticks.Move.Direction.Length() > LeastSteer;

    private static void ShowSticks(bool areShown)
    {
        if (Joysticks.Exists(out var sticks)) sticks.Object.SetActive(areShown);
    }

    /// <summary>The stick lies everywhere, and is no screen.</summary>
    private static bool IsOverScreen(Vector2 point) =>
        Input.ElementAt(point) is var element && element != null && element.GetInParents<Joysticks>() == null;
}
