/*
 * Holds the board and builds it: cells, ground, the players' pieces and the pests. LoadLevel stops
 * a running walk, clears everything, reads the level and fills the free cells through
 * PopulateEnemies; the turn code later uses the same helpers to renew the ground and place pieces.
 * A piece and its cell point at each other, and SetPropToCell keeps the two in step. Pests made by
 * CreateEnemy are found through cells and are not in characters.
 */
namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>A board of coloured ground full of small pests, on which two sides walk the lines that are drawn for them.</summary>
public sealed partial class GridManager : SingletonBehaviour<GridManager>
{
    private const int MostTurn = 6;
    private const float MostSink = .2f, HalfTurn = 180;

    public required CellGrid grid;
    public Vector2Int gridSize = new(8, 8);

    /// <summary>In board order.</summary>
    public List<Cell> cells = [];

    public required List<BlockTypes> blockTypes;

    /// <summary>All that a board's file may name.</summary>
    public required Dictionary<string, Template<Prop>> propTypes;

    /// <summary>Those whom the players move.</summary>
    public readonly List<Character> characters = [];

    /// <summary>
    /// Pieces of the level that are not a Character. Orbs that appear during play are not entered
    /// here.
    /// </summary>
    public readonly List<Prop> objects = [];

    /// <summary>Those who live on the ground at this moment.</summary>
    public List<Character> enemies =>
        [.. cells.Select(static cell => cell.prop).OfType<Character>().Where(static one => one.team == Prop.Team.enemy)];

    public float cascadeSpeed = 5, characterMoveSpeed = 5;
    public string[] levelNames = [];
    public bool saveWithRandomizeBlockTypes;

    /// <summary>Who lives on each colour of ground.</summary>
    public required Template<Character> enemyA, enemyB, enemyC;

    public required Template<Prop> orbTemplate;

    /// <summary>The kill of a line that brings an orb.</summary>
    public int orbRequirement = 10;

    public static GridManager? instance => Instance;

    /// <summary>
    /// Searches the whole list and ignores z. Null means that no cell lies there, so callers can
    /// ask beyond the edge.
    /// </summary>
    public Cell? GetCell(Vector3Int coordinates)
    {
        foreach (var cell in cells)
            if (cell.coordinates.X == coordinates.X && cell.coordinates.Y == coordinates.Y) return cell;
        return null;
    }

    public IEnumerable<Cell> GetDirectNeighbours(Cell cell)
    {
        // Cells at the edge give fewer than four.
        for (int i = 0; i < CellDirections.COUNT; i++)
        {
            var step = ((CellDirection)i).ToVector2Int();
            var neighbour = GetCell(cell.coordinates + new Vector3Int(step.X, step.Y, 0));
            if (neighbour != null) yield return neighbour;
        }
    }

    public IEnumerable<Cell> GetNeighboursAllDirections(Cell cell)
    {
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
            {
                var neighbour = (x, y) == (0, 0) ? null : GetCell(cell.coordinates + new Vector3Int(x, y, 0));
                if (neighbour != null) yield return neighbour;
            }
    }

    public static bool CellsAreNeighbors(Cell a, Cell b)
    {
        int x = Math.Abs(a.coordinates.X - b.coordinates.X), y = Math.Abs(a.coordinates.Y - b.coordinates.Y);
        // The larger of the two distances decides: (2, 3) and (3, 4) give 1 and are neighbours,
        // (2, 3) and (4, 3) give 2 and are not, and a cell is no neighbour of itself.
        return Math.Max(x, y) == 1;
    }

    public Cell? GetRandomEmptyCell() => Pick(cells.FindAll(static cell => cell.prop == null));

    /// <summary>
    /// Enemy cells are considered only when no cell is empty.
    /// </summary>
    public Cell? GetRandomEmptyOrEnemyCell() => GetRandomEmptyCell()
        ?? Pick(cells.FindAll(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy));

    public Cell? GetRandomCalmEnemyCell() =>
        Pick(cells.FindAll(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy && !cell.prop.enraged));

    public static int RandomItemIndex(List<BlockTypes> types)
    {
        // Draws by weight: with weights 1 and 3 and a Dice.Value of .5, drawn is 2; the sum goes
        // 1, then 4, so index 1 comes out. The list must not be empty, or the result is -1.
        float drawn = types.Sum(static type => type.spawnChange) * Dice.Value, sum = 0;
        for (int i = 0; i < types.Count; i++)
            if ((sum += types[i].spawnChange) >= drawn) return i;
        // Reached if rounding leaves the sum just under drawn.
        return types.Count - 1;
    }

    /// <summary>Clears the board and sets up another one.</summary>
    public void LoadLevel(string levelName)
    {
        // The walk must stop before the cells and pieces it works on are destroyed.
        playing?.Stop();
        DropLines();
        ClearGrid();
        ResetGame();
        // Comes after ResetGame, so the indicators are refreshed once more below for the pieces
        // that exist only now. If the level cannot be read, the board stays empty and BoardLoaded
        // is raised all the same.
        CreateLevelFromData(levelName);
        ShowActiveTeamSelectableIndicators();
        BoardLoaded?.Invoke(levelName);
    }

    /// <summary>Another board lies there.</summary>
    public event Action<string>? BoardLoaded;

    public void CreateBlock(Template<Block>? template, Cell cell)
    {
        // Old ground goes at once, without the falling clip of Block.Die.
        if (cell.block != null) cell.block.Object.DestroyNow();
        if (template is null)
        {
            Log.Info("No block for " + cell.Object.Name);
            return;
        }

        var block = template.Create(cell.Object);
        cell.block = block;
        // Small random turns and depths keep the ground from looking like a flat sheet;
        // CascadeBlocks sets the depth anew.
        block.Transform.LocalAngles = new(0, Dice.Range(-MostTurn, MostTurn + 1), 0);
        block.Transform.LocalPosition = new(0, Dice.Range(-MostSink, 0f), 0);
    }

