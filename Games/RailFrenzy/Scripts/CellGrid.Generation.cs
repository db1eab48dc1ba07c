/*
 * Builds a board in fixed order: ground first, then start and exit, then the track between them,
 * and a stop for passengers last. GenerateTrack searches a path over movable ground and clears
 * obstacles where the search ends early; TrackPath stays null if that fails, and GenerateLevel
 * then begins again with new ground. The start and exit cells are set by SetupBlock when a feature
 * with the matching flag is created.
 */
namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>Makes up a board: walls with gaps, and a track that finds its way through them.</summary>
public sealed partial class CellGrid
{
    private const int Plain = 7, Obstacle = 8, Entry = 1, Exit = 2, Stop = 3;
    private const int MostAttempts = 10, MostOpenings = 4, LowHeight = 6, StationColumn = 3;
    private const float LowChance = .1f, MixedChance = .2f, WallChance = .7f, ObstacleChance = .2f;

    /// <summary>From the start to the exit.</summary>
    public List<Cell>? TrackPath;

    private Cell? previousTrackCell, lastBestCell;
    private int attemps, replaceAttemp;

    public void GenerateLevel(bool firstAttempt)
    {
        // Ten boards are tried in all: the first, and nine more while the count goes from 9 to 1.
        // At 0 the "dummy" file is loaded instead.
        if (firstAttempt) attemps = MostAttempts;
        else if (--attemps <= 0)
        {
            Log.Info("Could not make level");
            LoadLevel("dummy");
            return;
        }

        // A board once made low stays low in later attempts, since gridSize is not set back here.
        if (Dice.Range(0f, 1f) < LowChance) gridSize = gridSize with { Y = LowHeight };
        CreateBlocksAlt();
        // Has to follow the ground, because CreateGrid clears startCell. Beginning in the column
        // where the second last grid ends makes the rails meet; if there is no such grid or
        // column, startCell stays null and an entry is drawn by lot.
        if (gm.grids.Count >= 2) startCell = GetCell(new(gm.grids[^2].endCell is var end && end != null ? end.coordinates.X : StationColumn, 0));
        GenerateTrack();
        if (TrackPath is null) GenerateLevel(false);
        else CreatePassangers();
    }

    public IEnumerable<Cell> GetNeighboursForPathfinder(Cell cell) =>
        GetCellNeighbours(cell).Where(static neighbour => neighbour.block != null && !neighbour.block.inmovable);

    private void CreateBlocksAlt()
    {
        if (Dice.Range(0f, 1f) < MixedChance)
        {
            CreateBlocks();
            return;
        }

        CreateGrid();
        for (int y = 0; y < gridSize.Y; y++)
        {
            // Only even rows become walls, open at the first or the last column; gap means nothing
            // in other rows.
            bool isWall = y % 2 == 0 && Dice.Range(0f, 1f) < WallChance;
            int gap = isWall && Dice.Range(0f, 1f) > .5f ? 0 : gridSize.X - 1;
            for (int x = 0; x < gridSize.X; x++)
            {
                bool isObstacle = isWall ? x != gap : Dice.Range(0f, 1f) < ObstacleChance;
                CreateBlock(GetCell(new(x, y))!, blockTypes, isObstacle ? Obstacle : Plain);
            }
        }
    }

    /// <summary>A board before a station ends where the station begins.</summary>
    private void CreateStartEndBlocks()
    {
        if (startCell == null) CreateBlock(GetCell(new(Dice.Next(gridSize.X - 1), 0))!, featureBlocks, Entry);
        if (endCell == null) CreateBlock(GetCell(new(gm.gridsUntilStation == 0 ? StationColumn : Dice.Next(gridSize.X - 1), gridSize.Y - 1))!,
            featureBlocks, Exit);
    }

    /// <summary>Each time that the search is stuck, an obstacle near the exit makes way.</summary>
    private void GenerateTrack()
    {
        (TrackPath, lastBestCell, replaceAttemp) = (null, null, 0);
        do
        {
            CreateStartEndBlocks();
            // Pieces of track that a mixed board drew by lot go as well, so that only the path
            // below carries rails.
            foreach (var cell in cells)
                if (cell == startCell || (cell.block != null && cell.block.track)) CreateBlock(cell, blockTypes, Plain);
            var path = gm.pathfinder.FindPath(startCell!, endCell!, returnIfNotComplete: true)!;
            // With the start put in front, the list has a last cell even if the search got
            // nowhere, and OpenNear then works around the start.
            path.Insert(0, startCell!);
            if (path[^1] == endCell)
            {
                TrackPath = path;
                previousTrackCell = null;
                foreach (var cell in path) CreateConnectingTrackBlock(cell);
                return;
            }

            OpenNear(path[^1]);
        }
        while (replaceAttemp <= MostOpenings);
    }

    private void OpenNear(Cell stuck)
    {
        // Counts how often the search ended at the same cell: first the left side is opened, then
        // the right, then the whole row, then the cell above. A fifth time opens nothing and ends
        // the loop; another cell begins again at 1.
        replaceAttemp = stuck == lastBestCell ? replaceAttemp + 1 : 1;
        lastBestCell = stuck;
        if (replaceAttemp == 3)
        {
            for (int x = 0; x < gridSize.X; x++) CreateBlock(GetCell(new(x, stuck.coordinates.Y))!, blockTypes, Plain);
            return;
        }

        CellDirection? side = replaceAttemp switch { 1 => CellDirection.Left, 2 => CellDirection.Right, MostOpenings => CellDirection.Up, _ => null };
        if (side is { } open && GetNext(stuck, open) is { } neighbour) CreateBlock(neighbour, blockTypes, Plain);
    }

    private void CreateConnectingTrackBlock(Cell cell)
    {
        // A piece's exit is known only when the next cell comes, so the previous one is laid
        // twice. On the path (3,0), (3,1), (4,1) the middle cell first runs from Down to Up, and
        // is laid again from Down to Right when (4,1) follows. Cells in the path must be
        // neighbours, or no way matches.
        var (previous, way) = (previousTrackCell, CellDirection.Up);
        if (previous != null)
        {
            while (GetNext(previous, way) != cell) way = (CellDirection)((int)way + 1);
            LayTrack(previous, previous.block!.entryDirection, way);
        }

        LayTrack(cell, way.GetOpposite(), cell == endCell ? CellDirection.Up : way);
        previousTrackCell = cell;
    }

    private void LayTrack(Cell cell, CellDirection entry, CellDirection exit)
    {
        // Opens ignores which end is the entry, so one kind serves both ways, and EnterFrom turns
        // it round afterwards.
        int index = Array.FindIndex(blockTypes,
            kind => kind.block is { } piece && piece.Inert.track && piece.Inert.Opens(entry) && piece.Inert.Opens(exit));
        if (index < 0) return;
        CreateBlock(cell, blockTypes, index);
        cell.block!.EnterFrom(entry);
    }

    /// <summary>One stop, beside a straight piece.</summary>
    private void CreatePassangers()
    {
        // On a board six high these are rows 2 to 4. The track must lie already, as its directions
        // are read here and by CheckAdaptiveRotation.
        var places = TrackPath!.FindAll(cell => cell.coordinates.Y > 1 && cell.coordinates.Y < gridSize.Y - 1 && cell.block != null
            && cell.block.IsStraight && cell.block.entryDirection != CellDirection.Up);
        if (places.Count > 2) CreateBlock(Pick(places), featureBlocks, Stop);
    }
}
