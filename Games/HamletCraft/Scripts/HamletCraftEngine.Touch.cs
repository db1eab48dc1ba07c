/*
 * Turns the pointer into building and removing. A press chooses a block or a water cell and shows
 * the cursor there; holding either drops the tap, when the finger strays, or switches it to
 * erasing; the release carries it out. An active _cursorParent is also the sign that the tap still
 * counts, so hiding it cancels the tap. The choice made at the press is kept until the release.
 */
namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>Building and removing with one finger.</summary>
public sealed partial class HamletCraftEngine
{
    /// <summary>In pixels of a view 1080 wide: whoever moves farther turns the view.</summary>
    private const float LongestTap = 50;

    private const float ViewWidth = 1080, HoldToErase = 1, ErasePunch = .8f, EraseGlide = .4f;

    private Vector2 _tapDownScreenPosition;
    /// <summary>
    /// Seconds held so far, not the moment of the press.
    /// </summary>
    private float _tapDownTime;

    /// <summary>Chosen when the finger comes down: the view may glide on below it, and what the cursor shows is what happens.</summary>
    private Block? _selectedBlock;

    private Vector3Int _selectedCell;
    private bool _erase;

    protected override void OnUpdate()
    {
        var finger = Input.Pointer;
        if (finger.IsPressed) OnFingerDown(finger.Position);
        else if (finger.IsHeld) OnFingerUpdate(finger.Position);
        // Tested apart from the press, so that a tap that begins and ends within one frame is
        // handled in full.
        if (finger.IsReleased) OnFingerUp(finger.Position);
    }

    private void OnFingerDown(Vector2 position)
    {
        _addcursor.SetActive(!_eraseMode);
        _erasecursor.SetActive(_eraseMode);
        (_tapDownTime, _tapDownScreenPosition, _erase) = (0, position, false);
        if (IsBusy || Input.IsOverElement(position)) return;
        _selectedBlock = BlockAt(position);
        // Building aims at the cell above the block, erasing at the block itself: a tap on (2, 1,
        // 3) gives (2, 2, 3) or (2, 1, 3).
        var chosen = _selectedBlock == null ? GroundCellAt(position)
            : _eraseMode ? _selectedBlock.Coordinates : _selectedBlock.Coordinates + BlockDirection.Above.ToVector3Int();
        if (chosen is not { } cell) return;
        _selectedCell = cell;
        // The glide of an earlier erase could otherwise still pull the cursor away.
        _cursorParent.Transform.KillTweens();
        _cursorParent.Transform.Position = _grid.CentreOf(cell);
        _cursorParent.SetActive(true);
    }

    private void OnFingerUpdate(Vector2 position)
    {
        // Scales the limit to the view: at a width of 540, the tap is lost beyond 25 pixels.
        if (Vector2.Distance(position, _tapDownScreenPosition) * ViewWidth > LongestTap * GameView.Size.X)
        {
            // Only a new press shows it again; moving the finger back does not revive the tap.
            _cursorParent.SetActive(false);
            return;
        }

        if (_eraseMode || _erase || _selectedBlock == null || !_cursorParent.ActiveSelf) return;
        _tapDownTime += Clock.Delta;
        if (_tapDownTime <= HoldToErase) return;
        _erase = true;
        _addcursor.SetActive(false);
        _erasecursor.SetActive(true);
        _selectedBlock.Transform.TweenPunchScale(-new Vector3(.2f), ErasePunch, 1, Elasticity);
        // The cursor stood on the cell above and moves down to the block that will go.
        _cursorParent.Transform.TweenMove(_selectedBlock.Transform.Position, EraseGlide);
    }

    private void OnFingerUp(Vector2 position)
    {
        // Read before the next line hides the cursor, which would make it false.
        bool isTap = _cursorParent.ActiveSelf && !IsBusy && !Input.IsOverElement(position);
        _cursorParent.SetActive(false);
        if (!isTap) return;
        // In erase mode a tap on water has no block and does nothing. A step that ties building to
        // its indicator also forbids removing.
        if (!_eraseMode && !_erase) AddBlockOnTapPoint();
        else if (_selectedBlock != null && !_ftueStep.CanOnlyBuildOnIndicator) RemoveBlock(_selectedBlock);
    }

    private void AddBlockOnTapPoint()
    {
        if (!CanPay())
        {
            _ui.ShowNotEnoughCoinsPrompt();
            return;
        }

        var below = _selectedBlock;
        // The limit is the height of the top block: with 5, a block may stand at 5 but none on it.
        if (below != null && below.Coordinates.Y == Settings.MaxBuildingHeight)
        {
            _ui.ShowMaxHeightPrompt();
            return;
        }

        if (_ftueStep.CanOnlyBuildOnIndicator && _selectedCell != _ftueStep.IndicatorCoordinates)
        {
            _ftueIndicator.Transform.KillTweens(complete: true);
            _ftueIndicator.Transform.TweenPunchScale(Punch, PunchSeconds, 1, Elasticity);      // here, not there
            return;
        }

        // The field has to go before something is built over it.
        if (below != null && below.MyFarm != null) below.MyFarm.RemoveFarm();
        var block = CreateBlock(BlockTemplates[_blockIndex], _selectedCell);
        if (block != null)
        {
            Welcome(block);
            // Paid before SetNextBlockCost overwrites the price: at 10 now and 12 next, 10 is
            // taken. A cell that turned out to be taken costs nothing.
            _coinCount -= _nextBlockCost;
            SetNextBlockCost();
            UpdateUI();
        }

        // Runs before BlockPlaced, so that the save it triggers holds the task index after this
        // block was counted.
        CheckBlocks();
        BlockPlaced?.Invoke();
        LightHapticsFeedBack?.Invoke();
    }

    private Block? BlockAt(Vector2 position)
    {
        var thing = ThingAt(position);
        return thing == null ? null : thing.Get<Block>();
    }

    /// <summary>What lies below the water is not tapped: there new land is meant.</summary>
    private SceneObject? ThingAt(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        // A hit at or below the engine's own height counts as water.
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit) && hit.Point.Y > Transform.Position.Y ? hit.Object : null;
    }

    /// <summary>The free cell over the water there; land lies as high as the engine. None in the sky, far out, or where an island lies.</summary>
    private Vector3Int? GroundCellAt(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        if (ThingAt(position) != null || ray.ToHeight(Transform.Position.Y) is not { } distance) return null;
        var cell = _grid.CellAt(ray.At(distance));
        return IsInReach(cell) ? GetFreeVerticalPosition(cell) : null;
    }
}
