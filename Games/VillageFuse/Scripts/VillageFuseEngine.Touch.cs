/*
 * Turns one pointer into the actions on the board. HandleFingers reads the pointer and passes a
 * touch through HandleFingerDown, HandleFingerUpdate and HandleFingerUp, which in tap-to-build
 * mode hand over to the tap-to-build methods. Otherwise a press on a piece stores it in
 * _selectedBlock, and time and distance decide between a merge by holding and a drag. While
 * dragging, Drag moves just the picture of the piece; its Coordinates change in Place, which
 * DropSelectedBlock calls on release. Board cells come from rays through _pointerPosition, so that
 * must be set before the ray methods are used.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One finger: it raises land, empties containers, merges and drags pieces, and piles houses up.</summary>
public sealed partial class VillageFuseEngine
{
    private const float HOLD_TO_MERGE = .2f, HELD_HOUSE_SCALE = .8f;

    /// <summary>Canvas units after which a press is a drag.</summary>
    private const float DRAG_DISTANCE = 10;

    /// <summary>Pans the view; off while a piece is held.</summary>
    public Component? _dragCamera;

    /// <summary>Shows where the held piece would go.</summary>
    public SceneObject? _cursor;
    public SceneObject? _cursorPositive;
    public SceneObject? _cursorNegative;

    private VillageFuseBlock? _selectedBlock;
    private Vector3Int _selectedBlockLastCoordinates;
    private Vector2 _tapDownScreenPosition, _pointerPosition;
    /// <summary>
    /// _dragging and _merging exclude each other: either is set only while both are false, and both
    /// are cleared at the next press, so one touch cannot turn from one into the other.
    /// </summary>
    private bool _dragging, _merging, _isTouching;
    /// <summary>
    /// Seconds the selected piece has been held. It grows in HandleFingerUpdate and stands still
    /// for containers and in tap-to-build mode, which return before it is added to.
    /// </summary>
    private float _fingerDownTime;

    public VillageFuseBlock? GetBlockUnderCursor()
    {
        var ray = Stage.Current.ScreenRay(_pointerPosition);
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit) ? hit.Object.Get<VillageFuseBlock>() : null;
    }

    /// <summary>Where the finger points at the plane of the board.</summary>
    public Vector3 CursorHitPointOnPlane()
    {
        var ray = Stage.Current.ScreenRay(_pointerPosition);
        var normal = Transform.Up.Direction();
        float slope = Vector3.Dot(ray.Direction, normal);
        // The distance to the plane is divided by how fast the ray nears it: 10 units above the
        // board with a slope of -0.5 gives -10 / -0.5 = 20 units along the ray. A ray parallel to
        // the board would divide by zero, so its origin is returned.
        return slope == 0 ? ray.Origin : ray.Origin + ray.Direction * (Vector3.Dot(Transform.Position - ray.Origin, normal) / slope);
    }

    public Vector3Int GetPlacementCoordinates(bool getPositionAbove)
    {
        var cell = _grid.CellAt(CursorHitPointOnPlane());
        return GetFreeVerticalPosition(getPositionAbove ? cell + Up : cell);
    }

    public void ShowPositiveCursor(bool positive)
    {
        Show(_cursorPositive, positive);
        Show(_cursorNegative, !positive);
    }

    /// <summary>The hold is over: the piece goes where the finger is, or back, or takes one equal piece if it was only tapped.</summary>
    public void DropSelectedBlock()
    {
        // With nothing held this returns at once, so a second call after the piece has been
        // dropped does nothing.
        var block = _selectedBlock;
        if (block == null) return;
        Show(_cursor, false);
        if (block.House != null) block.Transform.LocalScale = Vector3.One;
        // Both routines end before the piece is placed, so no merge or emptying started by this
        // hold goes on working with it.
        _mergeRoutine?.Stop();
        _depositRoutine?.Stop();
        if (_dragging) Place(block);
        bool isItem = block.Character == null && block.House == null && block.ContainerContent is null;
        if (!_dragging && block.Character != null) ShowCharacterDialogue(block.Character, true, false, 0, DestroyToken).Forget();
        // A plain tap merges one equal piece. After a hold the merge routine has done its work
        // already, and after a drag the piece has just been placed.
        if (!_dragging && !_merging && isItem) MergeIntoBlock(block, mergeSingle: true, DestroyToken).Forget();
        block.ExpandInfoBar(false);
        // The supports were cleared when the drag began, so the houses are checked again here,
        // after Place has settled the final cell.
        if (_dragging && block.House != null)
        {
            Spawn(_housePlacementEffect, block.Coordinates);
            block.House.SetNewAsNewBlock();
            CheckHouseBlocks();
        }

        if (block.StackCount + block.UnitsOnTheWay == 0) block.HideInfoBar(true);
        _selectedBlock = null;
    }

    private void HandleFingers()
    {
        var finger = Input.Pointer;
        _pointerPosition = finger.Position;
        // A press on the user interface leaves _isTouching false, so its holding and release are
        // ignored too. A tap that is already released by this call still runs down, update and up
        // in turn.
        if (finger.IsPressed && !Input.IsOverElement(finger.Position))
        {
            _isTouching = true;
            HandleFingerDown(finger.Position);
        }

        if (!_isTouching) return;
        HandleFingerUpdate(finger.Position);
        if (finger.IsHeld) return;
        _isTouching = false;
        HandleFingerUp();
    }

    private void HandleFingerDown(Vector2 position)
    {
        _dragging = _merging = false;
        if (_tapToBuildMode)
        {
            BeginTapToBuild();
            return;
        }

        if (GetBlockUnderCursor() is not { } block) return;
        if (block.Ground)
        {
            // Land answers to the press itself and is not selected, so it cannot be dragged and
            // the view can still be panned. Raising needs a level of at least UnlockLevel: level 2
            // raises land of levels 1 and 2, not 3.
            if (!block.Sunken || PlayerLevel < block.UnlockLevel) return;
            block.RaiseBlock();
            SaveData();
            return;
        }

        if (block.NonInteractable) return;
        SetCameraDragging(false);
        (_selectedBlock, _selectedBlockLastCoordinates, _tapDownScreenPosition, _fingerDownTime) = (block, block.Coordinates, position, 0);
        // A container begins to give at the press, without waiting for the hold time.
        // HandleFingerUpdate leaves containers alone, so they are neither merged nor dragged.
        if (block.ContainerContent is not null) (_depositRoutine ??= new(this)).Start(ct => DepositContainerContent(block, ct));
    }

    private void HandleFingerUpdate(Vector2 position)
    {
        if (_tapToBuildMode)
        {
            AimTapToBuild();
            return;
        }

        var block = _selectedBlock;
        if (block == null || block.ContainerContent is not null) return;
        if (block.House != null) block.Transform.LocalScale = new(HELD_HOUSE_SCALE);
        _fingerDownTime += Clock.Delta;
        // The hold is tested before the distance, so an item that rests for more than 0.2 seconds
        // merges and stays put for this touch. Houses and villagers skip the hold and can be
        // dragged after any time.
        if (_dragging) Drag(block);
        else if (!_merging && _fingerDownTime > HOLD_TO_MERGE && block.House == null && block.Character == null)
        {
            _merging = true;
            (_mergeRoutine ??= new(this)).Start(ct => MergeIntoBlock(block, mergeSingle: false, ct));
        }
        else if (!_merging && Vector2.Distance(position, _tapDownScreenPosition) / GameView.ScaleFactor > DRAG_DISTANCE)
        {
            // The distance was divided by the scale factor to get canvas units: at a factor of 2,
            // 30 pixels are 15 units and start a drag, while 20 pixels are exactly 10 and do not.
            _dragging = true;
            block.Dragged();
            if (block.House != null) block.House.ClearSupports();
        }
    }

    private void HandleFingerUp()
    {
        if (_selectedBlock != null)
        {
            DropSelectedBlock();
            SetCameraDragging(true);
            SaveData();
        }
        else SetCameraDragging(true);       // what was held may be gone: a container that is empty

        if (_tapToBuildMode) EndTapToBuild();
    }

    private void SetCameraDragging(bool enabled)
    {
        if (_dragCamera != null) _dragCamera.Enabled = enabled;
    }

    private void Drag(VillageFuseBlock block)
    {
        Show(_cursor, true);
        bool isHouse = block.House != null, isPossible = true;
        var ground = CursorHitPointOnPlane();
        Vector3 place;
        var target = GetBlockUnderCursor();
        if (target == null || target.Sunken)
        {
            // Over open water or sunken land only a house may be put down, and not on the cells of
            // the container slots.
            isPossible = isHouse && !_containerSlotCoordinates.Contains(GetPlacementCoordinates(false));
            place = isHouse ? GetPlacementCoordinates(true) : ground + new Vector3(0, .5f, 0);
        }
        else if (target.Ground) place = PlaceOf(target.Coordinates + Up);
        else if (target.House != null)
        {
            isPossible = isHouse;
            place = PlaceOf(GetTopmostBlock(target.Coordinates)!.Coordinates) + Vector3.UnitY;
        }
        else place = PlaceOf(target.Coordinates with { Y = 1 });

        ShowPositiveCursor(isPossible);
        if (_cursor != null) _cursor.Transform.Position = place;
        // Above height 1 the piece hovers half a unit over its target, so it shows on top of a
        // column; lower down it follows the finger freely, 1.5 units over the plane.
        block.Transform.Position = place.Y > 1 ? place + new Vector3(0, .5f, 0) : ground + new Vector3(0, 1.5f, 0);
    }

    private void Place(VillageFuseBlock block)
    {
        var target = GetBlockUnderCursor();
        if (target != null && !target.Sunken)
        {
            if (target.Ground)
            {
                // An occupied cell leaves Coordinates as they were, and the Move at the end then
                // carries the piece back to where it came from. The other refusals below work the
                // same way.
                if (GetBlock(target.Coordinates + Up, false) == null) block.Coordinates = target.Coordinates + Up;
            }
            else if (target.House == null)
            {
                // only houses stand over water
                if (block.House == null || GetBlock(block.Coordinates + Down, false) is { Ground: true, Sunken: false })
                {
                    (block.Coordinates, target.Coordinates) = (target.Coordinates, block.Coordinates);
                    // The cells have been swapped already, so this sends the other piece to the
                    // cell the held one has left.
                    target.Move(PlaceOf(target.Coordinates), jump: false);
                }
            }
            else if (block.House != null) block.Coordinates = FindTopFor(block, target);
        }
        else if (block.House != null)
        {
            var free = GetPlacementCoordinates(true);
            if (!_containerSlotCoordinates.Contains(free + Down)) block.Coordinates = free;
        }

        block.Move(PlaceOf(block.Coordinates), jump: false);
        Tell(BoardMoment.Placed, block);
    }

    /// <summary>On top of a column of houses, of which the held one may be a part.</summary>
    private Vector3Int FindTopFor(VillageFuseBlock block, VillageFuseBlock target)
    {
        // The held house still has its old cell while it is dragged. Were it counted, the top
        // house of a column at heights 1 to 3, dropped on that column, would get 4 instead of 3
        // and float over a gap. Adding it back puts it at the end of Blocks, so its place in the
        // list changes.
        Blocks.Remove(block);
        var top = GetTopmostBlock(target.Coordinates)!.Coordinates + Up;
        Blocks.Add(block);
        return top;
    }
}
