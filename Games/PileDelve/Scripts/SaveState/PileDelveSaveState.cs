/*
 * Keeps progress in fields that commands change, while readers get the read-only interface.
 */
namespace Quandrel.PileDelve.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class PileDelveSaveState : IPileDelveSaveState
{
    public int CurrentLevelIndex;
    public int AttemptCount;
    /// <summary>
    /// JSON properties without a matching member land here and are written back on saving.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IPileDelveSaveState.CurrentLevelIndex => CurrentLevelIndex;
    int IPileDelveSaveState.AttemptCount => AttemptCount;
}