    public void SetPropToCell(Prop prop, Cell cell)
    {
        (prop.cell, cell.prop) = (cell, prop);
        // The cell that the prop came from is not emptied here; Walk does that itself.
        prop.Transform.Position = cell.Transform.Position;
    }

    public static void ClearProp(Cell cell)
    {
        if (cell.prop != null) cell.prop.Object.DestroyNow();
        cell.prop = null;
    }

    /// <summary>For those who build boards: one of the usual size, with ground drawn by lot.</summary>
    public void CreateGrid()
    {
        cells = [];
        // Row by row, x running fastest, which makes the order of cells.
        for (int y = 0; y < gridSize.Y; y++)
            for (int x = 0; x < gridSize.X; x++) CreateBlock(blockTypes[RandomItemIndex(blockTypes)].block, CreateCell(new(x, y, 0)));
    }

    /// <summary>For those who build boards.</summary>
    public void SetPropsToRandomCells()
    {
        foreach (var prop in characters.Concat(objects))
            if (GetRandomEmptyCell() is { } cell) SetPropToCell(prop, cell);
    }

    /// <summary>None where nothing of that name can stand on a board.</summary>
    public Template<Prop>? LoadTemplateFromFile(string filename)
    {
        if (propTypes.TryGetValue(filename, out var template)) return template;
        Log.Info($"...no file found - check the name ({filename})");
        return null;
    }

    /// <summary>Every free cell gets an enemy of its colour; who stands on the wrong colour is exchanged.</summary>
    public void PopulateEnemies()
    {
        foreach (var cell in cells)
        {
            // Without ground there is no colour to choose an enemy by.
            if (cell.block == null) continue;
            // Players' pieces and orbs are left alone, whatever ground they stand on.
            if (cell.prop != null && cell.prop.team == Prop.Team.enemy && cell.prop.type != cell.block.type)
            {
                cell.prop.Remove();
                cell.prop = null;
                CreateEnemy(cell);
            }
            else if (cell.prop == null) CreateEnemy(cell).anim.Play("Respawn");
        }
    }

    /// <summary>The last of several is never drawn.</summary>
    private static Cell? Pick(List<Cell> candidates) =>
        candidates.Count == 0 ? null : candidates[candidates.Count == 1 ? 0 : Dice.Next(candidates.Count - 1)];

    private Cell CreateCell(Vector3Int coordinates)
    {
        var cell = new Cell { coordinates = coordinates };
        // The y of the board becomes z in the scene.
        Object.Add(new SceneObject($"Cell {coordinates.X}, {coordinates.Y}", grid.LocalCentreOf(new(coordinates.X, 0, coordinates.Y))) { cell });
        cells.Add(cell);
        return cell;
    }

    private void CreateProp(Template<Prop> template, Cell cell)
    {
        var prop = template.Create(cell.Object);
        SetPropToCell(prop, cell);
        // Release, respawn and the indicators work through characters, so a piece that is to be
        // played must be entered there.
        if (prop is Character character) characters.Add(character);
        else objects.Add(prop);
    }

    private Character CreateEnemy(Cell cell)
    {
        // Needs ground on the cell. Every colour besides groundA and groundB gets enemyC.
        var template = cell.block!.type switch { Block.Type.groundA => enemyA, Block.Type.groundB => enemyB, _ => enemyC };
        var enemy = template.Create(Object);
        SetPropToCell(enemy, cell);
        FaceViewer(enemy);
        return enemy;
    }

    /// <summary>
    /// Turns the model and not the prop itself, in .2 seconds.
    /// </summary>
    private static void FaceViewer(Prop prop) => prop.model.Transform.TweenLocalRotate(new Vector3(0, HalfTurn, 0), .2f);

    private void ClearGrid()
    {
        characters.Clear();
        objects.Clear();
        cells = [];
        // The copy is needed because destroying a child changes the list that is being walked.
        foreach (var child in Object.Children.ToArray()) child.DestroyNow();
    }

    private void CreateLevelFromData(string levelName)
    {
        var data = SaveSystem.LoadLevel(levelName);
        if (data is null) return;
        // Types beyond the end of the list get 0: three types and the chances 2 and 1 give 2, 1,
        // 0. Without chances the weights stay as they were.
        for (int i = 0; data.blockChanges is { Length: > 0 } chances && i < blockTypes.Count; i++)
            blockTypes[i].spawnChange = i < chances.Length ? chances[i] : 0;
        foreach (var saved in data.gridData ?? [])
        {
            var cell = CreateCell(saved.coordinates with { Z = 0 });
            // Without a blockID the cell stays bare. Otherwise the ground is drawn by lot or found
            // by the name of its template, and an unknown name ends in CreateBlock as a logged
            // gap.
            if (!string.IsNullOrEmpty(saved.blockID))
                CreateBlock(data.randomizeBlockTypes ? blockTypes[RandomItemIndex(blockTypes)].block
                    : blockTypes.Find(type => type.block.Inert.Object.Name == saved.blockID)?.block, cell);
            if (string.IsNullOrEmpty(saved.propID)) continue;
            if (propTypes.TryGetValue(saved.propID, out var prop)) CreateProp(prop, cell);
            else Log.Warning($"The board \"{levelName}\" names a piece that nobody knows: \"{saved.propID}\"");
        }

        // Comes last, so that the pieces of the level have their cells before enemies fill the
        // rest.
        PopulateEnemies();
    }
}
