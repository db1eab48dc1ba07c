/*
 * Holds the raw values that are saved and the corrected view of them that the game reads. Commands
 * write the public fields directly; readers come through IMunchSwellSaveState, whose members bring
 * numbers into range. Mend copies the corrected level, coins and stats back into the fields.
 */
namespace Quandrel.MunchSwell.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;
using static MunchSwellStatic;

/// <summary>The game's record in the save.</summary>
public sealed class MunchSwellSaveState : IMunchSwellSaveState
{
    /// <summary>
    /// The initial values make up a new player's record: level 1, 10 coins and each stat at 1.
    /// </summary>
    public int Level = 1, LevelAttempts;
    public bool GivenFreeUpgradesForThisLevel;
    public List<string>? AvailableFreeUpgrades = [];
    public int LevelBossFights, TotalBossFights, Coins = 10, SizeLevel = 1, TimeLevel = 1;
    public string? SelectedSkinId;
    public int ExpLevel = 1;
    public List<MunchSwellSkinState>? SkinStates = [];
    /// <summary>
    /// Takes up saved fields that this class does not know and writes them back, so that saving
    /// does not lose them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    // Prices and levels are looked up by these: a damaged record must not lock the game.
    int IMunchSwellSaveState.Level => Math.Max(Level, 1);
    /// <summary>
    /// A stored 0 is read as 1 and a stored 20 as 15; the field itself keeps its value until Mend
    /// runs.
    /// </summary>
    int IMunchSwellSaveState.SizeLevel => Math.Clamp(SizeLevel, 1, HIGHEST_STAT_LEVEL);
    int IMunchSwellSaveState.TimeLevel => Math.Clamp(TimeLevel, 1, HIGHEST_STAT_LEVEL);
    int IMunchSwellSaveState.ExpLevel => Math.Clamp(ExpLevel, 1, HIGHEST_STAT_LEVEL);
    int IMunchSwellSaveState.LevelAttempts => Math.Max(LevelAttempts, 0);
    bool IMunchSwellSaveState.GivenFreeUpgradesForThisLevel => GivenFreeUpgradesForThisLevel;
    int IMunchSwellSaveState.LevelBossFights => Math.Max(LevelBossFights, 0);
    int IMunchSwellSaveState.TotalBossFights => Math.Max(TotalBossFights, 0);
    int IMunchSwellSaveState.Coins => Math.Max(Coins, 0);
    string? IMunchSwellSaveState.SelectedSkinId => SelectedSkinId;
    IEnumerable<IMunchSwellSkinState> IMunchSwellSaveState.SkinStates => SkinStates.View();
    IEnumerable<string> IMunchSwellSaveState.AvailableFreeUpgrades => AvailableFreeUpgrades.View();

    int IMunchSwellSaveState.GetStatLevel(UpgradeType type) => type switch
    {
        UpgradeType.Size => Math.Clamp(SizeLevel, 1, HIGHEST_STAT_LEVEL),
        UpgradeType.Time => Math.Clamp(TimeLevel, 1, HIGHEST_STAT_LEVEL),
        UpgradeType.Exp => Math.Clamp(ExpLevel, 1, HIGHEST_STAT_LEVEL),
        _ => 0,
    };

    /// <summary>Stores what is read, so that a step up from there is one: a lesson waits for it.</summary>
    internal void Mend()
    {
        // The corrected members can only be reached through the interface. Example: a stored size
        // of 0 reads as 1, and one step up makes it 1, which still reads as 1, so
        // TutorializeUpgrades would wait on. Once mended, the step goes from 1 to 2.
        IMunchSwellSaveState read = this;
        (Level, Coins, SizeLevel, TimeLevel, ExpLevel) = (read.Level, read.Coins, read.SizeLevel, read.TimeLevel, read.ExpLevel);
    }

    /// <summary>Nothing when the skin has no state.</summary>
    internal MunchSwellSkinState? FindSkin(string id) => SkinStates.View().FirstOrDefault(skin => skin.ID == id);
}
