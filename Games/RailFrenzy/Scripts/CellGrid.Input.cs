/*
 * Follows the pointer from press to release, once a frame. OnUpdate projects it onto the board's
 * plane and finds the cell there; PickUp takes the block, Hover carries it and tints what is
 * below, and Drop swaps the two or lets LetGo return it. While activeBlock is set, lastCell is
 * where it came from and still refers to it. Hover and EndHover share lastBlock and lastColors,
 * which must be put back before another block is tinted.
 */
namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>The player drags a block onto another, and the two change places.</summary>
public sealed partial class CellGrid
{
    private const float HeldHeight = 1.1f;

    private static readonly Rgba Refused = 0xFF0000, Allowed = 0x00FF00, Hovered = 0x808080;

    /// <summary>The block that is held, and where it was taken from.</summary>
    public Block? activeBlock;
    /// <summary>
    /// Keeps its value after a drop, and counts only while activeBlock is set.
    /// </summary>
    public Cell? lastCell;

    /// <summary>The block below it, and what colours that one had.</summary>
    private Block? lastBlock;
    private Rgba[] lastColors = [];

    /// <summary>The held block goes back to its place.</summary>
    public void LetGo()
    {
        if (activeBlock == null) return;
        var block = activeBlock;
        activeBlock = null;
        AssignBlockToCell(block, lastCell!);
        EndHover();
    }

    protected override void OnUpdate()
    {
        if (inactive) return;
        if (DeveloperKeys.IsPressed(Key.F)) CreateBlocks();
        var finger = Input.Pointer;
        if (finger.IsPressed && !Input.IsOverElement(finger.Position)) PickUp(CellFromWorldPoint(CameraHitPoint(finger.Position)));
        if (activeBlock == null) return;
        var point = CameraHitPoint(finger.Position);
        var cell = CellFromWorldPoint(point);
        if (finger.IsReleased) Drop(cell);
        else Hover(point, cell);
    }

    /// <summary>Where the finger touches the board's plane.</summary>
    private Vector3 CameraHitPoint(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        // Where the ray doesn't meet the plane, distance 0 stands in.
        return ray.At(ray.ToHeight(Transform.Position.Y) ?? 0);
    }

    private Cell? CellFromWorldPoint(Vector3 point)
    {
        var local = point - Transform.Position;
        // A point beside this board gives no cell, so a press there lifts nothing here.
        return GetCell(new(Index(local.X, gridSize.X), Index(local.Z, gridSize.Y)));
    }

    /// <summary>
    /// Undoes the centring in CreateCells. With 7 cells, place 0 gives 0 + 3 - 0 = 3, the middle
    /// one; with 6, place -.5 gives -.5 + 3 - .5 = 2.
    /// </summary>
    private static int Index(float place, int count) => (int)MathF.Round(place + count / 2 - (.5f - count % 2 * .5f));

    private void PickUp(Cell? cell)
    {
        if (cell == null || cell.block == null) return;
        if (cell.block.inmovable)
        {
            gm.Report(GameManager.Happening.Refused, cell.Transform.Position);
            return;
        }

        (lastCell, activeBlock) = (cell, cell.block);
        // A glide from an earlier swap that still moves this block stops by itself once it finds
        // it in activeBlock.
        activeBlock.Play("Block Moving");
        gm.Report(GameManager.Happening.Lifted, cell.Transform.Position);
    }

    private void Drop(Cell? cell)
    {
        if (cell == null || cell == lastCell || cell.block == null || cell.block.inmovable)
        {
            LetGo();
            return;
        }

        var held = activeBlock!;
        // Must be empty before the next frame, or the held block's glide would break off.
        activeBlock = null;
        EndHover();
        // The block below moves first, since the next line overwrites cell.block and would lose
        // it.
        AssignBlockToCell(cell.block, lastCell!);
        AssignBlockToCell(held, cell);
        gm.Report(GameManager.Happening.Placed, cell.Transform.Position);
        // Asked only when both blocks have their new cells, as the check concerns the finished
        // swap.
        gm.CheckIfLevelComplete(held);
    }

    private void Hover(Vector3 point, Cell? cell)
    {
        activeBlock!.Transform.Position = point + new Vector3(0, HeldHeight, 0);
        if (cell == null || cell.block == null || cell.block == activeBlock) EndHover();
        else if (cell.block != lastBlock)
        {
            // Runs only when the block below changes. Reading the colours each frame would store
            // the tint as if it were the block's own.
            EndHover();
            lastBlock = cell.block;
            gm.dropIndicator.Transform.Position = cell.Transform.Position;
            gm.dropIndicatorRenderer.Colour = lastBlock.inmovable ? Refused : Allowed;
            lastColors = Array.ConvertAll(lastBlock.ColorTweenObjects, static part => part.Colour);
            foreach (var part in lastBlock.ColorTweenObjects) part.Colour = lastBlock.inmovable ? Refused : Hovered;
        }
    }

    private void EndHover()
    {
        // Hides the mark even if nothing was tinted; without lastBlock the stored colours are left
        // unused.
        gm.dropIndicator.Transform.Position = GameManager.OutOfSight;
        if (lastBlock != null)
            for (int i = 0; i < lastColors.Length; i++) lastBlock.ColorTweenObjects[i].Colour = lastColors[i];
        lastBlock = null;
    }
}
