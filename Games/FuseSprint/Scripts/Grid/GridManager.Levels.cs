namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Grids of the older level files.</summary>
public sealed partial class GridManager
{
    /// <summary>The level that was loaded last.</summary>
    public LevelData? savedData;

    /// <summary>Cleared when there is no such level.</summary>
    public bool loadedLevel;

    /// <summary>Builds the cells of a level anew; without such a level all stays as it is.</summary>
    /// <param name="progress">The player's own copy, in place of the one that comes with the game.</param>
    public void CreateLevelFromData(string levelName, bool progress)
    {
        if ((progress ? SaveSystem.LoadLevelProgress(levelName) : SaveSystem.LoadLevel(levelName)) is not { } level)
        {
            loadedLevel = false;
            return;
        }

        savedData = level;
        ClearGrid();
        foreach (var cell in level.gridData) CreateCell(cell.coordinates, createGround: true);
    }

    /// <summary>This grid only reads levels: nothing is written.</summary>
    public void SaveLevel(string levelname, bool progress) { }
}
