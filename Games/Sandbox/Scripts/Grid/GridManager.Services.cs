namespace SandBox;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;

/// <content>What levels, developers and scenes may ask of the grid besides.</content>
public sealed partial class GridManager
{
    private const float RevealPause = .2f, RevealHop = .8f;

    /// <summary>Marks the cell that is being edited.</summary>
    public SceneObject? EditModeCursor { get; set; }

    /// <summary>The last level that was loaded.</summary>
    public LevelData? savedData { get; private set; }

    public bool loadedLevel { get; private set; }

    /// <summary>Empties the grid for a level. Without its file everything stays.</summary>
    public void CreateLevelFromData(string levelName, bool progress)
    {
        var data = progress ? SaveSystem.LoadLevelProgress(levelName) : SaveSystem.LoadLevel(levelName);
        loadedLevel = data is not null;
        if (data is null) return;
        savedData = data;
        ClearGrid();
    }

    /// <summary>Nothing of the island is stored: it begins anew with each visit.</summary>
    public static void SaveLevel(string levelName, bool progress) { }

    /// <summary>Reports blocks that stand in each other, each pair once from either side.</summary>
    public void CheckIfBlocksInSameCoordinates()
    {
        int pairs = 0;
        foreach (var a in blocks)
            foreach (var b in blocks)
            {
                if (ReferenceEquals(a, b) || !BlockOccupiesCoodinates(a, b.coordinates)) continue;
                Log.Info($"Blocks in same coordinates: {a} & {b} in {Text(a.coordinates)}");
                pairs++;
            }

        Log.Info($"{pairs} blocks in same coordinates");
    }

    // ---- neighbours ------------------------------------------------------------------------------------------------

    public List<Block> GetNeighboursAllDirections(Block block)
    {
        var found = new List<Block>();
        foreach (var way in Around)
            if (GetBlock(block.coordinates + way) is var next && next != null) found.Add(next);
        Utilities.Shuffle(found);
        return found;
    }

    public Vector3Int GetEmptyNeighbourAllDirections(Vector3Int cell) => PickFree(cell, GetBlock);

    public Vector3Int GetEmptyNeighbour(Vector3Int cell, bool getBelow) => PickFree(getBelow ? cell - Up : cell, GetBlockFromArray);

    public Vector3Int GetEmptyDirectlyBelow(Vector3Int cell) => GetBlockFromArray(cell - Up) == null ? cell - Up : NoCell;

    public Vector3Int GetEmptyNeighbourBelowOld(Vector3Int cell) => GetBlock(cell - Up) == null ? cell - Up : PickFree(cell - Up, GetBlockFromArray);

    // ---- the edit cursor -------------------------------------------------------------------------------------------

    /// <summary>Shows the cursor on top of the column under the pointer.</summary>
    public void SetCursor()
    {
        lastPointerLocation = CursorHitPointOnPlane();
        placementCoordinates = grid.WorldToCell(lastPointerLocation);
        var top = GetTopmostBlock(placementCoordinates);
        if (top != null) placementCoordinates += new Vector3Int(0, 0, top.coordinates.Z + top.size.Z);
        if (EditModeCursor == null) return;
        EditModeCursor.SetActive(true);
        EditModeCursor.Transform.Position = CoodinatesToWorldPosition(placementCoordinates);
    }

    // ---- small movements -------------------------------------------------------------------------------------------

    /// <summary>Lets things appear one after the other, each with a hop.</summary>
    public async Task AnimateItems(IReadOnlyList<Transform> items)
    {
        foreach (var item in items)
        {
            await Wait.Seconds(RevealPause, DestroyToken);
            item.Object.SetActive(true);
            item.TweenJump(item.Position, RevealHop, RevealPause).OnComplete(() =>
            {
                placeItemEffectTemplate?.Create(item.Position, Quaternion.Identity);
                item.TweenPunchScale(Squash, SquashSeconds, vibrato: 1, elasticity: .2f);
            });
        }
    }

    /// <param name="speed">Shares of the way a second.</param>
    public async Task TweenPosition(SceneObject item, Vector3 start, Vector3 end, float speed)
    {
        for (float amount = 0; amount < 1; amount += speed * Clock.Delta)
        {
            item.Transform.Position = Vector3.Lerp(start, end, amount);
            await Wait.NextFrame(item.DestroyToken);
        }

        item.Transform.Position = end;
    }

    public static Vector3 RandomizedVector3(Vector3 vector, float x, float y, float z) => RandomizedVector3(vector, new Vector3(x, y, z));

    public static Vector3 RandomizedVector3(Vector3 vector, Vector3 amounts) => vector + new Vector3(
        Dice.Range(-amounts.X, amounts.X), Dice.Range(-amounts.Y, amounts.Y), Dice.Range(-amounts.Z, amounts.Z));

    private static Vector3Int PickFree(Vector3Int cell, Func<Vector3Int, Block?> who)
    {
        var free = new List<Vector3Int>();
        foreach (var way in Around)
            if (who(cell + way) == null) free.Add(cell + way);
        return free.Count == 0 ? NoCell : free[Dice.Next(free.Count)];
    }
}
