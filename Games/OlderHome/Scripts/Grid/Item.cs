namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Something that stands on cells of the home, or is on its way there. Its own place is the middle of its cells.</summary>
public class Item : Component, IHomeItem
{
    private const float JumpHeight = .5f, JumpSeconds = .2f, TurnSeconds = .5f, QuarterTurn = 90;

    private Tween? move, turn;

    /// <summary>The one of its cells with the smallest x and y; none while it is not on the grid.</summary>
    public Cell? parentCell;
    public List<Cell> parentCells = [];

    /// <summary>Cells along x and y, as it is turned now.</summary>
    public Vector2Int itemSize = new(1, 1);

    /// <summary>The player cannot pick it up.</summary>
    public bool immovable;

    /// <summary>What grows on it.</summary>
    public ResourceStorage? resourceStorage;
    public string displayName = "", description = "";

    /// <summary>The scene of the game that it leads to, and what that game is called.</summary>
    public string sceneToLoad = "", fromGameName = "";

    /// <summary>Quarter turns to the right, 0 to 3.</summary>
    public int rotationIndex;

    /// <summary>How large it is shown in the drawer; 0 goes by its size.</summary>
    public float menuScale;
    public Material? customMenuMaterial;

    /// <summary>Does something when the player asks it to.</summary>
    public Animator? InteractionAnimator;

    string IHomeItem.Name => Object.Name;
    IHomeCell? IHomeItem.ParentCell => parentCell == null ? null : parentCell;
    int IHomeItem.ResourceCount => resourceStorage == null ? 0 : resourceStorage.resourceCount;
    int IHomeItem.RotationIndex => rotationIndex;

    /// <summary>It has come to its place. Boosters choose anew whom they feed when a storage comes.</summary>
    public virtual void Initialize()
    {
        if (resourceStorage == null || !GridManager.Exists(out var grid)) return;
        foreach (var cell in grid.cells)
            if (cell.item != null && cell.item is ResourceBooster booster) booster.Initialize();
    }

    /// <summary>Hops to a place, and lands.</summary>
    internal void JumpTo(Vector3 place, Action landed, float height = JumpHeight)
    {
        move?.Kill();
        move = Transform.TweenJump(place, height, JumpSeconds).OnComplete(landed);
    }

    internal void SlideTo(Vector3 place, Action landed)
    {
        move?.Kill();
        move = Transform.TweenMove(place, JumpSeconds).OnComplete(landed);
    }

    internal void LiftTo(float height)
    {
        ComeToRest();
        move = Transform.TweenLocalMoveY(height, JumpSeconds);
    }

    internal void TurnToIndex()
    {
        turn?.Kill();
        turn = Transform.TweenRotate(new Vector3(0, rotationIndex * QuarterTurn, 0), TurnSeconds);
    }

    /// <summary>Is at once where it was going.</summary>
    internal void ComeToRest() => move?.Complete();
}
