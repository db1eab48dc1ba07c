namespace Quandrel.VillageFuse;

using Quandrel.Runtime;

/// <summary>The board as its file holds it.</summary>
public sealed class VillageFuseSaveData
{
    /// <summary>A cell in the spelling of the file.</summary>
    public record struct Cell(int x, int y, int z)
    {
        public static implicit operator Cell(Vector3Int cell) => new(cell.X, cell.Y, cell.Z);

        public static implicit operator Vector3Int(Cell cell) => new(cell.x, cell.y, cell.z);
    }

    /// <summary>One piece.</summary>
    public record struct BlockData
    {
        public Cell Coordinates;
        public string ID;
        public int Level;
        public int StackCount;
        public bool Sunken;

        /// <summary>A villager sits on it.</summary>
        public bool Character;
    }

    public BlockData[] Blocks = [];
    public List<string> CompletedCharacterBlocks = [];
    public int Playerlevel;
    public int TutorialStep;

    public VillageFuseSaveData() { }

    public VillageFuseSaveData(VillageFuseEngine engine)
    {
        Blocks = [.. engine.OwnedBlocks.Select(static block => new BlockData
        {
            Coordinates = block.Coordinates, ID = block.ID, Level = block.Level, StackCount = block.StackCount, Sunken = block.Sunken,
            Character = block.Character != null,
        })];
        CompletedCharacterBlocks = engine.CompletedCharacterBlocks;
        (Playerlevel, TutorialStep) = (engine.PlayerLevel, engine.TutorialStep);
    }
}
