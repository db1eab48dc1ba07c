namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <content>For those who build islands: laying, clearing, storing and loading them.</content>
public sealed partial class GridManager
{
    public void CreateGrid()
    {
        ClearGrid();
        for (int x = 0; x < gridSize.X; x++)
            for (int y = 0; y < gridSize.Y; y++) CreateCell(new(x, y, 0), createGround: true);
    }

    public void ClearGrid()
    {
        _cells.Clear();
        byPlace.Clear();
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
    }

    public void ClearCell(Cell? cell)
    {
        if (cell == null) return;
        _cells.Remove(cell);
        byPlace.Remove(cell.coordinates);
        cell.Object.DestroyNow();
    }

    /// <param name="progress">Among the player's own files, not among those that come with the game.</param>
    public void SaveLevel(string levelname, bool progress)
    {
        if (progress) SaveSystem.Save(levelname, new IslandData(this));
        else SaveSystem.SaveLevel(this, levelname);
        Log.Info("Saved level as " + levelname);
    }

    /// <summary>Where there is no such level, all stays as it is.</summary>
    public void CreateLevelFromData(string levelName, bool progress)
    {
        string path = progress ? SaveSystem.PersistentPath(levelName) : SaveSystem.StreamingPath(levelName);
        if (SaveSystem.LoadIfThere<IslandData>(path) is not { } data)
        {
            loadedLevel = false;
            return;
        }

        data.gridData = LeaveOutStrays(data.gridData ?? []);      // a damaged file may hold nothing where a list should be
        savedData = data;
        ClearGrid();
        foreach (var cell in data.gridData) CreateCell(cell.coordinates, createGround: true);
        foreach (var price in data.prices ?? [])
            if (GetCell(price.coordinates) is var cell && cell != null && price.amount >= cell.requiredResources[0].amount)
                (cell.requiredResources[0].amount, cell.requiredResources[0].filled) = (price.amount, price.filled);
    }

    /// <summary>An island grows from cell to cell. One far from all others is a damaged number, and the sea between them would fill the
    /// memory.</summary>
    private static LevelData.CellData[] LeaveOutStrays(LevelData.CellData[] stored)
    {
        var places = stored.Select(static cell => (Vector3Int)cell.coordinates).ToHashSet();
        return stored.Length < 2 ? stored : Array.FindAll(stored, cell => HasNeighbour(cell.coordinates));

        bool HasNeighbour(Vector3Int place)
        {
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                    if ((x, y) != (0, 0) && places.Contains(place + new Vector3Int(x, y, 0))) return true;
            return false;
        }
    }

    /// <summary>The ground of a cell bounces, and that around it.</summary>
    public void PlayNeighborTween(Cell cell)
    {
        if (cell.ground != null) cell.ground.anim.Play(Ground.Tween);
        foreach (var neighbour in GetNeighbours(cell))
            if (neighbour.ground != null && !neighbour.tweened) neighbour.ground.anim.Play(Ground.Tween);
    }

    /// <summary>The eight around it as if cells were square, in any order.</summary>
    public List<Cell> GetNeighboursAllDirections(Cell cell)
    {
        var found = new List<Cell>(8);
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
            {
                var neighbour = GetCell(cell.coordinates + new Vector3Int(x, y, 0));
                if (neighbour != null && !ReferenceEquals(neighbour, cell)) found.Add(neighbour);
            }

        Quandrel.Legacy.Utilities.Shuffle(found);
        return found;
    }

    /// <summary>Where the pointer meets the plane of the island.</summary>
    public Vector3 CursorHitPoint()
    {
        var ray = Stage.Current.ScreenRay(Input.Pointer.Position);
        float facing = Vector3.Dot(ray.Direction, Transform.Up);
        return MathF.Abs(facing) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(Transform.Position - ray.Origin, Transform.Up) / facing);
    }

    public static async Task TweenPosition(SceneObject obj, Vector3 startposition, Vector3 endposition, float tweenSpeed, CancellationToken ct)
    {
        for (float t = 0; t < 1; t += tweenSpeed * Clock.Delta)
        {
            obj.Transform.Position = Vector3.Lerp(startposition, endposition, t);
            await Wait.NextFrame(ct);
        }

        obj.Transform.Position = endposition;
    }

    public static Vector3 RandomizedVector3(Vector3 orgVector, Vector3 randVector) =>
        RandomizedVector3(orgVector, randVector.X, randVector.Y, randVector.Z);

    public static Vector3 RandomizedVector3(Vector3 orgVector, float xRandomAmount, float yRandomAmount, float zRandomAmount) =>
        orgVector + new Vector3(Dice.Range(-xRandomAmount, xRandomAmount), Dice.Range(-yRandomAmount, yRandomAmount),
            Dice.Range(-zRandomAmount, zRandomAmount));
}
