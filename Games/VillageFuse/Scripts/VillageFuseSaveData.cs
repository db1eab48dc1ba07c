/*
 * Carries a board between the running engine and its file. The constructor that takes an engine
 * copies one record for each owned block, in the engine's order; the empty constructor leaves
 * empty lists and zeros.
 */
namespace Quandrel.VillageFuse;

using Quandrel.Shared.Legacy;

/// <summary>The board as its file holds it.</summary>
public sealed class VillageFuseSaveData
{
    /// <summary>One piece.</summary>
    public record struct BlockData
    {
        public SavedCell Coordinates;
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
        // This takes over the reference without copying the list, so a later change to that list
        // shows here too.
        CompletedCharacterBlocks = engine.CompletedCharacterBlocks;
        (Playerlevel, TutorialStep) = (engine.PlayerLevel, engine.TutorialStep);
    }
}
