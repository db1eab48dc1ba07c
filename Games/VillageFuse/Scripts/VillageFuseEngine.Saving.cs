/*
 * Writes the board to its save file and brings a laid-out board in line with that file.
 * DelayedSave starts a countdown that CountDownToSave runs down to SaveData, while a direct
 * SaveData clears it. LoadSaveData goes through the entries first, then removes finished villagers
 * and pieces the file does not list; the clean-up comes last because it reads the Sunken flags
 * that the entries have restored.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The board's own file.</summary>
public sealed partial class VillageFuseEngine
{
    private const float SAVE_DELAY = 1;

    /// <summary>
    /// Seconds until the save; at 0 or below none is waiting. Each DelayedSave sets it back to 1,
    /// so steady changes put the save off.
    /// </summary>
    private float _timeToSave;

    public void SaveData()
    {
        // Cleared before anything else, so a failed write is not tried again until somebody asks
        // for a save.
        _timeToSave = 0;
        if (!_enableSaving) return;
        try { FreeSaveSystem.SaveVillageFuseData(this); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, "The island cannot be stored");        // a full disk is no end of the game
            return;
        }

        Log.Info("Saved Game Data");
    }

    /// <summary>Once, a while after the last of many changes.</summary>
    public void DelayedSave() => _timeToSave = SAVE_DELAY;

    /// <summary>Brings the board to what the file says. What the file does not know stays only below sunken land.</summary>
    public void LoadSaveData()
    {
        if (FreeSaveSystem.LoadVillageFuseData() is not { } data) return;
        PlayerLevel = Math.Max(data.Playerlevel, 0);
        TutorialStep = Math.Max(data.TutorialStep, 0);
        CompletedCharacterBlocks = [.. data.CompletedCharacterBlocks ?? []];
        data.Blocks ??= [];     // a damaged file may hold nothing where a list should be
        // Pieces made from entries, which later entries and the clean-up must not remove.
        var loaded = new HashSet<VillageFuseBlock>();
        foreach (var entry in data.Blocks) Load(entry, loaded);
        RemoveCompletedCharacters();
        RemoveWhatIsGone(data.Blocks, loaded);
    }

    private void Load(VillageFuseSaveData.BlockData entry, HashSet<VillageFuseBlock> loaded)
    {
        Vector3Int cell = entry.Coordinates;
        if (GetBlock(cell, false) is { } existing)
        {
            if (existing.Ground)
            {
                // Land that is already there stays and takes only its Sunken flag from the entry.
                existing.Sunken = entry.Sunken;
                return;
            }

            if (existing.Character != null) Log.Info("Character block found in save data coordinates: " + existing.Object.Name);
            else if (loaded.Contains(existing)) cell = FindRoomFor(cell);       // two pieces in one cell: neither is lost
            else RemoveNow(existing);
        }

        if (entry.Character)
        {
            // Villagers are not created: the seat with this ID moves to the saved cell, and an
            // unknown ID is passed over.
            if (Blocks.Find(block => block.ID == entry.ID) is { } seat) (seat.Coordinates, seat.Transform.Position) = (cell, PlaceOf(cell));
            return;
        }

        if (Array.Find(_blockTemplates, template => template.Inert.ID == entry.ID) is not { } template)
        {
            Log.Info($"No template for saved block \"{entry.ID}\"");
            return;
        }

        var block = template.Create(PlaceOf(cell), Quaternion.Identity, Object);
        (block.Engine, block.Coordinates, block.Sunken) = (this, cell, entry.Sunken);
        block.Level = Math.Clamp(entry.Level, 0, Math.Max(block._levelVisuals.Length - 1, 0));
        // The level must be set first, since the requirement depends on it. With a requirement of
        // 5, a saved 7 becomes 4, one short of a level-up.
        block.StackCount = Math.Clamp(entry.StackCount, 0, Math.Max(block.GetLevelUpRequirement() - 1, 0));
        Blocks.Add(block);
        loaded.Add(block);
    }

    private void RemoveCompletedCharacters()
    {
        foreach (var character in Characters.ToArray())
        {
            var seat = character.MyBlock;
            if (seat == null || !CompletedCharacterBlocks.Contains(seat.ID)) continue;
            Log.Info("Character quest complete, removing: " + seat.ID);
            Characters.Remove(character);
            RemoveNow(seat);
        }
    }

    private void RemoveWhatIsGone(VillageFuseSaveData.BlockData[] entries, HashSet<VillageFuseBlock> loaded)
    {
        foreach (var block in Blocks.ToArray())
        {
            if (block.Ground || block.Character != null || loaded.Contains(block)) continue;
            if (Array.Exists(entries, entry => (Vector3Int)entry.Coordinates == block.Coordinates && entry.ID == block.ID)) continue;
            // Only what stands directly on raised land goes; pieces over sunken land or with no
            // land below them stay.
            if (GetBlock(block.Coordinates + Down, false) is not { Ground: true, Sunken: false }) continue;
            Log.Info("Removed block: " + block.Object.Name + " at coordinates: " + block.Coordinates);
            RemoveNow(block);
        }
    }

    /// <summary>Searches in the same call must not find it any more.</summary>
    private void RemoveNow(VillageFuseBlock block)
    {
        Blocks.Remove(block);
        block.Object.DestroyNow();
    }

    private void CountDownToSave()
    {
        if (_timeToSave <= 0) return;
        _timeToSave -= Clock.Delta;
        if (_timeToSave <= 0) SaveData();
    }
}
