/*
 * Keeps the village as fields that the commands change, while readers get the get-only interface.
 */
namespace Quandrel.HamletCraft.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class HamletCraftSaveState : IHamletCraftSaveState
{
    public int Level;
    public int Coins;
    public int CurrentTask;
    public List<HamletCraftBlockSaveState?>? Blocks = [];
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IHamletCraftSaveState.Level => Level;
    int IHamletCraftSaveState.Coins => Coins;
    int IHamletCraftSaveState.CurrentTask => CurrentTask;
    /// <summary>
    /// A missing list reads as empty and null entries are dropped; the array is a copy, so later
    /// commands do not disturb a reader's loop.
    /// </summary>
    IEnumerable<IHamletCraftBlockSaveState> IHamletCraftSaveState.Blocks => (Blocks ?? []).OfType<HamletCraftBlockSaveState>().ToArray();
}
